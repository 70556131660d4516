#include "practice/game/lifeforms/Gifts.h"

#include <algorithm>
#include <cmath>

#include "practice/World.h"
#include "practice/game/planets/Orders.h"

namespace zorna::practice {
namespace {

/// How much more a lifeform's technologies do for a player who has met it often.
double Knowledge(const Seat& seat, int lifeform) {
    for (const Json& known : seat.Player.Record.at("lifeforms").at("discovered")) {
        if (known.at("lifeformId") == lifeform) {
            return 1 + known.at("technologyBonusPercentage").get<double>() / 100;
        }
    }
    return 1;
}

/// Buildings serve while their lifeform lives there, research while it has a slot.
bool Serves(const Planet& planet, const Technology& technology) {
    return technology.Type == "lfresearch" ? planet.Tree.Holds(technology.Id) : technology.Lifeform == planet.Lifeform;
}

bool Concerns(const Json& gift, const Json& what) {
    const auto isMeant = [&](const Json& each) {
        return std::ranges::all_of(what.items(),
            [&](const auto& member) { return each.contains(member.key()) && each.at(member.key()) == member.value(); });
    };
    return !gift.is_array() || std::ranges::any_of(gift, isMeant);
}

double ShareAt(const Technology& technology, std::int64_t level) {
    const double share = technology.Share / 100.0;
    const auto levels = static_cast<double>(level);
    return technology.Saves ? std::min(1 - std::pow(1 - share, levels), 0.99) : share * levels;
}

}  // namespace

std::int64_t GiftAt(const Technology& technology, std::int64_t level) {
    return std::llround(100 * ShareAt(technology, level));
}

double GiftsOf(const Seat& seat, const Planet& planet, const std::string& gift, const Json& of) {
    double times = 1;
    double left = 1;
    for (auto known = planet.Has.upper_bound(10000); known != planet.Has.end(); ++known) {
        const Technology& technology = TechnologyOf(known->first);
        const auto found = technology.Effect.find(gift);
        if (found == technology.Effect.end() || !Serves(planet, technology) || !Concerns(*found, of)) {
            continue;
        }
        const double share = ShareAt(technology, known->second);
        const double knowledge = Knowledge(seat, technology.Lifeform);
        times += technology.Saves ? 0 : share * knowledge;
        left *= technology.Saves ? std::pow(1 - share, knowledge) : 1;
    }
    return times * left;
}

}  // namespace zorna::practice
