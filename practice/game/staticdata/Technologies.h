#pragma once

#include <vector>

#include "practice/endpoints/Answer.h"
#include "practice/game/staticdata/Text.h"

namespace zorna::practice {

/// One line of the catalogue of technologies. What it leaves out follows from its kind.
struct Technology {
    int Id;
    std::string QualifiedName;
    Text Name;
    Text Does;
    std::vector<int> Needs = {};  ///< the later in the list, the higher the levels that are needed
    std::string Page = {};
    std::vector<std::string> SubTypes = {};
    std::vector<std::string> Places = {"planet"};
    Json Values = Json::object();  ///< the base values of a unit
    std::string Type = {};
    int Lifeform = 0;
    Json Effect = Json::object();  ///< members of its level table, with null in place of the percentage
    int Share = 0;                 ///< the percentage that each level adds
    bool Saves = false;            ///< whether it takes that of what the levels before have left
};
using Technologies = std::vector<Technology>;

/// The level that a technology needs of another one, by the place of that in the list.
constexpr std::int64_t NeededLevel(std::size_t place) { return 2 * static_cast<std::int64_t>(place) + 1; }

Technologies Buildings();
Technologies Researches();
Technologies Ships();
Technologies Defences();
Technologies LifeformTechnologies();

const Technologies& AllTechnologies();

/// Whether a player can send it anywhere.
bool CanFly(const Technology& technology);

/// Whether the player chooses how hard the technology works.
bool HasWorkload(const Technology& technology);

/// All technologies as they travel.
Json TechnologiesIn(const std::string& locale);

}  // namespace zorna::practice
