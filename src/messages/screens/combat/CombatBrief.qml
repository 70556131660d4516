import QtQuick
import Zorna.Cells
import Zorna.Kit
import Zorna.Messages

// The beginning of a combat report: where and when it was, who lost how much, and what came of it.
Column {
    id: brief

    property combatReport report

    spacing: Theme.large

    component Side: Column {
        property combatSide side
        property bool mirrored: false
        property alias roleKey: role.textKey
        readonly property int alignment: mirrored ? Text.AlignRight : Text.AlignLeft
        readonly property color tone: mirrored ? Theme.chosen : Theme.hostile

        width: (body.width - Theme.large) / 2
        spacing: Theme.tiny

        Caption {
            id: role
            width: parent.width
            horizontalAlignment: parent.alignment
            color: parent.mirrored ? Theme.chosen : Theme.hostileText
            Accessible.name: parent.side.hasWon ? text + ", " + victory.text : ""
            Label { id: victory; visible: false; textKey: "Generic.Victory" }
        }
        // The lines of both sides are written in the same size.
        UnifiedText {
            width: parent.width
            height: 1.3 * Theme.headingSize
            verticalAlignment: Text.AlignVCenter
            horizontalAlignment: parent.alignment
            text: parent.side.name
            color: Theme.heading
            font { family: Theme.fontFamily; pixelSize: Theme.headingSize; weight: Font.DemiBold }
            textFormat: Text.PlainText
            lineHeight: 1
            wrapMode: Text.NoWrap
            elide: Text.ElideRight
            minimumPixelSize: 10
        }
        Figure {
            width: parent.width
            height: 1.3 * Theme.titleSize
            verticalAlignment: Text.AlignVCenter
            horizontalAlignment: parent.alignment
            text: parent.side.lost
            Accessible.name: text + " " + units.text
            color: Theme.heading
            font { pixelSize: Theme.titleSize; bold: true }
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: 10
        }
        Label {
            id: units
            width: parent.width
            horizontalAlignment: parent.alignment
            textKey: "AttackerReport.Brief.UnitsLost"
            Accessible.ignored: true
            color: Theme.label
            font.pixelSize: Theme.detailSize
            lineHeight: 1
        }
        Item { width: 1; height: Theme.tiny }
        // A bar for the loss of this side, measured against the greater one.
        Rectangle {
            width: parent.width; height: 6; radius: 3
            color: Theme.hairline
            Rectangle {
                anchors.right: parent.parent.mirrored ? parent.right : undefined
                width: parent.width * parent.parent.side.share
                height: 6
                radius: 3
                color: parent.parent.tone
            }
        }
        Item { width: 1; height: Theme.tiny }
        Repeater {
            model: parent.side.facts
            Label {
                width: parent.width
                horizontalAlignment: parent.alignment
                markup: modelData
                font.pixelSize: Theme.detailSize
                lineHeight: 1.15
            }
        }
    }

    Column {
        width: parent.width
        spacing: Theme.tiny
        PlaceTitle {
            width: parent.width
            text: brief.report.planet + " " + brief.report.place
            place: brief.report.place
        }
        Flow {
            width: parent.width
            spacing: Theme.medium
            ReportPerson { visible: text; person: brief.report.owner }
            Figure {
                textKey: "CombatReport.Detail.Title"
                parameters: [brief.report.attackers]
                color: Theme.label
                font.pixelSize: Theme.detailSize
            }
            Figure { text: brief.report.date; color: Theme.label; font.pixelSize: Theme.detailSize }
        }
    }
    Card {
        width: parent.width
        height: body.height + 2 * Theme.large

        UnifiedTextGroup {
            id: body
            x: Theme.large
            y: Theme.large
            width: parent.width - 2 * Theme.large
            height: sides.height
            Row {
                id: sides
                spacing: Theme.large
                Side { side: brief.report.attacker; roleKey: "AttackerReport.Brief.Attacker" }
                Side { side: brief.report.defender; roleKey: "AttackerReport.Brief.Defender"; mirrored: true }
            }
        }
    }
}
