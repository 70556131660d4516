import QtQuick
import Zorna.Construction
import Zorna.Home
import Zorna.Images
import Zorna.Kit
import Zorna.Lists
import Zorna.Scrolling

// The planet is the hero: everything else hangs from the bottom, and the planet takes what is left. It stays alone while
// the sheet covers the rest.
HomeWorldPanel {
    id: view

    readonly property bool isLow: Window.height < 680
    readonly property bool isOnItsSide: Window.height < Theme.lowWindow
    readonly property bool isCovered: height < Window.height * 0.4 || showsSettings

    planetView: hero

    Rectangle {
        anchors { fill: parent; topMargin: view.isOnItsSide ? 0 : below.y }
        opacity: view.isCovered ? 0 : 1
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.alpha(Theme.space, 0) }
            GradientStop { position: 0.3; color: Qt.alpha(Theme.space, 0.8) }
            GradientStop { position: 1; color: Theme.space }
        }
    }
    PlanetHero {
        id: hero
        anchors { left: parent.left; top: parent.top }
        width: view.isOnItsSide && !view.isCovered ? parent.width * 0.45 : parent.width
        height: view.showsSettings ? view.height - settings.height
            : view.isCovered || view.isOnItsSide ? view.height : below.y
        size: Math.min(Window.width, 620, Window.height * (view.isLow ? 0.5 : 0.8))
        room: height * (view.isCovered ? 1 : 1.08)
    }
    IconButton {
        x: view.isOnItsSide ? below.x - width - Theme.large : parent.width - width - Theme.medium
        y: below.y - (view.isOnItsSide ? 0 : height + Theme.small)
        visible: !view.isCovered && !widgets.configurationMode
        glyph: Glyphs.more
        nameKey: "HomeWorld.More"
        onClicked: menu.shown = true
    }
    Column {
        id: below
        anchors { bottom: parent.bottom; bottomMargin: Theme.medium }
        x: view.isOnItsSide ? parent.width - width - Theme.large : (parent.width - width) / 2
        width: Math.min((view.isOnItsSide ? parent.width * 0.55 : parent.width) - 2 * Theme.large, Theme.readableWidth)
        visible: !view.isCovered
        spacing: Theme.medium

        Pill {
            visible: view.isOnVacation
            anchors.horizontalCenter: parent.horizontalCenter
            sprite: "ignore_inactive"
            textKey: "Friend.Status.Vacation"
            tint: Theme.warning
            onClicked: view.OnVacationModeButtonClicked()
        }
        RunningBuilds { width: parent.width; ring: view.isLow ? 40 : 48; visible: !widgets.configurationMode; onQueuesAsked: queues.Open() }
        // It scrolls only where the player arranges them in a low window.
        BoundedScrollRect {
            width: parent.width
            height: Math.min(widgets.implicitHeight, view.height - Theme.huge)
            horizontal: false
            clip: height < widgets.implicitHeight
            content: HomeWidgets { id: widgets; width: below.width; height: implicitHeight; hasFacts: !view.isLow }
        }
    }
    HomeMenu {
        id: menu
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom; top: parent.top }
        entries: [
            { glyph: Glyphs.planet, textKey: "HomeWorld.PlanetSettings", act: () => view.OnShowPlanetSettingsButtonClicked() },
            { glyph: Glyphs.sort, textKey: "HomeWorld.ArrangeWidgets", act: () => widgets.ToggleConfigurationMode() },
            { glyph: Glyphs.grid, textKey: "HomeWorld.Widgets", act: () => widgets.DisplayWidgetSelectorModal() }
        ]
    }
    Sheet {
        id: queues
        // Its own list is made only when somebody looks.
        Loader { width: parent.width; active: queues.visible; sourceComponent: BuildListOverview {} }
    }
    WorldSettings {
        id: settings
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        room: view.height * 0.9
        visible: view.showsSettings
        onClosed: view.OnShowPlanetSettingsButtonClicked()
    }
}
