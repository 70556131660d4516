import QtQuick
import Zorna.Classes
import Zorna.Kit
import Zorna.Lists
import Zorna.Offers
import Zorna.Paging

ClassSelection {
    id: view

    readonly property bool hasPages: loader.pageCount > 0 && !isEmpty

    pages: loader

    PageSwiper {
        id: swiper
        anchors { fill: parent; bottomMargin: dots.height + Theme.small }
        visible: view.hasPages
        pages: PageLoader {
            id: loader
            pageWidth: swiper.width
            height: swiper.height
            pageTemplate: Component { ClassInformation { outdated: view.isLoading } }
        }
    }
    PageIndicator {
        id: dots
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.small }
        opacity: view.hasPages ? 1 : 0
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
