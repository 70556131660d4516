import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Widgets

// Eight places in a row: the wide widgets, then the small ones. Free places are faint.
WidgetOverviewBase {
    id: overview

    readonly property real cell: (width - 6 * Theme.tiny - Theme.large) / 8

    implicitHeight: 34
    Accessible.ignored: true

    component Places: Row {
        property alias widgets: each.model

        spacing: Theme.tiny
        Repeater {
            id: each
            Rectangle {
                width: overview.cell
                height: overview.height
                radius: Theme.small
                color: modelData ? Theme.plainFace : "transparent"
                border { width: modelData ? 0 : 1; color: Theme.hairline }
                Sprite { anchors.centerIn: parent; name: modelData; size: 18; color: Theme.chosen }
            }
        }
    }

    Places { widgets: overview.fullWidgets }
    Places { anchors.right: parent.right; widgets: overview.compactWidgets }
}
