#pragma once

#include <set>
#include <string>

#include "practice/endpoints/Answer.h"

namespace zorna::practice {

struct World;

Json NewPlayer();

// How many can be under way: the record says how many without research, officers and class.
std::int64_t FleetSlots(const World& world);
std::int64_t ExpeditionSlots(const World& world);

struct PlayerState {
    /// As it travels, so that a test can change any part: `Record["alliance"] = nullptr`.
    Json Record = NewPlayer();
    /// Of other players.
    std::set<std::string> TakenNames{"Commander Orion"};
    /// Of a new name, in Dide Zizara.
    std::int64_t NamePrice = 0;

    std::int64_t Id() const { return Record.at("id"); }
    std::string Name() const { return Record.at("name"); }
    std::int64_t DarkMatter() const;
    void FindDarkMatter(std::int64_t amount) { Gain("found", amount); }
    void BuyDarkMatter(std::int64_t amount) { Gain("bought", amount); }
    /// First what was found.
    void PayDarkMatter(std::int64_t amount);

private:
    void Gain(const char* how, std::int64_t amount);
};

}  // namespace zorna::practice
