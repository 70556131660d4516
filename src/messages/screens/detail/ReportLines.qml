import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Messages
import Zorna.Navigation

// What a plain report tells, from top to bottom.
Column {
    id: lines

    property plainReport report
    property int shown: 0
    readonly property bool hasLosses: report.lines.some(line => line.lost)
    onReportChanged: shown = report.beginning

    spacing: Theme.medium

    component Number: Figure {
        anchors.verticalCenter: parent.verticalCenter
        width: 52 * Theme.textScale
        horizontalAlignment: Text.AlignRight
        font.weight: Font.DemiBold
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: 10
        Accessible.ignored: true
    }

    Label { id: lost; visible: false; textKey: "AttackerReport.Details.Combat.Lost" }
    Repeater {
        model: Math.min(lines.shown, lines.report.lines.length)
        Row {
            readonly property reportLine line: lines.report.lines[index]
            readonly property bool pictured: line.sprite || line.picture !== undefined
            width: lines.width
            spacing: Theme.medium
            Sprite {
                id: sign
                anchors.verticalCenter: parent.verticalCenter
                visible: line.sprite
                name: line.sprite
                size: 28
            }
            Loader {
                id: picture
                anchors.verticalCenter: parent.verticalCenter
                active: line.picture !== undefined
                visible: active
                sourceComponent: RemoteImage { width: 56; height: 56; image: line.picture }
            }
            Label {
                anchors.verticalCenter: parent.verticalCenter
                width: parent.width - (pictured ? Theme.medium + (sign.visible ? sign.width : picture.width)
                    : 0) - (numbers.visible ? Theme.medium + numbers.width : 0)
                markup: line.text
                // A line with numbers is one for screen readers, too.
                Accessible.name: !line.amount ? "" : [Accessible.stripHtml(text) + " " + line.amount,
                    line.lost && lost.text + " " + line.lost.replace(/^\D+/, "")].filter(Boolean).join(", ")
                color: line.heading || pictured ? Theme.heading : Theme.text
                font.weight: line.heading ? Font.DemiBold : Font.Normal
                LinkOpener { label: parent }
            }
            Row {
                id: numbers
                anchors.verticalCenter: parent.verticalCenter
                visible: line.amount
                spacing: Theme.small
                Number {
                    visible: lines.hasLosses
                    text: line.lost
                    color: Theme.hostileText
                }
                Number { text: line.amount; color: Theme.heading }
            }
        }
    }
    TextButton {
        width: parent.width
        visible: lines.report.lines.length > lines.shown
        textKey: "Generic.ShowMore"
        onClicked: lines.shown += 12
    }
}
