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
    /// The value in metal, for merchants. A resource with a value is mined, shipped and taken by attackers.
    double Value = 0;
    /// The building that stores the resource, if that is the same for everybody.
    int Storage = 0;
};

/// All resources, in the order that players know them in.
const std::vector<Resource>& AllResources();
/// The names of the resources with a value.
const std::vector<std::string>& MinedResources();
/// The resource of this name; null when there is none.
const Resource* FindResource(const std::string& type);

}  // namespace zorna::practice
