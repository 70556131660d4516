#pragma once

#include "core/streams/Subscription.h"
#include "core/values/SemanticVersion.h"

namespace zorna {

enum class PanelEnum : std::int32_t;

class Greetings;
class IConfigurationProvider;
class IPanelControl;
class IPreferences;
class ModalFactory;
class SignalBus;
class TechnologyModel;
class TutorialModel;

/// What was new once, each a bit of what the device remembers.
enum class FeatureIntroductionType { None = 0, DevelopmentMenuNavigation = 1, SecondShipyard = 2 };

/// Shows a new feature once, when the player comes to the screen where it lives. To a newcomer everything is new: he is
/// not interrupted before he has finished the first chapter.
class FeatureShowcase {
public:
    FeatureShowcase(SignalBus& signalBus, IPanelControl& panels, const TechnologyModel& technologies,
        const TutorialModel& tutorial, const IConfigurationProvider& configuration, IPreferences& preferences,
        Greetings& greetings, ModalFactory& modals);

    /// Whether a feature is still news in this version of the app.
    static bool CanShowFeatureShowcase(FeatureIntroductionType type, const SemanticVersion& app);

private:
    void Follow();
    void CheckShowFeatureShowcaseDialog();
    void Show(FeatureIntroductionType type);
    bool IsAt(PanelEnum panel) const;

    IPanelControl& m_panels;
    const TechnologyModel& m_technologies;
    const TutorialModel& m_tutorial;
    IPreferences& m_preferences;
    Greetings& m_greetings;
    ModalFactory& m_modals;
    std::optional<SemanticVersion> m_version;
    Lifetime m_lifetime;
};

}  // namespace zorna
