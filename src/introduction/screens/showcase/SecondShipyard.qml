import QtQuick
import Zorna.Images
import Zorna.Kit

// Shows how the second shipyard is reached: a press on the button changes the yard, as it does on the real screen.
Item {
    id: yards

    property string techName
    property string techAmount
    property int chosen: 1

    SpaceBackground { anchors.fill: parent }
    Horizon { anchors.fill: parent; look: "ocean-77"; limb: parent.height * 0.54 }
    Sprite {
        id: sign
        color: Theme.heading
        lowerColor: Theme.off
        x: 20
        y: parent.height * 0.19
        size: Math.min(104, parent.height * 0.36, parent.width * 0.36)
        name: "ship.fighterLight"
    }
    Column {
        anchors {
            left: sign.right
            leftMargin: Theme.large
            right: parent.right
            rightMargin: Theme.small
            verticalCenter: sign.verticalCenter
        }
        spacing: Theme.small
        Title {
            id: what
            width: parent.width
            textFormat: Text.PlainText
            text: yards.techName
            font.pixelSize: Theme.dialogTitleSize
            lineHeight: 1.05
        }
        Figure {
            width: parent.width
            visible: yards.height > 220
            text: yards.techAmount
            color: Theme.text
            fontSizeMode: Text.HorizontalFit
            minimumPixelSize: 11
        }
    }
    Pressable {
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.vast }
        width: Math.max(176, row.width + 2 * Theme.large)
        height: 48
        Accessible.name: name.text
        onClicked: yards.chosen = 3 - yards.chosen

        PressableFace { atRest: Theme.plainFace; touched: Theme.chosenFace }
        Row {
            id: row
            anchors.centerIn: parent
            spacing: Theme.small
            Icon {
                anchors.verticalCenter: parent.verticalCenter
                glyph: Glyphs.swap
                size: Theme.large
                color: Theme.chosen
            }
            Label {
                id: name
                textKey: "FeatureIntroduction.SecondShipyard.Yard"
                parameters: [yards.chosen]
                color: Theme.chosen
                font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
                lineHeight: 1
                wrapMode: Text.NoWrap
            }
        }
        CallToActionOverlay {}
    }
}
