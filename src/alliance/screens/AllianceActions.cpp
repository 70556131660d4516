#include "alliance/screens/AllianceActions.h"

#include <fmt/format.h>

#include <QPointer>

#include "alliance/controllers/AllianceController.h"
#include "alliance/models/AllianceModel.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/panels/AlliancePanels.h"
#include "core/formatting/Markup.h"
#include "core/localization/WordTables.h"
#include "player/models/PlayerModel.h"
#include "player/models/TextDrafts.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/GenericInputTextModal.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/modals/SelectionModal.h"

namespace zorna {
namespace {

constexpr int kLongestReason = 5000;

}  // namespace

std::string AllianceActions::AllianceName() const {
    const auto& alliance = m_player.Alliance().Value();
    return alliance ? alliance->Name.ToString() : "";
}

std::function<void()> AllianceActions::GoHome() const {
    return m_panels.WhileHere(
        [&panels = m_panels] { panels.GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld, PanelEnum::Unknown); });
}

void AllianceActions::GoBack(const Localizable& problem) {
    m_toasts.ShowError(problem);
    m_panels.Leave(Game_Alliance);
}

void AllianceActions::Leave() {
    const auto goHome = GoHome();
    if (auto* question = m_modals.Create<GenericYesNoModal>(false)) {
        question->SetContentLocaKey("Alliance.LeaveQuestion", {AllianceName()});
        question->SetDestructive();
        question->Ask(
            [this, goHome] { return Tell(m_alliances.LeaveAlliance(), [goHome](const auto&) { goHome(); }); });
    }
}

void AllianceActions::Dissolve() {
    const auto goHome = GoHome();
    if (auto* question = m_modals.Create<GenericYesNoModal>(false)) {
        question->SetContentLocaKey("Alliance.Management.Option.DeleteAlliance", {AllianceName()});
        question->SetDestructive();
        question->Ask(
            [this, goHome] { return Tell(m_alliances.DeleteAlliance(), [goHome](const auto&) { goHome(); }); });
    }
}

void AllianceActions::HandOver(const std::vector<StatusPlayer>& candidates) {
    const auto goHome = GoHome();
    auto* choice = candidates.empty() ? nullptr : m_modals.Create<SelectionModal>();
    if (choice == nullptr) {
        return;
    }
    std::vector<SelectionValue> options;
    for (const StatusPlayer& candidate : candidates) {
        options.emplace_back(candidate.Id, candidate.Name.NameWithoutFlag());
    }
    choice->SetHeader(WordTables::Text("Alliance.Management.Option.HandOver.Headline"))
        .SetConfirmButtonText(WordTables::Text("General.Save"))
        .SetSelectedValue(options.front())
        .SetOptions(options)
        .SetConfirmAction([this, goHome](const SelectionValue& chosen) {
            Tell(m_alliances.HandoverAlliance(*chosen.As<std::int64_t>()), [this, goHome](const auto&) {
                m_toasts.ShowInfoForKey("Alliance.Management.Handover.Success");
                goHome();
            });
        })
        .Show();
}

Observable<Unit> AllianceActions::Withdraw() {
    return Tell(m_alliances.CancelApplication(), {"LOCA_ALLY_CANCEL_APPLICATION"});
}

Observable<Unit> AllianceActions::Process(const ApplicationResult& application, ApplicationAction action) {
    return Tell(m_alliances.ProcessApplication(application.Id, action),
        [this, action, name = NameInText(application.Player.ToString())](const auto&) {
            if (action == ApplicationAction::Accept) {
                m_toasts.Say({"Alliance.Message.AllyJoin.Content", {name, name, AllianceName()}});
            }
        });
}

void AllianceActions::ChangeRank(const AllianceMember& member) {
    auto* choice = m_modals.Create<SelectionModal>();
    if (choice == nullptr) {
        return;
    }
    std::vector<SelectionValue> options;
    for (const RankResult& rank : m_model.Ranks().Value()) {
        options.emplace_back(rank.Id, rank.Name);
    }
    choice->SetHeader(WordTables::Text("LOCA_NETWORK_ASSIGN_RANK", {NameInText(member.Player.Name.NameWithoutFlag())}))
        .SetConfirmButtonText(WordTables::Text("FleetPresetsEdit.Save"))
        .SetSelectedValue({member.RankId, ""})
        .SetOptions(std::move(options))
        .SetConfirmAction([this, id = member.Player.Id](const SelectionValue& chosen) {
            const std::int64_t rank = *chosen.As<std::int64_t>();
            const auto& members = m_model.Members.Value();
            // A rank that is still being sent does not stand in the list yet.
            if (!m_ranking.IsDisposed() || !IsSuccess(members) || !HasRank(members->Success(), id, rank)) {
                m_ranking = Tell(m_alliances.ChangeMemberRank(id, rank)).Subscribe([](Unit) {});
            }
        })
        .Show();
}

void AllianceActions::Kick(const AllianceMember& member) {
    if (auto* letter = m_modals.Create<GenericInputTextModal>()) {
        letter->SetHeaderText("LOCA_NETWORK_ALLY_KICK_MEMBER", {NameInText(member.Player.Name.NameWithoutFlag())})
            .SetContentLocaKey("Generic.EnterReason")
            .SetYesButtonText("General.Send")
            .SetNoButtonText("Generic.Cancel")
            .ObserveInputLength(0, kLongestReason)
            .KeepIn(m_drafts, fmt::format("Kick/{}", member.Player.Id))
            .Ask([this, letter = QPointer(letter), id = member.Player.Id](const std::string& reason) {
                return Tell(
                    m_alliances.KickMember(id, reason), {"LOCA_ALLY_SUCCESS_KICK_USER"}, [letter](const Localizable&) {
                        // The letter closes also when the server has refused, and a toast says why.
                        if (letter != nullptr) {
                            letter->Close();
                        }
                        return false;
                    });
            });
    }
}

void AllianceActions::DeleteRank(const RankResult& rank) {
    if (auto* question = m_modals.Create<GenericYesNoModal>()) {
        question->SetContentLocaKey("Alliance.Management.Rank.DeleteModal", {NameInText(rank.Name)});
        question->SetDestructive();
        question->Ask([this, id = rank.Id] { return Tell(m_alliances.DeleteAllianceRank(id)); });
    }
}

}  // namespace zorna
