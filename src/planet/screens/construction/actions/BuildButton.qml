import QtQuick
import Zorna.Construction
import Zorna.Images
import Zorna.Kit
import Zorna.Offers

// The one green button of construction; what costs Dide Zizara is violet. When nothing can be done it says why.
BuildButtonBase {
    id: button

    property int mainRole: TextButton.Role.Main
    property int changes: 0
    property string technologyName
    readonly property var roles: ({
        "CTA-dark-matter": TextButton.Role.Premium,
        "CTA-red": TextButton.Role.Destructive
    })
    readonly property bool hasSign: costsDarkMatter || halvesTime || finishes
    // Signs that are on both ends leave the text in the middle. A narrow button has no room for that.
    readonly property bool isNarrow: width < 150 * Theme.textScale
    readonly property real edge: isNarrow ? Theme.small : hasSign || hasMore ? 48 : Theme.medium
    readonly property real signEdge: isNarrow ? Theme.small : Theme.large
    readonly property real signSize: isNarrow ? 16 : 20

    implicitWidth: face.implicitWidth
    implicitHeight: face.implicitHeight
    label: face.caption
    job: face.textKey + changes
    // No word says that the button waits, as its look does.
    reasonKey: ""
    Accessible.name: [face.text, button.price.amount ? button.price.words : "", button.technologyName].filter(Boolean)
        .join(", ")

    ButtonFace {
        id: face
        control: button
        role: button.price.amount ? TextButton.Role.Premium : button.roles[button.stateFace] ?? button.mainRole
        // A button that is off can still be pressed and says why. So one that cannot be pressed waits for the server.
        waiting: !button.interactable
        off: button.stateFace === "CTA-disabled" || button.stateFace === "Outined-red"
        // The reason why nothing can be done has to be easy to read.
        caption.color: off ? (button.stateFace === "Outined-red" ? Theme.hostileText : Theme.label) : ink
        caption.anchors.leftMargin: button.isNarrow && button.hasSign ? button.signEdge + button.signSize + Theme.tiny
            : button.edge
        caption.anchors.rightMargin: button.hasMore ? 48 : button.edge
        caption.anchors.bottomMargin: button.price.amount ? cost.height + Theme.tiny : 0
        caption.minimumPixelSize: Math.min(Theme.labelSize, 11)
    }
    Icon {
        anchors { left: parent.left; leftMargin: button.signEdge; verticalCenter: parent.verticalCenter }
        visible: !face.waiting && (button.halvesTime || button.finishes)
        glyph: button.finishes ? Glyphs.bolt : Glyphs.hourglass
        color: face.off ? Theme.off : face.ink
    }
    Sprite {
        anchors { left: parent.left; leftMargin: button.signEdge; verticalCenter: parent.verticalCenter }
        visible: !face.waiting && button.costsDarkMatter && !button.price.amount
        name: "darkmatter"
        size: button.signSize
        color: face.ink
    }
    Price {
        id: cost
        anchors {
            horizontalCenter: parent.horizontalCenter
            horizontalCenterOffset: (face.caption.anchors.leftMargin - face.caption.anchors.rightMargin) / 2
            bottom: parent.bottom
            bottomMargin: 6
        }
        visible: button.price.amount && !face.waiting
        price: button.price
        size: Math.min(Theme.detailSize, Math.round(parent.height * 0.3))
        color: face.off ? Theme.off : face.ink
        signColor: color
    }
    Pressable {
        anchors { right: parent.right; top: parent.top; bottom: parent.bottom }
        width: 48
        visible: button.hasMore && !face.waiting
        interactable: button.interactable
        nameKey: "BuildButton.More"
        Accessible.name: name
        Accessible.checkable: button.isOpen
        Accessible.checked: button.isOpen
        onClicked: button.OnDropdownTriggerClicked()

        Rectangle {
            anchors.verticalCenter: parent.verticalCenter
            width: 1
            height: parent.height - Theme.huge
            color: Qt.alpha(face.ink, 0.3)
        }
        Icon {
            anchors.centerIn: parent
            glyph: button.isOpen ? Glyphs.down : Glyphs.up
            size: Theme.detailSize
            color: face.ink
        }
        FocusRing {}
    }
}
