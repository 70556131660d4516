import QtQuick
import Zorna.Images
import Zorna.Kit

// Signs with numbers below a message: beside each other as long as there is room for five.
Grid {
    id: grid

    // `messageFigure` each.
    property var figures: []
    property bool bright: false

    visible: figures.length
    topPadding: Theme.tiny
    rowSpacing: Theme.small
    columns: width / 5 < 66 * Theme.textScale ? 3 : 5

    Repeater {
        model: grid.figures
        Row {
            // Resources need more room than the numbers of ships and defences.
            width: grid.width * (grid.columns < 5 ? 1 / 3 : grid.figures.length < 5 ? 0.25 : index < 3 ? 0.22 : 0.17)
            spacing: 5
            Sprite {
                anchors.verticalCenter: parent.verticalCenter
                visible: modelData.sprite
                size: 16
                name: modelData.sprite
            }
            Figure {
                anchors.verticalCenter: parent.verticalCenter
                width: Math.min(implicitWidth, parent.width - x - Theme.tiny)
                text: modelData.text
                color: modelData.tone === "text" && grid.bright ? Theme.heading : Theme[modelData.tone]
                font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: 9
                verticalAlignment: Text.AlignVCenter
            }
        }
    }
}
