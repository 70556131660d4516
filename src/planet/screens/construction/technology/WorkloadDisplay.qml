import QtQuick
import QtQuick.Window
import Zorna.Choices
import Zorna.Construction
import Zorna.Kit
import Zorna.Marks

WorkloadDisplayBase {
    id: display

    // In short form the display has no sign.
    property bool isShort: false
    // The technology whose workload this is.
    property double technologyId: 0
    readonly property color tone: workload < 40 ? Theme.hostileText : workload < 70 ? Theme.warning : Theme.good

    implicitWidth: chip.width
    implicitHeight: 28
    dropdown: chip

    LocalizedDropdownBase {
        id: chip
        width: row.width + 2 * Theme.medium
        height: parent.height
        visible: display.hasWorkload
        nameKey: "BuildMenu.Workload"
        Accessible.role: Accessible.ComboBox
        Accessible.name: name + " " + caption

        ActionHighlighter {
            technology: display.technologyId
            actions: ["modify_resource_settings"]
            active: display.technologyId > 0 && !chip.open
        }
        PressableFace { radius: height / 2; atRest: Theme.raised; touched: Theme.chosenFace; edge: Theme.hairline }
        Row {
            id: row
            anchors.centerIn: parent
            spacing: 6
            Icon {
                anchors.verticalCenter: parent.verticalCenter
                visible: !display.isShort
                glyph: Glyphs.gauge
                size: Theme.detailSize
                color: display.tone
            }
            Figure {
                anchors.verticalCenter: parent.verticalCenter
                text: chip.caption
                color: display.tone
                font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
            }
            Icon { anchors.verticalCenter: parent.verticalCenter; glyph: Glyphs.down; size: 9 }
        }
        Loader {
            active: chip.open
            sourceComponent: DropdownList {
                id: options
                parent: chip.Window.contentItem
                dropdown: chip

                // The mark of the introduction lies around all options, as the player decides which one he takes.
                Item {
                    x: options.place.x
                    y: options.place.y
                    width: options.place.width
                    height: options.place.height
                    ActionHighlighter { technology: display.technologyId; actions: ["modify_resource_settings"] }
                }
            }
        }
    }
}
