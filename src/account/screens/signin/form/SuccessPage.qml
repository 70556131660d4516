import QtQuick
import Zorna.Kit

// The end of a row of forms: it says that all is done, and one button goes on.
FormPage {
    property alias doneKey: done.textKey
    property alias submitButton: submit
    property alias submitKey: submit.textKey

    Icon {
        anchors.horizontalCenter: parent.horizontalCenter
        glyph: Glyphs.success
        size: 2 * Theme.vast
        color: Theme.good
    }
    Title {
        id: done
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        bottomPadding: Theme.large
    }
    SubmitButton { id: submit }
}
