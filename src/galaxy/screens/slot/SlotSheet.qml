import QtQuick
import Zorna.Cells
import Zorna.Fleets
import Zorna.Galaxy
import Zorna.Images
import Zorna.Kit
import Zorna.Lists
import Zorna.Marks
import Zorna.Offers

// What stands at one position, and what can be done with it. The list above stays in use.
Sheet {
    id: sheet

    readonly property alias options: options
    // The introduction asks for one of the signs above the button.
    readonly property bool isOtherAsked: {
        for (let place = 0; place < commands.children.length; ++place) {
            if (commands.children[place].isAsked) {
                return true
            }
        }
        return false
    }
    readonly property bool narrow: card.width < 350 || Theme.textScale > 1.2
    // The size of the picture of what lies there, and of the signs for what can be done.
    readonly property real face: isLow ? Theme.touch : 88
    readonly property real disc: isLow ? 40 : 52

    modal: false
    spacing: isLow ? Theme.small : Theme.large
    beside: width > 1.3 * height
    foot: Item {
        id: steps
        width: parent.width
        height: childrenRect.height

        Repeater {
            model: options.nextOfAll
            TextButton {
                width: steps.width
                height: implicitHeight - (sheet.isLow ? Theme.small : 0)
                visible: text === options.next
                role: options.nextOff ? TextButton.Role.Neutral : sheet.isOtherAsked ? TextButton.Role.Plain
                    : TextButton.Role.Main
                text: modelData
                busy: options.busy
                onClicked: options.PressNext()
                ActionHighlighter { flights: true; active: options.nextAsked }
            }
        }
    }

    component Disc: Rectangle {
        property slotSign sign
        property bool framed: true
        anchors.horizontalCenter: parent.horizontalCenter
        width: sheet.disc
        height: width
        radius: width / 2
        color: framed ? Theme.raised : "transparent"
        border { width: framed ? 1 : 0; color: Theme.hairline }
        Sprite {
            anchors.centerIn: parent
            visible: name
            name: parent.sign.sprite
            size: parent.width * (parent.framed ? 0.54 : 0.65)
        }
        Icon { anchors.centerIn: parent; visible: glyph; glyph: parent.sign.glyph; color: Theme.text }
    }
    component Words: Label {
        width: parent.width
        horizontalAlignment: Text.AlignHCenter
        textFormat: Text.PlainText
        font.pixelSize: Theme.detailSize
        fontSizeMode: Text.HorizontalFit
        minimumPixelSize: 9
        wrapMode: text.includes(" ") ? Text.WordWrap : Text.NoWrap
        lineHeight: 1.1
        Accessible.ignored: true
    }

    // The picture stands half above the sheet, unless that leaves room for one row of the list at most.
    Item {
        parent: sheet.card
        x: Theme.large
        y: sheet.isSmall ? Theme.small : -46
        width: sheet.face
        height: width

        World {
            visible: options.hasWorld
            world: options.world
            size: sheet.face + Theme.small
            anchors.centerIn: parent
        }
        Rectangle {
            anchors.fill: parent
            visible: !options.hasWorld
            radius: width / 2
            color: Theme.raised
            border { width: 1; color: Theme.grip }
            Sprite { anchors.centerIn: parent; name: options.sign; size: sheet.face * 0.52 }
        }
    }
    SlotOptionsBase {
        id: options
        width: parent.width
        implicitHeight: rows.height
        onDone: sheet.Close()

        Column {
            id: rows
            width: parent.width
            spacing: sheet.spacing

            // The names of all tabs are written in one size.
            UnifiedTextGroup {
                width: parent.width
                height: tabs.visible ? tabs.y + tabs.height : texts.room

                Column {
                    id: texts
                    // The height of the texts on a page with a notice. Others keep it, too, so that all pages are as
                    // high as each other.
                    readonly property real room: Math.max(sheet.isLow ? Theme.touch + Theme.tiny : Theme.dialogTitleSize
                        + 2.6 * Theme.detailSize + 20, height)
                    x: sheet.face + 20
                    width: Math.max(0, close.x - x)
                    spacing: sheet.isLow ? 2 : 6
                    Figure {
                        width: parent.width
                        text: options.title
                        color: Theme.heading
                        font { family: Theme.fontFamily; pixelSize: Theme.dialogTitleSize; bold: true }
                        fontSizeMode: Text.HorizontalFit
                        minimumPixelSize: 13
                    }
                    Flow {
                        // The details may also stand below the button that closes the sheet.
                        width: texts.width + (sheet.isLow ? 0 : Theme.touch)
                        spacing: texts.spacing
                        TextMetrics { id: measure; text: options.detail; font: detail.font }
                        Figure {
                            id: detail
                            width: Math.min(sheet.isLow ? measure.advanceWidth + Theme.small : Infinity, texts.width)
                            text: options.detail
                            color: Theme.label
                            font.pixelSize: Theme.detailSize
                            fontSizeMode: Text.HorizontalFit
                            minimumPixelSize: 10
                        }
                        TextMetrics { id: said; text: options.notice; font: warning.font }
                        Label {
                            id: warning
                            width: Math.min(sheet.isLow ? said.advanceWidth + 1 : Infinity, parent.width)
                            visible: text
                            text: options.notice
                            textFormat: Text.PlainText
                            color: Theme[options.noticeTone]
                            font.pixelSize: Theme.detailSize
                            lineHeight: 1.15
                        }
                    }
                }
                IconButton {
                    id: close
                    anchors { right: parent.right; top: parent.top; topMargin: -2 }
                    glyph: Glyphs.close
                    background: Theme.hairline
                    nameKey: "Generic.Close"
                    onClicked: sheet.Close()
                }
                Row {
                    id: tabs
                    y: texts.room + sheet.spacing
                    width: parent.width
                    visible: options.parts.length > 1
                    Repeater {
                        // The signs tell how long ago somebody was there. The tabs stay when only that changes.
                        model: options.parts.length
                        Pressable {
                            id: part
                            readonly property slotSign sign: options.parts[index]
                            readonly property bool chosen: index === options.part
                            width: tabs.width / options.parts.length
                            height: Theme.touch
                            Accessible.role: Accessible.PageTab
                            job: sign.text
                            Accessible.name: sign.text
                            Accessible.checkable: true
                            Accessible.checked: chosen
                            Accessible.selected: chosen
                            onClicked: options.ChoosePart(index)

                            Rectangle {
                                anchors { fill: parent; margins: 2 }
                                radius: height / 2
                                color: part.chosen ? Theme.plainFace : part.hovered ? Theme.hoverLight : "transparent"
                            }
                            FocusRing {}
                            ActionHighlighter { flights: true; active: part.sign.asked }
                            Item {
                                x: name.x + (name.width - name.contentWidth) / 2 - 24
                                anchors.verticalCenter: parent.verticalCenter
                                visible: !sheet.narrow
                                width: 18
                                height: 18
                                World { visible: !part.sign.sprite; world: part.sign.world; size: 18 }
                                Sprite {
                                    visible: part.sign.sprite
                                    name: part.sign.sprite
                                    size: 18
                                    color: part.chosen ? Theme.chosen : Theme.label
                                }
                            }
                            UnifiedText {
                                id: name
                                anchors { fill: parent; leftMargin: sheet.narrow ? 6 : 30; rightMargin: 6 }
                                horizontalAlignment: Text.AlignHCenter
                                verticalAlignment: Text.AlignVCenter
                                text: part.sign.text
                                color: part.chosen ? Theme.chosen : Theme.label
                                font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
                                minimumPixelSize: 9
                                wrapMode: Text.NoWrap
                                Accessible.ignored: true
                            }
                        }
                    }
                }
            }
            // Here a page counts what lies there, or has signs for what can be done. A page without either has its
            // presets here.
            Item {
                readonly property real signs: !options.roomForSigns ? 0
                    : Math.max(options.parts.length > 1 ? tallest.height : 0, amounts.height, commands.height)
                width: parent.width
                height: options.roomForBoth ? signs + sheet.spacing + presets.height : Math.max(signs, presets.height)
                visible: height > 0

                SignTile {
                    id: tallest
                    width: parent.width
                    visible: false
                    size: sheet.disc
                    words.text: sheet.isLow ? " " : "\n"
                }
                Row {
                    id: amounts
                    Repeater {
                        model: options.amounts
                        Column {
                            width: rows.width / options.amounts.length
                            spacing: 6
                            Accessible.role: Accessible.StaticText
                            Accessible.name: modelData.name + " " + modelData.text
                            Accessible.ignored: index === options.amounts.length - 1
                            Disc {
                                sign: modelData
                                framed: index === options.amounts.length - 1
                                Pressable {
                                    anchors.fill: parent
                                    visible: parent.framed
                                    Accessible.name: modelData.name + " " + modelData.text
                                    onClicked: options.ExplainSign(index)
                                    FocusRing { radius: 26 }
                                }
                            }
                            Words {
                                text: modelData.text
                                color: Theme.heading
                                font { weight: Font.DemiBold; family: Theme.figuresFamily }
                            }
                        }
                    }
                }
                Row {
                    id: commands
                    Repeater {
                        model: options.commands
                        SignTile {
                            readonly property bool isAsked: way.marks
                            width: rows.width / options.commands.length
                            size: sheet.disc
                            sign: modelData
                            row: options.commands.map(command => command.text).join(" ")
                            busy: options.busy
                            onClicked: options.Press(index)
                            ActionHighlighter { id: way; flights: true; active: modelData.asked }
                        }
                    }
                }
                Loader {
                    id: presets
                    anchors.bottom: parent.bottom
                    width: parent.width
                    active: options.roomForPresets
                    sourceComponent: Item {
                        visible: options.hasPresets
                        implicitHeight: admiral.implicitHeight || choice.implicitHeight

                        MissingOfficer {
                            id: admiral
                            width: parent.width
                            officer: "Admiral"
                            hintKey: "Galaxy.AdmiralSends"
                            onLedAway: options.ledAside()
                        }
                        FleetPresets {
                            id: choice
                            width: parent.width
                            ofExpeditions: true
                            remembered: true
                            visible: !admiral.isMissing
                            onLedAway: options.ledAside()
                        }
                    }
                }
            }
        }
    }
}
