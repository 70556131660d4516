import QtQuick
import Zorna.Images
import Zorna.Inputs
import Zorna.Kit
import Zorna.Offers
import Zorna.Prices

// What is for sale, in each of its states:
// tools/shot src/ui/cells/looks/Offers.qml offers.png --size 390x2300 [--language de-DE]
Rectangle {
    id: page

    component Part: Column {
        property alias title: caption.text

        width: column.width
        spacing: Theme.small
        Caption { id: caption; width: parent.width; topPadding: Theme.small }
    }
    component Half: PriceButton { width: (column.width - Theme.small) / 2; tells: false }

    property priceFace usual
    property priceFace cheaper

    usual { sprite: "dark-matter"; name: "DZ"; amount: "10,000" }
    cheaper { sprite: "dark-matter"; name: "DZ"; amount: "2,250"; oldAmount: "3,000" }
    color: Theme.space

    Column {
        id: column
        x: Theme.large
        y: Theme.small
        width: parent.width - 2 * x
        spacing: Theme.medium

        Part {
            title: "What a price looks like"
            Flow {
                width: parent.width
                spacing: Theme.large
                Price { price: page.usual }
                Price { price: page.cheaper }
                Price { price { sprite: "metal"; amount: "1.51M"; share: 0.8 } }
                Price { price { name: "EUR"; amount: "9.99" } }
            }
        }
        Part {
            title: "What it costs, and what there is to pay with"
            PriceButton {
                width: parent.width
                namesPrice: false
                text: "Activate for 10,000 DZ"
                price { sprite: "dark-matter"; amount: "10,000" }
                owned { sprite: "dark-matter"; amount: "12,400" }
            }
            PriceButton {
                width: parent.width
                textKey: "DMShop.Button.BuyDm"
                price { sprite: "dark-matter"; amount: "10,000" }
                owned { sprite: "dark-matter"; amount: "8,150" }
                isShort: true
            }
            PriceButton { width: parent.width; textKey: "Shop.ButtonText.Activate" }
            PriceButton {
                width: parent.width
                textKey: "General.Deactivate"
                isRefused: true
                Component.onCompleted: {
                    refusalText.textKey = "LANG_PREMIUM_ERROR_LOWER_GRADE"
                    button.interactable = false
                }
            }
            Grid {
                columns: 2
                spacing: Theme.small
                Half {
                    role: TextButton.Role.Plain
                    text: "Buy (2)"
                    price { sprite: "dark-matter"; amount: "4,500"; oldAmount: "6,000" }
                }
                Half {
                    role: TextButton.Role.Main
                    textKey: "Shop.ButtonText.BuyAndActivate"
                    price { sprite: "dark-matter"; amount: "2,250" }
                }
                Half {
                    role: TextButton.Role.Plain
                    textKey: "Shop.ButtonText.Buy"
                    price { sprite: "metal"; amount: "1.25M" }
                }
                Half { textKey: "Shop.ButtonText.Extend"; waits: true }
            }
        }
        Part {
            title: "How many"
            Row {
                spacing: Theme.small
                NumberSelector { id: one; width: 128; captioned: false; textKey: "BuildMenu.Units" }
                NumberSelector { width: 128; goesRound: true; textKey: "GalaxyOverview.Galaxy" }
            }
        }
        Part {
            title: "Officers who are missing"
            MissingOfficer { width: parent.width; officer: "Admiral"; name: "Admiral" }
            MissingOfficer { width: parent.width; officer: "CommandingStaff"; name: "Commanding staff" }
        }
        Part {
            title: "Items"
            Row {
                spacing: Theme.medium
                ItemTile {
                    width: (column.width - 2 * Theme.medium) / 3
                    item { name: "Crystal surge"; price: page.cheaper; held: "3"; tone: "chosen" }
                }
                ItemTile {
                    width: (column.width - 2 * Theme.medium) / 3
                    item { name: "Deep fuel (legendary)"; price: page.usual; active: true; tone: "premium" }
                }
                ItemTile {
                    width: (column.width - 2 * Theme.medium) / 3
                    item { name: "Two cups"; held: "1,200"; tone: "warning" }
                }
            }
            ItemHead {
                width: parent.width
                item { name: "Deep fuel"; price: page.usual; held: "1"; active: true; stays: true; tone: "good" }
            }
        }
        Part {
            title: "Classes"
            Row {
                spacing: Theme.vast
                Medal { sprite: "alliance-class-trader" }
                Medal { sprite: "alliance-class-warrior"; ink: Theme.hostile; lit: false }
                EmblemWorld { size: 96; look: "ocean-5"; sprite: "class-discoverer" }
            }
            ClassPage {
                width: parent.width
                height: 480
                name: "Traders"
                active: true
                effects: ["Transporters fly twice as fast", "Mines yield 5 % more", "Storages hold a tenth more"]
                hero: Medal { sprite: "alliance-class-trader" }
                foot: PriceButton {
                    width: parent.width
                    namesPrice: false
                    text: "Activate for 50,000 DZ"
                    price { sprite: "dark-matter"; amount: "50,000" }
                    owned { sprite: "dark-matter"; amount: "62,400" }
                }
            }
        }
    }
}
