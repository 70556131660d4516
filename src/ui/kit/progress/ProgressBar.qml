import QtQuick
import Zorna.Kit

// `ProgressBar { titleKey: "..." }`, filled by `SetProgress`.
ProgressBarBase {
    id: bar

    property alias titleKey: title.textKey
    property alias title: title.text
    property color color: Theme.chosen

    implicitWidth: 160
    implicitHeight: texts.height + Theme.small + track.height
    progressText: amount
    Accessible.role: Accessible.ProgressBar
    Accessible.name: (title.text + " " + amount.text).trim()

    Item {
        id: texts
        width: parent.width
        height: Math.max(title.height, amount.height)

        Label {
            id: title
            anchors { left: parent.left; right: amount.left; rightMargin: Theme.small; baseline: amount.baseline }
            color: Theme.label
            font.pixelSize: Theme.detailSize
            lineHeight: 1
            elide: Text.ElideRight
            wrapMode: Text.NoWrap
        }
        Label {
            id: amount
            anchors.right: parent.right
            color: Theme.heading
            font { pixelSize: Theme.detailSize; weight: Font.DemiBold; family: Theme.figuresFamily }
            lineHeight: 1
        }
    }
    Rectangle {
        id: track
        anchors { left: parent.left; right: parent.right; bottom: parent.bottom }
        height: 6
        radius: height / 2
        color: Theme.hairline

        Rectangle {
            width: bar.value > 0 ? Math.max(height, bar.value * parent.width) : 0
            height: parent.height
            radius: height / 2
            gradient: Gradient {
                orientation: Gradient.Horizontal
                GradientStop { position: 0; color: Qt.darker(bar.color, 1.35) }
                GradientStop { position: 1; color: bar.color }
            }
            Behavior on width { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic } }
        }
    }
}
