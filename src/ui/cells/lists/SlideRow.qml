import QtQuick
import Zorna.Kit
import Zorna.Lists

// What the row says keeps its place and fades below its actions, so that one sees whom they concern:
// `SlideRow { actions: [SlideAction { glyph: Glyphs.trash; destructive: true }] ... }`
// A list puts its rows aside to use them for others, and tells only the row itself: one with a `SlideRow` inside closes
// it in `ListView.onPooled`.
SlideRowBase {
    id: row

    default property alias face: face.data
    property alias actions: strip.data
    // The distance between the actions and the row's end.
    property real margin: 0

    ListView.onPooled: CloseAtOnce()
    clip: false
    content: Item { width: row.width + strip.width + row.margin; height: 1 }

    Item {
        id: face
        anchors.fill: parent
        layer { enabled: row.slide > 0; effect: Masked { by: mask } }
    }
    Item {
        id: mask

        readonly property real covered: (strip.width + row.margin) * row.slide / Math.max(1, row.width)

        anchors.fill: parent
        visible: false

        Rectangle {
            anchors.fill: parent
            gradient: Gradient {
                orientation: Gradient.Horizontal
                GradientStop { position: Math.max(0, 1 - mask.covered - 0.12 * row.slide); color: "white" }
                GradientStop {
                    position: Math.max(0.001, 1 - mask.covered)
                    color: row.slide > 0 ? "transparent" : "white"
                }
            }
        }
    }
    Row {
        id: strip
        anchors.verticalCenter: parent.verticalCenter
        x: row.width - (width + row.margin) * row.slide
        visible: row.slide > 0
        opacity: row.slide
        spacing: 8
    }
}
