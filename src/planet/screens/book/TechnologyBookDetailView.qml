import QtQuick
import Zorna.Book
import Zorna.Cells
import Zorna.Choices
import Zorna.Images
import Zorna.Kit
import Zorna.Lists
import Zorna.Marks
import Zorna.Scrolling

TechnologyBookDetail {
    id: book

    readonly property bool isLow: height < Theme.lowWindow - 100
    readonly property real contentWidth: Math.min(width - 2 * Theme.large, 640)
    readonly property real edge: (width - contentWidth) / 2

    dataTable: info.table
    scroll: scroll

    component Go: TextButton {
        textKey: "TechDetails.GoTo"
        parameters: [book.technologyName]
        interactable: book.isBuiltHere
        reasonKey: "LOCA_BUILDLIST_MSG_LIST_PLANET"
        onClicked: book.GoToPage()
    }
    component Page: Tab { property int page; current: book.tab === page; onClicked: book.OpenTab(page) }

    Horizon { anchors { fill: parent; topMargin: -200 } look: book.planetLook; limb: 200 + head.height }
    BoundedScrollRect {
        id: scroll
        anchors {
            left: parent.left
            right: parent.right
            top: parent.top
            bottom: go.visible ? go.top : parent.bottom
            bottomMargin: go.visible ? Theme.medium : 0
        }
        clip: true
        visible: book.technologyName
        content: Item {
            width: scroll.width
            height: all.height + Theme.large

            Column {
                id: all
                x: book.edge
                width: book.contentWidth
                spacing: Theme.large

                Item {
                    id: head
                    width: parent.width
                    height: Math.max(sign.height, name.height) + Theme.large + Theme.small

                    Sprite {
                        id: sign
                        color: Theme.heading
                        lowerColor: Theme.off
                        y: Theme.small
                        name: book.sprite
                        size: Math.min(104, book.height * 0.16)
                    }
                    Title {
                        id: name
                        anchors {
                            left: sign.right
                            leftMargin: Theme.large
                            right: parent.right
                            verticalCenter: sign.verticalCenter
                        }
                        text: book.technologyName
                        textFormat: Text.PlainText
                        lineHeight: 1.05
                    }
                }
                Label { width: parent.width; visible: text; text: book.description; textFormat: Text.PlainText }
                ChipRow {
                    x: -book.edge
                    width: book.width
                    margin: book.edge - Theme.tiny

                    Page {
                        page: TechnologyBookDetail.Info
                        visible: book.hasFigures || current
                        textKey: book.isUnit ? "TechDetails.Values" : "TechDetails.Levels"
                    }
                    Page {
                        page: TechnologyBookDetail.Requirements
                        visible: book.requirements.length > 0
                        textKey: "TechDetails.Requirements"
                        ActionHighlighter { technology: book.technologyId; actions: ["visit_tech_tree"] }
                    }
                    Page {
                        page: TechnologyBookDetail.Applications
                        visible: book.applications.length > 0
                        textKey: "TechDetails.Applications"
                    }
                }
                BookFigures {
                    id: info
                    width: parent.width
                    visible: book.tab === TechnologyBookDetail.Info
                    book: book
                }
                Column {
                    width: parent.width
                    visible: book.tab === TechnologyBookDetail.Requirements

                    Repeater {
                        model: book.requirements
                        Pressable {
                            width: parent.width
                            height: need.implicitHeight
                            Accessible.name: need.Accessible.name
                            onClicked: book.OnRequirementClicked(index)

                            RequirementRow {
                                id: need
                                anchors.fill: parent
                                sprite: modelData.sprite
                                name: modelData.name
                                level: modelData.level
                                targetLevel: modelData.targetLevel
                                Accessible.ignored: true
                            }
                            Rectangle {
                                anchors {
                                    left: parent.left
                                    leftMargin: 56
                                    right: parent.right
                                    bottom: parent.bottom
                                }
                                visible: index < book.requirements.length - 1
                                height: 1
                                color: Theme.hairline
                            }
                            FocusRing {}
                        }
                    }
                }
                BookTiles {
                    width: parent.width
                    visible: book.tab === TechnologyBookDetail.Applications
                    model: book.applications
                    onChosen: place => book.OnApplicationClicked(place)
                }
                // In low windows the button scrolls with the page, as there is no room for it below.
                Go { width: parent.width; visible: book.hasPage && book.isLow }
            }
        }

        ScrollBar {}
    }
    Go {
        id: go
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.large }
        width: Math.min(book.contentWidth, Theme.readableWidth)
        visible: book.hasPage && !book.isLow
    }
}
