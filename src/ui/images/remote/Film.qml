import QtQuick
import QtMultimedia

// A short film without sound that begins anew when it ends. It rests while nobody sees it.
VideoOutput {
    id: screen

    property alias source: player.source

    fillMode: VideoOutput.PreserveAspectCrop
    onVisibleChanged: visible ? player.play() : player.pause()

    MediaPlayer {
        id: player
        videoOutput: screen
        loops: MediaPlayer.Infinite
        onSourceChanged: if (screen.visible) play()
    }
}
