import QtQuick
import Zorna.Cells
import Zorna.Construction
import Zorna.Images
import Zorna.Kit
import Zorna.Marks

// The picture takes all the room that is left, the name stands beside it.
BuildMenuHeaderBase {
    id: header

    property alias more: more
    // The chosen one.
    property double technologyId: 0
    // Where there is no room for what a unit is worth, a button leads to it.
    property alias offersValues: values.visible
    readonly property bool isTablet: width > 420 && height > 240
    readonly property real signSize: Math.round(Math.max(40,
        Math.min(isTablet ? 400 : 176, width * (isTablet ? 0.55 : isLow ? 0.24 : 0.31), height - Theme.large)))
    readonly property bool isLow: height < 150
    // With the smallest picture.
    readonly property real leastHeight: texts.height + Theme.small

    levelText: level
    workloadDisplay: workload

    // It stands in the light of the planet below it.
    Sprite {
        id: sign
        y: Math.round(parent.height - height)
        width: size
        height: size
        name: header.sprite
        color: Theme.heading
        lowerColor: Theme.off
        size: header.signSize
        opacity: header.isLocked ? 0.45 : 1
    }
    Column {
        id: texts
        anchors {
            left: sign.right
            leftMargin: Theme.large
            right: parent.right
            rightMargin: header.isLow ? more.width + Theme.small : 0
        }
        y: Math.max(0, sign.y + (sign.height - height) / 2)
        spacing: Theme.small

        Title {
            width: parent.width
            text: header.technologyName
            textFormat: Text.PlainText
            font.pixelSize: header.isLow ? Math.min(Theme.dialogTitleSize, header.width / 18) : Theme.titleSize
            lineHeight: 1.05
            maximumLineCount: 2
            elide: Text.ElideRight
        }
        // The lowest window has room for the name only.
        Flow {
            readonly property bool fits: !header.isLow || texts.height <= header.height + Theme.medium
            width: parent.width
            opacity: fits ? 1 : 0
            enabled: fits
            spacing: workload.isShort ? Theme.small : Theme.medium
            Figure {
                id: level
                height: workload.visible || values.visible ? workload.height : implicitHeight
                verticalAlignment: Text.AlignVCenter
            }
            WorkloadDisplay {
                id: workload
                visible: hasWorkload
                isShort: header.isLow
                technologyId: header.technologyId
            }
            IconButton {
                id: values
                height: workload.height
                visible: false
                glyph: Glyphs.chart
                color: Theme.chosen
                nameKey: "TechDetails.Values"
                onClicked: header.OnShowTechnologyDetailClicked()
            }
        }
    }
    IconButton {
        id: more
        anchors.right: parent.right
        // On tablets the upper end of the picture's room is far away.
        y: header.width > 420 && !header.isLow ? sign.y : 0
        glyph: Glyphs.more
        nameKey: "Generic.Menu"
        ActionHighlighter {
            technology: header.technologyId
            actions: ["demolish_technology"]
            active: header.technologyId > 0
        }
    }
}
