import QtQuick
import Zorna.Kit
import Zorna.Marks
import Zorna.People

// What can be done with a person, at the end of his row: `PersonActions { offer: modelData.offer }`.
PersonActionsBase {
    id: actions

    implicitWidth: row.width
    implicitHeight: Theme.touch

    Row {
        id: row
        Repeater {
            model: actions.buttons
            Item {
                anchors.verticalCenter: parent?.verticalCenter
                width: modelData.isAlone ? apply.width : sign.width
                height: Theme.touch

                ActionHighlighter {
                    parent: modelData.isAlone ? apply : sign
                    actions: [modelData.does]
                    active: modelData.does && modelData.enabled
                }
                IconButton {
                    id: sign
                    width: 42
                    visible: !modelData.isAlone
                    background: "transparent"
                    color: Theme.label
                    glyph: modelData.glyph
                    nameKey: modelData.nameKey
                    Accessible.name: name + ", " + actions.offer.name
                    interactable: modelData.enabled
                    onClicked: actions.Run(modelData.action)
                }
                TextButton {
                    id: apply
                    height: Theme.touch
                    visible: modelData.isAlone
                    textKey: modelData.nameKey
                    Accessible.name: text + ", " + actions.offer.name
                    interactable: modelData.enabled
                    onClicked: actions.Run(modelData.action)
                }
            }
        }
    }
}
