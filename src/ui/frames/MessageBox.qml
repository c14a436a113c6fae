import Grelwick

// Tells something and waits until it has been read; then comes `accepted`.
QuestionBox {
    yes: qsTrId("Controls.OK")
    no: ""
}
