import QtQuick
import Zorna.Kit
import Zorna.Scrolling

// The dots of a reload, at the place where they come up: `RefreshableUIControl { dragDetector: drags }`.
RefreshableUIControlBase {
    id: control

    implicitWidth: sign.width
    implicitHeight: sign.height

    BusyDots {
        id: sign
        visible: control.dots > 0
        opacity: control.dots
        scale: control.dots < 1 ? 0.7 : 1
        color: control.dots < 1 ? Theme.label : Theme.chosen
        Behavior on scale { NumberAnimation { duration: Theme.quick } }
    }
}
