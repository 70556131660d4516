import QtQuick
import Zorna.Frame
import Zorna.Images
import Zorna.Kit
import Zorna.Navigation
import Zorna.Scrolling

// The game scene as the player holds it: a header, screens above and in the sheet at the bottom, and one that covers all.
GameScenePanelControl {
    id: control

    // What stands on top of all screens, and what the closed sheet still shows.
    property BaseHeader header
    property Item menuBar
    readonly property real menuHeight: menuBar ? menuBar.height : 64

    defaultParentPanel: frame
    fixedUpperScreenContentHolder: fixedUpperScreen
    developmentContentHolder: development
    baseContentHolder: baseScreen
    fullScreenContentHolder: fullScreen
    footer: footer

    SpaceBackground { anchors.fill: parent }

    ParentPanel {
        id: frame
        anchors.fill: parent
        header: control.header

        Item {
            id: upperScreen
            anchors { fill: parent; topMargin: control.header ? control.header.height : 0; bottomMargin: control.menuHeight }
            Item { id: fixedUpperScreen; anchors.fill: parent }
            Item { id: development; anchors.fill: parent }
        }

        Footer {
            id: footer
            anchors { fill: parent; topMargin: upperScreen.anchors.topMargin }
            scrollRect: sheetView
            snaps: [Qt.point(0, 1), Qt.point(0, 0.47), Qt.point(0, 0)]

            ExtendedScrollRect {
                id: sheetView
                anchors.fill: parent
                horizontal: false
                touchArea: sheet
                content: Item {
                    id: sheetContent
                    width: sheetView.width
                    height: 2 * sheetView.height - control.menuHeight

                    Rectangle {
                        id: sheet
                        y: sheetView.height - control.menuHeight
                        width: parent.width
                        height: sheetView.height
                        radius: Theme.sheetRadius
                        color: Theme.surface
                        border { width: 1; color: Theme.hairline }

                        Item {
                            id: menuPlace
                            width: parent.width
                            height: control.menuHeight
                        }
                        BasePanelLayoutGroup {
                            id: baseScreen
                            y: control.menuHeight
                            width: parent.width
                            height: (sheet.height - control.menuHeight) * Math.max(0.5, 1 - sheetPosition)
                            sheetPosition: sheetView.normalizedPosition.y
                        }
                    }
                }
            }
        }

        Item {
            id: fullScreen
            anchors { fill: parent; topMargin: upperScreen.anchors.topMargin }
        }
    }

    onMenuBarChanged: if (menuBar) menuBar.parent = menuPlace
    onHeaderChanged: if (header) header.parent = frame
}
