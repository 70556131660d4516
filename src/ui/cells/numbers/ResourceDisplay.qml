import QtQuick
import Zorna.Cells
import Zorna.Kit
import Zorna.Prices

// The cost of something in one resource. When some of it is missing, a line below shows how much of it is there.
Item {
    id: view

    property priceFace cost
    // The text keeps to one line. A gain has a line of its own below it, unless the letters are large.
    property bool isShort: false

    implicitHeight: amount.height + (gain.visible ? gain.height : 8)

    Price {
        id: amount
        // Leaves a gap before the next sign.
        width: parent.width - Theme.tiny
        price: view.cost
        fits: true
        isShort: view.isShort
        tellsGain: view.isShort && Theme.textScale > 1
    }
    Figure {
        id: gain
        anchors.top: amount.bottom
        x: amount.figure.x
        visible: text && amount.figure.text === view.cost.amount
        text: view.cost.gain
        color: Theme.good
        font.pixelSize: Theme.detailSize
        Accessible.ignored: true
    }
    Rectangle {
        anchors { top: amount.bottom; topMargin: 4 }
        x: amount.figure.x
        width: amount.figure.contentWidth
        height: 2
        radius: 1
        visible: view.cost.share < 1
        color: Theme.hairline
        Rectangle { width: parent.width * view.cost.share; height: parent.height; radius: 1; color: Theme.hostile }
    }
}
