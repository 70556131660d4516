import QtQuick
import Zorna.Dispatch
import Zorna.Images
import Zorna.Kit
import Zorna.Marks

// The missions that the ships can fly at their target. Where only the chosen one is left, it is no choice, but a line.
MissionsBase {
    id: tiles

    readonly property string chosenName: chosen >= 0 ? missions[chosen].name : ""
    readonly property int chosenId: chosen >= 0 ? missions[chosen].id : 0
    readonly property bool isOne: missions.length === 1 && chosen === 0
    readonly property int inRow: Math.min(missions.length,
        Math.max(2, Math.floor((width + Theme.small) / (80 * Theme.textScale + Theme.small))))
    // The missions spread evenly over the rows.
    readonly property int columns: missions.length ? Math.ceil(missions.length / Math.ceil(missions.length / inRow)) : 1

    implicitHeight: isOne ? one.height : grid.height

    Row {
        id: one
        visible: tiles.isOne
        spacing: Theme.medium
        Sprite { id: sign; name: tiles.isOne ? tiles.missions[0].sprite : ""; size: 30; color: Theme.chosen }
        Label {
            anchors.verticalCenter: parent.verticalCenter
            text: tiles.isOne ? tiles.missions[0].name : ""
            color: Theme.heading
            font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
            lineHeight: 1
        }
    }
    ToggleGroup { id: choice; allowSwitchOff: tiles.chosen < 0 }
    Grid {
        id: grid
        width: parent.width
        visible: !tiles.isOne
        columns: tiles.columns
        spacing: Theme.small
        Repeater {
            model: tiles.isOne ? [] : tiles.missions
            KindTile {
                width: Math.floor((tiles.width - (tiles.columns - 1) * Theme.small) / Math.max(1, tiles.columns))
                sprite: modelData.sprite
                text: modelData.name
                rowText: tiles.missions.map(mission => mission.name).join(" ")
                group: choice
                isOn: index === tiles.chosen
                onClicked: tiles.Choose(index)

                ActionHighlighter { mission: modelData.id; active: index !== tiles.chosen }
            }
        }
    }
}
