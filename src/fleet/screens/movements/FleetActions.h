#pragma once

#include <vector>

#include "core/streams/ReactiveProperty.h"
#include "ui/navigation/toasts/ToldOperations.h"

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

    /// The fleets for which an order is under way.
    const ReactiveProperty<std::vector<std::int64_t>>& UnderWay() const { return m_underWay; }
    bool IsUnderWay(std::int64_t fleetId) const;

private:
    template <class R>
    void Send(std::int64_t fleetId, const Observable<R>& operation, Localizable done = {});

    FleetController& m_fleets;
    ConversationController& m_conversations;
    const PlayerModel& m_player;
    SendFleetViewModel& m_sending;
    IPanelControl& m_panels;
    ModalFactory& m_modals;
    const StaticSettingsModel& m_settings;
    ReactiveProperty<std::vector<std::int64_t>> m_underWay;
};

}  // namespace zorna
