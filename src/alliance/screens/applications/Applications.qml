import QtQuick
import Zorna.Alliance
import Zorna.Kit
import Zorna.Lists

ApplicationsBase {
    id: view

    property real edge: Theme.large

    list: waiting

    LoadedList {
        id: waiting
        loadsOnlyWhenAsked: true
        anchors.fill: parent
        clip: true
        model: view.rows
        emptySign: Glyphs.people
        emptyTitleKey: "Alliance.Applications.Empty"
        delegate: ApplicationEntry {
            width: waiting.width - 2 * view.edge
            transform: Translate { x: view.edge }
            application: entry
            onOpened: view.Open(index)
            onAccepted: view.Accept(index)
            onRejected: view.Reject(index)
            onReported: view.Report(index)
        }
    }
}
