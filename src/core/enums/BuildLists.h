#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

enum class PanelEnum : std::int32_t;

enum class BuildListType : std::uint8_t {
    Construction,
    Production,
    ProductionExtended,
    Research,
    LifeformConstruction,
    LifeformResearch,
    Unknown,
};
template <>
const EnumTable& TableOf<BuildListType>();

enum class BuildListState : std::uint8_t { Pending, InProgress, Unknown };
template <>
const EnumTable& TableOf<BuildListState>();

enum class BuildMode : std::uint8_t { Build, Demolish, Upgrade, Unknown };
template <>
const EnumTable& TableOf<BuildMode>();

enum class BuildPage : std::uint8_t {
    Defenses,
    Facilities,
    Research,
    Shipyard,
    Supplies,
    LifeformBuildings,
    LifeformResearch,
    Unknown,
};
template <>
const EnumTable& TableOf<BuildPage>();
/// The screen that shows the page.
PanelEnum GetPanelEnum(BuildPage page);

enum class BuildButtonState : std::uint8_t {
    UpgradeEnabled,
    UpgradeDisabled,
    ResearchEnabled,
    ResearchDisabled,
    BuildEnabled,
    BuildDisabled,
    BuildListQueueFull,
    RequiresCharacterClass,
    HireCommander,
    MissingResources,
    UpgradeStorage,
    MaximumReached,
    PlanetFull,
    MoonFull,
    ResearchInProgress,
    ResearchUpgradeProgress,
    ConstructionInProgress,
    LifeFormConstructionInProgress,
    ShipProductionInProgress,
    AccelerateFinish,
    AccelerateHalveTime,
    TopUpDarkMatter,
    BuyWithDarkMatter,
    Cancel,
    TearDownEnabled,
    TearDownDisabled,
    ShowTechTree,
    Hide,
    Unknown,
};
template <>
const EnumTable& TableOf<BuildButtonState>();

enum class UpgradeWarningType { LastField, BonusCapReached, Unknown };
template <>
const EnumTable& TableOf<UpgradeWarningType>();

enum class BuildListAction { Demolish, Upgrade };
template <>
const EnumTable& TableOf<BuildListAction>();

}  // namespace zorna
