import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit

// A row to choose an amount of ships, defences or a resource: how much there is, and at the end how much of that is
// chosen. The line below shows the share.
AmountRowBase {
    id: row

    // Stands between the name and the number: another way to choose, such as "Max".
    default property alias tools: tools.data
    property bool last: false
    // The least width of the number. If all rows have the same, what stands before the numbers is aligned.
    property real numberWidth: 0
    readonly property bool isChosen: share > 0

    implicitWidth: 320
    implicitHeight: Math.max(52, name.height + there.height + Theme.tiny + 2 * Theme.small)
    itemButton: button
    input: pill

    Pressable {
        id: button
        anchors { left: parent.left; right: tools.left; top: parent.top; bottom: parent.bottom }
        Accessible.name: row.unit.name + " " + row.detail

        FocusRing {}
        Sprite {
            id: sign
            anchors.verticalCenter: parent.verticalCenter
            name: row.unit.sprite
            size: 30
            // The signs of resources keep their own colours.
            Binding on color { when: !row.unit.isResource; value: row.isChosen ? Theme.chosen : Theme.off }
        }
        Column {
            anchors {
                left: sign.right
                leftMargin: Theme.medium
                right: parent.right
                rightMargin: Theme.small
                verticalCenter: parent.verticalCenter
            }
            spacing: Theme.tiny
            UnifiedText {
                id: name
                width: parent.width
                text: row.unit.name
                color: row.isChosen ? Theme.heading : Theme.text
                font.weight: row.isChosen ? Font.DemiBold : Font.Normal
                minimumPixelSize: 11
                // The longest names take a second line before all others have to be written smaller.
                wrapMode: text.length > 17 ? Text.WordWrap : Text.NoWrap
                maximumLineCount: 2
                lineHeight: 1.1
                elide: Text.ElideRight
                Accessible.ignored: true
            }
            Figure {
                id: there
                width: parent.width
                visible: text
                text: row.detail
                color: Theme.label
                font.pixelSize: Theme.detailSize
                fontSizeMode: Text.HorizontalFit
                minimumPixelSize: 10
                Accessible.ignored: true
            }
        }
    }
    Row {
        id: tools
        anchors { right: pill.left; verticalCenter: parent.verticalCenter }
        rightPadding: children.length ? Theme.small : 0
    }
    AmountPill {
        id: pill
        width: Math.max(implicitWidth, row.numberWidth)
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        spokenName: row.unit.name
    }
    Rectangle {
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        visible: !row.last
        height: 1
        color: Theme.hairline
    }
    Rectangle {
        anchors { left: parent.left; bottom: parent.bottom }
        width: parent.width * Math.min(1, row.share)
        height: 2
        color: Theme.chosen
    }
}
