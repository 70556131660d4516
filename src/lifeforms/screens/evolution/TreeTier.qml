import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Lifeforms
import Zorna.Marks

// A tier of the research tree: its slots in a row, or folded to dots. Its title opens it.
Item {
    id: tier

    property tierFace face
    property bool folded: false
    // The numbers of all tiers whose names share this line.
    property var numbers: [face.number]
    // The numbers of the tiers that have a slot to fill.
    property var free: []
    readonly property int count: face.slots.length
    // The slots stand in two lines where they would run into each other.
    readonly property int columns: width < 46 * count ? Math.ceil(count / 2) : count
    readonly property real stride: (width - 44) / Math.max(1, columns - 1)
    readonly property real lineHeight: 44 + Theme.small + Theme.detailSize + Theme.large
    // How many slots are filled: so far the line between them is lit.
    readonly property int way: face.slots.filter(slot => slot.kind !== "locked" && slot.name).length

    signal opened(int number)
    signal slotPressed(int slot)
    signal resetPressed()

    implicitHeight: folded ? 34 : row.y + Math.ceil(count / Math.max(1, columns)) * lineHeight

    component Name: Pressable {
        id: name

        property int number
        // Beside the open tier, the names of the others are only their numbers.
        readonly property bool isShort: tier.numbers.length > 1 && number !== tier.face.number

        // The name of a folded tier can be pressed along the whole line.
        width: tier.folded ? tier.width : Math.max(text.width, isShort ? 28 : 0)
        height: text.height
        interactable: number !== tier.face.number || !tier.face.open
        reasonKey: ""
        nameKey: tier.free.includes(number) ? "Galaxy.Free" : ""
        Accessible.name: [whole.text, name.name].filter(Boolean).join(", ")
        Accessible.checkable: true
        Accessible.checked: number === tier.face.number && tier.face.open
        onClicked: tier.opened(number)

        Label { id: whole; visible: false; textKey: "Evolution.Tier"; parameters: [name.number] }
        Label {
            id: text
            anchors.horizontalCenter: name.isShort ? parent.horizontalCenter : undefined
            text: name.isShort ? name.number : whole.text
            color: name.interactable ? Theme.label : Theme.chosen
            font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
            lineHeight: 1
            wrapMode: Text.NoWrap
        }
        FocusRing { anchors.margins: -4 }
        // The name leads to a free slot that is not in sight.
        ActionHighlighter {
            actions: ["artifact_purchase", "fill_lifeform_tech_slot"]
            active: (tier.folded || name.isShort) && tier.free.includes(name.number)
        }
    }

    Row {
        id: title
        spacing: Theme.large
        Repeater { model: tier.numbers; Name { number: modelData } }
    }
    IconButton {
        // A finger reaches the button a little beside it, but not on the name.
        anchors { left: title.right; leftMargin: Theme.small; verticalCenter: title.verticalCenter }
        width: 28
        height: 28
        visible: tier.face.open && tier.face.canReset
        background: "transparent"
        glyph: Glyphs.undo
        color: tier.face.resetting ? Theme.chosen : Theme.label
        nameKey: "Evolution.ChooseAnew"
        Accessible.checkable: true
        Accessible.checked: tier.face.resetting
        onClicked: tier.resetPressed()
    }
    Row {
        anchors { right: parent.right; verticalCenter: title.verticalCenter }
        visible: !tier.folded || tier.face.note
        spacing: 5
        Label {
            anchors.verticalCenter: parent.verticalCenter
            // The note stands beside the title, in two lines where it is long.
            width: Math.min(Math.ceil(implicitWidth) + 1, tier.width - 6.2 * Theme.detailSize)
            visible: text
            text: tier.face.note
            color: Theme.label
            font.pixelSize: Theme.detailSize
            horizontalAlignment: Text.AlignRight
            lineHeight: 1
            maximumLineCount: 2
            elide: Text.ElideRight
        }
        Sprite { anchors.verticalCenter: parent.verticalCenter; visible: people.visible; name: "population"; size: 14 }
        Figure {
            id: people
            anchors.verticalCenter: parent.verticalCenter
            visible: text && !tier.face.note && title.width + implicitWidth + 3.5 * Theme.large < tier.width
            text: tier.face.people
            Accessible.name: text && word.text + " " + text
            Label { id: word; visible: false; textKey: "ResourceType.Population" }
            font.pixelSize: Theme.detailSize
        }
    }
    Row {
        anchors { right: parent.right; verticalCenter: title.verticalCenter }
        visible: tier.folded && !tier.face.note
        spacing: 6
        Repeater {
            model: tier.folded ? tier.count : 0
            Rectangle {
                readonly property treeSlotFace slot: tier.face.slots[index]
                width: 8
                height: 8
                radius: 4
                color: slot.kind === "free" ? Theme.good : slot.name ? Theme.premium : Theme.hairline
            }
        }
    }
    Item {
        id: row
        y: title.height + Theme.medium
        width: parent.width
        visible: !tier.folded

        Repeater {
            model: Math.ceil(tier.count / Math.max(1, tier.columns))
            Rectangle {
                x: 22
                y: 22 + index * tier.lineHeight
                width: parent.width - 44
                height: 1
                color: Theme.hairline

                Rectangle {
                    width: Math.max(0, Math.min(tier.way - index * tier.columns, tier.columns) - 1) * tier.stride
                    height: 1
                    color: Qt.alpha(Theme.premium, 0.6)
                }
            }
        }
        Repeater {
            model: tier.count
            TreeNode {
                x: index % tier.columns * tier.stride
                y: Math.floor(index / tier.columns) * tier.lineHeight
                stride: tier.stride
                face: tier.face.slots[index]
                onClicked: tier.slotPressed(face.slot)
                // Each tier counts its slots anew. A tier whose first one is locked is not meant.
                ActionHighlighter { slot: face.slot; active: tier.face.slots[0].kind !== "locked" }
            }
        }
    }
}
