#include "fleet/screens/unions/UnionModal.h"

#include "core/results/ResultStreams.h"
#include "core/streams/FirstOrNone.h"
#include "fleet/controllers/UnionController.h"
#include "fleet/controllers/UnionResponses.h"
#include "galaxy/controllers/SearchController.h"
#include "galaxy/records/SearchResults.h"
#include "player/models/PlayerModel.h"
#include "social/controllers/BuddiesController.h"
#include "social/models/BuddiesModel.h"
#include "ui/cells/people/PersonFace.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/kit/buttons/WaitableButton.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

constexpr int kMinNameLength = 3;
constexpr int kMaxNameLength = 20;

}  // namespace

void UnionModal::OnCreated() { m_members = UnionMembers(m_player->PlayerId().Value()); }

UnionModal& UnionModal::SetFleet(std::int64_t fleetId) {
    m_fleet = fleetId;
    return *this;
}

UnionModal& UnionModal::SetUnion(std::optional<std::int64_t> unionId) {
    m_union = unionId;
    return *this;
}

void UnionModal::Show() {
    SetTitle(m_union ? "UnionModal.Edit" : "UnionModal.Create");
    m_name->SetMinTextLength(kMinNameLength);
    m_name->SetMaxTextLength(kMaxNameLength);
    connect(m_search, &FormInput::Submitted, m_searchButton, &Pressable::Click);
    m_name->OnValueChanged().Subscribe([this](const std::string&) { Update(); }).AddTo(Lasting());
    m_isUnknown = m_union.has_value();
    if (m_isUnknown) {
        ReadUnion();
    } else {
        m_name->SetValue("CU" + std::to_string(m_fleet));
    }
    m_buddiesModel->Buddies()
        .Subscribe([this](const std::vector<Buddy>& buddies) {
            m_members.AddBuddies(buddies);
            Update();
        })
        .AddTo(Lasting());
    FirstOrNone(m_buddies->UpdateBuddies())
        .Subscribe([this](const std::optional<BuddiesResponse>& result) {
            if (result && !result->IsSuccess()) {
                m_toasts->ShowError(*result);
            }
        })
        .AddTo(Lasting());
    BaseModalWindow::Show();
}

/// Saving names all members again, so the present ones have to be read first.
void UnionModal::ReadUnion() {
    BusyUntil(*m_saveButton, FirstOrNone(m_unions->GetUnion(*m_union)),
        [this](const std::optional<OwnedUnionResponse>& response) {
            m_isUnknown = !IsSuccess(response);
            if (!m_isUnknown) {
                if (m_name->GetValue().empty()) {
                    m_name->SetValue(response->Success().Name);
                }
                m_members.SetMembers(response->Success().Members);
            } else if (response) {
                m_toasts->ShowError(*response);
            }
            Update();
        })
        .AddTo(Lasting());
}

QVariantList UnionModal::Members() const {
    QVariantList members;
    for (const UnionMembers::Row& row : m_members.Rows()) {
        PersonFace person(PlayerName(row.Buddy.Name, row.Language.GetWmLanguage()), {});
        person.SetPosition(row.Buddy.HighscorePosition).SetActivity(row.Buddy.Activity);
        if (row.Buddy.Alliance) {
            person.SetAlliance(row.Buddy.Alliance->Tag);
        }
        members.append(QVariantMap{{"person", QVariant::fromValue(person)}, {"selected", row.IsSelected},
            {"interactable", m_members.CanToggle(row)}});
    }
    return members;
}

void UnionModal::Update() {
    const auto length = QString::fromStdString(m_name->GetValue()).size();
    const auto count = static_cast<std::int64_t>(m_members.Count());
    m_selectionHeader->Localize(
        "UnionModal.CreateUnion.Members", {m_isUnknown ? TextParameter("?") : TextParameter(count + 1)});
    const bool isComplete = length >= kMinNameLength && length <= kMaxNameLength && count > 0;
    m_saveButton->SetInteractable(m_isUnknown || isComplete);
    m_faces = Members();
    emit MembersChanged();
}

void UnionModal::Toggle(int member) {
    m_members.Toggle(static_cast<std::size_t>(member));
    Update();
}

void UnionModal::Search() {
    const std::string name = m_search->GetValue();
    if (name.empty()) {
        return;
    }
    BusyUntil(*m_searchButton, m_searches->SearchPlayer(name, 1), [this, name](const auto& result) {
        if (!result.IsSuccess()) {
            m_toasts->ShowError(result);
            return;
        }
        for (const PlayerSearchResult& found : result.Success()) {
            const Player& player = found.Player;
            m_members.Add({.Id = player.Id,
                              .Name = player.Name.NameWithoutFlag(),
                              .Alliance = player.Alliance,
                              .HighscorePosition = player.Highscore ? player.Highscore->Position : -1},
                player.Name.Language());
        }
        // The player may have typed the next name already.
        if (m_search->GetValue() == name) {
            m_search->SetValue("");
        }
        Update();
    }).AddTo(Lasting());
}

void UnionModal::Save() {
    if (m_isUnknown) {
        ReadUnion();
        return;
    }
    const std::string name = m_name->GetValue();
    const auto ids = m_members.SelectedIds();
    const auto saving =
        m_union ? m_unions->ModifyUnion(*m_union, name, ids) : m_unions->CreateUnion(m_fleet, name, ids);
    BusyUntil(*m_saveButton, saving, [this](const StartUnionResponse& response) {
        if (response.IsSuccess()) {
            Close();
        }
    }).AddTo(Lasting());
    // The player hears of a refusal also when he has closed the dialog.
    ShowTooltipOnError(saving).UntilItEnds();
}

}  // namespace zorna

#include "moc_UnionModal.cpp"
