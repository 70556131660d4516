import QtQuick
import Zorna.Cells
import Zorna.Events
import Zorna.Images
import Zorna.Kit
import Zorna.Lists
import Zorna.Scrolling

RecurringRewardsPanel {
    id: view

    readonly property real edge: Math.max(Theme.edgeOf(width, 1.2), Theme.huge)
    readonly property bool isLow: Theme.isOnItsSide(view)
    // On small phones the rewards stand closer, so that all that can be chosen is in sight.
    readonly property bool isSmall: height < 540
    // Whether the player's tritium stands beside the tabs.
    readonly property bool isFlat: isLow && tabs.content.width + balance.needed < width

    claimButton: claim

    Shade { opacity: 0.6 }
    // How much more all officers bring.
    Label { id: bonus; visible: false; textKey: "General.Number.Percent"; parameters: [20] }
    ToggleGroup { id: pages }
    ChipRow {
        id: tabs
        y: Theme.small
        width: parent.width
        visible: view.known
        margin: Theme.edgeOf(width, 1.2)
        Chip { group: pages; isOn: view.showsTasks; textKey: "Events.Tasks"; onClicked: view.ToggleTaskOverview(true) }
        Chip {
            group: pages
            isOn: !view.showsTasks
            textKey: "Events.Rewards"
            calls: view.claimable
            onClicked: view.ToggleTaskOverview(false)
        }
    }
    BoundedScrollRect {
        id: scroll
        anchors {
            left: parent.left
            right: parent.right
            top: tabs.bottom
            topMargin: Theme.small
            bottom: fetch.visible || claim.visible ? next.top : parent.bottom
            bottomMargin: Theme.small
        }
        visible: view.known
        clip: true
        content: Column {
            width: scroll.width
            bottomPadding: Theme.large

            Item { id: top; width: parent.width; height: view.isFlat ? 0 : balance.height }
            Item {
                id: balance
                readonly property real needed: word.x + word.implicitWidth
                    + (view.showsTasks ? Theme.huge + left.width : 0)
                parent: view.isFlat ? view : top
                x: view.isFlat ? parent.width - view.edge - width : view.edge
                y: view.isFlat ? tabs.y + (tabs.height - height) / 2 : 0
                width: view.isFlat ? needed : parent.width - 2 * x
                height: Math.max(sign.height, left.height) + (view.isFlat ? 0 : Theme.large)
                visible: view.known
                Sprite { id: sign; anchors.verticalCenter: parent.verticalCenter; name: "tritium"; size: 40 }
                Figure {
                    id: amount
                    anchors { left: sign.right; leftMargin: Theme.medium; verticalCenter: parent.verticalCenter }
                    text: view.tritium
                    Accessible.name: text + " " + word.text
                    color: Theme.heading
                    font { pixelSize: Theme.greetingSize; weight: Font.Bold }
                }
                Label {
                    id: word
                    anchors { left: amount.right; leftMargin: Theme.small; baseline: amount.baseline }
                    visible: !view.showsTasks || x + implicitWidth + Theme.small < left.x
                    textKey: "Events.Tritium"
                    color: Theme.label
                    lineHeight: 1
                    Accessible.ignored: true
                }
                Column {
                    id: left
                    anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                    visible: view.showsTasks
                    spacing: 4
                    Label {
                        anchors.right: parent.right
                        width: Math.min(implicitWidth, view.width - 2 * view.edge - amount.x - amount.width
                            - Theme.small)
                        horizontalAlignment: Text.AlignRight
                        textKey: view.isOver ? "Generic.EventOver" : view.isLastDay ? "Events.EndsIn"
                            : "Events.NewTasksIn"
                        color: Theme.label
                        font.pixelSize: Theme.detailSize
                        lineHeight: 1
                    }
                    Countdown {
                        anchors.right: parent.right
                        visible: !view.isOver
                        end: view.endOfDay
                        font.pixelSize: Theme.headingSize
                    }
                }
            }
            Column {
                x: view.edge
                width: parent.width - 2 * x
                visible: view.showsTasks
                Repeater {
                    model: view.tasks
                    RecurringTaskEntry {
                        width: parent.width
                        sprite: modelData.sprite
                        title: modelData.title
                        text: modelData.text
                        tritium: modelData.tritium
                        unit: word.text
                        done: modelData.done
                    }
                }
                RecurringTaskCommandingStaffRewardEntry {
                    width: parent.width
                    visible: !view.hasAllOfficers
                    titleKey: "LOCA_REWARDING_STAFF_INFO"
                    parameters: [bonus.text]
                    onHired: view.OnHireOfficerClicked()
                }
            }
            Column {
                x: Theme.edgeOf(view.width, 1.2)
                width: parent.width - 2 * x
                visible: !view.showsTasks
                spacing: view.isSmall ? Theme.small : Theme.large
                StepLine {
                    width: parent.width
                    steps: view.tiers
                    unit: word.text
                    current: view.tier
                    value: Math.max(0, view.reached - 1)
                    onChosen: step => view.SelectTab(step)
                }
                Title {
                    width: parent.width
                    textKey: view.isTierDone ? "Events.TierDone" : view.isOver ? "PlayerProfile.Achievements.Tier"
                        : "Events.TierChoice"
                    parameters: [view.tierNumber]
                    font.pixelSize: view.isSmall ? Theme.headingSize : Theme.dialogTitleSize
                }
                Flow {
                    id: choice
                    readonly property int columns: Math.max(1, Math.min(view.rewards.length, Math.floor(width / 92)))
                    width: parent.width
                    spacing: Theme.small
                    Repeater {
                        model: view.rewards
                        RewardTile {
                            width: (choice.width - (choice.columns - 1) * choice.spacing) / choice.columns
                            flat: view.isLow && width > 180
                            room: view.isSmall ? 140 : Infinity
                            reward: modelData.face
                            row: view.rewards.map(each => each.face.name).join(" ")
                            chosen: modelData.id === view.chosen
                            claimed: modelData.claimed
                            outOfReach: !claimed && (view.isTierDone || view.tierNumber > view.reached)
                            interactable: !view.isTierDone
                            onClicked: view.Choose(modelData.id)
                        }
                    }
                }
                Repeater {
                    model: view.extras
                    RecurringTaskCommandingStaffRewardEntry {
                        width: parent.width
                        complete: view.hasAllOfficers
                        titleKey: "Events.Extra"
                        parameters: modelData.amount ? [modelData.amount, modelData.name] : [modelData.name, ""]
                        onHired: view.OnHireOfficerClicked()
                    }
                }
            }
        }
        ScrollBar {}
    }
    Item {
        id: next
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom }
        anchors.bottomMargin: view.isLow ? Theme.small : Theme.large
        width: Math.min(parent.width, Theme.readableWidth) - 2 * Theme.large
        height: claim.implicitHeight
        visible: !view.showsTasks && view.known

        WaitableButton {
            id: claim
            anchors.fill: parent
            role: TextButton.Role.Claim
            onClicked: view.ClaimTaskReward()
        }
    }
    // While rewards can be claimed, this button leads from the tasks to them: the player may have come for these.
    TextButton {
        id: fetch
        anchors.fill: next
        visible: view.known && view.showsTasks && view.claimable > 0
        role: TextButton.Role.Claim
        textKey: "Events.ChooseFirst"
        onClicked: view.ToggleTaskOverview(false)
    }
    BusyDots { anchors.centerIn: parent; visible: !view.known && !view.failed }
    EmptyPlace {
        anchors.centerIn: parent
        width: Math.min(parent.width, Theme.readableWidth) - 2 * Theme.huge
        visible: !view.known && view.failed
        failed: true
        onRetried: view.Reload()
    }
}
