import QtQuick
import Qt5Compat.GraphicalEffects
import Zorna.Images
import Zorna.Kit
import Zorna.Profile
import Zorna.Scrolling

PlayerProfilePanel {
    id: view

    readonly property real edge: Theme.edgeOf(width) + Theme.small

    profile: profile

    // The world fades where texts begin.
    Item {
        id: sky
        width: view.width
        height: 300
        visible: false
        Planet { x: view.width - 214; y: 20; look: "terra-4711"; size: 330 }
    }
    LinearGradient {
        id: fade
        anchors.fill: sky
        visible: false
        gradient: Gradient {
            GradientStop { position: 0.3; color: "#C0000000" }
            GradientStop { position: 0.95; color: "transparent" }
        }
    }
    OpacityMask { anchors.fill: sky; source: sky; maskSource: fade }

    BoundedScrollRect {
        id: page
        anchors.fill: parent
        horizontal: false
        content: Item {
            width: page.width
            height: profile.height + 2 * Theme.large + Theme.bottomRoom

            ProfileOverview { id: profile; x: view.edge; y: Theme.large; width: page.width - 2 * x }
            IconButton {
                anchors { right: parent.right; rightMargin: Theme.medium }
                y: Theme.medium
                glyph: Glyphs.edit
                nameKey: "PlayerProfileEditPanel.Header"
                onClicked: view.Edit()
            }
        }
    }
}
