import QtQuick
import Zorna.Frame
import Zorna.Kit
import Zorna.Navigation
import Zorna.Scrolling

// The game scene as the player holds it: a header, screens above and in the sheet at the bottom, one that covers all,
// and the main menu, which stays under the thumb wherever the sheet is.
GameScenePanelControl {
    id: control

    property alias header: header
    property alias grip: grip
    // The bar below the header, above the screens of a planet.
    property alias resources: resources.view
    // The menu behind the header's left button.
    property alias sideMenu: sideMenu.view
    readonly property real gripHeight: 20
    readonly property real menuHeight: (hasMenuBeside ? 0 : linearMenu.implicitHeight) + Theme.bottomRoom
    // What the closed sheet still shows.
    readonly property real closedHeight: gripHeight + fleets.space + menuHeight
    readonly property real room: sheetView.height - closedHeight
    // A phone on its side.
    readonly property bool isLow: width > height && height < Theme.lowWindow
    // On a phone on its side, the menu stands at the side and the screens have its height.
    readonly property bool hasMenuBeside: isLow && !radialMenu.visible
    readonly property real menuWidth: hasMenuBeside ? Math.round(76 * Math.max(1, Math.min(1.15, Theme.textScale))) : 0
    readonly property real sheetPosition: sheetView.normalizedPosition.y

    opensFully: isLow
    defaultParentPanel: overview
    fixedUpperScreenContentHolder: fixedUpperScreen
    developmentContentHolder: development
    baseContentHolder: baseScreen
    fullScreenContentHolder: fullScreen
    footer: footer
    planetBar: resources

    // Darkens the background behind the texts of a screen that covers all. Tablets need less of it, as their texts have
    // a ground of their own.
    Rectangle {
        anchors.fill: parent
        color: Theme.space
        opacity: !fullScreen.visible ? 0 : Theme.edgeOf(width, 1.2) > 2 * Theme.vast ? 0.4 : 0.8
        Behavior on opacity { NumberAnimation { duration: Theme.calm } }
    }

    GameOverview {
        id: overview
        anchors { fill: parent; leftMargin: Theme.leftRoom; rightMargin: Theme.rightRoom }
        header: header
        footer: footer
        sideMenu: sideMenu

        // The screen above the sheet. It rests while the sheet covers it. A press on what is left of it closes the
        // sheet.
        Item {
            id: upperScreen

            readonly property bool isCovered: control.sheetPosition < 0.99
            readonly property real covered: isCovered ? control.room * (1 - Math.max(0.47, control.sheetPosition)) : 0

            anchors { top: header.bottom; topMargin: resources.space; left: parent.left; right: parent.right }
            anchors.leftMargin: control.menuWidth
            height: control.room - resources.space
            enabled: !isCovered

            Unheard { covered: upperScreen.isCovered }
            PanelSlot { id: fixedUpperScreen; anchors.fill: parent; covered: upperScreen.covered }
            PanelSlot {
                id: development
                anchors.fill: parent
                covered: upperScreen.covered
                expected: fleets.room - fleets.space
            }
        }
        Pressable {
            anchors { left: upperScreen.left; right: parent.right; top: upperScreen.top }
            height: control.room * control.sheetPosition - resources.space
            visible: upperScreen.isCovered && height >= Theme.touch
            activeFocusOnTab: false
            nameKey: "Generic.Close"
            Accessible.name: name
            Accessible.ignored: true
            onClicked: control.ToggleSheet()

            // The sheet's shadow.
            Rectangle {
                id: shadow
                readonly property real edge: parent.height / height
                // The shadow reaches down to where the sheet's round corners end.
                anchors { fill: parent; bottomMargin: -Theme.sheetRadius }
                gradient: Gradient {
                    GradientStop { position: 0; color: Qt.alpha(Theme.space, 0.1) }
                    GradientStop { position: 0.5 * shadow.edge; color: Qt.alpha(Theme.space, 0.5) }
                    // The shadow is opaque where the sheet begins, so that nothing looks out from behind its corners.
                    GradientStop { position: 0.8 * shadow.edge; color: Theme.space }
                }
            }
        }

        ViewPlace {
            id: resources

            readonly property real space: item && control.isAtPlanet ? item.barHeight : 0

            canWait: true
            anchors { fill: parent; topMargin: header.height; leftMargin: control.menuWidth }
            // An open sheet covers this bar.
            visible: !fullScreen.visible && control.isAtPlanet && control.sheetPosition > 0.001
            // Details that are opened in this bar cover the sheet.
            z: item && item.isOpen ? 1 : 0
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
            transform: Translate { y: -raiser.lift }

            KeyboardRaiser { id: raiser; keyboard: Theme.keyboardRoom; place: control.sheetPosition }
            ExtendedScrollRect {
                id: sheetView
                anchors.fill: parent
                followsFocus: false
                touchArea: reach
                content: Item {
                    width: sheetView.width
                    height: sheetView.height + control.room

                    Rectangle {
                        id: sheet

                        readonly property color ground: Theme.surface

                        x: control.menuWidth
                        y: control.room
                        width: parent.width - x
                        // The lower corners stand below the screen.
                        height: sheetView.height + radius
                        radius: Theme.sheetRadius
                        border { width: 1; color: Theme.hairline }
                        // The colour of the sheet goes on in the menu below.
                        gradient: Gradient {
                            GradientStop { position: 0; color: Theme.raised }
                            GradientStop {
                                position: (control.gripHeight + fleets.space) / sheet.height
                                color: Theme.surface
                            }
                        }

                        // The grip can also be touched from a little above it.
                        Item { id: reach; anchors { fill: parent; topMargin: -Theme.medium } }
                        Pressable {
                            id: grip
                            y: (control.gripHeight - height) / 2
                            x: (parent.width - width) / 2
                            z: 1
                            width: fleets.beside > 0 && fleets.visible ? 4 * Theme.touch : parent.width
                            height: Theme.touch
                            nameKey: control.sheetPosition < 0.99 ? "GameFrame.CloseSheet" : "GameFrame.OpenSheet"
                            Accessible.name: name
                            onClicked: control.ToggleSheet()

                            Rectangle {
                                anchors.centerIn: parent
                                width: 36
                                height: 4
                                radius: 2
                                color: grip.pressed || grip.hovered ? Theme.label : Theme.grip
                            }
                            FocusRing { anchors { leftMargin: Theme.huge; rightMargin: Theme.huge } }
                        }
                        FleetMovementInfo {
                            id: fleets
                            isRaised: control.sheetPosition < 0.9
                            beside: control.isLow ? control.gripHeight : 0
                            anchors {
                                top: parent.top
                                topMargin: control.gripHeight - beside
                                left: parent.left
                                right: parent.right
                            }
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

                    readonly property color ground: color

                    // The sheet is moved by what is below it, so a menu at the side is no part of it.
                    parent: control.hasMenuBeside ? footer : sheetView
                    x: control.hasMenuBeside ? 0 : 1
                    y: parent.height - height
                    z: 1
                    width: control.hasMenuBeside ? control.menuWidth : parent.width - 2
                    height: control.hasMenuBeside ? parent.height : control.menuHeight
                    color: Theme.surface

                    // A menu at the side goes on behind the header.
                    Rectangle {
                        y: -header.height
                        width: parent.width
                        height: header.height
                        visible: control.hasMenuBeside
                        color: parent.color
                    }
                    Rectangle {
                        x: control.hasMenuBeside ? parent.width : 0
                        y: control.hasMenuBeside ? -header.height : 0
                        width: control.hasMenuBeside ? 1 : parent.width
                        height: control.hasMenuBeside ? parent.height - y : 1
                        color: Theme.hairline
                        visible: control.hasMenuBeside || control.sheetPosition < 0.99
                    }
                    LinearMenu {
                        id: linearMenu
                        width: parent.width
                        height: isUpright ? parent.height - Theme.bottomRoom : implicitHeight
                        isUpright: control.hasMenuBeside
                    }
                    // This menu is made only when it is chosen, as most players never see it.
                    Loader {
                        id: radialMenu
                        width: parent.width
                        height: linearMenu.rowHeight
                        visible: false
                        active: false
                        onVisibleChanged: active = active || visible
                        sourceComponent: RadialMenu { clickBlocker: behindMenu; isFannedOut: behindMenu.visible }
                    }
                }
            }
        }

        PanelSlot {
            id: fullScreen
            anchors { fill: parent; topMargin: header.height; bottomMargin: Theme.bottomRoom }
            visible: false
        }
        GameHeader {
            id: header
            width: parent.width
        }
        ViewPlace { id: sideMenu; canWait: true; anchors.fill: parent }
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
