#include "core/enums/BuildLists.h"

#include "core/enums/EnumTable.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/panels/LifeformsPanels.h"
#include "core/enums/panels/PlanetPanels.h"

namespace zorna {

template <>
const EnumTable& TableOf<BuildListType>() {
    using enum BuildListType;
    static const EnumTable table(Unknown,
        {
            {Construction, "Construction", {.wire = "construction"}},
            {Production, "Production", {.wire = "production"}},
            {ProductionExtended, "ProductionExtended", {.wire = "productionextended"}},
            {Research, "Research", {.wire = "research"}},
            {LifeformConstruction, "LifeformConstruction", {.wire = "lifeformConstruction"}},
            {LifeformResearch, "LifeformResearch", {.wire = "lifeformResearch"}},
            {Unknown, "Unknown"},
        });
    return table;
}

template <>
const EnumTable& TableOf<BuildListState>() {
    using enum BuildListState;
    static const EnumTable table(Unknown,
        {
            {Pending, "Pending"},
            {InProgress, "InProgress", {.wire = "in-progress"}},
            {Unknown, "Unknown"},
        });
    return table;
}

template <>
const EnumTable& TableOf<BuildMode>() {
    using enum BuildMode;
    static const EnumTable table(
        Unknown, {{Build, "Build"}, {Demolish, "Demolish"}, {Upgrade, "Upgrade"}, {Unknown, "Unknown"}});
    return table;
}

template <>
const EnumTable& TableOf<BuildPage>() {
    using enum BuildPage;
    static const EnumTable table(Unknown,
        {
            {Defenses, "Defenses"},
            {Facilities, "Facilities"},
            {Research, "Research"},
            {Shipyard, "Shipyard"},
            {Supplies, "Supplies"},
            {LifeformBuildings, "LifeformBuildings", {.wire = "lfbuildings"}},
            {LifeformResearch, "LifeformResearch", {.wire = "lfresearch"}},
            {Unknown, "Unknown"},
        });
    return table;
}

PanelEnum GetPanelEnum(BuildPage page) {
    switch (page) {
        case BuildPage::Defenses:
            return Game_HomePlanet_Overview_Defenses;
        case BuildPage::Facilities:
            return Game_HomePlanet_Overview_FacilityConstruction;
        case BuildPage::Research:
            return Game_HomePlanet_Overview_Research;
        case BuildPage::Shipyard:
            return Game_HomePlanet_Overview_Shipyard;
        case BuildPage::Supplies:
            return Game_HomePlanet_Overview_ResourceConstruction;
        case BuildPage::LifeformBuildings:
            return Game_HomePlanet_Overview_Lifeforms_ResourceConstruction;
        case BuildPage::LifeformResearch:
            return Game_HomePlanet_Overview_Lifeforms_Techtree;
        case BuildPage::Unknown:
            break;
    }
    return PanelEnum::Unknown;
}

template <>
const EnumTable& TableOf<BuildButtonState>() {
    using enum BuildButtonState;
    static const EnumTable table(Unknown,
        {
            {UpgradeEnabled, "UpgradeEnabled", {.locaKey = "BuildButton.ActionUpgrade", .sprite = "CTA-green"}},
            {UpgradeDisabled, "UpgradeDisabled", {.locaKey = "BuildButton.ActionUpgrade", .sprite = "CTA-disabled"}},
            {ResearchEnabled, "ResearchEnabled", {.locaKey = "BuildButton.ActionResearch", .sprite = "CTA-green"}},
            {ResearchDisabled, "ResearchDisabled", {.locaKey = "BuildButton.ActionResearch", .sprite = "CTA-disabled"}},
            {BuildEnabled, "BuildEnabled", {.locaKey = "BuildButton.ActionBuild", .sprite = "CTA-green"}},
            {BuildDisabled, "BuildDisabled", {.locaKey = "BuildButton.ActionBuild", .sprite = "CTA-disabled"}},
            {BuildListQueueFull, "BuildListQueueFull",
                {.locaKey = "BuildButton.BuildQueueFull", .sprite = "CTA-disabled"}},
            {RequiresCharacterClass, "RequiresCharacterClass",
                {.locaKey = "BuildButton.ActionBuild", .sprite = "Outined-red"}},
            {HireCommander, "HireCommander", {.locaKey = "BuildButton.ActionCommander", .sprite = "CTA-dark-matter"}},
            {MissingResources, "MissingResources",
                {.locaKey = "BuildButton.MissingResources", .sprite = "CTA-disabled"}},
            {UpgradeStorage, "UpgradeStorage", {.locaKey = "BuildButton.UpgradeStorage", .sprite = "CTA-red"}},
            {MaximumReached, "MaximumReached", {.locaKey = "BuildButton.MaximumReached", .sprite = "CTA-disabled"}},
            {PlanetFull, "PlanetFull", {.locaKey = "ResourceConstructionPanel.PlanetFull", .sprite = "Outined-red"}},
            {MoonFull, "MoonFull", {.locaKey = "ResourceConstructionPanel.MoonFull", .sprite = "Outined-red"}},
            {ResearchInProgress, "ResearchInProgress",
                {.locaKey = "BuildButton.ResearchInProgress", .sprite = "CTA-disabled"}},
            {ResearchUpgradeProgress, "ResearchUpgradeProgress",
                {.locaKey = "BuildButton.ResearchUpgradeProgress", .sprite = "CTA-disabled"}},
            {ConstructionInProgress, "ConstructionInProgress",
                {.locaKey = "BuildButton.ConstructionInProgress", .sprite = "CTA-disabled"}},
            {LifeFormConstructionInProgress, "LifeFormConstructionInProgress",
                {.locaKey = "BuildButton.ConstructionInProgress", .sprite = "CTA-disabled"}},
            {ShipProductionInProgress, "ShipProductionInProgress",
                {.locaKey = "BuildButton.ShipProductionInProgress", .sprite = "CTA-disabled"}},
            {AccelerateFinish, "AccelerateFinish",
                {.locaKey = "BuildButton.ActionInstantFinish", .sprite = "CTA-green"}},
            {AccelerateHalveTime, "AccelerateHalveTime",
                {.locaKey = "BuildButton.ActionHalfTime", .sprite = "CTA-green"}},
            {TopUpDarkMatter, "TopUpDarkMatter",
                {.locaKey = "BuildButton.TopUpDarkMatter", .sprite = "CTA-dark-matter"}},
            {BuyWithDarkMatter, "BuyWithDarkMatter", {.locaKey = "BuildButton.ActionDM", .sprite = "CTA-dark-matter"}},
            {Cancel, "Cancel"},
            {TearDownEnabled, "TearDownEnabled"},
            {TearDownDisabled, "TearDownDisabled"},
            {ShowTechTree, "ShowTechTree"},
            {Hide, "Hide"},
            {Unknown, "Unknown"},
        },
        SpriteCategory::Ui);
    return table;
}

template <>
const EnumTable& TableOf<UpgradeWarningType>() {
    using enum UpgradeWarningType;
    static const EnumTable table(Unknown,
        {
            {LastField, "LastField", {.wire = "lastField"}},
            {BonusCapReached, "BonusCapReached", {.wire = "bonusCapReached"}},
            {Unknown, "Unknown"},
        });
    return table;
}

template <>
const EnumTable& TableOf<BuildListAction>() {
    using enum BuildListAction;
    static const EnumTable table(Upgrade,
        {
            {Demolish, "Demolish", {.wire = "demolish"}},
            {Upgrade, "Upgrade", {.wire = "upgrade"}},
        });
    return table;
}

}  // namespace zorna
