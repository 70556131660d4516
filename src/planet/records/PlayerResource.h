#pragma once

#include "api/records/ResourceAmount.h"

namespace zorna {

/// A resource that belongs to the player, not to a planet.
struct PlayerResource : ResourceAmount {
    std::int64_t Bought = 0;
    std::int64_t Found = 0;

    /// The whole amount, whether it was bought or found.
    std::int64_t Owned() const { return Bought + Found; }
    bool operator==(const PlayerResource&) const = default;
};
template <>
const RecordTable& Wire<PlayerResource>();

/// How much Dide Zizara is among them.
std::int64_t GetDarkMatterAmount(const std::vector<PlayerResource>& resources);

}  // namespace zorna
