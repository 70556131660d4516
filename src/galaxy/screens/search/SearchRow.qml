import QtQuick
import Zorna.Cells
import Zorna.Galaxy
import Zorna.Kit

// Somebody or something that a search has found. Blue coordinates lead into the galaxy.
PersonRow {
    id: row

    property searchResult found
    signal written
    signal asked
    signal applied

    person: found.person
    position: found.person.position
    detail: found.detail + (found.place ? " " : "")

    component Action: IconButton { anchors.verticalCenter: parent.verticalCenter; color: Theme.label; background: "transparent" }

    face: [
        World { visible: row.found.hasWorld; world: row.found.world; size: visible ? 44 : 0 },
        Loader { active: row.found.isAlliance; visible: active; sourceComponent: AllianceLogo { size: 44; picture.image: row.found.logo } }
    ]
    CoordinatesLink { anchors.verticalCenter: parent.verticalCenter; visible: row.found.place; place: row.found.place; label.font.pixelSize: Theme.detailSize }
    Action { visible: row.found.canAsk; glyph: Glyphs.personAdd; nameKey: "Galaxy.AddBuddy"; onClicked: row.asked() }
    Action { visible: row.found.canWrite; glyph: Glyphs.chat; nameKey: "Galaxy.WriteMessage"; onClicked: row.written() }
    TextButton { anchors.verticalCenter: parent.verticalCenter; visible: row.found.canApply; textKey: "Search.Apply"; onClicked: row.applied() }
}
