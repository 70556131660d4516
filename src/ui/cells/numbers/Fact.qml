import QtQuick
import Zorna.Images
import Zorna.Kit

// A sign and what it says in short: "163/188". Where the sign says too little, a caption stands below.
Item {
    id: fact

    property alias glyph: icon.glyph
    property alias sprite: sign.name
    property alias text: value.text
    property alias label: value
    property alias caption: caption
    property color color: Theme.text

    implicitWidth: texts.x + Math.max(value.implicitWidth, caption.implicitWidth)
    implicitHeight: Math.max(32, texts.height + Theme.medium)

    Icon {
        id: icon
        anchors { horizontalCenter: sign.horizontalCenter; verticalCenter: parent.verticalCenter }
        size: Theme.detailSize
    }
    Sprite { id: sign; anchors.verticalCenter: parent.verticalCenter; size: 18; color: Theme.label }
    Column {
        id: texts
        anchors {
            left: sign.right
            leftMargin: Theme.small
            right: parent.right
            verticalCenter: parent.verticalCenter
        }
        spacing: Theme.tiny

        UnifiedText {
            id: value
            width: parent.width
            color: fact.color
            font { family: Theme.figuresFamily; pixelSize: Theme.detailSize; weight: Font.Medium }
            fontSizeMode: Text.FixedSize
            wrapMode: Text.NoWrap
            elide: Text.ElideRight
        }
        Figure {
            id: caption
            width: parent.width
            visible: text
            color: Theme.label
            font { family: Theme.fontFamily; pixelSize: Theme.labelSize }
        }
    }
}
