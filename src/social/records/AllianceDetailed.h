#pragma once

#include "core/json/JsonForm.h"

namespace zorna {

/// An alliance as lists of players and the highscore show it.
struct AllianceDetailed {
    std::int64_t Id = 0;
    std::string AllianceName;
    std::string AllianceTag;
    std::int64_t ClassId = 0;
    std::int64_t MemberCount = 0;
    bool operator==(const AllianceDetailed&) const = default;
};
template <>
const RecordTable& Wire<AllianceDetailed>();

}  // namespace zorna
