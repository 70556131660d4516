#include "core/enums/Classes.h"

#include "core/enums/EnumTable.h"

namespace zorna {

template <>
const EnumTable& TableOf<PlayerClassTypes>() {
    using enum PlayerClassTypes;
    static const EnumTable table(Unknown,
        {
            {None, "None", {.locaKey = "General.PlayerClass.None", .sprite = "class-none"}},
            {Collector, "Collector", {.locaKey = "General.PlayerClass.Collector", .sprite = "class-collector"}},
            {General, "General", {.locaKey = "General.PlayerClass.General", .sprite = "class-general"}},
            {Discoverer, "Discoverer", {.locaKey = "General.PlayerClass.Discoverer", .sprite = "class-discoverer"}},
            {Unknown, "Unknown", {.locaKey = "General.PlayerClass.None", .sprite = "class-none"}},
        },
        SpriteCategory::Ui);
    return table;
}

template <>
const EnumTable& TableOf<AllianceClass>() {
    using enum AllianceClass;
    static const EnumTable table(Unknown,
        {
            {Neutral, "Neutral", {.locaKey = "General.AllianceClass.Neutral", .sprite = "alliance-class-none"}},
            {Warrior, "Warrior", {.locaKey = "LOCA_ALLIANCE_CLASS_WARRIOR_NAME", .sprite = "alliance-class-warrior"}},
            {Trader, "Trader", {.locaKey = "LOCA_ALLIANCE_CLASS_TRADER_NAME", .sprite = "alliance-class-trader"}},
            {Researcher, "Researcher",
                {.locaKey = "LOCA_ALLIANCE_CLASS_EXPLORER_NAME", .sprite = "alliance-class-explorer"}},
            {Unknown, "Unknown",
                {.locaKey = "LOCA_ALLIANCE_CLASS_ERROR_NOT_SELECTED", .sprite = "alliance-class-none"}},
        },
        SpriteCategory::Ui);
    return table;
}

template <>
const EnumTable& TableOf<ClassActivationType>() {
    using enum ClassActivationType;
    static const EnumTable table(Unknown,
        {
            {Deactivate, "Deactivate", {.locaKey = "General.Deactivate"}},
            {Activate, "Activate", {.locaKey = "ClassSelection.BuyButton.PayedText"}},
            {ItemActivation, "ItemActivation", {.locaKey = "Shop.ButtonText.Activate"}},
            {FreeActivation, "FreeActivation", {.locaKey = "Shop.ButtonText.Activate"}},
            {Unknown, "Unknown"},
        });
    return table;
}

}  // namespace zorna
