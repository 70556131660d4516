import QtQuick
import Zorna.Kit
import Zorna.Paging

// A dot for each page of a swiper; a press on one leads to its page.
Row {
    id: dots

    required property PageSwiper swiper

    height: Theme.huge
    visible: swiper.pageCount > 1

    Repeater {
        model: dots.swiper.pageCount
        delegate: Pressable {
            readonly property bool isCurrent: index === dots.swiper.currentIndex

            width: dot.width + Theme.small
            height: dots.height
            Accessible.name: (index + 1) + " / " + dots.swiper.pageCount
            Accessible.checkable: true
            Accessible.checked: isCurrent
            Accessible.ignored: dots.opacity === 0
            onClicked: dots.swiper.MoveToPage(index)

            Rectangle {
                id: dot
                anchors.centerIn: parent
                width: parent.isCurrent ? 3 * height : height
                height: Theme.small
                radius: height / 2
                color: parent.isCurrent ? Theme.chosen : Theme.hairline
                border { width: parent.activeFocus ? 1 : 0; color: Theme.heading }
                Behavior on width { NumberAnimation { duration: Theme.quick } }
            }
        }
    }
}
