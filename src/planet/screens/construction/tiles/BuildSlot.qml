import QtQuick
import Zorna.Cells
import Zorna.Construction
import Zorna.Kit
import Zorna.Marks

// The tile of what is under way right now, which stands apart from the others.
ConstructionItemBase {
    id: slot

    readonly property bool isTall: height > 100

    implicitWidth: isTall ? 72 : 112
    button: face

    Pressable {
        id: face
        anchors.fill: parent
        nameKey: slot.build.demolishes ? "DemolishBuildingModal.Title" : "HomeWorld.UnderWay"
        Accessible.name: [slot.build.name + " " + slot.technology.level, name + " " + slot.build.target,
            slot.build.time, slot.otherShipyard > 0 ? yard.text : ""].filter(Boolean).join(", ")
        Accessible.ignored: slot.opacity === 0
        Accessible.checkable: true
        Accessible.checked: slot.isChosen

        Label { id: yard; visible: false; textKey: "BuildMenu.Shipyard"; parameters: [slot.otherShipyard] }
        Rectangle {
            anchors.fill: parent
            radius: Theme.controlRadius
            color: slot.isChosen ? Theme.chosenFace : Theme.raised
            border { width: slot.isChosen ? 2 : 0; color: Theme.chosen }
            scale: face.pressed ? 0.97 : 1
        }
        RefreshMark { active: slot.isRefreshing }
        OtherShipyard { shipyard: slot.otherShipyard }
        Grid {
            // In a low tile the sign of the other shipyard stands above the time.
            anchors { centerIn: parent; verticalCenterOffset: slot.otherShipyard > 0 && !slot.isTall ? 5 : 0 }
            columns: slot.isTall ? 1 : 2
            columnSpacing: 6
            rowSpacing: Theme.medium
            horizontalItemAlignment: Grid.AlignHCenter
            verticalItemAlignment: Grid.AlignVCenter

            Ring { id: ring; size: slot.isTall ? 52 : 34; build: slot.build; time: "" }
            Column {
                width: slot.width - (slot.isTall ? 8 : ring.width + 18)
                spacing: 7

                Figure {
                    width: parent.width
                    horizontalAlignment: Text.AlignHCenter
                    text: slot.build.time
                    color: ring.color
                    font { pixelSize: slot.isTall ? Theme.textSize : Theme.detailSize; weight: Font.Bold }
                    fontSizeMode: Text.HorizontalFit
                    minimumPixelSize: 9
                }
                // The level that is there and the next one, or how many units there are and how many are built.
                Row {
                    anchors.horizontalCenter: parent.horizontalCenter
                    scale: Math.min(1, parent.width / width)
                    spacing: 3
                    Figure {
                        anchors.verticalCenter: parent.verticalCenter
                        markup: slot.technology.level + (slot.technology.bonus ? " " + slot.technology.bonus : "")
                        font.pixelSize: Theme.detailSize
                    }
                    Icon {
                        anchors.verticalCenter: parent.verticalCenter
                        glyph: slot.build.demolishes ? Glyphs.down : Glyphs.up
                        size: 10
                        color: slot.build.demolishes ? Theme.hostile : Theme.good
                    }
                    Figure {
                        anchors.verticalCenter: parent.verticalCenter
                        text: slot.build.target
                        color: Theme.heading
                        font { pixelSize: Theme.detailSize; weight: Font.DemiBold }
                    }
                }
            }
        }
        FocusRing {}
        // Nothing is lit while the order under way brings the level that was asked for.
        ActionHighlighter {
            technology: slot.technologyId
            level: Number(slot.build.target) + 1
            actions: ["build_technology", "demolish_technology", "modify_resource_settings"]
            active: !slot.isChosen
        }
    }
}
