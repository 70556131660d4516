import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit
import Zorna.Lists
import Zorna.Messages

Column {
    id: view

    property espionageReport report

    spacing: Theme.large

    component Sign: Row {
        property alias sprite: sign.name
        property alias textKey: words.textKey
        visible: words.text
        spacing: 6
        Sprite { id: sign; anchors.verticalCenter: parent.verticalCenter; size: 18 }
        Label {
            id: words
            anchors.verticalCenter: parent.verticalCenter
            font.pixelSize: Theme.detailSize
            lineHeight: 1.1
        }
    }

    Column {
        width: parent.width
        spacing: 6
        PlaceTitle { width: parent.width; text: view.report.planet; place: view.report.place }
        Flow {
            width: parent.width
            spacing: Theme.medium
            ReportPerson { visible: text; person: view.report.owner; lineHeight: 1.2 }
            Sign { sprite: view.report.classSprite; textKey: view.report.classKey }
            Sign { sprite: view.report.allianceSprite; textKey: view.report.allianceKey }
            Figure { text: view.report.date; color: Theme.label; font.pixelSize: Theme.detailSize; lineHeight: 1.2 }
        }
    }
    EspionageReportBrief { width: parent.width; report: view.report }
    Column {
        x: Theme.large
        width: parent.width - 2 * x
        spacing: Theme.small
        Repeater {
            model: view.report.sections
            Collapsible {
                id: fold
                readonly property espionageSection section: modelData
                width: parent.width
                titleKey: section.titleKey
                open: true
                Label {
                    visible: !fold.section.known
                    width: parent.width
                    textKey: "Research.NoData"
                    color: Theme.label
                }
                Repeater {
                    model: fold.section.units
                    Item {
                        width: parent.width
                        height: unit.height
                        Rectangle {
                            anchors { fill: parent; leftMargin: -Theme.small; rightMargin: -Theme.small }
                            visible: index % 2 === 0
                            radius: Theme.small
                            color: Theme.hairline
                            opacity: 0.3
                        }
                        UnitRow { id: unit; width: parent.width; unit: modelData }
                    }
                }
            }
        }
    }
}
