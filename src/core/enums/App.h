#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

enum class AuthType { Wendmark, Device, Facebook, Google, Apple, Unknown };
template <>
const EnumTable& TableOf<AuthType>();

enum class Scene { Unknown = -1, Loader, MainScene, GameScene };
template <>
const EnumTable& TableOf<Scene>();

enum class SwipeDirection { Up, Down, Left, Right, Any, None };

enum class ToolTipType { Info, Warning, Error };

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
