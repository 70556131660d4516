#pragma once

#include "practice/game/UnixTime.h"
#include "practice/game/galaxy/Place.h"
#include "practice/game/planets/Amounts.h"

namespace zorna::practice {

/// The missions that the server knows by name; the others only by number.
enum MissionId {
    kAttack = 1,
    kUnionAttack = 2,
    kTransport = 3,
    kDeployment = 4,
    kHolding = 5,
    kEspionage = 6,
    kColonization = 7,
    kRecycling = 8,
    kMoonDestruction = 9,
    kMissiles = 10,
    kExpedition = 15,
    kDiscovery = 18,
};

enum class Leg { Leave, Hold, Return };

/// A fleet under way, whoever sent it.
struct Flight {
    std::int64_t Id = 0;
    std::int64_t OwnerId = 0;
    int Mission = kTransport;
    Spot From = {};
    Spot To = {};
    Units Ships = {};
    Amounts Cargo = {};
    std::int64_t UnionId = 0;
    std::vector<std::string> LootFirst{"metal", "crystal", "deuterium", "food"};
    bool FleesWithDefender = false;
    int PrimaryTarget = 0;  ///< the defence that missiles hit first

    Moment Start{};
    Moment Arrival{};
    Moment Departure{};  ///< from the target; later than the arrival when the fleet stays there
    Moment Home{};
    Leg Now = Leg::Leave;

    /// When the present leg of the fleet ends.
    Moment NextStop() const { return Now == Leg::Leave ? Arrival : Now == Leg::Hold ? Departure : Home; }
    /// False for a fleet that stays where it arrives.
    bool ComesBack() const {
        return Mission != kDeployment && Mission != kMissiles && (Mission != kColonization || SumOf(Ships) > 1);
    }
    /// Sets all times of the fleet for a way that begins now.
    void Schedule(Moment now, std::chrono::seconds way, std::chrono::seconds stay = {}) {
        Start = now;
        Arrival = Start + way;
        Departure = Arrival + stay;
        Home = Departure + way;
    }
};

}  // namespace zorna::practice
