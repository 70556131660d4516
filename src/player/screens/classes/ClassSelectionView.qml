import QtQuick
import Zorna.Classes
import Zorna.Kit
import Zorna.Lists
import Zorna.Marks
import Zorna.Offers
import Zorna.Paging

ClassSelection {
    id: view

    readonly property bool hasPages: loader.pageCount > 0 && !isEmpty
    // The sheet of a class covers the pages.
    property bool covered: false

    pages: loader
    swiper: swiper

    // The mark of the introduction lies behind all classes, as the player decides which one he takes.
    Item {
        anchors { fill: swiper; margins: Theme.small }
        ActionHighlighter { actions: ["select_character_class"]; active: view.canChoose && !view.covered }
    }
    PageSwiper {
        id: swiper
        anchors.fill: parent
        visible: view.hasPages
        pages: PageLoader {
            id: loader
            pageWidth: swiper.width
            height: swiper.height
            pageTemplate: Component {
                ClassInformation {
                    outdated: view.isLoading
                    below: dots.height + Theme.small
                    onCoveredChanged: view.covered = covered
                }
            }
        }
    }
    PageIndicator {
        id: dots
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.small }
        visible: swiper.pageCount > 1 && view.hasPages && !view.covered
        swiper: swiper
    }
    BusyDots { anchors.centerIn: parent; visible: view.isLoading && !view.hasPages }
    EmptyPlace {
        anchors.centerIn: parent
        width: Math.min(parent.width - 2 * Theme.huge, Theme.readableWidth)
        visible: !view.isLoading && !view.hasPages
        titleKey: "ClassSelection.Empty"
        failed: !view.isEmpty
        onRetried: view.Reload()
    }
}
