#pragma once

#include "core/streams/Subscription.h"
#include "core/values/SemanticVersion.h"

namespace zorna {

class Greetings;
class IConfigurationProvider;
class IPanelControl;
class IPreferences;
class ModalFactory;
class SignalBus;
class TechnologyModel;

/// What was new once, each a bit of what the device remembers.
enum class FeatureIntroductionType { None = 0, DevelopmentMenuNavigation = 1, SecondShipyard = 2 };

/// Shows a new feature once, when the player comes to the screen where it lives.
class FeatureShowcase {
public:
    FeatureShowcase(SignalBus& signalBus, IPanelControl& panels, const TechnologyModel& technologies,
        const IConfigurationProvider& configuration, IPreferences& preferences, Greetings& greetings,
        ModalFactory& modals);

    /// Whether a feature is still news in this version of the app.
    static bool CanShowFeatureShowcase(FeatureIntroductionType type, const SemanticVersion& app);

private:
    void Follow();
    void CheckShowFeatureShowcaseDialog();
    void Show(FeatureIntroductionType type);

    IPanelControl& m_panels;
    const TechnologyModel& m_technologies;
    IPreferences& m_preferences;
    Greetings& m_greetings;
    ModalFactory& m_modals;
    std::optional<SemanticVersion> m_version;
    Lifetime m_lifetime;
};

}  // namespace zorna
