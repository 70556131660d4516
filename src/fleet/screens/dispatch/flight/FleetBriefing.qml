import QtQuick
import Zorna.Cells
import Zorna.Choices
import Zorna.Dispatch
import Zorna.Images
import Zorna.Kit
import Zorna.Lists
import Zorna.Marks
import Zorna.Movements
import Zorna.Scrolling

// The flight above, what can be chosen for it below; the cargo waits in the dock. Where there is no room for the
// planet, the way stands in one line.
FleetBriefingBase {
    id: step

    property bool isCargoOpen: false
    // A phone on its side has the dock beside the rest.
    readonly property bool isWide: Theme.isOnItsSide(step)
    readonly property real pageWidth: isWide ? Math.round(width * 0.52) : width
    readonly property real edge: Theme.edgeOf(pageWidth)
    readonly property real free: height - (isWide ? 0 : dock.space)
    readonly property real room: free - controls.height - 2 * Theme.large
    readonly property bool isLow: room < 250 * Theme.textScale
    // On the smallest phones, smaller gaps bring the speed into sight. `room` has no say in this: it depends on them.
    readonly property real gap: height < 600 * Theme.textScale && !isWide ? Theme.medium : Theme.large

    sendFleet: send
    speedBar: speed
    returnOption: turnBack
    cargoBay: cargo
    error: problem
    onVisibleChanged: isCargoOpen = false

    MissionInfoBase { id: info }
    FlightPicture {
        id: picture
        width: parent.width
        height: step.room
        visible: !step.isLow && !step.isCargoOpen
        info: info
    }
    FleetsAndExpeditionsHeader { x: step.edge; width: parent.width - 2 * x; visible: picture.visible }
    component Ships: Pressable {
        implicitWidth: row.width + 2 * Theme.large
        implicitHeight: Theme.touch
        interactable: !step.isSending
        nameKey: "Generic.Back"
        Accessible.name: info.ships + ", " + name
        PressableFace {
            radius: height / 2
            atRest: Qt.alpha(Theme.surface, 0.88)
            touched: Theme.raised
            edge: Theme.hairline
        }
        Row {
            id: row
            anchors.centerIn: parent
            spacing: Theme.small
            Icon {
                anchors.verticalCenter: parent.verticalCenter
                glyph: Glyphs.back
                size: Theme.medium
                color: Theme.chosen
            }
            Figure { text: info.ships; color: Theme.heading; font.weight: Font.DemiBold }
        }
    }
    Ships { x: Theme.large; y: step.room - height; visible: picture.visible; onClicked: step.GoBack() }

    BoundedScrollRect {
        id: scroll
        y: picture.visible ? step.room : 0
        width: step.pageWidth
        height: step.free - y
        clip: true
        ScrollBar {}
        content: Item {
            id: page
            width: scroll.width
            height: step.isCargoOpen ? way.height : controls.y + controls.height + Theme.large

            // On a phone on its side, the way stands above the dock.
            Column {
                id: way

                readonly property bool isBeside: step.isWide && !step.isCargoOpen && step.height > 235 * Theme.textScale

                parent: isBeside ? step : page
                x: isBeside ? step.pageWidth + Theme.large : step.edge
                width: isBeside ? step.width - x - Theme.large : parent.width - 2 * x
                visible: !picture.visible
                topPadding: Theme.small
                spacing: step.gap - Theme.tiny

                Route {
                    width: parent.width
                    size: step.isWide ? 60 : 44
                    from.world: info.from
                    to.world: info.to
                    duration { text: info.duration; Accessible.name: lasts.text + " " + info.duration }
                    Label { id: lasts; visible: false; textKey: "DemolishCostTooltip.Duration" }
                    Item {
                        width: parent.width
                        height: Math.max(home.height, there.height)
                        component Time: Figure {
                            width: (parent.width - Theme.medium) / 2
                            color: Theme.heading
                            font.weight: Font.DemiBold
                            fontSizeMode: Text.HorizontalFit
                            minimumPixelSize: 10
                        }
                        Time { id: home; text: info.homecoming; Accessible.name: homeName.text + " " + text }
                        Time {
                            id: there
                            Accessible.name: thereName.text + " " + text
                            anchors.right: parent.right
                            horizontalAlignment: Text.AlignRight
                            text: info.arrival
                        }
                    }
                    Item {
                        width: parent.width
                        height: Math.max(homeName.height, thereName.height)
                        Label {
                            id: homeName
                            Accessible.ignored: true
                            width: parent.width / 2
                            textKey: info.isComingBack ? "FleetBriefing.BackAt" : "FleetBriefing.Stays"
                            parameters: [info.from.name]
                            color: Theme.label
                            font.pixelSize: Theme.detailSize
                            lineHeight: 1
                        }
                        Label {
                            id: thereName
                            Accessible.ignored: true
                            anchors.right: parent.right
                            textKey: "FleetBriefing.At"
                            parameters: [info.to.place]
                            color: Theme.label
                            font { family: Theme.figuresFamily; pixelSize: Theme.detailSize }
                            lineHeight: 1
                        }
                    }
                }
                Item {
                    width: parent.width
                    height: Math.max(what.height, spent.height)
                    visible: step.isCargoOpen
                    Figure {
                        id: what
                        anchors { left: parent.left; right: spent.left; rightMargin: Theme.small }
                        text: missions.chosenName ? missions.chosenName + ", " + info.speed : ""
                        color: Theme.heading
                        font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
                    }
                    Fuel { id: spent; anchors.right: parent.right; info: info }
                }
                // Beside the dock there is no line left for the ships.
                Ships {
                    parent: way.isBeside ? controls : way
                    visible: !picture.visible && !step.isCargoOpen
                    onClicked: step.GoBack()
                }
            }
            Column {
                id: controls
                x: step.edge
                y: way.visible && !way.isBeside ? way.height + step.gap : Theme.large
                width: parent.width - 2 * x
                // The cargo is all that matters while it is open.
                visible: !step.isCargoOpen
                spacing: step.gap

                MissionTiles { id: missions; width: parent.width }
                Column {
                    width: parent.width
                    spacing: Theme.small
                    Item {
                        width: parent.width
                        height: fuel.height
                        Label {
                            anchors.verticalCenter: parent.verticalCenter
                            textKey: "FleetBriefing.Speed"
                            color: Theme.label
                            font.pixelSize: Theme.detailSize
                            lineHeight: 1
                            Accessible.ignored: true
                        }
                        Fuel { id: fuel; anchors.right: parent.right; info: info }
                    }
                    SpeedBar { id: speed; width: parent.width }
                }
                Item {
                    width: parent.width
                    height: Math.max(Theme.touch, words.height)
                    visible: step.hasReturnOption
                    Label {
                        id: words
                        anchors {
                            left: parent.left
                            right: turnBack.left
                            rightMargin: Theme.medium
                            verticalCenter: parent.verticalCenter
                        }
                        textKey: "FleetBriefing.TurnBack"
                        lineHeight: 1.15
                        Accessible.ignored: true
                    }
                    ToggleButton {
                        id: turnBack
                        anchors { right: parent.right; verticalCenter: parent.verticalCenter }
                        nameKey: "FleetBriefing.TurnBack"
                    }
                }
                HoldTimeBase {
                    width: parent.width
                    height: hours.height
                    visible: step.hasHoldTime
                    dropdown: hours
                    title: stay
                    Label {
                        id: stay
                        anchors {
                            left: parent.left
                            right: hours.left
                            rightMargin: Theme.medium
                            verticalCenter: parent.verticalCenter
                        }
                        lineHeight: 1.15
                        Accessible.ignored: true
                    }
                    DataDropdown {
                        id: hours
                        anchors.right: parent.right
                        width: 132 * Theme.textScale
                        field.nameKey: stay.textKey
                    }
                }
            }
        }
    }
    Dock {
        id: dock
        anchors.leftMargin: step.isWide ? step.pageWidth : 0

        CargoBay {
            id: cargo
            width: parent.width
            room: step.height - (step.isWide ? 0 : way.height) - send.height - 4 * Theme.large - (step.hasError
                ? problem.height : 0)
            open: step.isCargoOpen
            onToggled: step.isCargoOpen = !step.isCargoOpen
        }
        Row {
            width: parent.width
            visible: step.hasError
            spacing: Theme.small
            Icon { id: sign; y: 2; glyph: Glyphs.warning; size: Theme.detailSize; color: Theme.hostileText }
            Label {
                id: problem
                width: parent.width - sign.width - parent.spacing
                color: Theme.hostileText
                lineHeight: 1.15
            }
        }
        TextButton {
            id: send
            width: parent.width
            role: cargo.isAsked ? TextButton.Role.Plain : TextButton.Role.Main
            textKey: "FleetBriefing.Send"
            busy: step.isSending
            ActionHighlighter { mission: missions.chosenId; active: !step.hasError && !cargo.isAsked }
        }
    }
}
