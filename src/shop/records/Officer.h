#pragma once

#include "core/json/JsonForm.h"
#include "core/time/Clock.h"

namespace zorna {

enum class StaticOfficerType;

/// An officer whom the player has hired.
struct Officer {
    StaticOfficerType Type{};
    TimePoint Expires;
    bool operator==(const Officer&) const = default;
};
template <>
const RecordTable& Wire<Officer>();

/// Whether that officer is on duty now. Of several of one type, the first counts.
bool HasOfficer(const std::vector<Officer>& officers, StaticOfficerType type);

}  // namespace zorna
