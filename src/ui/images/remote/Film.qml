import QtQuick
import QtMultimedia

// A short film without sound that begins anew when it ends. It rests while nobody sees it.
VideoOutput {
    id: screen

    property alias source: player.source
    readonly property bool isSeen: visible && Qt.application.state > Qt.ApplicationHidden

    fillMode: VideoOutput.PreserveAspectCrop
    onIsSeenChanged: isSeen ? player.play() : player.pause()

    MediaPlayer {
        id: player
        videoOutput: screen
        loops: MediaPlayer.Infinite
        onSourceChanged: if (screen.isSeen) play()
    }
}
