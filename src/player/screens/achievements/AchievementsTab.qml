import QtQuick
import Zorna.Achievements
import Zorna.Choices
import Zorna.Inputs
import Zorna.Kit
import Zorna.Lists

AchievementsTabBase {
    id: tab

    readonly property real edge: Theme.edgeOf(width) + Theme.large
    readonly property int tilesInRow: Math.max(2, Math.floor((width - 2 * edge + Theme.huge) / (104 * Theme.textScale)))

    types: types
    progress: progress
    search: search
    achievements: achievements
    titles: titles
    pictures: pictures
    columns: tilesInRow

    component Tasks: LoadedList {
        id: list
        anchors { left: parent.left; right: parent.right; top: filters.bottom; bottom: parent.bottom }
        clip: true
        loadsOnlyWhenAsked: true
        emptySign: Glyphs.trophy
        emptyTitleKey: "PlayerProfile.Achievements.Empty"
        emptyTextKey: "PlayerProfile.Achievements.Empty.Hint"
        // A notice in place of the rows can be scrolled to in the lowest windows.
        rows.footer: Item { width: 1; height: (list.filled ? Theme.large : 2 * Theme.huge) + Theme.bottomRoom }
    }

    component Starred: Column {
        Repeater {
            model: tab.starredRows
            UnlockItem {
                width: tab.width
                edge: tab.edge
                feat: entry
                onClicked: tab.ShowReward(task.id)
                onTierChosen: tier => tab.ChooseTier(index, tier)
                onStarPressed: tab.ToggleStar(task.id)
            }
        }
    }

    SearchInputField {
        id: search
        x: tab.edge - Theme.large
        width: parent.width - 2 * x
        visible: tab.searching
    }
    Item {
        id: filters
        anchors { left: parent.left; right: parent.right }
        y: search.visible ? search.height + Theme.small : 0
        height: Math.max(progress.height, types.height) + Theme.small

        LocalizedDropdown {
            id: progress
            x: tab.edge - Theme.large
            width: Math.min(implicitWidth, parent.width * 0.45)
            height: Theme.touch - 4
            anchors.verticalCenter: types.verticalCenter
            nameKey: "PlayerProfile.Achievements.ProgressFilters"
            optionKeys: [
                "PlayerProfile.Achievements.ProgressFilters.All",
                "PlayerProfile.Achievements.ProgressFilters.Unfinished",
                "PlayerProfile.Achievements.ProgressFilters.Completed"
            ]
        }
        FilterGroup {
            id: types
            anchors {
                left: progress.right
                leftMargin: Theme.small
                right: parent.right
                rightMargin: Theme.edgeOf(tab.width, 1.2) - Theme.large
            }
            search: search
            margin: 0
            clip: true
        }
    }
    Tasks {
        id: achievements
        visible: tab.shown === AchievementsTabBase.Achievements
        model: tab.achievementRows
        delegate: UnlockItem {
            width: tab.width
            edge: tab.edge
            feat: entry
            onClicked: tab.ShowReward(task.id)
            onTierChosen: tier => tab.ChooseTier(index, tier)
            onStarPressed: tab.ToggleStar(task.id)
        }
    }
    Tasks {
        id: titles
        visible: tab.shown === AchievementsTabBase.Titles
        model: tab.titleRows
        rows.header: Starred {}
        delegate: SelectableTaskItem {
            width: tab.width
            edge: tab.edge
            task: entry
            onClicked: tab.ShowReward(task.id)
            onStarPressed: tab.ToggleStar(task.id)
            onWearPressed: tab.Wear(task.id)
        }
    }
    Tasks {
        id: pictures
        visible: tab.shown === AchievementsTabBase.Pictures
        model: tab.pictureRows
        rows.header: Starred {}
        delegate: Row {
            id: line
            readonly property var tasks: entry
            readonly property real tile: (tab.width - 2 * (tab.edge - Theme.medium)) / tab.tilesInRow
            transform: Translate { x: tab.edge - Theme.medium }
            Repeater {
                model: line.tasks
                RemoteImageItem {
                    width: line.tile
                    height: line.tile + Theme.large
                    task: modelData
                    onClicked: tab.ShowReward(task.id)
                }
            }
        }
    }
}
