#pragma once

#include "alliance/records/AllianceResponses.h"
#include "ui/navigation/toasts/ToldOperations.h"

namespace zorna {

class AllianceController;
class AllianceModel;
class IPanelControl;
class ModalFactory;
class PlayerModel;
class TextDrafts;

/// What the player does to his alliance and its members. What cannot be taken back is asked first.
class AllianceActions final : public ToldOperations {
public:
    AllianceActions(AllianceController& alliances, const AllianceModel& model, const PlayerModel& player,
        IPanelControl& panels, TextDrafts& drafts, ModalFactory& modals, ToolTipController& toasts)
        : ToldOperations(toasts)
        , m_alliances(alliances)
        , m_model(model)
        , m_player(player)
        , m_panels(panels)
        , m_drafts(drafts)
        , m_modals(modals) {}

    /// Tells why one of the alliance's pages could not be loaded, and leads back to the screen before.
    void GoBack(const Localizable& problem);

    // After each of these orders the player comes to his home world, unless he has gone elsewhere meanwhile.
    void Leave();
    void Dissolve();
    void HandOver(const std::vector<StatusPlayer>& candidates);

    /// Takes back the player's own application.
    Observable<Unit> Withdraw();
    Observable<Unit> Process(const ApplicationResult& application, ApplicationAction action);

    void ChangeRank(const AllianceMember& member);
    void Kick(const AllianceMember& member);

    void DeleteRank(const RankResult& rank);

private:
    std::string AllianceName() const;
    std::function<void()> GoHome() const;

    AllianceController& m_alliances;
    const AllianceModel& m_model;
    const PlayerModel& m_player;
    IPanelControl& m_panels;
    TextDrafts& m_drafts;
    ModalFactory& m_modals;
    /// The last change of a member's rank.
    Subscription m_ranking;
};

}  // namespace zorna
