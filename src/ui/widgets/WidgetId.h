#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

/// The widgets that can stand on the home screen. The size of a widget says where it stands: full ones above each
/// other, compact ones side by side.
///
/// A new one gets its size in the table of `WidgetId.cpp`, a class that derives from `WidgetBase`, and a line among the
/// `Widgets` of its feature (`app/features`).
enum class WidgetId : std::int32_t {
    Unknown,
    Diameter,
    Position,
    Temperature,
    TotalShips,
    TotalPlanets,
    ActiveItems,
    FleetSave,
    SendExpedition,
    ActiveFleets,
};
template <>
const EnumTable& TableOf<WidgetId>();

/// A widget of one planet or moon.
struct WidgetCacheKey {
    zorna::WidgetId WidgetId = zorna::WidgetId::Unknown;
    std::int64_t SpaceObjectId = 0;
    bool operator==(const WidgetCacheKey&) const = default;
};

}  // namespace zorna
