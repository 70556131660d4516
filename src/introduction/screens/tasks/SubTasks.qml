import QtQuick
import Zorna.Images
import Zorna.Kit

// What has to be done for a task, one below the other.
Column {
    id: steps

    // `ActionFace` each.
    property alias actions: list.model

    Label { id: done; visible: false; textKey: "Generic.Done" }
    Repeater {
        id: list

        Item {
            width: steps.width
            height: Math.max(28, what.height + Theme.small)
            Accessible.role: Accessible.StaticText
            Accessible.name: modelData.name + (modelData.done ? ", " + done.text : "")

            Item {
                id: sign
                y: (Math.min(parent.height, 28) - height) / 2
                width: 20
                height: width

                Rectangle {
                    anchors.fill: parent
                    visible: modelData.done
                    radius: width / 2
                    color: Theme.good
                    Icon { anchors.centerIn: parent; glyph: Glyphs.check; size: Theme.labelSize; color: Theme.onBright }
                }
                Sprite {
                    anchors.centerIn: parent
                    visible: !modelData.done
                    name: modelData.sprite
                    size: parent.width
                    color: Theme.label
                }
            }
            Label {
                id: what
                anchors {
                    left: sign.right
                    leftMargin: Theme.medium
                    right: parent.right
                    verticalCenter: parent.verticalCenter
                }
                textFormat: Text.PlainText
                text: modelData.name
                // In a brighter colour, a step would look as if it could be pressed.
                color: modelData.done ? Theme.label : Theme.text
                font.weight: modelData.tracked ? Font.DemiBold : Font.Normal
                lineHeight: 1.1
            }
        }
    }
}
