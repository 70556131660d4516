import QtQuick
import Zorna.Achievements
import Zorna.Cells
import Zorna.Images
import Zorna.Kit

// What a task gives: a portrait, a planet's look, or the wreath of a title. A task without a reward shows a cup.
Item {
    id: reward

    property taskFace task
    property real size: 52
    // Whether a picture is the greyer the further the player is from it.
    property bool greys: false
    readonly property bool isPicture: task.image !== undefined

    implicitWidth: size
    implicitHeight: size

    Rectangle {
        anchors.fill: parent
        visible: !reward.isPicture
        radius: width / 2
        color: reward.task.title && reward.task.unlocked ? Qt.tint(Theme.raised, Qt.alpha(Theme.warning, 0.1))
            : "transparent"
        border {
            width: 1
            color: reward.task.title && reward.task.unlocked ? Qt.alpha(Theme.warning, 0.4) : Theme.hairline
        }
        Sprite {
            anchors.centerIn: parent
            visible: reward.task.title
            name: "honorScore"
            size: Math.round(reward.size * 0.54)
            color: reward.task.unlocked ? Theme.warning : Theme.off
        }
        Icon {
            anchors.centerIn: parent
            visible: !reward.task.title
            glyph: Glyphs.trophy
            size: Math.round(reward.size * 0.4)
            color: reward.task.unlocked ? Theme.label : Theme.off
        }
    }
    Loader {
        anchors.fill: parent
        // The film plays only where the picture is shown large.
        active: reward.task.film !== undefined && reward.size >= 80
        sourceComponent: RoundPicture { placeholder: ""; image: reward.task.film }
    }
    Loader {
        anchors.fill: parent
        active: reward.isPicture
        sourceComponent: Item {
            layer { enabled: reward.greys && reward.task.grey > 0; effect: Greyed { grey: reward.task.grey } }
            Loader {
                anchors.fill: parent
                active: !reward.task.planet
                sourceComponent: Portrait {
                    id: portrait
                    size: reward.size
                    Binding {
                        target: portrait.picture
                        property: "image"
                        value: reward.task.image
                        when: reward.isPicture
                    }
                }
            }
            Loader {
                anchors.fill: parent
                active: reward.task.planet
                sourceComponent: RoundPicture { image: reward.task.image }
            }
        }
    }
}
