import QtQuick
import Zorna.Construction
import Zorna.Home
import Zorna.Images
import Zorna.Kit
import Zorna.Lists
import Zorna.Marks
import Zorna.Navigation
import Zorna.Scrolling

// The planet is the hero: everything else hangs from the bottom or, in a window that is wider than high, stands beside
// it. It stays alone while a sheet is over the rest.
HomeWorldPanel {
    id: view

    readonly property real covered: parent && parent.covered ? parent.covered : 0
    // The height without the line for fleets. That line keeps its room before there is a fleet, so that nothing moves
    // when one sets off.
    readonly property real foot: height - (parent && parent.expected ? parent.expected : 0)
    // The height that the sheet leaves of the screen.
    readonly property real free: height - covered
    readonly property bool isAlone: covered > 0 || showsSettings
    readonly property bool isWide: width > 1.2 * height
    readonly property real shareOfPlanet: isWide && !isAlone ? 0.48 : 1

    planetView: hero
    pull: pull
    settings: settings
    menuButton: more
    onIsAloneChanged: if (isAlone) { menu.Close(); queues.Close() }

    Rectangle {
        anchors { fill: parent; topMargin: below.y }
        visible: !view.isWide
        opacity: view.isAlone ? 0 : 1
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.alpha(Theme.space, 0) }
            GradientStop { position: 0.3; color: Qt.alpha(Theme.space, 0.8) }
            GradientStop { position: 1; color: Theme.space }
        }
    }
    PlanetHero {
        id: hero
        width: parent.width * view.shareOfPlanet
        height: view.showsSettings ? view.height - settings.height : view.isAlone ? view.free : view.isWide
            ? view.foot : below.y
        size: Math.min(Window.width, 620, Window.height * 0.8)
        room: Math.min(height, width)

        DragDetector { id: drags }
    }
    RefreshableUIControl { id: pull; x: hero.x + (hero.width - width) / 2; y: Theme.medium; dragDetector: drags }
    // The introduction, as long as there is one, and below it what runs at the moment.
    ViewPlace {
        id: guide
        x: Theme.small
        y: Theme.small
        width: hero.width - 2 * x
        height: item && item.hasTasks ? 60 : 0
        visible: !view.isAlone && !widgets.configurationMode
        view: "NextTaskDisplayView"
    }
    ViewPlace {
        x: Theme.small
        y: guide.y + (guide.height > 0 ? guide.height + Theme.small : 0)
        // The events stand above the sign of the wreck field, at the planet's foot.
        height: Math.max(0, hero.height - (hero.hasWreckField ? Theme.touch + 2 * Theme.small : 0) - y)
        visible: guide.visible
        view: "EventBubblesView"
    }
    IconButton {
        id: more
        x: hero.width - width - Theme.medium
        y: hero.height - height - Theme.small
        visible: !view.isAlone && !widgets.configurationMode
        glyph: Glyphs.more
        nameKey: "HomeWorld.More"
        ActionHighlighter { actions: ["rename_space_object"]; active: !menu.visible }
    }
    // The list scrolls only where the window is too low for all of it.
    BoundedScrollRect {
        id: below
        x: view.isWide ? hero.width : (parent.width - width) / 2
        y: view.isWide ? (view.foot - done.space - height) / 2 : view.foot - done.space - height - Theme.medium
        width: Math.min(parent.width * (view.isWide ? 1 - view.shareOfPlanet : 1) - Theme.large, Theme.readableWidth
            + Theme.large)
        height: Math.min(rows.height, view.foot - done.space - (view.isWide ? 0 : Theme.huge))
        visible: !view.isAlone
        clip: height < rows.height
        SoftEnds {}
        content: Column {
            id: rows
            width: below.width
            spacing: Theme.medium

            WorldPill {
                visible: view.isOnVacation
                anchors.horizontalCenter: parent.horizontalCenter
                sprite: "ignore_inactive"
                textKey: "Friend.Status.Vacation"
                tint: Theme.warning
                onClicked: view.OnVacationModeButtonClicked()
            }
            RunningBuilds {
                x: Theme.small
                width: parent.width - 2 * x
                largest: view.foot < 440 ? 40 : 48
                visible: !widgets.configurationMode
                onQueuesAsked: queues.Open()
            }
            HomeWidgets {
                id: widgets
                isTight: !view.isWide && view.foot < 405 * Theme.textScale
                x: Theme.small
                width: parent.width - 2 * x
                height: implicitHeight
            }
        }
    }
    // Ends the arranging of widgets. It stays in sight however far the list is scrolled.
    TextButton {
        id: done
        readonly property real space: visible ? height + Theme.medium : 0
        anchors {
            left: below.left
            right: below.right
            bottom: parent.bottom
            leftMargin: Theme.small
            rightMargin: Theme.small
            bottomMargin: view.height - view.foot + Theme.medium
        }
        visible: widgets.configurationMode && !view.isAlone
        role: TextButton.Role.Main
        textKey: "Generic.Done"
        onClicked: widgets.ToggleConfigurationMode()
    }
    MoreMenu {
        id: menu
        button: more
        MoreEntry {
            glyph: Glyphs.planet
            textKey: "HomeWorld.PlanetSettings"
            onClicked: view.OnShowPlanetSettingsButtonClicked()
            ActionHighlighter { actions: ["rename_space_object"] }
        }
        MoreEntry {
            glyph: Glyphs.sort
            textKey: "HomeWorld.ArrangeWidgets"
            visible: widgets.fullWidgets.length + widgets.compactWidgets.length > 0
            onClicked: widgets.ToggleConfigurationMode()
        }
        MoreEntry { glyph: Glyphs.grid; textKey: "HomeWorld.Widgets"; onClicked: widgets.DisplayWidgetSelectorModal() }
    }
    Sheet {
        id: queues
        spacing: Theme.small
        Label {
            width: parent.width
            textKey: "HomeWorld.UnderWay"
            color: Theme.heading
            font { pixelSize: Theme.headingSize; weight: Font.Bold }
        }
        // The list of queues is made only when the sheet is opened.
        Loader { width: parent.width; active: queues.visible; sourceComponent: BuildListOverview {} }
    }
    WorldSettings {
        id: settings
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        room: view.height - Theme.small
        visible: view.showsSettings
        onClosed: view.OnShowPlanetSettingsButtonClicked()
    }
}
