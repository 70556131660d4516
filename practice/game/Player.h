#pragma once

#include <set>
#include <string>

#include "practice/endpoints/Answer.h"

namespace zorna::practice {

struct Seat;

Json NewPlayer();

// How many orders a queue takes, how many planets the player can have, and how many fleets can be under way. The record
// says how many without research, officers and class.
std::int64_t BuildListSlots(const Seat& seat);
std::int64_t PlanetSlots(const Seat& seat);
std::int64_t FleetSlots(const Seat& seat);
std::int64_t ExpeditionSlots(const Seat& seat);

struct PlayerState {
    /// The player's record as it travels, so that a test can change any part: `Record["alliance"] = nullptr`.
    Json Record = NewPlayer();
    /// The names of other players.
    std::set<std::string> TakenNames{"Commander Orion"};
    /// The price of a new name in Dide Zizara.
    std::int64_t NamePrice = 0;

    std::int64_t Id() const { return Record.at("id"); }
    std::string Name() const { return Record.at("name"); }
    std::int64_t DarkMatter() const { return AmountOf(kDarkMatter); }
    std::int64_t Honour() const { return AmountOf(kHonour); }
    void FindDarkMatter(std::int64_t amount) { Gain(kDarkMatter, "found", amount); }
    void BuyDarkMatter(std::int64_t amount) { Gain(kDarkMatter, "bought", amount); }
    /// Takes honour away when there are less than no points.
    void EarnHonour(std::int64_t points) { Gain(kHonour, "found", points); }
    /// Takes dark matter from the player, first what he has found.
    void PayDarkMatter(std::int64_t amount);

private:
    /// The places of what no planet holds, among the record's resources.
    enum { kDarkMatter, kHonour };
    std::int64_t AmountOf(int resource) const;
    void Gain(int resource, const char* how, std::int64_t amount);
};

}  // namespace zorna::practice
