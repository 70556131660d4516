import QtQuick
import Zorna.Kit

// A label that counts the time down: `Countdown { end: modelData.end }`. A screen that fills it in takes `timer`.
Figure {
    id: label

    readonly property alias timer: timer
    property alias end: timer.end
    property alias activeKey: timer.activeTimerLocKey
    property alias finishedKey: timer.finishedTimerLocKey

    color: Theme.chosen
    font { pixelSize: Theme.detailSize; weight: Font.DemiBold }

    CountdownTimer { id: timer; text: label }
}
