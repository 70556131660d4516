import QtQuick
import Zorna.Scrolling

SwipeHintIndicatorBase {
    guidance: arrows
    visible: false

    HorizontalScrollerGuidance { id: arrows; anchors.fill: parent }
}
