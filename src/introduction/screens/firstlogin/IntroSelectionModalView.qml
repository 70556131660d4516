import QtQuick
import Zorna.Images
import Zorna.Inputs
import Zorna.Introduction
import Zorna.Kit
import Zorna.Lists
import Zorna.Navigation
import Zorna.Offers
import Zorna.Paging

// The three steps are one camera move through the same sky. All buttons stand at the thumb, in wide windows beside the
// sky.
IntroSelectionModal {
    id: modal

    readonly property bool isAsking: step === IntroSelectionModal.ExperienceLevelSelection
    readonly property bool isChoosing: step === IntroSelectionModal.ClassSelection
    readonly property bool isNaming: step === IntroSelectionModal.NameSelection
    readonly property bool isWide: width > 1.2 * height
    readonly property bool isLow: height < 640
    readonly property bool isFlat: isWide && isLow
    readonly property bool hasClasses: loader.pageCount > 0
    readonly property real textWidth: Math.min(Theme.readableWidth, isWide ? width / 2 : width) - 2 * Theme.large
    readonly property real textX: isWide ? width - textWidth - Theme.large - Theme.rightRoom : (width - textWidth) / 2
    readonly property real foot: Theme.bottomRoom + (isLow ? Theme.medium : 30)

    beginnerButton: beginner
    veteranButton: veteran
    pages: loader
    swiper: swiper
    nameInput: field

    // Texts of one step. They give way to the next one.
    component Words: Column {
        property bool shown: false

        x: modal.textX
        y: modal.height - modal.foot - height
        width: modal.textWidth
        spacing: modal.isLow ? Theme.medium : Theme.large
        enabled: shown
        visible: opacity > 0
        opacity: shown && !modal.leaving ? 1 : 0
        // The texts of the next step come when those of the last one have gone. `shown` may still have its old value
        // here, but `targetValue` says where the opacity goes.
        Behavior on opacity {
            id: fade
            SequentialAnimation {
                PauseAnimation { duration: fade.targetValue > 0 ? Theme.calm : 0 }
                NumberAnimation { duration: fade.targetValue > 0 ? Theme.calm : Theme.quick }
            }
        }
    }
    component Headline: Title {
        x: Theme.small
        // A headline has two lines of about one length. Flat windows have room for one.
        width: modal.isFlat ? parent.width - 2 * x : Math.min(parent.width - 2 * x, 9 * font.pixelSize)
        font.pixelSize: Math.min(Theme.greetingSize, modal.textWidth / (modal.isFlat ? 16 : 10))
        lineHeight: 1.1
    }
    // The button that skips a step is smaller than the one that leads on.
    component SkipButton: TextButton {
        role: TextButton.Role.Neutral
        textKey: "PlayerIntroduction.Skip"
        onClicked: modal.Skip()
    }
    component Answers: ButtonRow {
        width: parent.width
        height: implicitHeight
        spacing: Theme.small
        slack: Theme.huge
        inLine: true
    }
    component Line: Label {
        x: Theme.small
        width: parent.width - 2 * x
    }

    // The game behind comes to light only at the end.
    Rectangle {
        anchors.fill: parent
        color: Theme.space
        opacity: sky.cover
    }
    // Keeps presses from what lies behind the modal.
    MouseArea { anchors.fill: parent }
    FirstSky {
        id: sky
        anchors.fill: parent
        look: modal.look
        leaving: modal.leaving
        roomWidth: modal.isWide ? modal.textX : width
        roomHeight: modal.isWide ? height : Math.max(160, (modal.isNaming ? naming : modal.isAsking ? asking
            : choosing).y)
        showsWorld: !modal.isChoosing
        states: [
            State {
                when: modal.isChoosing
                PropertyChanges {
                    target: sky
                    depth: 505
                    worldSize: 256
                    world: Qt.point(195, 252)
                    bustSize: 470
                    bust: Qt.point(-250, 44)
                }
            },
            State {
                // In wide windows the world stands beside the words, not behind them.
                when: modal.isNaming && modal.isWide
                PropertyChanges {
                    target: sky
                    depth: 505
                    worldSize: 310
                    world: Qt.point(222, 262)
                    bustSize: 590
                    bust: Qt.point(-318, 30)
                }
            },
            State {
                when: modal.isNaming
                PropertyChanges {
                    target: sky
                    depth: 505
                    worldSize: 520
                    world: Qt.point(330, 266)
                    bustSize: 590
                    bust: Qt.point(-318, 30)
                }
            }
        ]
    }
    Rectangle {
        readonly property real from: modal.isWide ? 0 : sky.roomHeight - 40

        y: from
        width: parent.width
        height: parent.height - y
        visible: !modal.isWide
        opacity: modal.leaving ? 0 : 1
        gradient: Gradient {
            GradientStop { position: 0; color: Qt.alpha(Theme.space, 0) }
            GradientStop { position: 0.2; color: Qt.alpha(Theme.space, 0.75) }
            GradientStop { position: 0.55; color: Theme.space }
        }
        Behavior on opacity { NumberAnimation { duration: Theme.calm } }
    }

    Words {
        id: asking
        shown: modal.isAsking

        Headline { textKey: "PlayerIntroduction.Greeting" }
        Line { textKey: "PlayerIntroduction.Greeting.Question" }
        Row {
            id: answers

            readonly property real highest: Math.max(beginner.implicitHeight, veteran.implicitHeight)

            width: parent.width
            spacing: Theme.small

            ExperienceChoice {
                id: beginner
                width: (parent.width - parent.spacing) / 2
                height: answers.highest
                sprite: "building.terraformer"
                hasSign: !modal.isLow
                textKey: "PlayerIntroduction.Beginner"
                detailKey: "PlayerIntroduction.Beginner.Detail"
                chosen: !modal.veteran
            }
            ExperienceChoice {
                id: veteran
                width: beginner.width
                height: answers.highest
                sprite: "officers_0"
                hasSign: !modal.isLow
                textKey: "PlayerIntroduction.Veteran"
                detailKey: "PlayerIntroduction.Veteran.Detail"
                chosen: modal.veteran
            }
        }
        TextButton {
            width: parent.width
            role: TextButton.Role.Main
            textKey: "Generic.Continue"
            onClicked: modal.Continue()
        }
        Line {
            visible: !modal.isLow
            horizontalAlignment: Text.AlignHCenter
            textKey: "PlayerIntroduction.ChangeLater"
            color: Theme.label
            font.pixelSize: Theme.detailSize
        }
    }

    PageSwiper {
        id: swiper
        width: parent.width
        height: choosing.y - Theme.small
        visible: modal.isChoosing && modal.hasClasses
        pages: PageLoader {
            id: loader
            pageWidth: swiper.width
            height: swiper.height
            pageTemplate: Component { ClassInformation {} }
        }
    }
    Loader {
        anchors { horizontalCenter: parent.horizontalCenter; verticalCenter: swiper.verticalCenter }
        width: modal.textWidth
        active: modal.isChoosing && !modal.hasClasses
        sourceComponent: EmptyPlace {
            failed: !modal.loading
            onRetried: modal.LoadClasses()
            BusyDots { anchors.horizontalCenter: parent.horizontalCenter; visible: modal.loading }
        }
    }
    Words {
        id: choosing
        shown: modal.isChoosing

        PageIndicator { anchors.horizontalCenter: parent.horizontalCenter; swiper: swiper }
        Line {
            visible: !modal.isLow
            horizontalAlignment: Text.AlignHCenter
            textKey: "ClassSelection.InfoText"
            color: Theme.label
            font.pixelSize: Theme.detailSize
        }
        Answers {
            SkipButton {}
            TextButton {
                role: TextButton.Role.Main
                textKey: "PlayerIntroduction.ChooseClass"
                parameters: [modal.className]
                interactable: modal.hasClasses
                onClicked: modal.Continue()
            }
        }
    }

    Words {
        id: naming
        shown: modal.isNaming

        Headline { textKey: "PlayerIntroduction.NameSelection" }
        Line { textKey: "PlayerIntroduction.NameSelection.Subtitle" }
        Row {
            width: parent.width
            spacing: Theme.small
            PlainInput {
                id: field
                width: parent.width - dice.width - parent.spacing
                labelKey: "PlayerIntroduction.Name"
                field { characterLimit: 20; selectsAll: true }
            }
            Pressable {
                id: dice
                width: field.field.height
                height: width
                interactable: !modal.sending
                nameKey: "PlayerIntroduction.RandomName"
                // Screen readers stay on the button, and say its name again when that changes.
                Accessible.name: [name, field.field.text].filter(Boolean).join(", ")
                onClicked: modal.RandomizeName()

                PressableFace { atRest: Theme.plainFace; touched: Theme.chosenFace }
                Icon { anchors.centerIn: parent; glyph: Glyphs.dice; size: Theme.huge; color: Theme.chosen }
            }
        }
        Answers {
            SkipButton {
                textKey: modal.late ? "Generic.Continue" : "PlayerIntroduction.Skip"
                interactable: !modal.sending || modal.late
            }
            TextButton {
                role: TextButton.Role.Main
                textKey: "PlayerIntroduction.TakeCommand"
                busy: modal.sending
                onClicked: modal.Continue()
            }
        }
    }
}
