import QtQuick
import Zorna.Kit

// An editor for several lines of text. The line that is being written stays in sight.
Flickable {
    id: scroll

    readonly property alias editor: text

    contentHeight: text.height
    boundsBehavior: Flickable.StopAtBounds
    clip: true
    // The text has its name.
    Accessible.ignored: true

    TextEdit {
        id: text
        width: scroll.width
        height: Math.max(implicitHeight, scroll.height)
        activeFocusOnTab: true
        wrapMode: TextEdit.Wrap
        textFormat: TextEdit.PlainText
        selectByMouse: true
        color: enabled ? Theme.heading : Theme.off
        selectionColor: Theme.chosen
        selectedTextColor: Theme.onBright
        font.family: Theme.fontFamily
        font.pixelSize: Theme.textSize
        Accessible.role: Accessible.EditableText
        Accessible.multiLine: true
        Accessible.name: scroll.Accessible.name
        Accessible.description: scroll.Accessible.description
        // The tab key leads to the next item, as everywhere.
        Keys.onTabPressed: nextItemInFocusChain(true).forceActiveFocus(Qt.TabFocusReason)
        Keys.onBacktabPressed: nextItemInFocusChain(false).forceActiveFocus(Qt.BacktabFocusReason)
        onCursorRectangleChanged: scroll.contentY = Math.max(cursorRectangle.y + cursorRectangle.height - scroll.height,
                                                             Math.min(scroll.contentY, cursorRectangle.y))
    }
}
