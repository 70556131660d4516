import QtQuick
import Zorna.Dispatch
import Zorna.Inputs
import Zorna.Kit
import Zorna.Navigation

TargetSelectionModal {
    id: modal

    frame: look
    coordinates: place
    toggle: kind
    confirmButton: confirm
    error: problem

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
                            Accessible.ignored: true
                        }
                    }
                }
            }
            Coordinates { id: place; width: parent.width }
        }
        PlanetToggle { id: kind; width: parent.width }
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
