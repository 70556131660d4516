import QtQuick
import Zorna.Kit

// What stands in place of something that is not there: that there is nothing and what leads on, or that loading it has
// failed and can be tried again.
Column {
    id: place

    property bool failed: false
    // The reason of the failure, if that is known.
    property alias problem: problem.text
    property alias sign: sign.glyph
    property alias titleKey: title.textKey
    property alias textKey: hint.textKey
    // The name of what the player is asked to find.
    property alias asked: asked.text
    // The text of the button that leads to where the player finds such a thing.
    property string wayKey
    // Whether there is room for the sign, as the words come first.
    property bool hasRoomForSign: true
    property bool hasRoomForText: true
    signal retried
    signal wayChosen

    spacing: Theme.small

    component Title: Label {
        width: place.width
        horizontalAlignment: Text.AlignHCenter
        color: Theme.heading
        font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
    }
    component Detail: Label {
        width: place.width
        horizontalAlignment: Text.AlignHCenter
        color: Theme.label
    }

    Icon {
        id: sign
        anchors.horizontalCenter: parent.horizontalCenter
        visible: !place.failed && glyph && place.hasRoomForSign
        size: Theme.vast
        color: Theme.off
    }
    Icon {
        anchors.horizontalCenter: parent.horizontalCenter
        visible: place.failed && place.hasRoomForSign
        glyph: Glyphs.offline
        size: Theme.vast
        color: Theme.off
    }
    Title { id: title; visible: !place.failed }
    Title { visible: place.failed; textKey: "List.Failed" }
    Detail { id: hint; visible: !place.failed && text && place.hasRoomForText }
    Detail {
        id: asked
        visible: !place.failed && text
        textFormat: Text.PlainText
        color: Theme.warning
        font.weight: Font.DemiBold
    }
    Detail { id: problem; visible: place.failed && text }
    Item { width: 1; height: Theme.small; visible: button.visible }
    TextButton {
        id: button
        anchors.horizontalCenter: parent.horizontalCenter
        width: Math.min(parent.width, Math.max(implicitWidth, 240 * Theme.textScale))
        visible: place.failed || (place.wayKey && place.hasRoomForText)
        textKey: place.failed ? "Generic.Retry" : place.wayKey
        onClicked: place.failed ? place.retried() : place.wayChosen()
    }
}
