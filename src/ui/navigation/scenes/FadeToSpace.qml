import QtQuick
import Zorna.Kit
import Zorna.Scenes

SceneFader {
    id: fader
    anchors.fill: parent

    Rectangle {
        id: shade
        anchors.fill: parent
        color: Theme.space
        opacity: 0
        visible: fader.fadesOut
        MouseArea { anchors.fill: parent }
    }
    NumberAnimation {
        target: shade
        property: "opacity"
        from: 0
        to: 1
        duration: Theme.calm
        running: fader.fadesOut
        onFinished: fader.OnFadeComplete()
    }
}
