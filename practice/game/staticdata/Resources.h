#pragma once

#include <string>
#include <vector>

#include "practice/game/staticdata/Text.h"

namespace zorna::practice {

/// One line of the catalogue of resources.
struct Resource {
    std::string Type;
    Text Name;
    bool IsOnPlanets = false;
    /// In metal, for merchants. Whatever has a value is mined, shipped and taken by attackers.
    double Value = 0;
    /// The building that stores it, where that is the same for everybody.
    int Storage = 0;
};

/// In the order that players know them in.
const std::vector<Resource>& AllResources();
/// The names of those with a value.
const std::vector<std::string>& MinedResources();
/// Null when there is none of that name.
const Resource* FindResource(const std::string& type);

}  // namespace zorna::practice
