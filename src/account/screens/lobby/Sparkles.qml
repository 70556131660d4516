import QtQuick
import Zorna.Kit

// Bright stars that come out one after the other, and then stand still.
Item {
    id: sparkles

    Repeater {
        model: 24
        Rectangle {
            // Multiples of the golden ratio never crowd.
            x: sparkles.width * (index * 0.618 % 1)
            y: sparkles.height * 0.7 * (index * 0.382 * 1.7 % 1)
            width: 1.5 + index % 3 * 0.75
            height: width
            radius: width / 2
            color: index % 4 ? Theme.heading : Theme.spark
            opacity: sparkles.visible ? 0.9 - index % 3 * 0.2 : 0

            Behavior on opacity {
                SequentialAnimation {
                    PauseAnimation { duration: index * Theme.quick / 2 }
                    NumberAnimation { duration: Theme.calm }
                }
            }
        }
    }
}
