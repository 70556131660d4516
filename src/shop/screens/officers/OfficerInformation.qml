import QtQuick
import Zorna.Kit
import Zorna.Lists
import Zorna.Officers
import Zorna.Offers

OfficerInformationBase {
    id: view

    readonly property real side: Math.min(128 * Math.max(1, Theme.textScale * 0.9), buttons.width * 0.38)

    sheet: sheet
    oneWeekButton: week
    threeMonthsButton: months

    Sheet {
        id: sheet
        closes: true
        spacing: isSmall ? Theme.small : Theme.large
        onOpenChanged: if (open) benefits.open = true

        Item {
            width: parent.width
            height: Math.max(medal.height, texts.height)

            Medal {
                id: medal
                size: sheet.isSmall ? 56 : 88
                sprite: view.officer.sprite
                ink: Theme[view.officer.tone]
                lit: view.officer.onDuty
            }
            Column {
                id: texts
                anchors {
                    left: medal.right
                    leftMargin: Theme.large
                    right: parent.right
                    verticalCenter: medal.verticalCenter
                }
                spacing: Theme.small
                Title { width: parent.width; text: view.officer.name; textFormat: Text.PlainText; lineHeight: 1.1 }
                Figure {
                    text: view.officer.status
                    color: view.officer.onDuty ? Theme.good : Theme.label
                    font.pixelSize: Theme.detailSize
                }
            }
        }
        Label {
            width: parent.width
            visible: sheet.isLow || !sheet.isSmall
            text: view.description
            textFormat: Text.PlainText
        }
        Collapsible {
            id: benefits
            width: parent.width
            visible: view.benefits.length > 0
            titleKey: "Shop.Text.Benefits"
            open: true
            head.visible: sheet.isLow || !sheet.isSmall

            Repeater {
                model: view.benefits
                Row {
                    width: parent ? parent.width : 0
                    bottomPadding: Theme.small
                    spacing: 10
                    Icon { y: 3; glyph: Glyphs.check; size: Theme.detailSize; color: Theme.good }
                    Label {
                        width: parent.width - 23
                        text: [modelData.name, modelData.description].filter(words => words).join(": ")
                        textFormat: Text.PlainText
                    }
                }
            }
        }
        // On the smallest phones, what is paid for comes first, without a title.
        Label {
            width: parent.width
            visible: !sheet.isLow && sheet.isSmall
            text: view.description
            textFormat: Text.PlainText
        }

        foot: Column {
            width: parent.width
            spacing: Theme.small

            Rectangle { width: parent.width; height: 1; visible: !sheet.isSplit; color: Theme.hairline }
            Item {
                width: parent.width
                height: have.height + Theme.small
                YouHave {
                    id: have
                    anchors.right: parent.right
                    price: week.owned.amount ? week.owned : months.owned
                }
            }
            Column {
                id: buttons
                width: parent.width
                spacing: Theme.small

                PriceButton {
                    id: months
                    width: parent.width
                    visible: view.hasThreeMonths
                    tells: false
                    role: TextButton.Role.Plain
                }
                Row {
                    width: parent.width
                    spacing: Theme.small
                    TextButton {
                        width: view.hasOneWeek ? view.side : parent.width
                        height: view.hasOneWeek ? week.height : implicitHeight
                        role: TextButton.Role.Neutral
                        textKey: "Close"
                        onClicked: sheet.Close()
                    }
                    PriceButton {
                        id: week
                        width: parent.width - view.side - parent.spacing
                        visible: view.hasOneWeek
                        tells: false
                        role: TextButton.Role.Main
                    }
                }
            }
        }
    }
}
