import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Layouts

// The table, the radial layout and the progress bar:
// tools/shot src/ui/layouts/looks/Layouts.qml layouts.png --size 390x844
Item {
    id: page

    component Heading: Label {
        width: parent.width
        topPadding: Theme.small
        color: Theme.label
        font {
            pixelSize: Theme.labelSize
            weight: Font.DemiBold
            capitalization: Font.AllUppercase
            letterSpacing: 0.8
        }
    }

    SpaceBackground { anchors.fill: parent }
    Column {
        id: column
        anchors { top: parent.top; topMargin: Theme.large; horizontalCenter: parent.horizontalCenter }
        width: Math.min(Theme.readableWidth, page.width - 2 * Theme.large)
        spacing: Theme.medium

        Heading { text: "How far things are" }
        Repeater {
            model: [
                { title: "Bargain", percent: 62.5, color: Theme.warning },
                { title: "Explorer of distant systems", percent: 25, color: Theme.chosen },
                { title: "Fleet commander", percent: 100, color: Theme.good },
                { title: "Not begun", percent: 0, color: Theme.chosen }
            ]
            ProgressBar {
                required property var modelData
                width: column.width
                title: modelData.title
                color: modelData.color
                Component.onCompleted: SetProgress(modelData.percent)
            }
        }

        Heading { text: "What a level yields" }
        Rectangle {
            width: parent.width
            height: table.implicitHeight + 2 * Theme.medium
            radius: Theme.cardRadius
            border { width: 1; color: Theme.hairline }
            gradient: Gradient {
                GradientStop { position: 0; color: Theme.raised }
                GradientStop { position: 1; color: Theme.surface }
            }

            DataGrid {
                id: table
                anchors { fill: parent; margins: Theme.medium }

                function add(text, background, sign) {
                    const cell = AddItem()
                    cell.label.text = text
                    cell.withBackground = background
                    cell.sign = sign
                }
                Component.onCompleted: {
                    columns = ["Level", "Production an hour", "Difference", "Energy"]
                    const rows = [["23", "12,240", -1180, "-3,790"], ["24", "13,420", 0, "-4,310"],
                        ["25", "14,710", 1290, "-4,880"], ["26", "16,110", 2690, "-5,510"]]
                    for (const row of rows) {
                        add(row[0], row[0] === "24", 0)
                        add(row[1], row[0] === "24", 0)
                        add(row[2] > 0 ? "+" + row[2].toLocaleString(Qt.locale("en-GB"), "f", 0)
                                       : row[2].toLocaleString(Qt.locale("en-GB"), "f", 0), true, Math.sign(row[2]))
                        add(row[3], row[0] === "24", 0)
                    }
                }
            }
        }

        Heading { text: "Around a button" }
        Item {
            width: parent.width
            height: 180

            RadialLayoutGroup {
                anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
                width: Theme.touch
                height: Theme.touch
                radius: 116
                fanOutAngle: 68

                Repeater {
                    model: [Glyphs.planet, Glyphs.people, Glyphs.chat, Glyphs.shop, Glyphs.trophy]
                    IconButton {
                        required property string modelData
                        glyph: modelData
                        color: Theme.chosen
                        nameKey: "Generic.Back"
                    }
                }
            }
            IconButton {
                anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
                glyph: Glyphs.close
                nameKey: "Generic.Close"
            }
        }
    }
}
