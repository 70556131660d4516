import QtQuick
import Zorna.Dispatch
import Zorna.Inputs
import Zorna.Kit
import Zorna.Navigation

TargetSelectionModal {
    id: modal

    frame: look
    coordinates: place
    planetToggle: planet
    moonToggle: moon
    debrisToggle: debris
    confirmButton: confirm
    error: problem

    ToggleGroup { id: choice }
    ModalFrame {
        id: look
        titleKey: "TargetSelection.Title"
        gap: Theme.medium
        buttons: TextButton {
            id: confirm
            role: TextButton.Role.Main
            textKey: modal.isUnknown ? "Generic.Retry" : "TargetSelection.Confirm"
        }

        Column {
            width: parent.width
            spacing: 6

            UnifiedTextGroup {
                width: parent.width
                height: names.height

                Row {
                    id: names
                    width: parent.width
                    spacing: Theme.small
                    Repeater {
                        model: ["Input.Galaxy", "Galaxy.System", "Input.Position"]
                        UnifiedText {
                            width: (names.width - 2 * Theme.small) / 3
                            horizontalAlignment: Text.AlignHCenter
                            textKey: modelData
                            color: Theme.label
                            font.pixelSize: Theme.detailSize
                            lineHeight: 1
                            minimumPixelSize: 9
                            wrapMode: Text.NoWrap
                        }
                    }
                }
            }
            Coordinates { id: place; width: parent.width }
        }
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
            Kind { id: planet; sprite: "planet"; textKey: "General.SpaceObjectType.Planet" }
            Kind { id: moon; sprite: "moon"; textKey: "General.SpaceObjectType.Moon" }
            Kind { id: debris; sprite: "debris"; textKey: "General.SpaceObjectType.Debris" }
        }
        // The room of the error is always there, so that nothing jumps under the thumb.
        Item {
            width: parent.width
            height: Math.max(problem.implicitHeight, Theme.textSize * 1.25)

            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                visible: modal.hasError
                spacing: Theme.small
                Icon { id: sign; y: 2; glyph: Glyphs.warning; size: Theme.detailSize; color: Theme.hostileText }
                Label {
                    id: problem
                    width: Math.min(implicitWidth, look.width - 4 * Theme.huge - sign.width - parent.spacing)
                    color: Theme.hostileText
                }
            }
        }
    }
}
