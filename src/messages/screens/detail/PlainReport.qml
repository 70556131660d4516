import QtQuick
import Zorna.Kit
import Zorna.Messages

Column {
    property alias report: lines.report

    spacing: Theme.large

    Column {
        width: parent.width
        spacing: 6
        Title {
            width: parent.width
            markup: lines.report.title
            font.pixelSize: Theme.dialogTitleSize
            lineHeight: 1.15
        }
        Figure { width: parent.width; text: lines.report.date; color: Theme.label; font.pixelSize: Theme.detailSize }
    }
    ReportLines { id: lines; width: parent.width }
}
