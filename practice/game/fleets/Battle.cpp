#include "practice/game/fleets/Battle.h"

#include <algorithm>
#include <cmath>

#include "practice/game/planets/Orders.h"
#include "practice/game/planets/Prices.h"

namespace zorna::practice {
namespace {

constexpr std::size_t kMostRounds = 6;

double SumOfValues(const Units& units, const char* value, const std::map<int, double>& drills = {}) {
    double sum = 0;
    for (const auto& [id, amount] : units) {
        const auto drill = drills.find(id);
        const double times = drill == drills.end() ? 1 : 1 + drill->second;
        sum += static_cast<double>(amount) * times * TechnologyOf(id).Values.value(value, 0.0);
    }
    return sum;
}

double SumOfSide(const Battle& battle, bool areAttackers, const char* value) {
    double sum = 0;
    for (const Fighter& fighter : battle.Fighters) {
        sum += fighter.IsAttacker == areAttackers
                   ? SumOfValues(fighter.Left, value, fighter.Drills) * (1 + fighter.Bonus)
                   : 0;
    }
    return sum;
}

std::int64_t CountOfSide(const Battle& battle, bool areAttackers) {
    std::int64_t count = 0;
    for (const Fighter& fighter : battle.Fighters) {
        count += fighter.IsAttacker == areAttackers ? SumOf(fighter.Left) : 0;
    }
    return count;
}

/// The share of its opponents that a side destroys; shields take a part of each shot.
double Shoot(const Battle& battle, bool areAttackers, Volley& shots, Volley& shields) {
    constexpr double kHull = 0.1;
    const double strength = SumOfSide(battle, areAttackers, "baseAttackStrength");
    const double absorbed = std::min(SumOfSide(battle, !areAttackers, "baseShieldStrength"), strength / 3);
    const double hulls = kHull * SumOfSide(battle, !areAttackers, "baseStructuralIntegrity");
    shots.Strength = std::llround(strength);
    shots.Hits = CountOfSide(battle, areAttackers);
    shields.Absorbed = std::llround(absorbed);
    return hulls > 0 ? std::min((strength - absorbed) / hulls, 1.0) : 0;
}

}  // namespace

Units Fighter::Lost() const {
    Units lost = Before;
    Take(lost, Left);
    return lost;
}

bool Battle::HasWon(bool areAttackers) const {
    return CountOfSide(*this, areAttackers) > 0 && CountOfSide(*this, !areAttackers) == 0;
}

Units Battle::Lost(bool areAttackers) const {
    Units lost;
    for (const Fighter& fighter : Fighters) {
        if (fighter.IsAttacker == areAttackers) {
            Add(lost, fighter.Lost());
        }
    }
    return lost;
}

Battle Fight(std::vector<Fighter> fighters) {
    Battle battle{.Fighters = std::move(fighters)};
    for (Fighter& fighter : battle.Fighters) {
        std::erase_if(fighter.Before, [](const auto& unit) { return unit.second < 1; });
        fighter.Left = fighter.Before;
    }
    while (CountOfSide(battle, true) > 0 && CountOfSide(battle, false) > 0 && battle.Rounds.size() < kMostRounds) {
        Round round;
        const double defendersHit = Shoot(battle, true, round.Attackers, round.Defenders);
        const double attackersHit = Shoot(battle, false, round.Defenders, round.Attackers);
        for (Fighter& fighter : battle.Fighters) {
            for (auto& [id, amount] : fighter.Left) {
                const double share = fighter.IsAttacker ? attackersHit : defendersHit;
                amount -= std::llround(static_cast<double>(amount) * share);
            }
            round.Left.push_back(fighter.Left);
        }
        battle.Rounds.push_back(std::move(round));
    }
    return battle;
}

double Supremacy(const Units& strong, const Units& weak) {
    return SumOfValues(strong, "baseStructuralIntegrity") / std::max(SumOfValues(weak, "baseStructuralIntegrity"), 1.0);
}

Amounts WorthOf(const Units& units) {
    Amounts worth;
    for (const auto& [id, amount] : units) {
        for (const auto& [resource, price] : PriceOf(TechnologyOf(id))) {
            worth[resource] += price * static_cast<double>(amount);
        }
    }
    return worth;
}

}  // namespace zorna::practice
