#include "app/features/Features.h"

#include "core/container/Container.h"

namespace zorna {
namespace {

constexpr Feature (*kFeatures[])() = {
    AccountFeature,
    AllianceFeature,
    EventsFeature,
    FleetFeature,
    GalaxyFeature,
    IntroductionFeature,
    LifeformsFeature,
    MerchantsFeature,
    MessagesFeature,
    PlanetFeature,
    PlayerFeature,
    ShopFeature,
    SocialFeature,
};

}  // namespace

void InstallFeatures(Container& services) {
    auto panels = std::make_shared<PanelList>();
    auto widgets = std::make_shared<WidgetList>();
    for (const auto make : kFeatures) {
        const Feature feature = make();
        if (feature.Bind != nullptr) {
            feature.Bind(services);
        }
        panels->Panels.insert(panels->Panels.end(), feature.Panels.begin(), feature.Panels.end());
        widgets->Widgets.insert(widgets->Widgets.end(), feature.Widgets.begin(), feature.Widgets.end());
    }
    services.Bind<PanelList>([panels] { return panels; });
    services.Bind<WidgetList>([widgets] { return widgets; });
}

}  // namespace zorna
