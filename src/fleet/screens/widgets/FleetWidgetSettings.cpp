#include "fleet/screens/widgets/FleetWidgetSettings.h"

#include <fmt/format.h>

#include <algorithm>
#include <cstdio>

#include "core/enums/EnumTable.h"
#include "core/enums/Missions.h"
#include "core/enums/SpaceObjects.h"
#include "core/json/Record.h"

namespace zorna {
namespace {

/// A place as the text of its JSON.
struct PlaceText {
    static bool Read(JsonNode node, std::optional<Coordinate>& value) {
        value = FromJson<Coordinate>(std::string(TextOf(node)));
        return true;
    }
    static void Write(JsonWriter& writer, const std::optional<Coordinate>& value) {
        writer.Text(value ? ToJson(*value).value_or("") : "");
    }
};

/// A member by its own name, which is the same in every version of the wire. Others leave what was there.
struct MemberName {
    template <Enumeration E>
    static bool Read(JsonNode node, E& value) {
        const auto members = TableOf<E>().Members();
        const auto found = std::ranges::find(members, TextOf(node), &EnumMember::name);
        if (found != members.end()) {
            value = static_cast<E>(found->value);
        }
        return true;
    }
    template <Enumeration E>
    static void Write(JsonWriter& writer, E value) {
        writer.Text(TableOf<E>().NameText(static_cast<std::int64_t>(value)));
    }
};

/// Whole hours as "02:00:00", from a day on as "1.02:00:00".
struct TimeSpanText {
    static bool Read(JsonNode node, std::chrono::hours& value) {
        const std::string text(TextOf(node));
        int days = 0;
        int hours = 0;
        const bool isRead = text.find('.') != std::string::npos
                                ? std::sscanf(text.c_str(), "%d.%d:", &days, &hours) == 2
                                : std::sscanf(text.c_str(), "%d:", &hours) == 1;
        value = std::chrono::hours(isRead ? 24 * days + hours : 0);
        return true;
    }
    static void Write(JsonWriter& writer, std::chrono::hours value) {
        const std::int64_t days = value.count() / 24;
        writer.Text((days > 0 ? fmt::format("{}.", days) : "") + fmt::format("{:02}:00:00", value.count() % 24));
    }
};

}  // namespace

template <>
const RecordTable& Wire<FleetSaveSettings>() {
    using T = FleetSaveSettings;
    static const RecordTable table = TableFor<T>({
        {"toLocation", &T::ToLocation, PlaceText()},
        {"toLocationType", &T::ToLocationType, MemberName()},
        {"mission", &T::Mission, MemberName()},
        {"fleetSpeed", &T::FleetSpeed},
    });
    return table;
}

template <>
const RecordTable& Wire<SendExpeditionSettings>() {
    using T = SendExpeditionSettings;
    static const RecordTable table = TableFor<T>({
        {"fleetPresetId", &T::FleetPresetId},
        {"fleetSpeed", &T::FleetSpeed},
        {"holdingTime", &T::HoldingTime, TimeSpanText()},
    });
    return table;
}

}  // namespace zorna
