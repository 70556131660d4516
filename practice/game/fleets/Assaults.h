#pragma once

#include "practice/game/fleets/Battle.h"

namespace zorna::practice {

struct World;

/// The deuterium that ships burn when they flee from an attack.
inline constexpr int kRetreatCosts = 1200;

/// A battle and what came of it.
struct Assault {
    Spot At;
    Moment Time;
    Battle Fought;
    Amounts Loot = {};
    Amounts Debris = {};
    Units Repaired = {};
    std::int64_t MoonChance = 0;  ///< in percent
    std::int64_t MoonSize = 0;    ///< 0: none has formed
    double Supremacy = 0;         ///< before which the defender fled; 0: nobody fled
    /// The honour that each side earns, the attackers' under true.
    std::map<bool, std::int64_t> Honour = {};
};

/// Lets a fleet attack, and with it all of its union. Afterwards their ships and cargo are what is left of them. When
/// the defender flees and the fleet is told to turn back then, nobody fights.
Assault Attack(World& world, Flight& flight);

/// A battle in deep space against ships that stay behind there.
Battle FightInSpace(World& world, Flight& flight, std::int64_t enemyId, const Units& enemies);

}  // namespace zorna::practice
