import QtQuick
import Zorna.Alliance
import Zorna.Kit
import Zorna.Lists
import Zorna.Paging

AllianceClassSelectionBase {
    id: view

    pages: loader
    swiper: swiper

    PageSwiper {
        id: swiper
        anchors { fill: parent; bottomMargin: dots.height + Theme.small }
        visible: loader.pageCount > 0
        pages: PageLoader {
            id: loader
            pageWidth: swiper.width
            height: swiper.height
            pageTemplate: Component { AllianceClassInformation {} }
        }
    }
    PageIndicator {
        id: dots
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.small }
        opacity: swiper.visible ? 1 : 0
        swiper: swiper
    }
    BusyDots { anchors.centerIn: parent; visible: view.loading && !swiper.visible }
    EmptyPlace {
        anchors.centerIn: parent
        width: Math.min(parent.width - 2 * Theme.huge, Theme.readableWidth)
        visible: !view.loading && !swiper.visible
        titleKey: "ClassSelection.Empty"
        failed: view.failed
        problem: view.problem
        onRetried: view.Reload()
    }
}
