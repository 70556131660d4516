#pragma once

#include "api/records/ResourceAmount.h"

namespace zorna {

/// A resource that belongs to the player, not to a planet.
struct PlayerResource : ResourceAmount {
    std::int64_t Bought = 0;
    std::int64_t Found = 0;
    bool operator==(const PlayerResource&) const = default;
};
template <>
const RecordTable& Wire<PlayerResource>();

}  // namespace zorna
