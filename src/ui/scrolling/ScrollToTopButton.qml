import QtQuick
import Zorna.Kit
import Zorna.Scrolling

// `ScrollToTopButton { scrollRect: list; anchors { right: list.right; bottom: list.bottom; margins: Theme.large } }`
ScrollToTopButtonBase {
    id: button

    property int fadeDuration: Theme.lessMotion ? 0 : 300

    z: 2
    implicitWidth: Theme.touch
    implicitHeight: Theme.touch
    enabled: shown
    opacity: shown ? 1 : 0
    Behavior on opacity { NumberAnimation { duration: button.fadeDuration; easing.type: Easing.InOutCubic } }
    nameKey: "Generic.BackToTop"
    Accessible.name: name

    Rectangle {
        anchors.fill: parent
        radius: height / 2
        color: button.pressed || button.hovered ? Theme.hairline : Theme.raised
        border { width: button.activeFocus ? 2 : 1; color: button.activeFocus ? Theme.chosen : Theme.hairline }
        scale: button.pressed ? 0.94 : 1
        Behavior on scale { NumberAnimation { duration: Theme.quick } }
    }
    Icon {
        anchors.centerIn: parent
        glyph: Glyphs.arrowUp
        color: Theme.heading
    }
}
