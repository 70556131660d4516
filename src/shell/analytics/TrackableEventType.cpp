#include "shell/analytics/TrackableEventType.h"

#include "core/enums/EnumTable.h"

namespace zorna {

template <>
const EnumTable& TableOf<TrackableEventType>() {
    using enum TrackableEventType;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown", {.wire = "unknown"}},
            {Day1, "Day1"},
            {Day3, "Day3"},
            {Day7, "Day7"},
            {Day14, "Day14"},
            {Day30, "Day30"},
            {BuildingSolarPlant, "BuildingSolarPlant"},
            {BuildingDeutSynth, "BuildingDeutSynth"},
            {BuildingRoboticsFactory, "BuildingRoboticsFactory"},
            {ShipSmallCargo, "ShipSmallCargo"},
            {ShipEspProbe, "ShipEspProbe"},
            {ShipColony, "ShipColony"},
            {Planet2Gained, "Planet2Gained"},
            {Planet5Gained, "Planet5Gained"},
            {LifeFormBuiding, "LifeFormBuiding"},
            {LifeformTechnology, "LifeformTechnology"},
            {Payment, "Payment"},
            {AstrophysicsLvl3, "AstrophysicsLvl3"},
            {UiSettingLinearMenu, "UiSettingLinearMenu"},
            {UiSettingRadialMenu, "UiSettingRadialMenu"},
        });
    return table;
}

}  // namespace zorna
