#pragma once

#include "fleet/records/SendFleetPostADT.h"

namespace zorna {

/// The fleets that a command has sent off.
struct SendFleetResult {
    enum class ModeType { None, Normal, MissileAttack, Discover, SpySystem, DiscoverSystem, Unknown };
    struct Fleet {
        SendFleetTarget Target;
        std::vector<Ship> Ships;
        bool operator==(const Fleet&) const = default;
    };

    ModeType Mode = ModeType::None;
    std::vector<Fleet> Fleets;
    bool operator==(const SendFleetResult&) const = default;
};
template <>
const EnumTable& TableOf<SendFleetResult::ModeType>();
template <>
const RecordTable& Wire<SendFleetResult::Fleet>();
template <>
const RecordTable& Wire<SendFleetResult>();

}  // namespace zorna
