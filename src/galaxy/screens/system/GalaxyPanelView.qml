import QtQuick
import Zorna.Galaxy
import Zorna.Inputs
import Zorna.Kit
import Zorna.Lists

// The positions hang on one line from their star; the way to other systems stands under the thumb.
GalaxyPanel {
    id: view

    // On a tablet all of the dock stands in one line.
    readonly property bool isWide: sheet.beside && !sheet.isLow
    readonly property real edge: Math.max(0, (width - Theme.readableWidth) / 2)
    // Where the list stands: beside the sheet, on a phone on its side also beside the dock, or in the middle.
    readonly property bool isBeside: sheet.isLow || (sheet.open && sheet.beside)
    property real start: isBeside ? 0 : edge
    property real end: isBeside ? sheet.card.width : edge

    list: list
    galaxy: galaxy
    system: system
    sheet: sheet
    options: sheet.options
    blocker: blocker
    onHeightChanged: if (sheet.open) show.restart()

    Behavior on start { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic } }
    Behavior on end { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic } }

    Star {
        x: view.start + 70
        y: 10 - Math.max(0, list.rows.contentY - list.rows.originY) / 2
        opacity: view.slots.length ? 1 : 0
        Behavior on opacity { NumberAnimation { duration: Theme.calm } }
    }
    LoadedList {
        id: list
        loadsOnlyWhenAsked: true
        quiet: true
        anchors {
            fill: parent
            leftMargin: view.start
            rightMargin: view.end
            bottomMargin: view.isBeside ? 0 : sheet.open ? sheet.card.height - sheet.card.radius : dock.space
        }
        clip: true
        // Why there is no system stands on the blocker.
        opacity: blocker.visible ? 0 : view.moving && view.slots.length ? 0.25 : 1
        Behavior on opacity { NumberAnimation { duration: Theme.calm } }
        model: view.slots.length
        rows.header: Item {
            width: 1
            height: 22
            Rectangle { x: 69.5; y: 10; width: 1; height: 12; visible: view.slots.length > 0; color: Theme.warning }
        }
        rows.footer: Item { width: 1; height: sheet.open ? 56 : Theme.medium }
        delegate: GalaxyPanelItem {
            width: list.width
            slot: view.slots[index]
            open: index === view.openRow
            asked: index === view.askedRow && !actions.asked
            last: index === view.slots.length - 1
            onChosen: part => view.Choose(index, part)
        }
        emptySign: Glyphs.planet
        emptyTitleKey: "Galaxy.Empty"
    }
    BusyDots {
        anchors.centerIn: list
        visible: view.moving && view.slots.length
        width: Theme.vast
        height: width
        color: Theme.label
    }
    Dock {
        id: dock
        anchors.leftMargin: sheet.isLow ? view.width - view.end : 0
        // The dock fades while the sheet opens, as on tablets it would stand out behind it.
        opacity: 1 - sheet.arrival
        enabled: !sheet.open
        widest: view.isWide ? 1.5 * Theme.readableWidth : Theme.readableWidth

        Item {
            width: parent.width
            height: view.isWide ? actions.height : place.y + place.height

            ActionsPanel {
                id: actions
                width: parent.width
                besideWidth: view.isWide ? place.width + Theme.medium : 0
                besideHeight: view.isWide ? place.height : 0
            }
            Row {
                id: place
                anchors.right: parent.right
                y: view.isWide ? 0 : actions.height + Theme.medium
                width: view.isWide ? parent.width * 0.52 : parent.width
                spacing: Theme.small
                NumberSelector {
                    id: galaxy
                    goesRound: true
                    width: (parent.width - home.width - 2 * Theme.small) * 0.44
                    textKey: "GalaxyOverview.Galaxy"
                }
                NumberSelector {
                    id: system
                    goesRound: true
                    width: (parent.width - home.width - 2 * Theme.small) * 0.56
                    textKey: "Galaxy.System"
                }
                Pressable {
                    id: home
                    width: 52
                    height: system.height
                    nameKey: "Galaxy.Home"
                    Accessible.name: name
                    onClicked: view.GoHome()
                    Rectangle {
                        anchors.fill: parent
                        radius: Theme.controlRadius
                        color: home.pressed || home.hovered ? Theme.chosenFace : Theme.plainFace
                    }
                    FocusRing {}
                    Icon { anchors.centerIn: parent; glyph: Glyphs.location; color: Theme.chosen }
                }
            }
        }
    }
    SlotSheet {
        id: sheet
        onOpenChanged: if (open) show.restart()
    }
    // The open row is looked for once the list has made room for the sheet.
    Timer { id: show; interval: Theme.calm + 16; onTriggered: view.UncoverOpenRow() }
    ViewBlocker { id: blocker; anchors.fill: parent; visible: false }
}
