import QtQuick
import Zorna.Scenes

SplashLoader {
    id: splash
    anchors.fill: parent
    infoText: face.item ? face.item.info : null
    progressText: face.item ? face.item.progress : null
    retryButton: face.item ? face.item.retryButton : null
    playOnButton: face.item ? face.item.playOnButton : null

    // The window comes up first, as empty as space, as the shapes and letters of the splash take the device a moment.
    Loader {
        id: face
        anchors.fill: parent
        active: splash.isShown
        source: "SplashFace.qml"
        Binding { target: face.item; property: "percentage"; value: splash.percentage }
        Binding { target: face.item; property: "failed"; value: splash.failed }
        Binding { target: face.item; property: "canPlayOn"; value: splash.canPlayOn }
    }
}
