#pragma once

#include "ui/navigation/panels/PanelConfig.h"

namespace zorna {

class Container;

/// What a feature brings into the game: the services of its own, and its screens with their looks, places and names.
struct Feature {
    void (*Bind)(Container& services) = nullptr;
    std::vector<PanelConfig> Panels;
};

// A file each, beside this one. Features.cpp lists them.
Feature AccountFeature();
Feature EventsFeature();
Feature FleetFeature();
Feature GalaxyFeature();
Feature MessagesFeature();
Feature PlanetFeature();
Feature PlayerFeature();
Feature ShopFeature();
Feature SocialFeature();

/// Binds what all of them bring.
void InstallFeatures(Container& services);

}  // namespace zorna
