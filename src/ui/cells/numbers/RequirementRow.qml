import QtQuick
import Zorna.Cells
import Zorna.Kit

// A technology that has to be there first: how far it is, and which level is needed.
Item {
    id: need

    property string sprite
    property string name
    property int level
    property int targetLevel
    readonly property bool isMet: level >= targetLevel
    readonly property color tone: isMet ? Theme.good : Theme.hostileText

    implicitHeight: Math.max(56, what.height + there.height + 5 + 2 * Theme.small)
    Accessible.role: Accessible.StaticText
    Accessible.name: what.text + " " + there.text + " " + wanted.text

    Ring {
        id: ring
        anchors.verticalCenter: parent.verticalCenter
        size: 44
        sprite: need.sprite
        value: Math.min(1, need.level / Math.max(1, need.targetLevel))
        time: ""
        color: need.tone
    }
    Figure {
        id: what
        anchors {
            left: ring.right
            leftMargin: Theme.medium
            right: state.left
            rightMargin: Theme.small
            bottom: parent.verticalCenter
            bottomMargin: 2
        }
        text: need.name
        textFormat: Text.PlainText
        color: Theme.heading
        font { family: Theme.fontFamily; weight: Font.DemiBold }
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: 10
    }
    Figure {
        id: there
        anchors { left: what.left; top: parent.verticalCenter; topMargin: 3 }
        textKey: "RequirementListEntry.CurrentLevel"
        parameters: [need.level]
        color: Theme.label
        font.pixelSize: Theme.detailSize
    }
    Row {
        id: state
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        spacing: Theme.small
        Icon {
            anchors.verticalCenter: parent.verticalCenter
            glyph: need.isMet ? Glyphs.check : Glyphs.locked
            size: Theme.detailSize
            color: need.tone
        }
        Figure {
            id: wanted
            anchors.verticalCenter: parent.verticalCenter
            textKey: "RequirementListEntry.RequiredLevel"
            parameters: [need.targetLevel]
            color: need.tone
            font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
        }
        Icon { anchors.verticalCenter: parent.verticalCenter; glyph: Glyphs.forward; size: 11; color: Theme.off }
    }
}
