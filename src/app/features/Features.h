#pragma once

#include "ui/navigation/panels/PanelConfig.h"
#include "ui/widgets/WidgetData.h"

namespace zorna {

class Container;

/// What a feature brings into the game: the services of its own, its screens with their looks, places and names, and
/// what the player can put on the home screen.
struct Feature {
    void (*Bind)(Container& services) = nullptr;
    std::vector<PanelConfig> Panels;
    std::vector<WidgetData> Widgets;
};

// A file each, beside this one. A new feature has its folder with lines in src/CMakeLists.txt, its file here with a
// line in src/app/CMakeLists.txt, and a line in Features.cpp.
Feature AccountFeature();
Feature AllianceFeature();
Feature EventsFeature();
Feature FleetFeature();
Feature GalaxyFeature();
Feature IntroductionFeature();
Feature LifeformsFeature();
Feature MerchantsFeature();
Feature MessagesFeature();
Feature PlanetFeature();
Feature PlayerFeature();
Feature ShopFeature();
Feature SocialFeature();

/// Binds what all of them bring.
void InstallFeatures(Container& services);

}  // namespace zorna
