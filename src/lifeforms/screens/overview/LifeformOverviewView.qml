import QtQuick
import Zorna.Kit
import Zorna.Lifeforms
import Zorna.Lists
import Zorna.Paging

LifeformOverview {
    id: view

    readonly property bool hasPages: !isOnMoon && loader.pageCount > 0

    swiper: swiper

    PageSwiper {
        id: swiper
        anchors { fill: parent; bottomMargin: dots.height + Theme.small }
        visible: view.hasPages
        pages: PageLoader {
            id: loader
            pageWidth: swiper.width
            height: swiper.height
            pageTemplate: Component { LifeformPage {} }
        }
    }
    PageIndicator {
        id: dots
        anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.bottom; bottomMargin: Theme.small }
        opacity: view.hasPages ? 1 : 0
        swiper: swiper
    }
    EmptyPlace {
        anchors.centerIn: parent
        width: Math.min(parent.width - 2 * Theme.huge, Theme.readableWidth)
        visible: !view.hasPages
        sign: Glyphs.people
        titleKey: view.isOnMoon ? "Lifeforms.Moon" : "Lifeforms.Unknown"
        textKey: view.isOnMoon ? "Lifeforms.Moon.Text" : "Lifeforms.Unknown.Text"
    }
}
