import QtQuick
import Zorna.Cells
import Zorna.Galaxy
import Zorna.Kit
import Zorna.Lists

// A movement that a phalanx sees. A tap on its ships lists them.
Column {
    id: entry

    property seenFleet fleet
    property bool first: false
    property bool open: false

    spacing: Theme.medium

    Rectangle { width: parent.width; height: 1; color: Theme.hairline; visible: !entry.first }
    Item {
        width: parent.width
        height: mission.height
        Label {
            id: mission
            anchors { left: parent.left; right: left.left; rightMargin: Theme.small }
            text: entry.fleet.mission
            color: Theme.heading
            font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
            lineHeight: 1
            Accessible.name: [text, danger.text].filter(Boolean).join(", ")

            Label { id: danger; visible: false; textKey: entry.fleet.dangerKey }
        }
        Countdown {
            id: left
            anchors { right: parent.right; verticalCenter: mission.verticalCenter }
            end: entry.fleet.end
            color: Theme[entry.fleet.tone]
            font.pixelSize: Theme.headingSize
        }
    }
    Route {
        width: parent.width
        size: 36
        color: Theme[entry.fleet.tone]
        from.world: entry.fleet.from
        to.world: entry.fleet.to

        Item {
            width: parent.width
            height: Math.max(a.height, b.height)
            Label {
                id: a
                width: parent.width / 2 - Theme.small
                text: entry.fleet.from.name + "\n" + entry.fleet.from.place
                textFormat: Text.PlainText
                font { pixelSize: Theme.detailSize; family: Theme.figuresFamily }
                lineHeight: 1.2
            }
            Label {
                id: b
                anchors.right: parent.right
                width: a.width
                horizontalAlignment: Text.AlignRight
                text: entry.fleet.to.name + "\n" + entry.fleet.to.place
                textFormat: Text.PlainText
                font: a.font
                lineHeight: 1.2
            }
        }
    }
    Flow {
        width: parent.width
        spacing: Theme.medium
        Pressable {
            implicitWidth: ships.implicitWidth
            implicitHeight: speed.height
            visible: entry.fleet.count
            interactable: entry.fleet.units.length > 0
            reasonKey: "Research.NoData"
            Accessible.name: ships.text + ", " + entry.fleet.mission
            Accessible.checkable: entry.open
            Accessible.checked: entry.open
            onClicked: entry.open = !entry.open
            FocusRing {}
            Label {
                id: ships
                anchors.verticalCenter: parent.verticalCenter
                text: entry.fleet.count
                color: Theme.chosen
                font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
                lineHeight: 1
                Accessible.ignored: true
            }
        }
        Fact {
            id: speed
            height: Math.max(20, label.height)
            glyph: Glyphs.gauge
            text: entry.fleet.speed
            visible: text
            Accessible.role: Accessible.StaticText
            Accessible.name: speedWord.text + " " + text

            Label { id: speedWord; visible: false; textKey: "FleetBriefing.Speed" }
        }
        Fact { height: speed.height; glyph: Glyphs.clock; text: entry.fleet.arrival }
    }
    VerticalFlyOut {
        width: parent.width
        shown: entry.open
        Repeater { model: entry.fleet.units; UnitRow { width: parent.width; unit: modelData } }
    }
}
