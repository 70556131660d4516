import QtQuick
import Zorna.Images
import Zorna.Introduction
import Zorna.Kit

NextTaskDisplay {
    id: display

    readonly property bool isShut: !open
    readonly property real widest: width - strip.x - Theme.large

    visible: hasTasks
    taskButton: face

    // What comes next. A press on its sign pushes it back.
    Rectangle {
        id: strip
        x: face.width / 2
        y: (face.height - height) / 2
        width: display.isShut ? face.width / 2 + 30
            : Math.min(display.widest, next.x + next.implicitWidth + Theme.large)
        height: Theme.touch
        radius: height / 2
        color: Qt.alpha(Theme.surface, 0.88)
        border { width: 1; color: Theme.hairline }
        clip: true
        Behavior on width { NumberAnimation { duration: Theme.calm; easing.type: Easing.OutCubic } }

        Pressable {
            id: go
            anchors { fill: parent; leftMargin: next.x - Theme.small }
            visible: !display.isShut
            Accessible.name: face.name + ": " + next.text
            onClicked: display.ToggleTaskOverview()
            FocusRing {}
        }
        Label {
            id: next
            x: face.width / 2 + 34
            width: display.widest - x - Theme.large
            anchors.verticalCenter: parent.verticalCenter
            visible: !display.isShut
            textFormat: Text.PlainText
            text: display.nextTask
            color: Theme.heading
            font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
            maximumLineCount: 2
            elide: Text.ElideRight
            lineHeight: 1.1
            Accessible.ignored: true
        }
        Pressable {
            id: fold
            x: face.width / 2
            width: 30
            height: parent.height
            nameKey: display.isShut ? "Tutorial.ShowNextTask" : "Generic.Close"
            Accessible.name: display.isShut ? name : name + ", " + face.name
            job: display.isShut ? "open" : "close"
            onClicked: display.ToggleDisplayState()
            Icon {
                anchors.centerIn: parent
                glyph: display.isShut ? Glyphs.forward : Glyphs.back
                size: Theme.detailSize
                color: fold.activeFocus ? Theme.chosen : Theme.label
            }
        }
    }
    Pressable {
        id: face
        width: 60
        height: width
        nameKey: "Tutorial.ChapterOverview"
        Accessible.name: name + (display.claims > 0 ? ", " + claims.text : "")
        onClicked: display.ToggleTaskOverview()

        Label { id: claims; visible: false; textKey: "Rewards.Claimable"; parameters: [display.claims] }
        Rectangle { anchors.fill: parent; radius: width / 2; color: Theme.space; opacity: 0.62 }
        NarratorImage { anchors.centerIn: parent; round: true; size: 48; scale: face.pressed ? 0.94 : 1 }
        Rectangle {
            anchors { fill: parent; margins: 4 }
            radius: width / 2
            color: "transparent"
            border { width: 2; color: face.activeFocus || display.claims > 0 ? Theme.warning : Theme.grip }
        }
        Badge {
            anchors { right: parent.right; top: parent.top; topMargin: -1 }
            visible: display.claims > 0
            text: display.claims > 99 ? "99+" : display.claims
        }
    }
}
