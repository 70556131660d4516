import QtQuick
import Zorna.Images
import Zorna.Kit
import Zorna.Messages
import Zorna.Navigation

// What a plain report tells, from top to bottom.
Column {
    id: lines

    property plainReport report

    spacing: Theme.medium

    Repeater {
        model: lines.report.lines
        Row {
            readonly property bool pictured: modelData.sprite || modelData.picture !== undefined
            width: lines.width
            spacing: Theme.medium
            Sprite { id: sign; anchors.verticalCenter: parent.verticalCenter; visible: modelData.sprite; name: modelData.sprite; size: 28 }
            Loader {
                id: picture
                anchors.verticalCenter: parent.verticalCenter
                active: modelData.picture !== undefined
                visible: active
                sourceComponent: RemoteImage { width: 56; height: 56; image: modelData.picture }
            }
            Label {
                anchors.verticalCenter: parent.verticalCenter
                width: parent.width - (pictured ? Theme.medium + (sign.visible ? sign.width : picture.width) : 0)
                textKey: modelData.text
                color: modelData.heading || pictured ? Theme.heading : Theme.text
                font.weight: modelData.heading ? Font.DemiBold : Font.Normal
                LinkOpener { label: parent }
            }
        }
    }
}
