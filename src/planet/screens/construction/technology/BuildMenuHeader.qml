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
    // The id of the chosen technology.
    property double technologyId: 0
    // Where there is no room for the values of a unit, a button leads to them.
    property alias offersValues: values.visible
    readonly property bool isTablet: width > 420 && height > 240
    readonly property real signSize: Math.round(Math.max(40, Math.min(isTablet ? 400 : 200, height - Theme.large,
        isTablet ? width * 0.55 : isLow ? width * 0.24 : Math.max(width * 0.4, width - Theme.large - textsWidth))))
    // The width that name and level need in one line each.
    readonly property real textsWidth: Math.ceil(Math.max(whole.advanceWidth, levels.least)) + 1
    // In higher ones the name stands below the button at the right.
    readonly property bool isLow: height < Math.min(150, 140 * Theme.textScale)
    // The height of the header with the smallest picture. It must not depend on what the header shows at that height.
    readonly property real leastHeight: 1.8 * Math.min(Theme.dialogTitleSize, width / 18) + workload.implicitHeight
        + Theme.medium
    readonly property real nameSize: isLow ? Math.min(Theme.dialogTitleSize, width / 18) : Theme.titleSize
    // In the lowest windows the name stands beside the level. The picture makes way for both.
    readonly property bool isFlat: isLow && height + Theme.small < 1.2 * nameSize + levels.gap + workload.implicitHeight
    readonly property bool hasSign: !isLow || !isFlat && levels.least <= width - signSize - Theme.huge - more.width

    levelText: level
    workloadDisplay: workload

    // The picture of the technology, which stands in the light of the planet below it.
    Sprite {
        id: sign
        y: Math.round(parent.height - height)
        visible: header.hasSign
        width: size
        height: size
        name: header.sprite
        color: Theme.heading
        lowerColor: Theme.off
        size: header.signSize
        opacity: header.isLocked ? 0.45 : 1
    }
    Item {
        id: texts
        anchors {
            left: header.hasSign ? sign.right : parent.left
            leftMargin: header.hasSign ? Theme.large : 0
            right: parent.right
            rightMargin: header.isLow ? more.width + Theme.small : 0
        }
        y: Math.max(-Theme.tiny, header.hasSign ? sign.y + (sign.height - height) / 2 : (parent.height - height) / 2)
        height: header.isFlat ? Math.max(name.height, levels.height) : levels.y + levels.height

        Title {
            id: name
            y: header.isFlat ? Math.max(0, (levels.height - height) / 2) : 0
            width: parent.width - (header.isFlat ? levels.width + Theme.small : 0)
            text: header.technologyName
            textFormat: Text.PlainText
            font.pixelSize: header.isFlat ? Theme.detailSize : header.nameSize
            lineHeight: header.isFlat ? 1 : 1.05
            maximumLineCount: header.hasSign || header.isFlat ? 2 : 1
            elide: Text.ElideRight

            TextMetrics { id: whole; text: name.text; font: name.font }
        }
        Flow {
            id: levels

            // The width that level, workload and values need in one line.
            readonly property real least: (level.visible ? level.implicitWidth : -spacing)
                + (workload.hasWorkload ? spacing + workload.width : 0)
                + (header.offersValues ? spacing + values.width : 0)

            readonly property real gap: header.isLow ? 2 : Theme.small

            anchors.right: parent.right
            y: header.isFlat ? Math.max(0, (name.height - height) / 2) : name.height + gap
            width: header.isFlat ? least : parent.width
            spacing: workload.isShort ? Theme.small : Theme.medium
            Figure {
                id: level
                // In the lowest windows the workload takes the level's place. The next level stands below.
                visible: !(header.isFlat && workload.hasWorkload)
                // In low windows level, workload and values keep to one line.
                width: header.isLow ? Math.min(implicitWidth, Math.floor(levels.width - levels.least + implicitWidth))
                    : implicitWidth
                height: workload.visible || values.visible ? workload.height : implicitHeight
                verticalAlignment: Text.AlignVCenter
                font.pixelSize: header.isFlat ? Theme.detailSize : Theme.textSize
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: 9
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
        // On tablets the button stands at the height of the picture, as the upper end of its room is far away.
        y: header.width > 420 && !header.isLow ? sign.y : 0
        glyph: Glyphs.more
        nameKey: "Generic.Menu"
        Accessible.name: more.name + ", " + header.technologyName
        ActionHighlighter {
            technology: header.technologyId
            actions: ["demolish_technology"]
            active: header.technologyId > 0
        }
    }
}
