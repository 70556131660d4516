#pragma once

#include <chrono>

#include "core/json/Json.h"
#include "core/values/Coordinate.h"
#include "ui/widgets/WidgetController.h"

namespace zorna {

enum class MissionTypes : std::uint8_t;
enum class SpaceObjectType : std::uint8_t;

/// Where and how all ships of a planet are taken out of reach.
struct FleetSaveSettings {
    std::optional<Coordinate> ToLocation;
    SpaceObjectType ToLocationType{};
    MissionTypes Mission{};
    /// In percent.
    std::int64_t FleetSpeed = 100;
    bool operator==(const FleetSaveSettings&) const = default;
};
template <>
const RecordTable& Wire<FleetSaveSettings>();

/// Which preset a planet sends into deep space, and how.
struct SendExpeditionSettings {
    /// Below 1 when no preset was chosen.
    std::int64_t FleetPresetId = -1;
    /// In percent.
    std::optional<std::int64_t> FleetSpeed;
    std::chrono::hours HoldingTime{};
    bool operator==(const SendExpeditionSettings&) const = default;
};
template <>
const RecordTable& Wire<SendExpeditionSettings>();

/// Nothing before the player has set the widget up.
template <class T>
std::optional<T> LoadSettings(const WidgetController& widgets, const WidgetCacheKey& widget) {
    const auto stored = widgets.LoadWidgetUserConfiguration(widget);
    return stored ? FromJson<T>(*stored) : std::nullopt;
}

}  // namespace zorna
