#pragma once

#include "api/records/TechnologyAmounts.h"
#include "api/requests/RequestBody.h"

namespace zorna {

/// The missiles to destroy.
struct JsonDestroyRocket {
    using Entry = TechnologyAmountMapper;

    std::vector<Entry> Technologies;
};
template <>
const RecordTable& Wire<JsonDestroyRocket>();

/// The check of what a fleet can do at a target, as it travels.
struct CheckTargetPayload {
    struct SendOptions {
        std::int32_t SpeedPercentage = 100;
        std::optional<std::int64_t> UnionId;
    };

    std::vector<Ship> Ships;
    SendOptions Options;
};
template <>
const RecordTable& Wire<CheckTargetPayload::SendOptions>();
template <>
const RecordTable& Wire<CheckTargetPayload>();

/// The same check as it is asked for: by ships, alone or in a union.
struct JsonCheckTarget final : IJsonConvertible {
    JsonCheckTarget(std::vector<Ship> ships, std::optional<std::int64_t> unionId)
        : Ships(std::move(ships))
        , UnionId(unionId) {}
    std::optional<std::string> ToJson() const override;

    std::vector<Ship> Ships;
    std::optional<std::int64_t> UnionId;
};

/// A player who is invited to a fleet union.
struct UnionMemberPayload {
    std::int64_t PlayerId = 0;
};
template <>
const RecordTable& Wire<UnionMemberPayload>();

}  // namespace zorna
