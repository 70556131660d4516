import QtQuick
import Zorna.Kit
import Zorna.Navigation

// What another player wrote, whole, however long it is: `ForumText { pieces: alliance.news }`.
Column {
    id: view

    property var pieces: []

    Repeater {
        // A refresh that brings the same text lays out nothing anew.
        model: view.pieces.length
        Label {
            id: words
            width: view.width
            markup: view.pieces[index] ?? ""
            LinkOpener { label: words; fromPlayer: true }
        }
    }
}
