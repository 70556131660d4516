import QtQuick
import Zorna.Galaxy
import Zorna.Images
import Zorna.Kit
import Zorna.Lists
import Zorna.Marks

// Two chips that unfold what they are about, one at a time, and a sign while a planet moves.
ActionsPanelBase {
    id: all

    // What is unfolded: "", "filter", "system" or "relocation"
    property string open
    // The width that the chips leave free at the end of their line, and the height of that place.
    property real besideWidth: 0
    property real besideHeight: 0
    // Words say more than signs where there is no room for both.
    readonly property bool isTight: chips.width < 260 * Theme.textScale

    implicitHeight: column.height
    // The answer may come when the player has gone on to the filter.
    onDone: if (open === "system") open = ""
    onVisibleChanged: open = ""

    component Opener: Pressable {
        id: opener
        property string what
        property string glyph
        property alias sprite: sign.name
        property alias text: caption.text
        property bool lit: all.open === what
        property color tone: lit ? Theme.chosen : Theme.label
        implicitWidth: Math.max(Theme.touch, content.width + 2 * Theme.medium)
        implicitHeight: Math.max(Theme.touch, caption.height + 20)
        Accessible.name: caption.text || name
        Accessible.checkable: all.open === what
        Accessible.checked: all.open === what
        onClicked: all.open = all.open === what ? "" : what

        PressableFace {
            radius: height / 2
            color: opener.lit ? Theme.plainFace : opener.pressed || opener.hovered ? Theme.raised : "transparent"
            edge: opener.lit ? "transparent" : Theme.hairline
        }
        Row {
            id: content
            anchors.centerIn: parent
            spacing: 7
            Icon {
                anchors.verticalCenter: parent.verticalCenter
                visible: glyph && !(all.isTight && caption.text)
                glyph: opener.glyph
                size: Theme.detailSize
                color: opener.tone
            }
            Sprite {
                id: sign
                anchors.verticalCenter: parent.verticalCenter
                visible: name && !(all.isTight && caption.text)
                size: 18
                color: opener.tone
            }
            Figure {
                id: caption
                anchors.verticalCenter: parent.verticalCenter
                visible: text
                color: opener.lit ? Theme.chosen : Theme.text
                font { family: Theme.fontFamily; pixelSize: Theme.detailSize; weight: Font.DemiBold }
                Accessible.ignored: true
            }
            Icon {
                anchors.verticalCenter: parent.verticalCenter
                visible: caption.text
                glyph: Glyphs.down
                rotation: all.open === opener.what ? 180 : 0
                size: Theme.labelSize
                color: opener.tone
            }
        }
    }

    Column {
        id: column
        width: parent.width

        Item { width: 1; height: Math.max(0, all.besideHeight - chips.height) / 2 }
        Flow {
            id: chips
            width: parent.width - all.besideWidth
            spacing: Theme.small
            Label { id: filterWord; visible: false; textKey: "Galaxy.Filter" }
            Label { id: systemWord; visible: false; textKey: "Galaxy.WholeSystem" }
            Opener {
                what: "filter"
                glyph: Glyphs.filter
                text: filterWord.text + (all.filtersOn ? " · " + all.filtersOn : "")
                lit: all.open === what || all.filtersOn > 0
            }
            Opener {
                what: "system"
                sprite: "galaxy"
                text: systemWord.text
                ActionHighlighter { flights: true; active: all.asked && all.open !== "system" }
            }
            Opener {
                what: "relocation"
                visible: all.relocation
                sprite: "relocate"
                nameKey: "PlanetSettings.Relocate"
                lit: true
                tone: Theme[all.relocationTone]
            }
        }
        Item { width: 1; height: Math.max(0, all.besideHeight - chips.height) / 2 }
        VerticalFlyOut {
            width: parent.width
            shown: all.open === "filter"
            Item { width: 1; height: Theme.medium }
            // The filters stand in one line, however many there are, so that they do not cover the systems.
            ChipRow {
                x: -margin
                width: parent.width + 2 * margin
                Caption {
                    width: wished
                    anchors.verticalCenter: parent.verticalCenter
                    textKey: "Galaxy.Filter.Hide"
                }
                Repeater {
                    model: all.filters.length
                    Chip {
                        text: all.filters[index].text
                        isOn: all.filters[index].on
                        job: isOn
                        onClicked: all.ToggleFilter(index)
                    }
                }
            }
        }
        VerticalFlyOut {
            width: parent.width
            shown: all.open === "system"
            Item { width: 1; height: Theme.medium }
            Row {
                width: parent.width
                Repeater {
                    model: all.actions
                    SignTile {
                        width: column.width / all.actions.length
                        sign: modelData
                        row: all.actions.map(action => action.text).join(" ")
                        interactable: !all.late
                        busy: all.busy
                        onClicked: all.Press(index)
                        ActionHighlighter { flights: true; active: all.asked && modelData.asked }
                    }
                }
            }
        }
        VerticalFlyOut {
            width: parent.width
            shown: all.open === "relocation" && all.relocation
            Item { width: 1; height: Theme.medium }
            Label {
                width: parent.width
                text: all.relocation
                textFormat: Text.PlainText
                color: Theme[all.relocationTone]
                font.pixelSize: Theme.detailSize
            }
        }
    }
}
