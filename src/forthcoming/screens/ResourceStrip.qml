import QtQuick
import Zorna.Frame
import Zorna.Images
import Zorna.Kit

// What the planet has, and how full its storages are.
Rectangle {
    id: strip

    property alias resources: cells.model
    readonly property real cellWidth: (width - premium.width - 2 * Theme.medium) / Math.max(1, cells.count)

    height: 52
    radius: Theme.cardRadius
    border { width: 1; color: Theme.hairline }
    color: Qt.alpha(Theme.surface, 0.85)

    Row {
        anchors { left: parent.left; leftMargin: Theme.medium; verticalCenter: parent.verticalCenter }

        Repeater {
            id: cells

            Item {
                readonly property bool isFull: modelData.share >= 1
                readonly property color tint: isFull ? Theme.hostile : Theme.chosen

                width: strip.cellWidth
                height: 36

                Sprite { id: sign; name: modelData.sprite; size: 16 }
                Rectangle {
                    anchors { left: sign.right; leftMargin: 6; right: parent.right; rightMargin: Theme.medium; verticalCenter: sign.verticalCenter }
                    height: 3
                    radius: 1.5
                    color: Theme.hairline
                    Rectangle { width: parent.width * modelData.share; height: parent.height; radius: parent.radius; color: tint }
                }
                Label {
                    anchors { left: parent.left; right: parent.right; rightMargin: Theme.tiny; bottom: parent.bottom }
                    height: 18
                    verticalAlignment: Text.AlignVCenter
                    text: modelData.amount
                    color: parent.isFull ? Theme.hostileText : Theme.heading
                    font { family: Theme.figuresFamily; pixelSize: Theme.detailSize; weight: Font.DemiBold }
                    fontSizeMode: Text.HorizontalFit
                    minimumPixelSize: 9
                    wrapMode: Text.NoWrap
                    lineHeight: 1
                }
            }
        }
    }
    DarkMatterButton {
        id: premium
        anchors { right: parent.right; rightMargin: Theme.tiny; verticalCenter: parent.verticalCenter }
    }
}
