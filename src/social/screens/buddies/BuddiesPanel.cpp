#include "social/screens/buddies/BuddiesPanel.h"

#include <algorithm>

#include "core/enums/panels/GalaxyPanels.h"
#include "core/localization/WordTables.h"
#include "core/results/ResultStreams.h"
#include "core/streams/Combine.h"
#include "core/time/TimerWithFocus.h"
#include "player/models/PlayerModel.h"
#include "social/controllers/BuddiesController.h"
#include "social/controllers/IgnoredPlayersController.h"
#include "social/models/BuddiesModel.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/cells/places/IGalaxyWindow.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/toasts/ToolTipController.h"
#include "ui/people/PeopleActions.h"
#include "ui/scrolling/SwipeHintIndicator.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr Milliseconds kLookEach = 15s;
constexpr const char* kSwipeHintKey = "SwipeHint.BuddyRequest";

/// The row that stands in an empty part: it loads, has failed, or is empty, which only the server can say.
template <class Response>
PeopleRowFace NobodyIn(const Response& response, const char* emptyKey) {
    PeopleRowFace nobody;
    nobody.IsLoading = !response;
    nobody.Text = QString::fromStdString(WordTables::Text(
        !response               ? "List.Loading"
        : response->IsSuccess() ? emptyKey
                                : "List.Failed"));
    return nobody;
}

}  // namespace

void BuddiesPanel::OnCreated() {
    m_list->LoadWith([this] { return Load(); });
}

void BuddiesPanel::OnEnabled() {
    m_hasHinted = false;
    WhenAny(m_model->BuddiesResponse, m_model->ReceivedRequestsResponse, m_model->SentRequestsResponse,
        m_player->IgnoredPlayersResponse)
        .Subscribe([this](Unit) { ShowPeople(); })
        .WhileEnabled(this);
    TimerWithFocus(kLookEach, kLookEach)
        .Subscribe([this](std::int64_t) {
            // A look waits while there is no connection, and one that waits is enough.
            if (m_looking.IsDisposed()) {
                const auto type = m_showsSent ? BuddyRequestType::Sent : BuddyRequestType::Received;
                m_looking =
                    m_buddies->UpdateBuddyRequests(type).Subscribe([this](const BuddyRequestsResponse& response) {
                        if (!response.IsSuccess()) {
                            m_toasts->ShowError(response);
                        }
                    });
                m_looking.WhileEnabled(this);
            }
        })
        .WhileEnabled(this);
}

/// If several lists fail, the player reads the first error.
Observable<SuccessOrLocalizableError<>> BuddiesPanel::Load() {
    return WhenAll(m_buddies->UpdateBuddyRequests(BuddyRequestType::All), m_buddies->UpdateBuddies(),
        m_ignored->UpdateIgnoredPlayers())
        .Map([](const auto& results) { return AsOne(results); });
}

int BuddiesPanel::Received() const { return static_cast<int>(m_model->BuddyRequestsReceived()->size()); }
int BuddiesPanel::Sent() const { return static_cast<int>(m_model->BuddyRequestsSent()->size()); }

QVariant BuddiesPanel::FaceOf(const Row& row) const {
    PeopleRowFace face = row.Face;
    face.IsBusy = m_busy.Contains(row.Id);
    return QVariant::fromValue(face);
}

template <class Records, class Face>
void BuddiesPanel::AddPart(People& people, Kind head, const Records& records, const PeopleRowFace& nobody, Face face) {
    people.push_back({{head, 0}, PeopleRowFace(head)});
    for (const auto& record : records) {
        const auto [id, shown] = face(record);
        people.push_back({{shown.RowKind, id}, shown});
    }
    if (records.empty()) {
        people.push_back({{nobody.RowKind, static_cast<std::int64_t>(head)}, nobody});
    }
}

void BuddiesPanel::ShowPeople() {
    People people;
    const auto& requests = m_showsSent ? m_model->BuddyRequestsSent() : m_model->BuddyRequestsReceived();
    const auto& response = m_showsSent ? m_model->SentRequestsResponse : m_model->ReceivedRequestsResponse;
    AddPart(people, Kind::RequestsHead, requests.Value(), NobodyIn(response.Value(), "Buddies.NoRequests"),
        [](const BuddyRequest& request) { return std::pair(request.Id, PeopleRowFace(request)); });
    AddPart(people, Kind::BuddiesHead, m_model->Buddies().Value(),
        NobodyIn(m_model->BuddiesResponse.Value(), "Buddies.Nobody"),
        [](const Buddy& buddy) { return std::pair(buddy.Id, PeopleRowFace(buddy)); });
    AddPart(people, Kind::IgnoredHead, m_player->IgnoredPlayers().Value(),
        NobodyIn(m_player->IgnoredPlayersResponse.Value(), "Buddies.NobodyIgnored"), [](const IgnoredPlayer& ignored) {
            return std::pair(ignored.Player.Id, PeopleRowFace(Kind::Ignored, PersonFace(ignored.Player)));
        });
    // The hint stands beside the date of the first request. One without words has none, but a button in its place.
    const PeopleRowFace& first = people[1].Face;
    const bool hasRoomForHint = first.CanReport && !first.Date.isEmpty();
    m_rows.Show(std::move(people));
    emit Changed();
    if (!hasRoomForHint) {
        m_swipeHint->Hide();
    }
    const bool hidesSomething = std::ranges::any_of(
        requests.Value(), [](const BuddyRequest& request) { return PeopleRowFace(request).CanReport; });
    if (hidesSomething && IsEnabledInHierarchy() && !std::exchange(m_hasHinted, true)) {
        m_toasts->ShowTutorialTip("Buddy.Request.TutorialTip");
        if (hasRoomForHint) {
            m_swipeHint->Show(kSwipeHintKey, SwipeDirection::Left);
        }
    }
}

void BuddiesPanel::ShowRequests(bool showsSent) {
    m_showsSent = showsSent;
    ShowPeople();
}

void BuddiesPanel::FindFriends() { Panels().GoTo(Game_SearchUniverse); }

void BuddiesPanel::Order(int row, Observable<Unit> (PeopleActions::*order)(std::int64_t)) {
    m_rows.With(
        row, [this, order](const Row& shown) { m_busy.Await(shown.Id, (m_people.Get()->*order)(shown.Id.second)); });
}

void BuddiesPanel::Accept(int row) {
    m_rows.With(row, [this](const Row& shown) {
        m_busy.Await(shown.Id, m_people->Accept(shown.Id.second, shown.Face.Person.Name.toStdString()));
    });
}
void BuddiesPanel::Decline(int row) { Order(row, &PeopleActions::Decline); }
void BuddiesPanel::Withdraw(int row) { Order(row, &PeopleActions::Withdraw); }
void BuddiesPanel::Report(int row) { Order(row, &PeopleActions::ReportRequest); }
void BuddiesPanel::StopIgnoring(int row) { Order(row, &PeopleActions::StopIgnoringSilently); }

void BuddiesPanel::WithBuddy(int row, const std::function<void(const Buddy&)>& use) const {
    m_rows.With(row, [&](const Row& shown) {
        const auto& buddies = m_model->Buddies().Value();
        if (const auto buddy = std::ranges::find(buddies, shown.Id.second, &Buddy::Id); buddy != buddies.end()) {
            use(*buddy);
        }
    });
}

void BuddiesPanel::Write(int row) {
    WithBuddy(row, [this](const Buddy& buddy) { m_people->Write(buddy.Id, buddy.Name); });
}
void BuddiesPanel::Remove(int row) {
    WithBuddy(row, [this](const Buddy& buddy) { m_people->RemoveBuddy(buddy.Id, buddy.Name); });
}
void BuddiesPanel::ShowHome(int row) {
    WithBuddy(row, [](const Buddy& buddy) {
        if (buddy.SpaceObject) {
            IGalaxyWindow::Current().Show(buddy.SpaceObject->Coordinates);
        }
    });
}

}  // namespace zorna

#include "moc_BuddiesPanel.cpp"
