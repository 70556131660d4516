import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Lifeforms
import Zorna.Marks

// A slot of the research tree. Violet is taken, an arc is under way, green is free, grey lacks people, a dot is locked.
Pressable {
    id: node

    property treeSlotFace face
    // The distance to the next slot.
    property real stride: 64
    readonly property string kind: face.kind
    readonly property bool taken: kind === "active" || kind === "busy"
    readonly property bool needsPeople: kind === "free" || kind === "short"
    // Where the next slot is near, the number of people takes the room of its sign.
    readonly property bool hasSign: needsPeople && amount.implicitWidth + sign.width + 3 <= stride - Theme.tiny

    width: 44
    height: 44 + Theme.small + Theme.detailSize
    job: kind + face.sprite
    nameKey: ({ free: "Galaxy.Free", busy: "HomeWorld.UnderWay", locked: "Reason.NotNow" })[kind] || ""
    Accessible.name: [face.slot, face.name, node.needsPeople ? people.text : "", face.text, name].filter(Boolean)
        .join(" ")
    Accessible.checkable: true
    Accessible.checked: face.chosen

    Label { id: people; visible: false; textKey: "ResourceType.Population" }
    Rectangle {
        id: disc

        readonly property bool isDot: node.kind === "locked" && !node.face.sprite

        anchors.horizontalCenter: parent.horizontalCenter
        width: isDot ? 14 : 44
        height: width
        y: (44 - height) / 2
        radius: height / 2
        color: node.kind === "free" ? Qt.tint(Theme.space, Qt.alpha(Theme.good, 0.16))
            : node.taken ? Qt.tint(Theme.raised, Qt.alpha(Theme.premium, 0.16)) : Theme.surface
        border {
            width: node.kind === "free" ? 2 : 1
            color: node.kind === "free" ? Theme.good : node.taken ? Qt.alpha(Theme.premium, 0.55) : Theme.hairline
        }
        scale: node.pressed ? 0.94 : 1
        Behavior on scale { NumberAnimation { duration: Theme.quick } }

        Sprite {
            anchors.centerIn: parent
            visible: name
            name: node.face.sprite || (node.kind === "short" ? "population" : "")
            size: 26
            color: node.taken ? Theme.heading : Theme.off
        }
        Icon { anchors.centerIn: parent; visible: node.kind === "free"; glyph: Glyphs.add; size: 18; color: Theme.good }
    }
    Rectangle {
        anchors { fill: disc; margins: -5 }
        visible: node.face.chosen || node.activeFocus
        radius: width / 2
        color: "transparent"
        border { width: 2; color: Theme.chosen }
    }
    Arc {
        anchors.fill: disc
        visible: node.kind === "busy" || node.kind === "short"
        value: node.face.progress
        color: node.kind === "busy" ? Theme.premium : Theme.off
    }
    Row {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
        spacing: 3
        Sprite {
            id: sign
            anchors.verticalCenter: parent.verticalCenter
            visible: node.hasSign
            name: "population"
            size: Theme.labelSize
            color: amount.color
        }
        Figure {
            id: amount
            width: Math.min(implicitWidth, node.stride - Theme.tiny - (node.hasSign ? sign.width + 3 : 0))
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: 7
            text: node.face.text
            color: node.kind === "free" ? Theme.good : node.taken ? Theme.heading : Theme.label
            font { pixelSize: node.needsPeople ? Theme.labelSize : Theme.detailSize; weight: Font.DemiBold }
        }
    }
    ActionHighlighter {
        parent: disc
        actions: ["artifact_purchase"]
        active: node.kind === "free" && !node.face.chosen
    }
}
