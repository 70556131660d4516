import Zorna.Kit

UnreadBadgeBase {
    property alias quiet: pill.quiet
    // What the control on which it stands says besides its name.
    readonly property string words: visible ? unread.text + " " + pill.text : ""

    implicitWidth: pill.implicitWidth
    implicitHeight: pill.implicitHeight
    label: pill.label

    Badge {
        id: pill
        anchors.fill: parent
        Label { id: unread; visible: false; textKey: "Messages.Unread" }
    }
}
