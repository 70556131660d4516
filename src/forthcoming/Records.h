#pragma once

#include "core/json/JsonForm.h"

namespace zorna {

/// A rank in the player's alliance.
struct AllianceRank {
    std::int64_t Id = 0;
    std::string Name;
    bool operator==(const AllianceRank&) const = default;
};
template <>
const RecordTable& Wire<AllianceRank>();

}  // namespace zorna
