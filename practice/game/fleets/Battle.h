#pragma once

#include "practice/game/fleets/Flight.h"

namespace zorna::practice {

/// Everything of one player that takes part in a battle: a fleet, or what stands on the ground.
struct Fighter {
    bool IsAttacker = false;
    std::int64_t FleetId = 0;  ///< 0: the ground
    std::int64_t PlayerId = 0;
    Spot Home = {};
    double Bonus = 0;  ///< what research adds to its values
    /// What a kind of unit has learned beyond that.
    std::map<int, double> Drills = {};
    Units Before = {};
    Units Left = {};

    Units Lost() const;
};

/// What one side does in a round.
struct Volley {
    std::int64_t Strength = 0;
    std::int64_t Hits = 0;
    std::int64_t Absorbed = 0;  ///< by its shields
};

struct Round {
    Volley Attackers;
    Volley Defenders;
    /// The units that are left of each fighter, in the order of the fighters.
    std::vector<Units> Left;
};

struct Battle {
    std::vector<Fighter> Fighters;
    std::vector<Round> Rounds = {};

    bool HasWon(bool areAttackers) const;
    /// The lost units of one side.
    Units Lost(bool areAttackers) const;
};

/// Lets both sides fight until one has nothing left, but for six rounds at most.
Battle Fight(std::vector<Fighter> fighters);

/// How much stronger some units are than others.
double Supremacy(const Units& strong, const Units& weak);

/// Metal, crystal and deuterium that the units are worth.
Amounts WorthOf(const Units& units);

}  // namespace zorna::practice
