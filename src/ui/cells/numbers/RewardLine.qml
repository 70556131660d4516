import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit

// What a task or a chapter brings, in short: signs with their amounts, and their names where nothing else tells them.
Flow {
    id: line

    // `RewardFace` each.
    property alias rewards: list.model
    property bool named: false
    // Something around the line says the same to screen readers.
    property bool silent: false

    spacing: Theme.large

    Repeater {
        id: list

        Row {
            Accessible.ignored: line.silent
            spacing: Theme.small
            Accessible.role: Accessible.StaticText
            Accessible.name: [modelData.amount, modelData.name].filter(Boolean).join(" ")

            Item {
                anchors.verticalCenter: parent.verticalCenter
                width: 20
                height: width
                Sprite { anchors.fill: parent; visible: modelData.sprite; name: modelData.sprite; size: parent.width }
                Loader {
                    anchors.fill: parent
                    active: modelData.image !== undefined
                    sourceComponent: RemoteImage { image: modelData.image }
                }
            }
            Figure {
                id: amount
                anchors.verticalCenter: parent.verticalCenter
                width: Math.min(implicitWidth, line.width - x)
                text: modelData.amount
                color: Theme.heading
                font.weight: Font.DemiBold
            }
            Label {
                anchors.verticalCenter: parent.verticalCenter
                width: Math.min(implicitWidth, line.width - amount.x - amount.width - parent.spacing)
                visible: line.named
                text: modelData.name
                textFormat: Text.PlainText
                font.pixelSize: Theme.detailSize
                lineHeight: 1.1
                Accessible.ignored: true
            }
        }
    }
}
