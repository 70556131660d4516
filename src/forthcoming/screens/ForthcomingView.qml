import QtQuick
import Zorna.Forthcoming
import Zorna.Frame
import Zorna.Images
import Zorna.Kit

ForthcomingPanel {
    id: view

    ScreenLink { id: link; panel: view.panel }

    Column {
        anchors.centerIn: parent
        width: Math.min(parent.width - 2 * Theme.huge, Theme.readableWidth)
        spacing: Theme.medium

        Rectangle {
            anchors.horizontalCenter: parent.horizontalCenter
            width: Math.min(112, view.height * 0.4)
            height: width
            radius: width / 2
            border { width: 1; color: Theme.hairline }
            gradient: Gradient {
                GradientStop { position: 0; color: Theme.raised }
                GradientStop { position: 1; color: Theme.surface }
            }
            Sprite { anchors.centerIn: parent; name: link.sprite; size: parent.width / 2; color: Theme.chosen }
        }
        Title {
            width: parent.width
            horizontalAlignment: Text.AlignHCenter
            textKey: link.textKey
        }
        Label {
            width: parent.width
            visible: view.height > 260
            horizontalAlignment: Text.AlignHCenter
            color: Theme.label
            textKey: "GameFrame.ScreenOpensSoon"
        }
    }
}
