#pragma once

#include "core/streams/ReactiveProperty.h"
#include "ui/navigation/toasts/ToldOperations.h"
#include "ui/scrolling/BusyRows.h"

namespace zorna {

class ConversationController;
class FleetController;
class IPanelControl;
class ModalFactory;
class PlayerModel;
class SendFleetViewModel;
class StaticSettingsModel;
struct FleetOperation;

/// What the player does with fleets under way. His orders go on while the fleets' rows are out of sight.
class FleetActions final : public ToldOperations {
public:
    FleetActions(FleetController& fleets, ConversationController& conversations, const PlayerModel& player,
        SendFleetViewModel& sending, IPanelControl& panels, ModalFactory& modals, ToolTipController& toasts,
        const StaticSettingsModel& settings)
        : ToldOperations(toasts)
        , m_fleets(fleets)
        , m_conversations(conversations)
        , m_player(player)
        , m_sending(sending)
        , m_panels(panels)
        , m_modals(modals)
        , m_settings(settings) {}

    void Recall(std::int64_t fleetId);
    // To the other player, at whichever end of the journey he is
    void Spy(const FleetOperation& fleet);
    void WriteMessage(const FleetOperation& fleet);
    /// Founds, changes or joins a union with this fleet.
    void OpenUnion(const FleetOperation& fleet);
    bool CanOpenUnion(const FleetOperation& fleet) const;

    /// Whether the fleet is being called back.
    bool IsBusy(std::int64_t fleetId) const { return m_busy.Contains(fleetId); }
    /// Whether probes are being sent to the fleet's owner.
    bool IsSpying(std::int64_t fleetId) const { return m_spied.Contains(fleetId); }
    Observable<Unit> OnBusyChanged() const { return m_busyChanged; }

private:
    FleetController& m_fleets;
    ConversationController& m_conversations;
    const PlayerModel& m_player;
    SendFleetViewModel& m_sending;
    IPanelControl& m_panels;
    ModalFactory& m_modals;
    const StaticSettingsModel& m_settings;
    ReactiveProperty<Unit> m_busyChanged;
    BusyRows<> m_busy{[this] { m_busyChanged.SetValueAndNotify({}); }};
    BusyRows<> m_spied{[this] { m_busyChanged.SetValueAndNotify({}); }};
};

}  // namespace zorna
