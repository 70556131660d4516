#pragma once

#include "core/json/JsonForm.h"

namespace zorna::SendFleet {

/// At which superiority of an attacker the player's ships leave a planet before the fight.
struct TacticalRetreat {
    struct RetreatState {
        /// How many times stronger the attacker has to be; 0 is never.
        std::int32_t State = 0;
        bool operator==(const RetreatState&) const = default;
    };

    std::vector<RetreatState> RetreatStates;
    /// How much deuterium the retreat burns.
    std::int64_t FuelConsumption = 0;
    std::int32_t Selected = 0;

    std::vector<std::int32_t> States() const;
    bool IsEnabled() const { return !RetreatStates.empty(); }
    bool operator==(const TacticalRetreat&) const = default;
};

}  // namespace zorna::SendFleet

namespace zorna {

template <>
const RecordTable& Wire<SendFleet::TacticalRetreat>();

}  // namespace zorna
