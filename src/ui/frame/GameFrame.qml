import QtQuick
import Zorna.Frame
import Zorna.Images
import Zorna.Kit
import Zorna.Navigation
import Zorna.Scrolling

// The game scene as the player holds it: a header, screens above and in the sheet at the bottom, one that covers all,
// and the main menu, which stays under the thumb wherever the sheet is.
GameScenePanelControl {
    id: control

    property alias header: header
    readonly property real gripHeight: 12
    readonly property real menuHeight: 66
    // What the closed sheet still shows.
    readonly property real closedHeight: gripHeight + fleets.space + menuHeight
    readonly property real room: sheetView.height - closedHeight
    readonly property real sheetPosition: sheetView.normalizedPosition.y

    defaultParentPanel: overview
    fixedUpperScreenContentHolder: fixedUpperScreen
    developmentContentHolder: development
    baseContentHolder: baseScreen
    fullScreenContentHolder: fullScreen
    footer: footer

    SpaceBackground { anchors.fill: parent }

    GameOverview {
        id: overview
        anchors.fill: parent
        header: header
        footer: footer

        // It ends where the sheet begins, down to the half-open one.
        Item {
            id: upperScreen
            anchors { top: header.bottom; left: parent.left; right: parent.right }
            height: control.room * Math.max(0.47, Math.min(1, control.sheetPosition))

            Item { id: fixedUpperScreen; anchors.fill: parent }
            Item { id: development; anchors.fill: parent }
        }

        Footer {
            id: footer
            anchors { fill: parent; topMargin: header.height }
            visible: !fullScreen.visible
            scrollRect: sheetView
            linearMenu: linearMenu
            radialMenu: radialMenu
            glideTime: Theme.calm / 1000
            snaps: [Qt.point(0, 1), Qt.point(0, 0.47), Qt.point(0, 0)]

            ExtendedScrollRect {
                id: sheetView
                anchors.fill: parent
                horizontal: false
                touchArea: sheet
                content: Item {
                    width: sheetView.width
                    height: sheetView.height + control.room

                    Rectangle {
                        id: sheet
                        y: control.room
                        width: parent.width
                        // The lower corners are below the screen.
                        height: sheetView.height + radius
                        radius: Theme.sheetRadius
                        border { width: 1; color: Theme.hairline }
                        gradient: Gradient {
                            GradientStop { position: 0; color: Theme.raised }
                            GradientStop { position: 0.25; color: Theme.surface }
                        }

                        Rectangle {
                            anchors { horizontalCenter: parent.horizontalCenter; top: parent.top; topMargin: 6 }
                            width: 36
                            height: 4
                            radius: 2
                            color: Theme.grip
                        }
                        FleetStrip {
                            id: fleets
                            isRaised: control.sheetPosition < 0.9
                            anchors { top: parent.top; topMargin: control.gripHeight; left: parent.left; right: parent.right }
                        }
                        Item {
                            y: control.gripHeight + fleets.space
                            width: parent.width
                            height: control.room
                            BasePanelLayoutGroup { id: baseScreen; sheetPosition: control.sheetPosition; clip: true }
                        }
                    }
                }

                Rectangle {
                    id: menu
                    anchors { left: parent.left; right: parent.right; bottom: parent.bottom; margins: 1; bottomMargin: 0 }
                    z: 1
                    height: control.menuHeight
                    color: Theme.surface

                    LinearMenu { id: linearMenu; anchors.fill: parent }
                    RadialMenu {
                        id: radialMenu
                        anchors.fill: parent
                        clickBlocker: behindMenu
                        isFannedOut: behindMenu.visible
                    }
                }
            }
        }

        Item {
            id: fullScreen
            anchors { fill: parent; topMargin: header.height }
            visible: false
        }
        GameHeader {
            id: header
            width: parent.width
        }
        StationMenu {
            anchors.fill: parent
            visible: header.isGameplay
            mainButton: header.menuButton
        }
        ClickBlocker {
            id: behindMenu
            anchors.fill: parent
            visible: false
            nameKey: "Generic.Close"
            Accessible.name: name

            Rectangle {
                anchors { fill: parent; bottomMargin: control.menuHeight }
                gradient: Gradient {
                    GradientStop { position: 0; color: Qt.alpha(Theme.space, 0.3) }
                    GradientStop { position: 0.6; color: Qt.alpha(Theme.space, 0.85) }
                    GradientStop { position: 1; color: Qt.alpha(Theme.space, 0.96) }
                }
            }
        }
    }
}
