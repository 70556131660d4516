import QtQuick
import Zorna.Cells
import Zorna.Images
import Zorna.Kit

// The flight as one sees it from the bridge: the own planet, the way there and back, and when the fleet is where.
Item {
    id: picture

    property var info

    readonly property real size: Math.min(height * 0.86, width * 0.62, 420)
    readonly property point start: Qt.point(planet.x + size * 0.8, planet.y + size * 0.12)
    readonly property point end: Qt.point(target.x + 2, target.y + target.height / 2 + 2)
    readonly property point bend: Qt.point(start.x + (end.x - start.x) * 0.45, Math.min(start.y, end.y) - 26)

    // A dot of a curve from `a` over `b` to `c`.
    component Dot: Rectangle {
        property real t
        property point a
        property point b
        property point c
        x: (1 - t) * (1 - t) * a.x + 2 * t * (1 - t) * b.x + t * t * c.x - width / 2
        y: (1 - t) * (1 - t) * a.y + 2 * t * (1 - t) * b.y + t * t * c.y - height / 2
        width: 3.5
        height: width
        radius: width / 2
    }
    component Stop: Column {
        property alias placeKey: place.textKey
        property alias place: place
        property alias time: time.text
        property alias day: day.text
        anchors { right: parent.right; rightMargin: Theme.large }
        spacing: 5
        Accessible.role: Accessible.StaticText
        Accessible.name: [place.text, time.text, day.text].filter(Boolean).join(" ")
        Label {
            id: place
            anchors.right: parent.right
            color: Theme.label
            font { family: Theme.figuresFamily; pixelSize: Theme.detailSize }
            lineHeight: 1
        }
        Figure {
            id: time
            anchors.right: parent.right
            visible: text
            color: Theme.heading
            font { pixelSize: Theme.headingSize; weight: Font.DemiBold }
        }
        Figure {
            id: day
            anchors.right: parent.right
            visible: text
            color: Theme.label
            font.pixelSize: Theme.detailSize
        }
    }

    Planet {
        id: planet
        x: -size * 0.3
        y: picture.height - size * 0.98
        look: picture.info.from.look
        size: picture.size
    }
    World {
        id: target
        anchors { right: parent.right; rightMargin: Theme.large; top: parent.top; topMargin: picture.height * 0.1 }
        size: 60
        world: picture.info.to
    }
    Repeater {
        model: 22
        Dot {
            t: (index + 0.7) / 22
            a: picture.start
            b: picture.bend
            c: picture.end
            color: Theme.chosen
            opacity: 0.25 + 0.75 * t
        }
    }
    Repeater {
        model: picture.info.isComingBack ? 16 : 0
        Dot {
            t: (index + 0.5) / 16
            a: Qt.point(picture.width - 52, there.y + there.height + 14)
            b: Qt.point(picture.width - 62, c.y + 4)
            c: Qt.point(planet.x + picture.size * 0.97, planet.y + picture.size * 0.6)
            width: 3
            color: Theme.label
            opacity: 0.25 + 0.5 * t
        }
    }
    Rectangle {
        x: 0.25 * picture.start.x + 0.5 * picture.bend.x + 0.25 * picture.end.x - width / 2
        y: 0.25 * picture.start.y + 0.5 * picture.bend.y + 0.25 * picture.end.y - height / 2
        width: duration.width + 2 * Theme.medium
        height: duration.height + Theme.medium
        radius: height / 2
        visible: duration.text
        color: Theme.surface
        border { width: 1; color: Theme.hairline }
        Figure {
            id: duration
            anchors.centerIn: parent
            text: picture.info.duration
            color: Theme.heading
            font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
            Accessible.name: lasts.text + " " + text

            Label { id: lasts; visible: false; textKey: "DemolishCostTooltip.Duration" }
        }
    }
    Stop {
        id: there
        anchors { top: target.bottom; topMargin: Theme.medium }
        placeKey: "FleetBriefing.At"
        place.parameters: [picture.info.to.place]
        time: picture.info.arrivalTime
        day: picture.info.arrivalDate
    }
    Stop {
        anchors { bottom: parent.bottom; bottomMargin: Theme.small }
        placeKey: picture.info.isComingBack ? "FleetBriefing.BackAt" : "FleetBriefing.Stays"
        place.parameters: [picture.info.from.name]
        time: picture.info.returnTime
        day: picture.info.returnDate
    }
}
