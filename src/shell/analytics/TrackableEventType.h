#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

/// What the app reports to the attribution service.
enum class TrackableEventType : std::int16_t {
    Unknown,
    Day1,
    Day3,
    Day7,
    Day14,
    Day30,
    BuildingSolarPlant,
    BuildingDeutSynth,
    BuildingRoboticsFactory,
    ShipSmallCargo,
    ShipEspProbe,
    ShipColony,
    Planet2Gained,
    Planet5Gained,
    LifeFormBuiding,
    LifeformTechnology,
    Payment,
    AstrophysicsLvl3,
    UiSettingLinearMenu,
    UiSettingRadialMenu,
};
template <>
const EnumTable& TableOf<TrackableEventType>();

}  // namespace zorna
