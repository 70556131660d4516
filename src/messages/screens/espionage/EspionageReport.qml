import QtQuick
import Zorna.Cells
import Zorna.Kit
import Zorna.Lists
import Zorna.Messages

Column {
    id: view

    property espionageReport report

    spacing: Theme.large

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
