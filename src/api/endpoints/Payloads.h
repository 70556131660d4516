#pragma once

#include "api/records/TechnologyAmounts.h"
#include "core/json/JsonForm.h"

namespace zorna {

/// The missiles to destroy.
struct JsonDestroyRocket {
    using Entry = TechnologyAmountMapper;

    std::vector<Entry> Technologies;
};
template <>
const RecordTable& Wire<JsonDestroyRocket>();

/// The check of what a fleet can do at a target, alone or in a union.
struct JsonCheckTarget {
    struct SendOptions {
        std::int32_t SpeedPercentage = 100;
        std::optional<std::int64_t> UnionId;
    };

    std::vector<Ship> Ships;
    SendOptions Options;
};
template <>
const RecordTable& Wire<JsonCheckTarget>();

/// A player who is invited to a fleet union.
struct UnionMemberPayload {
    std::int64_t PlayerId = 0;
};
template <>
const RecordTable& Wire<UnionMemberPayload>();

}  // namespace zorna
