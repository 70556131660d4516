import Zorna.Kit

UnreadBadgeBase {
    property alias quiet: pill.quiet

    implicitWidth: pill.implicitWidth
    implicitHeight: pill.implicitHeight
    label: pill.label

    Badge {
        id: pill
        anchors.fill: parent
    }
}
