#include "ui/widgets/WidgetId.h"

#include "core/enums/EnumTable.h"

namespace zorna {

template <>
const EnumTable& TableOf<WidgetId>() {
    using enum WidgetId;
    constexpr EnumAttributes kFull{.widgetSize = WidgetSize::Full};
    constexpr EnumAttributes kCompact{.widgetSize = WidgetSize::Compact};
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown"},
            {Diameter, "Diameter", kFull},
            {Position, "Position", kFull},
            {Temperature, "Temperature", kFull},
            {TotalShips, "TotalShips", kFull},
            {TotalPlanets, "TotalPlanets", kCompact},
            {ActiveItems, "ActiveItems", kCompact},
            {FleetSave, "FleetSave", kCompact},
            {SendExpedition, "SendExpedition", kCompact},
            {ActiveFleets, "ActiveFleets", kFull},
        });
    return table;
}

}  // namespace zorna
