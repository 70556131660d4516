import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit
import Zorna.Merchants

ImportExportTradeEntryBase {
    id: row

    property alias sprite: sign.name

    implicitHeight: Math.max(52, names.height + Theme.medium, tools.height + Theme.small)
    input: pill

    component Tool: Pressable {
        property alias text: caption.text
        width: Math.max(Theme.touch, caption.width + Theme.small)
        height: Theme.touch
        Label {
            id: caption
            anchors.centerIn: parent
            color: Theme.chosen
            font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
            lineHeight: 1
            wrapMode: Text.NoWrap
        }
        FocusRing {}
    }

    Sprite { id: sign; anchors.verticalCenter: parent.verticalCenter; size: 26 }
    Column {
        id: names
        anchors {
            left: sign.right
            leftMargin: Theme.medium
            right: tools.left
            rightMargin: Theme.small
            verticalCenter: parent.verticalCenter
        }
        spacing: Theme.tiny
        Accessible.ignored: true
        UnifiedText {
            width: parent.width
            text: row.name
            color: Theme.heading
            font.weight: Font.DemiBold
            lineHeight: 1
            wrapMode: Text.NoWrap
            minimumPixelSize: 10
            elide: Text.ElideRight
        }
        Figure {
            id: factor
            width: parent.width
            text: "x " + row.factor
            color: Theme.label
            font.pixelSize: Theme.detailSize
        }
    }
    // In a narrow row, the buttons stand below the amount, so that the resource's name has room.
    Flow {
        id: tools
        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
        width: row.width < 250 * Theme.textScale ? Math.max(pill.width, more.width + all.width)
            : pill.width + more.width + all.width

        AmountPill { id: pill; spokenName: row.name + " " + factor.text }
        Tool {
            id: more
            text: "+" + thousand.text
            Accessible.name: text + " " + row.name
            onClicked: row.OnPartialBidPressed()
        }
        Tool {
            id: all
            width: Math.max(Theme.touch, most.width + Theme.small)
            text: row.empty ? most.text : ""
            Accessible.name: (row.empty ? most.text : none.text) + " " + row.name
            job: row.empty
            onClicked: row.OnMaxButtonPressed()
            Icon {
                anchors.centerIn: parent
                visible: !row.empty
                glyph: Glyphs.close
                size: Theme.textSize
                color: Theme.label
            }
        }
        Label { id: thousand; visible: false; textKey: "General.Number.Abbreviation.Thousand"; parameters: [1] }
        Label {
            id: most
            visible: false
            textKey: "FleetBriefing.MaxButtonText"
            font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
        }
        Label { id: none; visible: false; textKey: "Merchant.ImportExport.TakeBack" }
    }
}
