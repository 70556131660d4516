import QtQuick
import Zorna.Choices
import Zorna.Scrolling

// Tabs that are always there are put inside: `TabView { Tab { tabId: 1; textKey: "..." } }`
TabViewBase {
    default property alias tabs: row.data

    implicitWidth: row.width
    implicitHeight: row.height
    tabItemTemplate: TabDynamic {}
    tabContent: row
    scrollRect: scroll

    BoundedScrollRect {
        id: scroll
        anchors.fill: parent
        horizontal: true
        vertical: false
        clip: wider
        content: Row { id: row; spacing: 4 }
        SoftEnds {}
    }
}
