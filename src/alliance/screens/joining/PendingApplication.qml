import QtQuick
import Zorna.Alliance
import Zorna.Forms
import Zorna.Kit

// In the picture, the dashed line stands for the application.
PendingApplicationBase {
    id: view

    text: text
    withdrawButton: withdraw

    WorldPage {
        titleKey: "Alliance.Pending.Title"
        scenery: Constellation {
            anchors.fill: parent
            worlds: [
                ["terra-4711", 130, 92, 226], ["desert-2", 96, 282, 108], ["ice-9", 58, 188, 42],
                ["gas-3", 66, 338, 210], ["jungle-9", 40, 350, 30]
            ]
            ties: [[1, 2], [1, 3], [1, 4], [0, 1, true]]
        }
        foot: TextButton {
            id: withdraw
            width: parent?.width ?? 0
            role: TextButton.Role.Destructive
            textKey: "Alliance.Pending.Withdraw"
            onClicked: view.Withdraw()
        }

        Label { id: text; width: parent.width }
    }
}
