import QtQuick

// A small jump for something that has grown.
SequentialAnimation {
    id: pop

    required property Item target
    property bool settled

    // For a value that changes: as its window opens, the first one is no news.
    function jump() {
        if (settled)
            restart();
    }

    Component.onCompleted: settled = true

    NumberAnimation {
        target: pop.target
        property: "scale"
        to: 1.4
        duration: 80
    }
    NumberAnimation {
        target: pop.target
        property: "scale"
        to: 1
        duration: 260
        easing.type: Easing.OutBack
    }
}
