#pragma once

#include "core/enums/Officers.h"
#include "core/json/JsonForm.h"
#include "core/time/Clock.h"

namespace zorna {

/// An officer whom the player has hired.
struct Officer {
    StaticOfficerType Type = StaticOfficerType::Unknown;
    TimePoint Expires;
    bool operator==(const Officer&) const = default;
};
template <>
const RecordTable& Wire<Officer>();

/// Whether that officer is on duty now. Of several of one type, the first counts.
bool HasOfficer(const std::vector<Officer>& officers, StaticOfficerType type);
inline bool HasCommander(const std::vector<Officer>& officers) {
    return HasOfficer(officers, StaticOfficerType::Commander);
}
inline bool HasAdmiral(const std::vector<Officer>& officers) {
    return HasOfficer(officers, StaticOfficerType::Admiral);
}
inline bool HasEngineer(const std::vector<Officer>& officers) {
    return HasOfficer(officers, StaticOfficerType::Engineer);
}
inline bool HasGeologist(const std::vector<Officer>& officers) {
    return HasOfficer(officers, StaticOfficerType::Geologist);
}
inline bool HasTechnocrat(const std::vector<Officer>& officers) {
    return HasOfficer(officers, StaticOfficerType::Technocrat);
}

}  // namespace zorna
