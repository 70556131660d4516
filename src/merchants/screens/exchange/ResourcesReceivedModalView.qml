import QtQuick
import Zorna.Cells
import Zorna.Kit
import Zorna.Navigation

// What the merchant has given for the player's resource.
GenericInfoVerticalLayoutModal {
    id: modal

    // `RewardFace` each.
    property var received: []

    frame: look
    contentLayout: rows

    ModalFrame {
        id: look
        titleKey: "Merchant.Exchange.Received"
        Column {
            id: rows
            width: parent.width
            Row {
                anchors.horizontalCenter: parent.horizontalCenter
                spacing: Theme.small
                Repeater {
                    model: modal.received
                    RewardTile { width: Math.min(130, rows.width / modal.received.length - Theme.small); plain: true; reward: modelData }
                }
            }
        }
    }
}
