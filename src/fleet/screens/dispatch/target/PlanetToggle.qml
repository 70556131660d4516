import QtQuick
import Zorna.Dispatch
import Zorna.Kit

// The planet, the moon and the debris field of a place, one of which is the target.
PlanetToggleBase {
    id: toggle

    implicitHeight: kinds.height
    planetToggle: planet
    moonToggle: moon
    debrisToggle: debris

    ToggleGroup { id: choice }
    Row {
        id: kinds
        width: parent.width
        spacing: Theme.small

        component Kind: KindTile {
            width: (kinds.width - 2 * kinds.spacing) / 3
            group: choice
            inOneLine: true
            rowText: [planet.text, moon.text, debris.text].join(" ")
        }
        Kind { id: planet; isOn: true; sprite: "planet"; textKey: "General.SpaceObjectType.Planet" }
        Kind { id: moon; sprite: "moon"; textKey: "General.SpaceObjectType.Moon" }
        Kind { id: debris; sprite: "debris"; textKey: "General.SpaceObjectType.Debris" }
    }
}
