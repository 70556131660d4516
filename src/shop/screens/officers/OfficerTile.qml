import QtQuick
import Zorna.Kit
import Zorna.Officers
import Zorna.Offers

// An officer among the others; a tap opens his sheet.
Pressable {
    id: tile

    property officerFace officer
    property real size: 104

    implicitWidth: 179
    implicitHeight: column.height
    Accessible.name: officer.name + ", " + officer.status

    Column {
        id: column
        width: parent.width
        spacing: 6

        Medal {
            anchors.horizontalCenter: parent.horizontalCenter
            size: tile.size
            sprite: tile.officer.sprite
            ink: Theme[tile.officer.tone]
            lit: tile.officer.onDuty
            scale: tile.pressed ? 0.96 : tile.activeFocus ? 1.04 : 1
            Behavior on scale { NumberAnimation { duration: Theme.quick } }
        }
        Item { width: 1; height: Theme.tiny }
        Label {
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            text: tile.officer.name
            textFormat: Text.PlainText
            color: Theme.heading
            font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
            lineHeight: 1
        }
        Figure {
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            text: tile.officer.status
            color: tile.officer.onDuty ? Theme.good : Theme.label
            font.pixelSize: Theme.detailSize
        }
    }
}
