import QtQuick

// The picture that a scene has behind its screens instead of plain space.
Image {
    property string name

    anchors.fill: parent
    visible: name !== ""
    source: name ? "image://sprites/" + name : ""
    sourceSize: Qt.size(width, height)
    fillMode: Image.PreserveAspectCrop
}
