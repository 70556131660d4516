import QtQuick
import Zorna.Cells
import Zorna.Kit

// Every cell in each of its states:
// tools/shot src/ui/cells/looks/Cells.qml cells.png --size 390x2400
Rectangle {
    id: page

    component Part: Column {
        property alias title: caption.text

        width: column.width
        spacing: Theme.small
        Caption { id: caption; width: parent.width; topPadding: Theme.small }
    }
    component Cell: ResourceCell {
        width: column.width / 7
    }

    color: Theme.space

    Column {
        id: column
        x: Theme.large
        y: Theme.small
        width: parent.width - 2 * x
        spacing: Theme.medium

        Part {
            title: "Resources"
            Row {
                Cell { resource { sprite: "metal"; name: "Metal"; amount: "1.24M"; share: 0.59 } }
                Cell { resource { sprite: "crystal"; name: "Crystal"; amount: "842K"; share: 0.44 } open: true }
                Cell { resource { sprite: "deuterium"; name: "Deuterium"; amount: "300K"; share: 1; tone: "hostile" } }
                Cell { resource { sprite: "energy"; name: "Energy"; amount: "-1,204"; tone: "hostile" } }
                Cell { resource { sprite: "population"; name: "Population"; amount: "4.82M"; share: 0.82 } }
                Cell { resource { sprite: "food"; name: "Food"; amount: "96,400"; share: 0.94; tone: "warning" } }
                Cell { resource { sprite: "darkmatter"; name: "Dide Zizara"; amount: "8,150" } }
            }
        }
        Part {
            title: "Costs"
            Costs {
                width: parent.width
                title.text: "Required for level 26"
                duration.text: "3h 28m"
                costs: [metal.cost, crystal.cost, energy.cost, deuterium.cost]
            }
            Row {
                visible: false
                ResourceDisplay { id: metal; cost { sprite: "metal"; name: "Metal"; amount: "1.51M"; share: 0.8 } }
                ResourceDisplay { id: crystal; cost { sprite: "crystal"; name: "Crystal"; amount: "378.9K" } }
                ResourceDisplay { id: energy; cost { sprite: "energy"; name: "Energy"; amount: "560" } }
                ResourceDisplay {
                    id: deuterium
                    cost { sprite: "deuterium"; name: "Deuterium"; amount: "123.5M"; share: 0 }
                }
            }
        }
        Part {
            title: "Technologies"
            Flow {
                width: parent.width
                spacing: Theme.small
                TechnologyTile { technology { sprite: "building.metalMine"; name: "Metal mine"; level: "24" } }
                TechnologyTile {
                    chosen: true
                    technology { sprite: "building.crystalMine"; name: "Crystal mine"; level: "21" }
                }
                TechnologyTile {
                    technology { sprite: "building.solarPlant"; name: "Solar plant"; level: "25" }
                    build { sprite: "building.solarPlant"; progress: 0.7; time: "1h 20m" }
                }
                TechnologyTile {
                    technology { sprite: "research.espionageTechnology"; name: "Espionage"; level: "12"; bonus: "(+2)" }
                }
                TechnologyTile { technology { sprite: "building.fusionPlant"; name: "Fusion reactor"; locked: true } }
                TechnologyTile {
                    waiting: true
                    technology { sprite: "building.shipyard"; name: "Shipyard"; level: "11" }
                }
                TechnologyTile {
                    focus: true
                    technology { sprite: "ship.cruiser"; name: "Cruiser"; level: "1,234,567" }
                    otherShipyard: 2
                }
            }
        }
        Part {
            title: "Under way"
            Row {
                spacing: Theme.small
                Ring {
                    width: 60
                    build { sprite: "building.metalMine"; name: "Metal mine"; progress: 0.75; time: "12m" }
                }
                Ring {
                    width: 60
                    build {
                        sprite: "research.espionageTechnology"
                        name: "Espionage"
                        progress: 0.3
                        time: "2h 5m"
                        tone: "premium"
                    }
                }
                Ring { width: 60; build { sprite: "ship.cruiser"; name: "Cruiser"; progress: 1; time: "Finished" } }
                Ring { size: 44; sprite: "building.shipyard"; value: 0.5; color: Theme.hostile }
            }
            Flow {
                width: parent.width
                spacing: Theme.large
                Fact { glyph: Glyphs.expand; text: "12,800 km (163/188)" }
                Fact { glyph: Glyphs.temperature; text: "−12 to 28 °C" }
                Fact { sprite: "fleet"; text: "3,942"; caption.text: "ships" }
                Fact { glyph: Glyphs.warning; text: "188/188"; color: Theme.warning }
            }
        }
        Part {
            title: "Units"
            Column {
                width: parent.width
                AmountRow {
                    width: parent.width
                    unit { sprite: "ship.transporterSmall"; name: "Small cargo ship"; amount: 320 }
                }
                AmountRow {
                    width: parent.width
                    unit { sprite: "ship.transporterLarge"; name: "Large cargo ship"; amount: 480 }
                    amount: 300
                }
                AmountRow {
                    width: parent.width
                    unit { sprite: "metal"; name: "Metal"; amount: 12400000; isResource: true }
                    amount: 12400000
                }
                AmountRow {
                    width: parent.width
                    unit { sprite: "crystal"; name: "Crystal"; amount: 842000; isResource: true }
                    Label { text: "Max"; color: Theme.chosen }
                }
                AmountRow {
                    width: parent.width
                    last: true
                    interactable: false
                    unit { sprite: "ship.cruiser"; name: "Cruiser"; amount: 615 }
                }
            }
            Column {
                width: parent.width
                UnitRow {
                    width: parent.width
                    unit { sprite: "ship.fighterHeavy"; name: "Heavy fighter"; amount: 162 }
                    change: "-38"
                }
                UnitRow {
                    width: parent.width
                    unit { sprite: "ship.transporterLarge"; name: "Large cargo ship"; amount: 1234567 }
                    change: "0"
                }
                UnitRow { width: parent.width; unit { sprite: "metal"; name: "Metal"; amount: 120000 } }
            }
            Row {
                ItemSimple { sprite: "ship.cruiser"; value: "318" }
                ItemSimple { sprite: "building.fusionPlant"; value: "Fusion plant" }
            }
            RequirementRow {
                width: parent.width
                sprite: "building.shipyard"
                name: "Shipyard"
                level: 12
                targetLevel: 10
            }
            RequirementRow {
                width: parent.width
                sprite: "research.shieldingTechnology"
                name: "Shielding technology"
                level: 2
                targetLevel: 6
            }
        }
        Part {
            title: "Rewards in each of their states"
            Flow {
                width: parent.width
                spacing: Theme.small
                RewardTile { width: 80; reward { sprite: "metal"; amount: "120,000"; name: "Metal" } }
                RewardTile {
                    width: 80
                    chosen: true
                    reward { sprite: "ship.battleship"; amount: "5"; name: "Battleship" }
                }
                RewardTile { width: 80; claimed: true; reward { sprite: "officers"; amount: "3d"; name: "Commander" } }
                RewardTile {
                    width: 80
                    outOfReach: true
                    reward { sprite: "crystal"; amount: "40,000"; name: "Crystal" }
                }
                RewardTile {
                    width: 80
                    plain: true
                    reward { sprite: "crystal"; amount: "1,234,567"; name: "Crystal" }
                }
            }
            Row {
                width: parent.width
                spacing: Theme.small
                StorageTank {
                    width: 96
                    height: 150
                    storage {
                        sprite: "metal"
                        name: "Metal"
                        amount: "1.24M"
                        change: "+300.0K"
                        level: 0.6
                        moved: 0.14
                    }
                }
                StorageTank {
                    width: 96
                    height: 150
                    chosen: true
                    storage {
                        sprite: "crystal"
                        name: "Crystal"
                        amount: "842.3K"
                        change: "-180.0K"
                        level: 0.7
                        moved: -0.3
                    }
                }
                StorageTank {
                    width: 96
                    height: 150
                    plain: true
                    storage { sprite: "deuterium"; name: "Deuterium"; amount: "300.0K"; level: 1 }
                }
            }
            RewardLine {
                width: parent.width
                rewards: [
                    {sprite: "darkmatter", amount: "500", name: "Dide Zizara"},
                    {sprite: "metal", amount: "10,000", name: "Metal"},
                    {sprite: "ship.cruiser", amount: "3", name: "Cruiser"}
                ]
            }
        }
        Part {
            title: "Worlds"
            Row {
                OwnWorld {
                    chosen: true
                    world { look: "terra-4711"; name: "Aurelia"; place: "[4:221:7]"; building: true }
                }
                OwnWorld {
                    world { look: "moon-12"; name: "Selene"; place: "[4:221:7]"; attacked: true; building: true }
                }
                OwnWorld { waiting: true; world { look: "ice-9"; name: "Cold Comfort"; place: "[1:44:12]" } }
            }
            Flow {
                width: parent.width
                spacing: Theme.large
                World { size: 40; world { look: "desert-2"; active: true } }
                World { size: 40; world { look: "lava-31"; idle: "52" } }
                World { size: 40; awaited: true; world { look: "ocean-4" } }
                World { size: 40; world { kind: "planet" } }
                World { size: 28; world { look: "moon-3"; idle: "34" } }
                World { size: 16; world { look: "terra-77" } }
                CoordinatesLink { place: "[4:223:9]" }
            }
        }
        Part {
            title: "Ways"
            Route {
                width: parent.width
                from.world { look: "terra-4711" }
                to.world { kind: "planet" }
                duration.text: "2h 14m"
            }
            Route {
                width: parent.width
                size: 40
                progress: 0.8
                color: Theme.hostile
                from.world { look: "ice-9" }
                to.world { look: "terra-4711"; attacked: true }
                duration.text: "4m 17s"
            }
            Route {
                width: parent.width
                size: 40
                progress: 0.3
                returning: true
                from.world { look: "terra-4711" }
                to.world { look: "desert-2" }
                duration.text: "1h 52m"
            }
        }
        Part {
            title: "People"
            Column {
                width: parent.width
                PersonRow {
                    width: parent.width
                    person {
                        name: "Ravenna"
                        tag: "NOVA"
                        rank: "rank_starlord1"
                        position: "#540"
                        tone: "warning"
                        status: "Honourable target"
                    }
                    face: Portrait {}
                }
                PersonRow {
                    width: parent.width
                    person {
                        name: "Teodora"
                        tag: "PYRE"
                        rank: "rank_bandit1"
                        flag: "DE"
                        position: "#12,408"
                        tone: "hostileText"
                        status: "Strong, Inactive"
                    }
                    IconButton { glyph: Glyphs.chat; nameKey: "Newsfeed.Communication" }
                }
                PersonRow {
                    width: parent.width
                    own: true
                    person { name: "Castellan"; tag: "LTRN"; ally: true; position: "#61" }
                    face: Presence { online: true }
                }
                PersonRow {
                    width: parent.width
                    person {
                        name: "Okonkwo"
                        tag: "HALO"
                        banned: true
                        status: "Account banned, Inactive"
                        tone: "label"
                    }
                    face: Presence {}
                }
                PersonRow {
                    width: parent.width
                    last: true
                    person { name: "Lindqvist"; tag: "HALO"; position: "#884" }
                    detail: "New Harbour [4:221:9]"
                    face: AllianceLogo { size: 40 }
                }
            }
        }
    }
}
