import QtQuick
import Zorna.Kit

// Darkens the space behind a screen full of texts, also behind the header above it.
Rectangle {
    anchors { fill: parent; topMargin: -200 }
    color: Theme.space
    opacity: 0.72
}
