import QtQuick
import Zorna.Cells
import Zorna.Gifts
import Zorna.Kit
import Zorna.Navigation

RewardModal {
    id: modal

    frame: look
    continueButton: button
    counters: counters

    ModalFrame {
        id: look
        showCloseButton: false
        above: counters.y + counters.height
        titleAlignment: Text.AlignHCenter
        gap: Theme.large
        buttons: TextButton { id: button; textKey: "Generic.Continue"; role: TextButton.Role.Main }

        // All amounts are written in one size.
        UnifiedTextGroup {
            width: parent.width
            height: gifts.height

            Light { anchors.centerIn: parent; reach: 0.6 * parent.width; color: Qt.alpha(Theme.warning, 0.32) }
            Sparks { anchors { fill: parent; bottomMargin: parent.height * 0.4 } }
            Flow {
                id: gifts

                readonly property int rows: Math.ceil(list.count / Math.max(1, Math.floor(parent.width / 92)))
                // Four rewards stand two and two.
                readonly property int columns: Math.max(1, Math.ceil(list.count / Math.max(1, rows)))

                anchors.horizontalCenter: parent.horizontalCenter
                width: columns * cell
                readonly property real cell: Math.min(look.isLow ? 200 : 140, parent.width / columns)
                readonly property bool isFlat: look.isLow && cell > 130

                Repeater {
                    id: list
                    model: modal.rewards
                    RewardTile {
                        width: gifts.cell
                        // Two rows are in sight whole. If there are more, a part of the next one shows that.
                        room: look.room / Math.min(2, gifts.rows)
                        plain: true
                        flat: gifts.isFlat
                        reward: modelData
                        row: modal.rewards.map(each => each.name).join(" ")
                    }
                    onItemAdded: (index, item) => modal.SetSign(index, item.sign)
                }
            }
        }
    }
    // The counters that the rewards fly to, so that they arrive in sight.
    RewardCounters {
        id: counters
        anchors { left: parent.left; right: parent.right; top: parent.top; topMargin: Theme.topRoom + Theme.medium }
        visible: modal.visible
    }
}
