import QtQuick
import Zorna.Cells
import Zorna.Construction
import Zorna.Kit

// What the next step takes: how long, and how much of what.
BuildMenuInfoBase {
    id: info

    // Leaves out what can be seen from the signs.
    property bool isShort: false
    // Something else has to be built or researched first.
    property bool isLocked: false

    implicitHeight: content.height
    requiredForLevel: needs

    component Time: Row {
        property alias glyph: sign.glyph
        property alias text: value.text
        // What the sign says, for screen readers.
        property alias wordKey: word.textKey
        property color color: Theme.heading

        spacing: 6
        Accessible.role: Accessible.StaticText
        Accessible.name: word.text + " " + text
        Label { id: word; visible: false }
        Icon {
            id: sign
            anchors.verticalCenter: parent.verticalCenter
            size: Theme.detailSize
            color: parent.color === Theme.heading ? Theme.label : parent.color
        }
        Figure {
            id: value
            anchors.verticalCenter: parent.verticalCenter
            color: parent.color
            font.weight: Font.DemiBold
        }
    }

    Column {
        id: content
        width: parent.width
        spacing: info.isShort ? Theme.small : Theme.medium
        opacity: info.isKnown ? 1 : 0
        Behavior on opacity { NumberAnimation { duration: Theme.quick } }

        Item {
            width: parent.width
            height: Math.max(needs.height, times.height)

            Caption {
                id: needs
                anchors {
                    left: parent.left
                    right: times.left
                    rightMargin: Theme.small
                    verticalCenter: parent.verticalCenter
                }
                // The caption is left out where there is only room for a part of it.
                visible: width > 3 * Theme.labelSize
            }
            Row {
                id: times
                anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                spacing: Theme.medium
                // The time until the planet has all that is missing.
                Time {
                    visible: info.waitTime && !info.isOutOfReach
                    glyph: Glyphs.hourglass
                    text: info.waitTime
                    wordKey: "MissingResources"
                    color: Theme.hostileText
                }
                Pressable {
                    anchors.verticalCenter: parent.verticalCenter
                    visible: info.isOutOfReach
                    width: blocked.width
                    height: blocked.height
                    Accessible.name: info.waitTime
                    Accessible.ignored: reason.visible
                    onClicked: info.TellOutOfReach()
                    Icon { id: blocked; glyph: Glyphs.hourglass; size: Theme.detailSize; color: Theme.hostileText }
                    FocusRing { anchors.margins: -4 }
                }
                Time {
                    visible: info.duration
                    glyph: Glyphs.clock
                    text: info.duration
                    wordKey: "DemolishCostTooltip.Duration"
                }
                Icon { visible: info.isEndless; anchors.verticalCenter: parent.verticalCenter; glyph: Glyphs.infinity }
            }
        }
        UnifiedTextGroup {
            width: parent.width
            height: costs.height

            Grid {
                id: costs

                readonly property real cell: (width + Theme.small) / columns - Theme.small

                width: parent.width
                // Four costs stand beside each other only where the amounts have room.
                columns: info.isShort && info.costs.length > 3 && width > 270 ? 4 : 3
                columnSpacing: Theme.small
                rowSpacing: Theme.small

                Repeater {
                    model: info.costs.length
                    ResourceDisplay { width: costs.cell; isShort: info.isShort; cost: info.costs[index] }
                }
                ResourceDisplay {
                    width: costs.cell
                    visible: info.researchNetwork > 0
                    isShort: info.isShort
                    cost { sprite: "building.researchLaboratory"; amount: info.researchNetwork }
                    Accessible.role: Accessible.StaticText
                    Accessible.name: network.text + " " + info.researchNetwork
                    Label { id: network; visible: false; textKey: "LOCA_TECHINFO_RESEARCHLAB_SUM" }
                }
            }
        }
        Label {
            id: reason
            width: parent.width
            visible: info.isOutOfReach && !info.isShort && !info.isLocked
            text: info.waitTime
            color: Theme.hostileText
            font.pixelSize: Theme.detailSize
        }
    }
}
