#include "introduction/screens/showcase/FeatureShowcase.h"

#include <algorithm>

#include "core/configuration/IConfigurationProvider.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/panels/PlanetPanels.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/storage/IPreferences.h"
#include "core/streams/Combine.h"
#include "introduction/screens/showcase/FeatureShowcaseModal.h"
#include "planet/models/TechnologyModel.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/Greetings.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {
namespace {

constexpr const char* kShown = "FeatureShowcase";

struct Feature {
    FeatureIntroductionType Type;
    /// The version that brought the feature, and for how many more minor versions it is shown; without a threshold in
    /// all.
    std::int32_t Major;
    std::int32_t Minor;
    std::optional<std::int32_t> Threshold;
    PanelEnum ShowOnPanel;
    const char* TitleKey;
};

/// A new feature that is worth a word gets a line here, and its pictures in `FeatureShowcaseModal`.
constexpr Feature kFeatures[] = {
    {FeatureIntroductionType::DevelopmentMenuNavigation, 6, 0, 3, PanelEnum::Game_HomePlanet_Overview_HomeWorld,
        "FeatureIntroduction.Navigation.Title"},
    {FeatureIntroductionType::SecondShipyard, 6, 0, std::nullopt, Game_HomePlanet_Overview_Shipyard,
        "FeatureIntroduction.SecondShipyard.Title"},
};

const Feature& FeatureOf(FeatureIntroductionType type) { return *std::ranges::find(kFeatures, type, &Feature::Type); }

}  // namespace

FeatureShowcase::FeatureShowcase(SignalBus& signalBus, IPanelControl& panels, const TechnologyModel& technologies,
    const IConfigurationProvider& configuration, IPreferences& preferences, Greetings& greetings, ModalFactory& modals)
    : m_panels(panels)
    , m_technologies(technologies)
    , m_preferences(preferences)
    , m_greetings(greetings)
    , m_modals(modals)
    , m_version(SemanticVersion::TryParse(configuration.Config()->AppVersion)) {
    signalBus.Subscribe<AllDataLoaded>([this](const AllDataLoaded&) { Follow(); }).AddTo(m_lifetime);
}

void FeatureShowcase::Follow() {
    WhenAny(m_panels.CurrentSubPanelType(), m_technologies.Technologies())
        .Subscribe([this](Unit) { CheckShowFeatureShowcaseDialog(); })
        .AddTo(m_lifetime);
}

bool FeatureShowcase::CanShowFeatureShowcase(FeatureIntroductionType type, const SemanticVersion& app) {
    const Feature& feature = FeatureOf(type);
    return !feature.Threshold || (app.Major == feature.Major && app.Minor >= feature.Minor &&
                                     app.Minor <= feature.Minor + *feature.Threshold);
}

void FeatureShowcase::CheckShowFeatureShowcaseDialog() {
    const auto shown = m_preferences.Get<std::int64_t>(kShown);
    for (const Feature& feature : kFeatures) {
        const bool isKnown = (shown & static_cast<std::int64_t>(feature.Type)) != 0;
        const bool isThere =
            feature.Type != FeatureIntroductionType::SecondShipyard || m_technologies.HasSecondShipyard();
        if (!isKnown && isThere && m_version && CanShowFeatureShowcase(feature.Type, *m_version) &&
            m_panels.CurrentSubPanelType()->Contains(feature.ShowOnPanel)) {
            Show(feature.Type);
            return;
        }
    }
}

void FeatureShowcase::Show(FeatureIntroductionType type) {
    const char* title = FeatureOf(type).TitleKey;
    m_greetings.Add(Greetings::Kind::Showcase, title, [this, type, title]() -> ModalWindow* {
        // A player who has gone elsewhere meanwhile sees it when he comes back.
        const bool isThere = m_panels.CurrentSubPanelType()->Contains(FeatureOf(type).ShowOnPanel);
        auto* modal = isThere ? m_modals.Create<FeatureShowcaseModal>() : nullptr;
        if (modal == nullptr) {
            return nullptr;
        }
        // The feature counts as seen when the player closes the dialog.
        modal->OnHiding()
            .Subscribe([this, type](Unit) {
                m_preferences.Set(kShown, m_preferences.Get<std::int64_t>(kShown) | static_cast<std::int64_t>(type));
            })
            .AddTo(m_lifetime);
        modal->SetTitle(title).SetFeatureShowcaseType(type).Show();
        return modal;
    });
}

}  // namespace zorna
