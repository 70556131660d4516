import QtQuick
import Zorna.Images
import Zorna.Introduction
import Zorna.Kit

// The planet and below it one of the menus: all in a line, or held on one entry with a finger on its way along the fan.
NavigationPreviewBase {
    id: preview

    readonly property bool isRadial: type === NavigationPreviewBase.Radial
    readonly property var line: isRadial ? [
        ["home", "BottomPanel.Home"], ["build", "BottomPanel.Build"], ["research", "BottomPanel.Research"],
        ["fleet", "BottomPanel.Fleet"], ["galaxy", "GalaxyOverview.Galaxy"], ["menu", "BottomPanel.More"]
    ] : [
        ["home", "BottomPanel.Home"], ["building.metalMine", "BottomPanel.Resources"],
        ["facilities", "BottomPanel.Facilities"], ["research", "BottomPanel.Research"],
        ["fleet", "BottomPanel.Fleet"], ["galaxy", "GalaxyOverview.Galaxy"]
    ]
    readonly property var fan: [
        ["building.metalMine", "BottomPanel.Resources"], ["facilities", "BottomPanel.Facilities"],
        ["lifeforms", "BottomPanel.Lifeforms"], ["building.shipyard", "BottomPanel.Shipyard"],
        ["defense.rocketLauncher", "BottomPanel.Defense"]
    ]
    readonly property int here: isRadial ? 1 : 0
    // How far the fan reaches around the entry that is held.
    readonly property real reach: width * 0.38
    readonly property real rise: Math.min(reach, height - 107)
    // Where there is little room, only the entry that is chosen has its name.
    readonly property bool isTight: height < 170 || width < 260

    clip: true
    Accessible.ignored: true

    SpaceBackground { anchors.fill: parent }
    Planet { look: "ocean-77"; size: 330; x: (parent.width - width) / 2; y: preview.isRadial ? -200 : -110 }
    Rectangle {
        anchors.fill: parent
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.alpha(Theme.space, 0.1) }
            GradientStop { position: 0.6; color: Qt.alpha(Theme.space, preview.isRadial ? 0.85 : 0.3) }
            GradientStop { position: 1; color: Theme.space }
        }
    }
    Rectangle {
        y: parent.height - 62
        width: parent.width
        height: 90
        radius: Theme.sheetRadius
        color: Theme.surface
        border { width: 1; color: Theme.hairline }
    }
    Row {
        y: parent.height - 58
        Repeater {
            model: preview.line
            Item {
                readonly property bool isHere: index === preview.here

                width: preview.width / preview.line.length
                height: 58
                opacity: isHere || !preview.isRadial ? 1 : 0.4

                Rectangle {
                    id: pill
                    anchors.horizontalCenter: parent.horizontalCenter
                    y: 5
                    width: 42
                    height: 28
                    radius: height / 2
                    color: parent.isHere ? Theme.chosenFace : "transparent"
                    Sprite {
                        anchors.centerIn: parent
                        name: modelData[0]
                        size: 19
                        color: isHere ? Theme.heading : Theme.label
                    }
                }
                UnifiedText {
                    anchors {
                        top: pill.bottom
                        topMargin: 3
                        left: parent.left
                        right: parent.right
                        leftMargin: 2
                        rightMargin: 2
                    }
                    visible: parent.isHere || !preview.isTight
                    horizontalAlignment: Text.AlignHCenter
                    textKey: modelData[1]
                    color: parent.isHere ? Theme.heading : Theme.label
                    font { pixelSize: 10; weight: Font.DemiBold }
                    minimumPixelSize: 6
                    wrapMode: Text.NoWrap
                    lineHeight: 1
                }
            }
        }
    }
    Repeater {
        model: preview.isRadial ? preview.fan : []
        Item {
            readonly property real angle: (168 - index * 39) * Math.PI / 180
            readonly property bool isLit: index === 3

            x: preview.width / 2 + preview.reach * Math.cos(angle) - width / 2
            y: preview.height - 84 - preview.rise * Math.sin(angle) - 27
            width: 66
            height: 74

            Rectangle {
                id: disc
                anchors.horizontalCenter: parent.horizontalCenter
                width: 52
                height: 52
                radius: height / 2
                scale: (parent.isLit ? 1.12 : 1) * (preview.isTight ? 0.7 : 1)
                color: parent.isLit ? Theme.chosenFace : Theme.raised
                border { width: parent.isLit ? 2 : 1; color: parent.isLit ? Theme.chosen : Theme.hairline }
                Sprite {
                    anchors.centerIn: parent
                    name: modelData[0]
                    size: 25
                    color: isLit ? Theme.heading : Theme.text
                }
            }
            // The finger, which lets go at this entry.
            Rectangle {
                x: 8
                y: 28
                visible: parent.isLit
                width: 30
                height: 30
                radius: 15
                scale: preview.isTight ? 0.7 : 1
                transformOrigin: Item.Top
                color: Qt.alpha(Theme.heading, 0.28)
                border { width: 1.5; color: Qt.alpha(Theme.heading, 0.85) }
            }
            UnifiedText {
                anchors { top: disc.bottom; topMargin: preview.isTight ? 0 : 6; left: parent.left; right: parent.right }
                visible: parent.isLit || !preview.isTight
                horizontalAlignment: Text.AlignHCenter
                textKey: modelData[1]
                color: parent.isLit ? Theme.heading : Theme.text
                font { pixelSize: 10; weight: Font.DemiBold }
                minimumPixelSize: 6
                wrapMode: Text.NoWrap
                lineHeight: 1
            }
        }
    }
}
