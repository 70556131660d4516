import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit
import Zorna.Messages

// The beginning of an espionage report: where and whose it is, what is there and what guards it.
Column {
    id: brief

    property espionageReport report

    spacing: Theme.large

    component Sign: Row {
        property alias sprite: sign.name
        property alias textKey: words.textKey
        visible: words.text
        spacing: 6
        Sprite { id: sign; anchors.verticalCenter: parent.verticalCenter; visible: name; size: 18 }
        Label {
            id: words
            anchors.verticalCenter: parent.verticalCenter
            font.pixelSize: Theme.detailSize
            lineHeight: 1.1
        }
    }
    component Count: Column {
        property alias textKey: caption.textKey
        property string value
        property color ink: value === "?" ? Theme.label : value === "0" ? Theme.good : Theme.hostileText
        width: body.width / 3
        spacing: 6
        Accessible.role: Accessible.StaticText
        Accessible.name: caption.text + " " + value
        Figure {
            width: parent.width - Theme.medium
            text: parent.value
            color: parent.ink
            font { pixelSize: Theme.dialogTitleSize; bold: true }
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: 12
        }
        Label {
            id: caption
            width: parent.width - Theme.medium
            color: Theme.label
            font.pixelSize: Theme.detailSize
            wrapMode: Text.NoWrap
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: 9
        }
    }
    component Line: Rectangle { width: body.width; height: 1; color: Theme.hairline }

    Column {
        width: parent.width
        spacing: 6
        PlaceTitle { width: parent.width; text: brief.report.planet; place: brief.report.place }
        Flow {
            width: parent.width
            spacing: Theme.medium
            ReportPerson { visible: text; person: brief.report.owner; lineHeight: 1.2 }
            Sign { sprite: brief.report.classSprite; textKey: brief.report.classKey }
            Sign { sprite: brief.report.allianceSprite; textKey: brief.report.allianceKey }
            Figure { text: brief.report.date; color: Theme.label; font.pixelSize: Theme.detailSize; lineHeight: 1.2 }
        }
    }
    Card {
        width: parent.width
        height: body.height + 2 * Theme.large

        Column {
            id: body
            x: Theme.large
            y: Theme.large
            width: parent.width - 2 * x
            spacing: Theme.large

            Row {
                width: parent.width
                Count { value: brief.report.total; textKey: "EspionageReport.Resources"; ink: Theme.heading }
                Count { value: brief.report.ships; textKey: "EspionageReport.Ships" }
                Count { value: brief.report.defences; textKey: "EspionageReport.Defence" }
            }
            Line {}
            Flow {
                id: stocks
                readonly property int columns: width / 3 < 96 * Theme.textScale ? 2 : 3
                width: parent.width
                Repeater {
                    model: brief.report.resources
                    Row {
                        width: stocks.width / stocks.columns
                        height: 30
                        spacing: Theme.small
                        Accessible.role: Accessible.StaticText
                        Accessible.name: modelData.name + " " + modelData.amount
                        Sprite { anchors.verticalCenter: parent.verticalCenter; name: modelData.sprite; size: 18 }
                        Figure {
                            anchors.verticalCenter: parent.verticalCenter
                            width: Math.min(implicitWidth, parent.width - 30)
                            text: modelData.amount
                            color: Theme.heading
                            font.weight: Font.DemiBold
                            fontSizeMode: Text.HorizontalFit
                            minimumPixelSize: 10
                        }
                    }
                }
            }
            Line {}
            Flow {
                width: parent.width
                spacing: Theme.small
                Label {
                    textKey: "EspionageReport.Loot"
                    parameters: [brief.report.loot]
                    lineHeight: 1
                    rightPadding: Theme.large
                }
                Label {
                    textKey: "EspionageReport.CounterEspionage"
                    parameters: [brief.report.counterEspionage]
                    lineHeight: 1
                }
            }
        }
    }
}
