import QtQuick
import Zorna.Cells
import Zorna.Home
import Zorna.Images
import Zorna.Kit
import Zorna.Navigation

GenericInfoVerticalLayoutModal {
    id: modal

    frame: look
    contentLayout: rows

    ModalFrame {
        id: look
        titleKey: "Widget.Ship.Details.Title"

        ShipOverviewModal {
            id: overview
            width: parent.width
            height: rows.height
            modal: modal

            UnifiedTextGroup {
                width: parent.width
                height: rows.height
                Column {
                    id: rows
                    width: parent.width

                    Repeater {
                        model: overview.ships
                        Item {
                            width: rows.width
                            height: Math.max(52, name.height + cargo.height + Theme.tiny + Theme.medium)
                            Accessible.role: Accessible.ListItem
                            Accessible.name: modelData.ship.name + " " + modelData.ship.amountText + " "
                                + modelData.cargo

                            Sprite {
                                id: sign
                                anchors.verticalCenter: parent.verticalCenter
                                name: modelData.ship.sprite
                                size: 30
                                color: Theme.text
                            }
                            UnifiedText {
                                id: name
                                anchors {
                                    left: sign.right
                                    leftMargin: Theme.medium
                                    right: amount.left
                                    rightMargin: Theme.small
                                    bottom: parent.verticalCenter
                                    bottomMargin: 2
                                }
                                text: modelData.ship.name
                                textFormat: Text.PlainText
                                color: Theme.heading
                                font.weight: Font.DemiBold
                                lineHeight: 1
                                wrapMode: Text.NoWrap
                                elide: Text.ElideRight
                                Accessible.ignored: true
                            }
                            Figure {
                                id: cargo
                                anchors {
                                    left: name.left
                                    right: parent.right
                                    top: parent.verticalCenter
                                    topMargin: 3
                                }
                                text: modelData.cargo
                                color: Theme.label
                                font.pixelSize: Theme.detailSize
                                Accessible.ignored: true
                            }
                            Figure {
                                id: amount
                                anchors { right: parent.right; baseline: name.baseline }
                                text: modelData.ship.amountText
                                color: Theme.heading
                                font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
                                Accessible.ignored: true
                            }
                            Rectangle {
                                anchors.bottom: parent.bottom
                                width: parent.width
                                height: 1
                                visible: index < overview.ships.length - 1
                                color: Theme.hairline
                            }
                        }
                    }
                    BusyDots {
                        anchors.horizontalCenter: parent.horizontalCenter
                        visible: overview.isLoading
                        width: Theme.vast
                        height: width
                        color: Theme.label
                    }
                    Label {
                        width: parent.width
                        visible: !overview.isLoading && overview.ships.length === 0
                        textKey: "Widget.Ship.Details.None"
                        color: Theme.label
                    }
                }
            }
        }
    }
}
