import QtQuick
import Zorna.Book
import Zorna.Kit
import Zorna.Layouts
import Zorna.Lists

// What a technology does at each level or, for a unit, what it is worth. While that is loading, or when loading has
// failed, the page says so.
Column {
    id: page

    required property TechnologyBookDetail book
    property alias table: table
    readonly property bool isFilled: book.figures === TechnologyBookDetail.Filled

    spacing: Theme.large

    DataGrid {
        id: table
        width: parent.width
        height: implicitHeight
        visible: page.isFilled
        evenColumns: false
        spacingX: 0
        spacingY: 0
        ground: Theme.space
        headerTemplate: BookTitle {}
        cellTemplate: BookCell {}
    }
    Label {
        width: parent.width
        visible: page.isFilled && page.book.rapidFire
        textKey: "TechDetails.RapidFire"
        color: Theme.heading
        font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
    }
    Label {
        width: parent.width
        visible: page.isFilled && page.book.rapidFire
        text: page.book.rapidFire
        lineHeight: 1.5
    }

    Item {
        width: parent.width
        height: 160
        visible: page.book.figures === TechnologyBookDetail.Loading
        BusyDots { anchors.centerIn: parent; width: Theme.vast; height: width; color: Theme.label }
    }
    EmptyPlace {
        width: parent.width
        topPadding: Theme.huge
        visible: page.book.figures === TechnologyBookDetail.None || failed
        failed: page.book.figures === TechnologyBookDetail.Failed
        problem: page.book.problem
        titleKey: "TechDetails.NoData"
        onRetried: page.book.Load()
    }
}
