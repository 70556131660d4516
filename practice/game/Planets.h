#pragma once

#include "practice/endpoints/Answer.h"

namespace zorna::practice {

struct PlanetState {
    /// The one that lives on all planets; null: none has been chosen.
    Json Lifeform = {{"id", 1}, {"tiers", Json::array()}};
    /// What there is on every planet, as it travels.
    Json Resources = {
        {{"resource", "metal"}, {"amount", 1241500}, {"production", 32400}, {"storageCapacity", 2000000}},
        {{"resource", "crystal"}, {"amount", 842300}, {"production", 18100}, {"storageCapacity", 1820000}},
        {{"resource", "deuterium"}, {"amount", 300000}, {"production", 9200}, {"storageCapacity", 300000}},
        {{"resource", "energy"}, {"amount", 1204}, {"production", 9800}, {"consumption", 8596}},
    };
};

}  // namespace zorna::practice
