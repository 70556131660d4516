import QtQuick
import Zorna.Alliance
import Zorna.Forms
import Zorna.Inputs
import Zorna.Kit

AllianceFoundingBase {
    id: view

    form: form
    name: name
    tag: tag

    WorldPage {
        titleKey: "Alliance.Create.Title"
        scenery: Constellation {
            anchors.fill: parent
            worlds: [
                ["terra-4711", 190, 236, 122], ["desert-2", 58, 76, 76], ["ice-9", 72, 104, 216],
                ["gas-3", 44, 346, 250], ["jungle-9", 34, 356, 24]
            ]
            ties: [[0, 1], [0, 2], [0, 3], [0, 4]]
        }
        FormBase {
            id: form
            width: parent.width
            implicitHeight: fields.height
            button: found

            Column {
                id: fields
                width: parent.width
                spacing: Theme.large

                Grid {
                    id: both

                    readonly property bool fitsBeside: width > 300 * Theme.textScale

                    width: parent.width
                    columns: fitsBeside ? 2 : 1
                    spacing: Theme.small

                    Column {
                        width: both.fitsBeside ? both.width - 128 * Theme.textScale - both.spacing : both.width
                        spacing: Theme.tiny
                        PlainInput {
                            id: name
                            width: parent.width
                            labelKey: "Alliance.Name"
                            minTextLength: 3
                            maxTextLength: 30
                            field.leadsOn: tag.field.text === ""
                        }
                        Label {
                            x: Theme.large
                            textKey: "Alliance.Length.Name"
                            color: Theme.label
                            font.pixelSize: Theme.detailSize
                            lineHeight: 1
                        }
                    }
                    Column {
                        width: both.fitsBeside ? 128 * Theme.textScale : both.width
                        spacing: Theme.tiny
                        PlainInput {
                            id: tag
                            width: parent.width
                            labelKey: "Alliance.Tag"
                            minTextLength: 3
                            maxTextLength: 8
                        }
                        Label { id: letters; visible: false; textKey: "Reason.TextLength"; parameters: [3, 8] }
                        Label {
                            x: Theme.large
                            textKey: "Alliance.Length.Tag"
                            Accessible.name: letters.text
                            color: Theme.label
                            font.pixelSize: Theme.detailSize
                            lineHeight: 1
                        }
                    }
                }
                TextButton {
                    id: found
                    width: parent.width
                    role: TextButton.Role.Main
                    textKey: "Alliance.Create.Button"
                    reasonKey: "Alliance.Create.Lengths"
                }
            }
        }
    }
}
