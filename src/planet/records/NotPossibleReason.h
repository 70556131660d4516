#pragma once

#include <memory>

#include "core/json/TimeForms.h"
#include "planet/records/PlayerResource.h"

namespace zorna {

enum class NotPossibleReason : std::uint8_t;

namespace Static {
struct Technology;
}

namespace Technologies {

/// Why something cannot be done now. Only what the reason speaks of is filled in.
struct NotPossibleReason {
    zorna::NotPossibleReason Reason{};
    std::vector<PlayerResource> MissingResources;
    std::shared_ptr<const Static::Technology> Technology;
    std::optional<TimePoint> Cooldown;
    bool operator==(const NotPossibleReason&) const = default;
};

}  // namespace Technologies

template <>
const RecordTable& Wire<Technologies::NotPossibleReason>();
/// Some merchants send only the name of the reason.
template <>
struct JsonForm<Technologies::NotPossibleReason> {
    static bool Read(JsonNode node, Technologies::NotPossibleReason& value);
    static void Write(JsonWriter& writer, const Technologies::NotPossibleReason& value);
};

using NotPossibleReasons = std::vector<Technologies::NotPossibleReason>;

bool Contains(const NotPossibleReasons& reasons, NotPossibleReason reason);
/// The key of the first reason that this version knows; empty when it knows none.
std::string TextKeyOf(const NotPossibleReasons& reasons);

}  // namespace zorna
