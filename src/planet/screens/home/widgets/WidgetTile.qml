import QtQuick
import Zorna.Home
import Zorna.Images
import Zorna.Kit

// A compact widget: what a press does, or what there is. While the player arranges them, it can be set up or removed.
Item {
    id: place

    property var widget
    property bool arranging: false

    signal clicked()
    signal removed()

    implicitHeight: tile.implicitHeight

    Pressable {
        id: tile

        readonly property bool acts: place.widget.hasAction && !place.arranging
        readonly property bool ready: acts && place.widget.isValid

        anchors.fill: parent
        // The second line of a reason stands in the margins, so that a tap in vain moves nothing above the tile.
        implicitHeight: Math.max(30 + 2 * name.height + Theme.large, column.height + Theme.tiny)
        interactable: place.arranging || place.widget.hasAction
        reasonKey: ""
        busy: place.widget.isWorking && !place.arranging
        job: [place.arranging, ready].join()
        activeFocusOnTab: interactable
        Accessible.name: [name.text, value.text, setUp.visible ? setUp.text : ""].filter(Boolean).join(", ")
        onClicked: place.clicked()

        Rectangle {
            anchors.fill: parent
            radius: Theme.controlRadius
            color: tile.ready ? Theme.plainFace : Qt.alpha(Theme.surface, 0.85)
            border {
                width: tile.activeFocus ? 2 : tile.ready ? 0 : 1
                color: tile.activeFocus ? Theme.chosen : Theme.hairline
            }
            scale: tile.pressed ? 0.96 : 1
            Behavior on scale { NumberAnimation { duration: Theme.quick } }
        }
        Column {
            id: column
            anchors {
                left: parent.left
                right: parent.right
                margins: Theme.tiny
                verticalCenter: parent.verticalCenter
            }
            spacing: value.height > 1.5 * name.height ? 0 : 3

            Item {
                anchors.horizontalCenter: parent.horizontalCenter
                width: 24
                height: Math.max(24, pictures.height)
                Loader {
                    anchors.centerIn: parent
                    active: place.widget.isWorking
                    sourceComponent: BusyDots { width: 24; height: 24; color: Theme.chosen }
                }
                Sprite {
                    anchors.centerIn: parent
                    visible: !images.count && !place.widget.isWorking
                    name: place.widget.sprite
                    size: 22
                    color: tile.acts ? Theme.chosen : Theme.text
                }
                Grid {
                    id: pictures
                    anchors.centerIn: parent
                    columns: images.count > 3 ? 4 : 3
                    spacing: images.count > 3 ? 0 : -Theme.tiny
                    Repeater {
                        id: images
                        model: place.widget.images
                        RemoteImage { width: images.count > 3 ? 16 : 24; height: width; image: modelData }
                    }
                }
            }
            Label {
                id: name
                width: parent.width
                horizontalAlignment: Text.AlignHCenter
                textKey: place.widget.nameKey
                color: tile.acts ? Theme.chosen : Theme.label
                font { pixelSize: Theme.labelSize; weight: Font.DemiBold }
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: 9
                wrapMode: Text.NoWrap
                lineHeight: 1
            }
            Figure {
                id: value
                width: parent.width
                visible: text
                horizontalAlignment: Text.AlignHCenter
                text: place.arranging ? "" : place.widget.text
                color: Theme.heading
                font { pixelSize: Theme.labelSize; weight: Font.DemiBold }
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: 9
                // If the widget cannot do anything now, the reason takes a second line.
                wrapMode: Text.WordWrap
                maximumLineCount: 2
                elide: Text.ElideNone
            }
            Label {
                id: setUp
                width: parent.width
                visible: place.arranging && place.widget.isConfigurable
                horizontalAlignment: Text.AlignHCenter
                textKey: "Widgets.SetUp"
                color: place.widget.isValid ? Theme.chosen : Theme.warning
                font { pixelSize: Theme.labelSize; weight: Font.DemiBold }
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: 9
                wrapMode: Text.NoWrap
                lineHeight: 1
            }
        }
    }
    Pressable {
        id: remove
        x: parent.width - 28
        y: -20
        width: Theme.touch
        height: Theme.touch
        visible: place.arranging
        nameKey: "Widgets.Remove"
        Accessible.name: remove.name + ", " + name.text
        onClicked: place.removed()

        Rectangle {
            anchors { fill: parent; margins: 6 }
            radius: height / 2
            color: Theme.destructiveFace
            border { width: 2; color: remove.activeFocus ? Theme.chosen : Theme.space }
        }
        Icon { anchors.centerIn: parent; glyph: Glyphs.close; size: 13; color: Theme.hostileText }
    }
}
