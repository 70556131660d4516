import QtQuick
import Zorna.Kit
import Zorna.Marks
import Zorna.Movements

// What the player may do with a fleet under way.
Row {
    id: buttons

    required property SendFleetEntryBase entry
    readonly property int others: entry.fleet.canUnite + entry.fleet.canMessage + entry.fleet.canSpy

    visible: others > 0 || entry.fleet.canRecall
    spacing: Theme.small

    TextButton {
        width: buttons.width - buttons.others * (Theme.touch + buttons.spacing)
        height: Math.max(Theme.touch, implicitHeight)
        visible: buttons.entry.fleet.canRecall
        busy: buttons.entry.busy
        text: buttons.entry.recallText
        onClicked: buttons.entry.Recall()

        ActionHighlighter {
            actions: ["recall_fleet"]
            mission: buttons.entry.fleet.mission
            goesWhenPressed: true
        }
    }
    IconButton {
        visible: buttons.entry.fleet.canUnite
        interactable: !buttons.entry.busy
        glyph: Glyphs.people
        nameKey: "Fleets.Union"
        onClicked: buttons.entry.OpenUnion()
    }
    IconButton {
        visible: buttons.entry.fleet.canSpy
        interactable: !buttons.entry.spying
        sprite: "espio-icon_flat"
        nameKey: "Mission.Espionage"
        onClicked: buttons.entry.Spy()
    }
    IconButton {
        visible: buttons.entry.fleet.canMessage
        glyph: Glyphs.message
        nameKey: "Fleets.Message"
        onClicked: buttons.entry.WriteMessage()
    }
}
