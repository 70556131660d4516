import QtQuick
import QtQuick.Layouts
import Zorna.Images
import Zorna.Inputs
import Zorna.Kit
import Zorna.Layouts
import Zorna.Lists

// What lists and sections are made of:
// tools/shot src/ui/cells/looks/Lists.qml lists.png --size 390x2000 --wait 5000 [--language de-DE]
SpaceBackground {
    id: page

    component Heading: Caption { Layout.fillWidth: true; Layout.topMargin: Theme.medium }
    component Frame: Rectangle {
        default property alias content: inside.data
        Layout.fillWidth: true
        Layout.preferredHeight: 230 * Math.max(1, Theme.textScale * 1.1)
        radius: Theme.cardRadius
        color: "transparent"
        border { width: 1; color: Theme.hairline }
        Item { id: inside; anchors { fill: parent; margins: 1 } clip: true }
    }
    component Line: Item {
        property alias text: name.text
        width: parent ? parent.width : 0
        height: Math.max(52, name.height + 2 * Theme.medium)
        Label {
            id: name
            anchors {
                left: parent.left
                leftMargin: Theme.large
                right: parent.right
                verticalCenter: parent.verticalCenter
            }
            color: Theme.heading
        }
        Rectangle {
            anchors { left: name.left; right: parent.right; bottom: parent.bottom }
            height: 1
            color: Theme.hairline
        }
    }

    ColumnLayout {
        id: column
        anchors { left: parent.left; right: parent.right; top: parent.top; margins: Theme.large }
        spacing: Theme.small

        Heading { text: "Lists: empty, failed, reloading" }
        GridLayout {
            Layout.fillWidth: true
            columns: page.width > 600 ? 3 : page.width > 330 * Theme.textScale ? 2 : 1
            columnSpacing: Theme.small
            rowSpacing: Theme.small

            Frame {
                Layout.preferredWidth: 1
                LoadedList {
                    anchors.fill: parent
                    emptySign: Glyphs.planet
                    emptyTitleKey: "AccountOverview.Empty.Title"
                    emptyTextKey: "AccountOverview.Empty.Text"
                }
            }
            Frame { Layout.preferredWidth: 1; LoadedList { anchors.fill: parent; failed: true } }
            Frame {
                Layout.preferredWidth: 1
                LoadedList {
                    anchors.fill: parent
                    Component.onCompleted: StartRefreshing(false)
                    model: 12
                    delegate: Line { text: "Okonkwo " + (index + 1) }
                }
            }
        }

        Heading { text: "Rows with actions: closed, open" }
        Column {
            Layout.fillWidth: true
            SlideRow {
                width: parent.width; height: 56
                actions: SlideAction { glyph: Glyphs.trash; destructive: true }
                Line { anchors.fill: parent; text: "Lindqvist, New Harbour" }
            }
            SlideRow {
                width: parent.width; height: 56
                open: true
                actions: [
                    SlideAction { glyph: Glyphs.location },
                    SlideAction { glyph: Glyphs.message },
                    SlideAction { glyph: Glyphs.leave; destructive: true }
                ]
                Line { anchors.fill: parent; text: "Okonkwo, Low Tide" }
            }
        }

        Heading { text: "Sections: open, closed" }
        Column {
            Layout.fillWidth: true
            Collapsible {
                width: parent.width; titleKey: "ResourceType.Metal"; value: "2"
                Line { text: "Marchetti" }
                Line { text: "Pauline" }
            }
            Collapsible {
                width: parent.width
                titleKey: "ResourceType.Crystal"
                value: "7"
                open: false
                Line { text: "Halden" }
            }
        }

        Heading { text: "Rows to put in order" }
        FlowLayoutGroup {
            Layout.fillWidth: true
            childForceExpandWidth: true
            spacingY: Theme.small
            Repeater {
                model: ["12,800 km (163/188)", "−12 to 28 °C", "3,942 ships"]
                VerticalDraggable {
                    Figure { anchors.verticalCenter: parent.verticalCenter; text: modelData; color: Theme.heading }
                }
            }
        }

        Heading { text: "Filters: one at a time, several" }
        ToggleGroup { id: one }
        ChipRow {
            Layout.fillWidth: true
            Layout.leftMargin: -Theme.large
            Layout.rightMargin: -Theme.large
            Chip { group: one; isOn: true; textKey: "Dropdown.Nothing" }
            Chip { group: one; textKey: "ResourceType.Metal"; mark: Theme.chosen }
            Chip { group: one; textKey: "ResourceType.Crystal"; mark: Theme.good; count: "12" }
            Chip { group: one; textKey: "ResourceType.Deuterium"; calls: 2 }
            Chip { group: one; textKey: "ResourceType.Energy"; mark: Theme.premium }
        }
        FlowLayoutGroup {
            Layout.fillWidth: true
            spacingX: Theme.small
            spacingY: Theme.small
            Chip { isOn: true; sprite: "metal"; textKey: "ResourceType.Metal" }
            Chip { isOn: true; sprite: "crystal"; textKey: "ResourceType.Crystal" }
            Chip { sprite: "deuterium"; textKey: "ResourceType.Deuterium" }
            Chip { interactable: false; sprite: "energy"; textKey: "ResourceType.Energy" }
        }

        Heading { text: "Categories of a list, and its search" }
        SearchInputField { id: search; Layout.fillWidth: true }
        FilterGroup {
            Layout.fillWidth: true
            search: search
            margin: 0
            choices: [
                {id: "", text: "All", color: "transparent"}, {id: "1", text: "Production", color: Theme.chosen},
                {id: "2", text: "Building", color: Theme.good}, {id: "3", text: "Fleet", color: Theme.warning}
            ]
        }

        Heading { text: "Pages" }
        Pagination { Layout.fillWidth: true; page: 1; pages: 12 }
        Pagination { Layout.fillWidth: true; page: 1280; pages: 24800 }

        Heading { text: "Steps: done, to claim, chosen, open" }
        StepLine {
            Layout.fillWidth: true
            Layout.margins: Theme.small
            current: "c"
            value: 1.5
            steps: [
                {id: "a", done: true, text: "5/5"}, {id: "b", claimable: true, text: "4/4", badge: "1"},
                {id: "c", text: "2/6"}, {id: "d", locked: true, text: "0/3"}
            ].map(step => Object.assign({done: false, claimable: false, locked: false, badge: ""}, step))
        }
    }
    Item {
        id: below
        anchors { left: parent.left; right: parent.right; top: column.bottom; topMargin: Theme.large }
        height: 260 * Theme.textScale
        clip: true

        Sheet {
            modal: false
            Component.onCompleted: Open()
            Label { width: parent.width; text: "A sheet is as high as what is in it."; color: Theme.heading }
            TextButton { width: parent.width; textKey: "Generic.Ok" }
        }
    }
    Item {
        anchors {
            left: parent.left
            right: parent.right
            top: below.bottom
            topMargin: Theme.large
            bottom: parent.bottom
        }
        clip: true

        Dock {
            Item {
                width: parent.width; height: choice.height
                Label { id: choice; text: "5,119 ships"; color: Theme.heading }
                Figure { anchors.right: parent.right; text: "1:24:10"; color: Theme.chosen }
            }
            TextButton { width: parent.width; role: TextButton.Role.Main; textKey: "BuildButton.ActionUpgrade" }
        }
    }
}
