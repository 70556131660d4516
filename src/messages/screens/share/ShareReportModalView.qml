import QtQuick
import Zorna.Choices
import Zorna.Inputs
import Zorna.Kit
import Zorna.Messages
import Zorna.Navigation

ShareReportModal {
    id: modal

    frame: look
    recipients: recipients
    comment: comment
    sendButton: send

    ModalFrame {
        id: look
        titleKey: "ShareReport.Header"
        buttons: [
            WaitableButton {
                id: send
                textKey: "General.Send"
                reasonKey: "Reason.ChooseRecipients"
                onClicked: modal.Send()
            }
        ]

        Label { width: parent.width; visible: modal.alone; textKey: "ShareReport.Nobody"; color: Theme.label }
        Dropdown {
            id: recipients
            width: parent.width
            visible: !modal.alone
            headlineKey: "ShareReport.Recipients"
            field.multiSelect: true
        }
        PlainInput {
            id: comment
            width: parent.width
            visible: !modal.alone
            labelKey: "ShareReport.Comment"
            field { multiline: true; lines: 2; characterLimit: 500 }
        }
        // In low windows the choice of people comes first.
        Loader {
            width: parent.width
            sourceComponent: ({ combat, espionage, plain })[modal.report.look] ?? null
            // Their names and places lead nowhere from here, as the comment would be lost.
            Component { id: combat; CombatBrief { enabled: false; report: modal.report.combat } }
            Component { id: espionage; EspionageReportBrief { enabled: false; report: modal.report.espionage } }
            Component { id: plain; ReportLines { report: modal.report.plain } }
        }
    }
}
