#pragma once

#include <map>
#include <string>
#include <vector>

#include "practice/endpoints/Answer.h"
#include "practice/game/UnixTime.h"
#include "practice/game/galaxy/Place.h"
#include "practice/game/lifeforms/TechTree.h"
#include "practice/game/planets/Amounts.h"

namespace zorna::practice {

/// What is being built, or waits for its turn.
struct Order {
    struct Task {
        std::int64_t Amount = 1;  ///< the level that it leads to, or the number of units
        std::chrono::seconds Duration{0};
        Amounts Paid = {};
    };
    std::int64_t Id = 0;
    int Technology = 0;
    std::string Mode;
    int PlanetId = 0;
    Task Work;
    Moment Start{};
    Moment End{};
    std::int64_t Delivered = 0;
    bool WasAccelerated = false;
};
using Queue = std::vector<Order>;

struct Buff {
    std::string Item;
    Moment End;
};

/// A planet or a moon of the player.
struct Planet {
    int Id = 0;
    Json Record = Json::object();  ///< its name, place and looks, as they travel
    int Fields = 0;                ///< without those that buildings make ready
    int Lifeform = 0;              ///< 0: none has been chosen
    Units Has = {};
    Amounts Stock = {};
    std::map<int, int> Workloads = {};  ///< in percent, by technology; 100 where there is none
    std::map<std::string, Queue> Queues = {};
    std::vector<Buff> Buffs = {};
    /// The field of wrecks as it travels; null: none.
    Json WreckField = nullptr;
    Json RepairOrder = nullptr;
    Json Relocation = nullptr;
    /// What the move has cost that is under way; 0: one of those that are free.
    std::int64_t MovePrice = 0;
    /// Those who have left with their lifeform, and come back with it.
    std::map<int, double> PeopleAway = {};
    /// What the people of the planet research, and since when they live there.
    TechTree Tree = TreeOf(Lifeform, Has);
    Moment SettledAt{};

    bool IsMoon() const { return Record.at("type") == "moon"; }
    Spot Where() const { return {Record.at("coordinates"), Record.at("type")}; }
    std::int64_t Level(int technology) const {
        const auto found = Has.find(technology);
        return found == Has.end() ? 0 : found->second;
    }
};

}  // namespace zorna::practice
