import QtQuick
import Zorna.Home
import Zorna.Kit
import Zorna.Layouts
import Zorna.Scrolling

// Up to eight planets and moons stand in a grid, more in lines.
Planets {
    id: view

    // As many planets stand in a row as have room for their names.
    readonly property int columns: Math.max(2,
        Math.min(view.planetIds.length, Math.floor(group.width / (116 * Math.max(1, Theme.textScale)))))

    scrollView: scroll
    layout: group

    Item {
        id: head
        anchors.horizontalCenter: parent.horizontalCenter
        width: group.width + (view.inLines ? 0 : 2 * Theme.large)
        height: Theme.touch

        Label {
            anchors {
                left: parent.left
                leftMargin: Theme.large
                right: sort.left
                verticalCenter: parent.verticalCenter
            }
            textKey: view.sorting ? "Planets.Sorting" : "Planets.Title"
            color: Theme.heading
            font { pixelSize: Theme.headingSize; weight: Font.Bold }
            lineHeight: 1
            elide: Text.ElideRight
            maximumLineCount: 1
        }
        IconButton {
            id: sort
            anchors { right: parent.right; rightMargin: Theme.small }
            glyph: view.sorting ? Glyphs.check : Glyphs.sort
            color: view.sorting ? Theme.good : Theme.heading
            background: view.sorting ? Theme.surface : "transparent"
            nameKey: view.sorting ? "Planets.KeepOrder" : "Planets.Sort"
            onClicked: view.sorting ? view.DisableSortMode() : view.EnableSortMode()
        }
    }
    BoundedScrollRect {
        id: scroll
        anchors { fill: parent; topMargin: head.height }
        clip: true
        SoftEnds {}
        content: Item {
            width: scroll.width
            height: group.height + Theme.large

            FlowLayoutGroup {
                id: group
                x: (parent.width - width) / 2
                width: Math.min(parent.width - (view.inLines ? 0 : 2 * Theme.large), view.inLines
                    ? Theme.readableWidth * 1.4 : 760)
                height: implicitHeight

                Repeater {
                    model: view.planetIds
                    PlanetItem {
                        planetId: modelData
                        width: view.inLines ? group.width : Math.floor(group.width / view.columns)
                        height: implicitHeight
                        inLine: view.inLines
                        sorting: view.sorting
                    }
                }
            }
        }
    }
}
