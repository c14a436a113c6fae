import QtQuick

Window {
    width: 1280
    height: 720
    visible: true
    title: "Grelwick"
}
