import QtQuick
import Zorna.Kit

// The tiers of an achievement beside each other, each filled as far as it has come. A tap chooses one.
Row {
    id: track

    // The tiers: `value`, `done`, `starred` and `open` each.
    property var tiers: []
    property int tier: 0
    // How many tiers have places here. A row that is used again for another achievement keeps its places.
    property int places: 0
    onTiersChanged: places = Math.max(places, tiers.length)
    signal chosen(int tier)

    spacing: Theme.tiny

    Repeater {
        model: track.places
        Pressable {
            id: place
            readonly property var standing: track.tiers[index] ?? ({})
            readonly property bool isChosen: index === track.tier

            width: (track.width - (track.tiers.length - 1) * track.spacing) / track.tiers.length
            height: 20
            visible: index < track.tiers.length
            interactable: standing.open === true
            reasonKey: "Reason.TierFilteredOut"
            Accessible.role: Accessible.RadioButton
            Accessible.checked: isChosen
            nameKey: standing.done ? "PlayerProfile.Achievements.ProgressFilters.Completed" : ""
            Accessible.name: [name.text, place.name, standing.starred ? "\u2605" : ""].filter(Boolean).join(", ")
            onClicked: track.chosen(index)

            Label { id: name; visible: false; textKey: "PlayerProfile.Achievements.Tier"; parameters: [index + 1] }
            Rectangle {
                anchors.verticalCenter: parent.verticalCenter
                width: parent.width
                height: place.isChosen ? 8 : 4
                radius: height / 2
                color: Theme.hairline
                opacity: place.interactable ? 1 : 0.4
                border { width: place.activeFocus ? 1 : 0; color: Theme.chosen }

                Rectangle {
                    width: place.standing.value > 0 ? Math.max(height, parent.width * Math.min(1, place.standing.value))
                        : 0
                    height: parent.height
                    radius: parent.radius
                    color: place.standing.done ? Theme.good : Theme.chosen
                }
            }
            Icon {
                anchors { horizontalCenter: parent.horizontalCenter; bottom: parent.verticalCenter; bottomMargin: 5 }
                visible: place.standing.starred === true && !place.isChosen
                glyph: Glyphs.star
                size: 7
                color: Theme.warning
            }
        }
    }
}
