import QtQuick
import Zorna.Choices

TabBase {
    id: tab

    property alias textKey: face.textKey
    property alias badge: face.badge

    implicitWidth: face.implicitWidth
    implicitHeight: face.implicitHeight
    tabText: face.caption
    unreadBadge: face.badge
    Accessible.role: Accessible.PageTab
    Accessible.name: [face.caption.text, face.badge.words].filter(Boolean).join(", ")
    Accessible.checkable: true
    Accessible.checked: current
    Accessible.selected: current

    TabFace { id: face; anchors.fill: parent; tab: tab }
}
