import QtQuick
import Zorna.Kit
import Zorna.Offers
import Zorna.Store

// A product of the phone's store; the whole row buys it.
Pressable {
    id: button

    property productFace product
    // The place of the product in the list; larger products look larger.
    property int place: 0
    property bool calls: false
    readonly property bool isNarrow: width < 330
    readonly property real side: isNarrow ? 62 : 76
    readonly property int detailSize: isNarrow ? Theme.labelSize : Theme.detailSize

    implicitWidth: 358
    implicitHeight: Math.max(80, texts.height + 28)
    nameKey: product.usualAmount ? "FleetTransportReport.Before" : ""
    Accessible.name: [product.amount, product.bonus, product.usualAmount && name + " " + product.usualAmount,
        product.price.words].filter(Boolean).join(", ")

    PressableFace { radius: Theme.cardRadius }
    Rectangle { visible: button.place > 0; x: button.side; width: parent.width - x; height: 1; color: Theme.hairline }
    Gem {
        id: gem
        x: (button.side - size) / 2
        anchors.verticalCenter: parent.verticalCenter
        name: button.product.sprite
        size: 32 + 4 * Math.min(button.place, 5)

        // The product moves for a moment now and then, and rests in between.
        SequentialAnimation {
            running: button.calls && button.visible && !Theme.lessMotion
            loops: Animation.Infinite
            PauseAnimation { duration: 3500 }
            ParallelAnimation {
                SequentialAnimation {
                    NumberAnimation {
                        target: gem
                        property: "scale"
                        to: 0.9
                        duration: 250
                        easing.type: Easing.InOutSine
                    }
                    NumberAnimation {
                        target: gem
                        property: "scale"
                        to: 1
                        duration: 250
                        easing.type: Easing.InOutSine
                    }
                }
                SequentialAnimation {
                    NumberAnimation { target: gem; property: "rotation"; to: -2; duration: 125 }
                    NumberAnimation { target: gem; property: "rotation"; to: 2; duration: 250 }
                    NumberAnimation { target: gem; property: "rotation"; to: 0; duration: 125 }
                }
            }
        }
    }
    Column {
        id: texts
        x: button.side
        width: price.x - x - Theme.small
        anchors.verticalCenter: parent.verticalCenter
        spacing: 7

        Figure {
            width: parent.width
            text: button.product.amount
            color: Theme.heading
            font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: 11
        }
        Flow {
            width: parent.width
            visible: button.product.bonus
            spacing: 6
            Figure {
                text: button.product.bonus
                color: Theme.premium
                font { pixelSize: button.detailSize; weight: Font.DemiBold }
            }
            Figure {
                text: button.product.usualAmount
                color: Theme.label
                font { pixelSize: button.detailSize; strikeout: true }
            }
        }
    }
    Rectangle {
        id: price
        anchors { right: parent.right; rightMargin: Theme.medium; verticalCenter: parent.verticalCenter }
        width: Math.round(104 * Theme.textScale) - (button.isNarrow ? 20 : 0)
        height: Math.max(44, amount.height + Theme.large)
        radius: Theme.controlRadius
        color: button.interactable || button.busy ? Theme.plainFace : Theme.offFace

        Price {
            id: amount
            anchors {
                right: parent.right
                rightMargin: button.isNarrow ? Theme.small : 14
                verticalCenter: parent.verticalCenter
            }
            visible: !button.busy
            price: button.product.price
            size: Theme.textSize
            color: button.interactable ? Theme.chosen : Theme.off
        }
        BusyDots { anchors.centerIn: parent; visible: button.busy; width: 28; height: width; color: Theme.chosen }
    }
}
