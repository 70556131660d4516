#include "alliance/screens/overview/AllianceOverview.h"

#include "alliance/controllers/AllianceController.h"
#include "alliance/models/AllianceModel.h"
#include "alliance/screens/AllianceActions.h"
#include "alliance/screens/overview/MemberFace.h"
#include "core/results/ResultStreams.h"
#include "core/streams/Combine.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/cells/places/IGalaxyWindow.h"
#include "ui/people/PeopleActions.h"

namespace zorna {

AllianceOverview::AllianceOverview(QQuickItem* parent)
    : AllianceSection(parent)
    , m_rows([](const AllianceMember& member) { return member.Player.Id; },
          [this](const AllianceMember& member) {
              return QVariant::fromValue(MemberFace(member, GetName(m_model->Ranks().Value(), member.RankId)));
          }) {}

bool AllianceOverview::IsActivatable() const { return m_model->HasAlliance.Value(); }

void AllianceOverview::OnCreated() {
    m_list->LeaveWith([this](const Localizable& problem) { m_actions->GoBack(problem); });
    m_list->LoadWith([this] {
        // The members are read together with the player's rank, without which he still sees his alliance.
        m_alliances->UpdatePlayerRank();
        return WhenAll(m_alliances->UpdateInformation(), m_alliances->UpdateRanks()).Map([](const auto& answers) {
            return AsOne(answers);
        });
    });
}

void AllianceOverview::OnEnabled() {
    WhenAny(m_model->Information, m_model->Ranks(), m_model->Members, m_model->PlayerRank)
        .Subscribe([this](Unit) { Show(); })
        .WhileEnabled(this);
}

void AllianceOverview::Show() {
    const auto& ranks = m_model->Ranks().Value();
    const auto& information = m_model->Information.Value();
    if (!information) {
        m_summary = {};
    } else if (information->IsSuccess()) {
        m_summary = AllianceSummary(information->Success(), GetName(ranks, information->Success().OwnRankId));
    }
    const auto& members = m_model->Members.Value();
    m_hasMembers =
        m_model->HasPermission(RankResult::Options::SeeMemberList) && IsSuccess(members) && !members->Success().empty();
    m_canLeave = m_model->PlayerRank.Value() && !m_model->HasFlag(RankResult::Flag::Founder);
    m_rows.Show(m_hasMembers && m_isUnfolded ? members->Success() : AllianceMembers());
    emit Changed();
}

void AllianceOverview::SetUnfolded(bool isUnfolded) {
    if (std::exchange(m_isUnfolded, isUnfolded) != isUnfolded) {
        Show();
    }
}

void AllianceOverview::Leave() { m_actions->Leave(); }

void AllianceOverview::ChangeRank(int row) {
    m_rows.With(row, [this](const AllianceMember& member) { m_actions->ChangeRank(member); });
}

void AllianceOverview::ShowHome(int row) {
    m_rows.With(row, [](const AllianceMember& member) {
        if (member.SpaceObject) {
            IGalaxyWindow::Current().Show(member.SpaceObject->Coordinates);
        }
    });
}

void AllianceOverview::Write(int row) {
    m_rows.With(row, [this](const AllianceMember& member) {
        m_people->Write(member.Player.Id, member.Player.Name.NameWithoutFlag());
    });
}

void AllianceOverview::Kick(int row) {
    m_rows.With(row, [this](const AllianceMember& member) { m_actions->Kick(member); });
}

}  // namespace zorna

#include "moc_AllianceOverview.cpp"
