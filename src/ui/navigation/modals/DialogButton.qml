import Zorna.Kit

// A button in a `ButtonRow`.
TextButton {
    readonly property real neededWidth: implicitWidth - Theme.huge

    width: parent ? parent.buttonWidth : 0
    height: Math.max(48, label.implicitHeight + Theme.huge)
}
