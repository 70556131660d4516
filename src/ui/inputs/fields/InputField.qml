import QtQuick
import Zorna.Inputs
import Zorna.Kit

// A box with a text that the player edits. The name of the field stands in the empty box and makes room once there is a
// text.
InputFieldBase {
    id: field

    property alias labelKey: caption.textKey
    property alias label: caption.text
    // The name for screen readers, where none stands in the box.
    property alias nameKey: unseen.textKey
    property alias name: unseen.text
    property alias placeholder: hint
    property bool refused: false
    property string refusal
    property bool leadsOn: false
    property bool multiline: false
    property int lines: 5
    property QtObject validator: null
    // The buttons at the end of the box: an eye, a magnifier.
    property alias trailing: after.data

    // What screen readers say: the name, and in an empty box its hint, too.
    readonly property string spoken: [called, text || hint.text === called ? "" : hint.text].filter(Boolean).join(", ")
    readonly property string called: caption.text || unseen.text || hint.text
    readonly property bool isNamed: caption.text !== ""
    readonly property bool isFilled: focused || text !== "" || hint.text !== ""
    readonly property color ink: !enabled ? Theme.off : refused ? Theme.hostileText : focused ? Theme.chosen
        : Theme.label
    readonly property real textTop: isNamed ? Theme.small + raisedCaption.height + (multiline ? Theme.tiny : 0)
        : Theme.medium
    // Puts the text in the middle of a `multiline` field that is one line high.
    readonly property real textInset: multiline && lines === 1
        ? (implicitHeight - textTop - textBottom - hint.height) / 2 : 0
    readonly property real textBottom: isNamed ? Theme.small : Theme.medium

    editor: content.item ? content.item.editor : null
    implicitWidth: 240
    implicitHeight: Math.max(isNamed ? 56 : 48, textTop + textBottom + (multiline ? lines * hint.height : hint.height))

    Rectangle {
        anchors.fill: parent
        radius: Theme.controlRadius
        color: field.enabled ? Theme.surface : Theme.offFace
        border.width: field.focused ? 2 : 1
        border.color: field.refused ? Theme.hostile : field.focused ? Theme.chosen
            : pointer.hovered && field.enabled ? Theme.off : Theme.hairline
        Behavior on border.color { ColorAnimation { duration: Theme.quick } }
    }
    HoverHandler { id: pointer; cursorShape: Qt.IBeamCursor }
    TapHandler { onTapped: field.Activate() }

    Label { id: unseen; visible: false }
    // The size that the name has above a text.
    Label { id: raisedCaption; visible: false; text: "X"; font.pixelSize: Theme.detailSize; lineHeight: 1 }
    Label {
        id: caption
        x: Theme.large
        y: field.isFilled ? Theme.small : field.multiline ? Theme.large : (field.height - height) / 2
        width: Math.min(after.x, field.width - Theme.medium) - x
        // The name is left out where there is only room for a part of it.
        visible: width > 2 * font.pixelSize
        color: field.ink
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: Math.min(Theme.labelSize, 11)
        lineHeight: 1
        wrapMode: Text.NoWrap
        elide: Text.ElideRight
        transformOrigin: Item.TopLeft
        scale: field.isFilled ? Theme.detailSize / Theme.textSize : 1
        Accessible.ignored: true
        Behavior on y { NumberAnimation { duration: Theme.quick; easing.type: Easing.OutCubic } }
        Behavior on scale { NumberAnimation { duration: Theme.quick; easing.type: Easing.OutCubic } }
    }
    Item {
        id: place
        anchors {
            fill: parent
            leftMargin: Theme.large
            topMargin: field.textTop + field.textInset
            bottomMargin: field.textBottom
        }
        anchors.rightMargin: Math.max(Theme.large, field.width - after.x)

        Label {
            id: hint
            width: parent.width
            y: field.multiline ? 0 : (parent.height - height) / 2
            opacity: field.text === "" ? 1 : 0
            visible: width > 2 * font.pixelSize
            color: Theme.label
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: Math.min(Theme.labelSize, 11)
            lineHeight: 1
            wrapMode: Text.NoWrap
            elide: Text.ElideRight
            Accessible.ignored: true
        }
        Loader {
            id: content
            anchors.fill: parent
            sourceComponent: field.multiline ? several : one
        }
    }
    Row {
        id: after
        anchors { right: parent.right; rightMargin: width > 0 ? Theme.tiny : 0; verticalCenter: parent.verticalCenter }
    }

    Component {
        id: one
        LineEditor {
            readonly property Item editor: this

            verticalAlignment: TextInput.AlignVCenter
            validator: field.validator
            content: field.content
            secret: field.secret
            leadsOn: field.leadsOn
            name: field.spoken
            Accessible.description: field.refusal
        }
    }
    Component {
        id: several
        TextAreaEditor {
            Accessible.name: field.spoken
            Accessible.description: field.refusal
        }
    }
}
