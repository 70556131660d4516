#pragma once

#include "fleet/screens/widgets/OneTapFleets.h"
#include "ui/widgets/WidgetBase.h"

namespace zorna {

class ResourcesModel;
class SettingsModel;
class TechnologyModel;
class WidgetController;

/// A widget that sends a fleet with one tap, as the player has set it up for the planet. When that is not possible, a
/// tap shows what is wrong with it.
class FleetWidget : public WidgetBase {
public:
    struct Services {
        FleetController& Fleets;
        OneTapFleets& Sending;
        const WidgetController& Widgets;
        const PlanetModel& Planet;
        const ResourcesModel& Resources;
        const TechnologyModel& Technologies;
        const SettingsModel& Settings;
        ToolTipController& Toasts;
    };

    void RefreshWidget() override;
    bool HasAction() const override { return true; }
    void ActivateWidget() override;

protected:
    explicit FleetWidget(const Services& services)
        : m_with(services) {
        IsValid = false;
    }

    /// Reads what the player has set up. The text says what a tap does, or why it does nothing yet.
    struct Setup {
        Localizable Text;
        bool IsComplete = false;
        /// Something that the setup needs, such as the presets, is still being loaded.
        bool IsAwaited = false;
    };
    virtual Setup Read(OneTapFleets::Order& order) = 0;
    /// Tells at once and whenever what has been read is no longer up to date.
    virtual Observable<Unit> Changes() const;
    /// Whether there is the fuel for what the last check offers, where that is known before the tap.
    virtual bool HasFuelFor(const FleetCheckResult::SpeedResponse&) const { return true; }

    const Services& With() const { return m_with; }

private:
    void Update();
    void ShowText();
    bool IsOnVacation() const;
    void CheckTarget();
    /// Decides whether the fleet can fly, by what the server offers of its order.
    void Judge();

    Services m_with;
    OneTapFleets::Order m_order;
    /// The fleet that the server was asked about, as long as a change need not ask again.
    std::shared_ptr<const ISendFleetViewModel> m_asked;
    Setup m_setup;
    Subscription m_sending;
    bool m_isSending = false;
    /// The server has checked the fleet and does not offer what the player has set up.
    bool m_isImpossible = false;
    bool m_lacksFuel = false;
};

}  // namespace zorna
