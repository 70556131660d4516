#include "galaxy/screens/search/UniverseSearchPanel.h"

#include <algorithm>

#include "core/localization/ILocalizationProvider.h"
#include "core/time/AcrossPauses.h"
#include "galaxy/controllers/SearchController.h"
#include "galaxy/records/SearchResults.h"
#include "player/models/PlayerModel.h"
#include "social/controllers/BuddiesController.h"
#include "social/models/BuddiesModel.h"
#include "ui/cells/Faces.h"
#include "ui/choices/tabs/TabView.h"
#include "ui/kit/buttons/WaitableButton.h"
#include "ui/kit/components/Injects.h"
#include "ui/people/PeopleActions.h"

namespace zorna {
namespace {

const Injects<UniverseSearchPanel> kInjects;

constexpr int kShortestTerm = 3;
constexpr std::int32_t kMostResults = 100;

}  // namespace

void UniverseSearchPanel::InjectDependencies(SearchController& searches, PeopleActions& people,
    BuddiesController& buddies, const BuddiesModel& requests, const PlayerModel& player) {
    m_searches = &searches;
    m_people = &people;
    m_buddies = &buddies;
    m_requests = &requests;
    m_player = &player;
}

void UniverseSearchPanel::UpdateHeader(BaseHeader& header) { ShowBasicHeader(header, {"Generic.Search"}); }

void UniverseSearchPanel::OnCreated() {
    BaseSubPanel::OnCreated();
    connect(this, &UniverseSearchPanel::TermChanged, this, [this] { m_searchButton->SetInteractable(CanSearch()); });
    m_searchButton->SetInteractable(CanSearch());
}

void UniverseSearchPanel::OnEnabled() {
    BaseSubPanel::OnEnabled();
    m_isLoading = false;
    m_tabs->Select(static_cast<std::int64_t>(m_kind));
    m_requests->BuddyRequestsSent().Subscribe([this](const auto&) { MarkAsked(); }).WhileEnabled(this);
    m_buddies->UpdateBuddyRequests(BuddyRequestType::Sent);
}

void UniverseSearchPanel::MarkAsked() {
    const auto& requests = m_requests->BuddyRequestsSent().Value();
    for (QVariant& result : m_results) {
        auto face = result.value<SearchResultFace>();
        face.IsAsked = std::ranges::any_of(requests, [&](const auto& each) { return each.Player.Id == face.Id; });
        result = QVariant::fromValue(face);
    }
    emit Changed();
}

bool UniverseSearchPanel::CanSearch() const { return m_term.size() >= kShortestTerm; }

void UniverseSearchPanel::ChooseKind(int kind) {
    m_kind = static_cast<UniverseSearchTypes>(kind);
    m_tabs->Select(kind);
    Search();
}

template <std::invocable Load, class F>
void UniverseSearchPanel::Follow(Load search, F facesOf) {
    m_searching = FirstAcrossPauses(std::move(search)).Subscribe([this, facesOf](const auto& found) {
        m_isLoading = false;
        m_isAnswered = found.has_value();
        m_hasFailed = found && !found->IsSuccess();
        if (IsSuccess(found)) {
            m_results = facesOf(found->Success());
        } else if (found) {
            m_problem = QString::fromStdString(ILocalizationProvider::Current().Localize(found->LocalizedError()));
        }
        MarkAsked();
    });
    m_searching.WhileEnabled(this);
}

void UniverseSearchPanel::Search() {
    const QString term = m_term.trimmed();
    if (!CanSearch() || term.isEmpty()) {
        return;
    }
    m_term = term;
    emit TermChanged();
    m_lastTerm = term.toStdString();
    SearchAgain();
}

void UniverseSearchPanel::SearchAgain() {
    // Only the newest search fills the list.
    m_searching.Dispose();
    m_results.clear();
    m_isLoading = true;
    m_isAnswered = false;
    m_hasFailed = false;
    emit Changed();
    if (m_kind == UniverseSearchTypes::Player) {
        Follow([this] { return m_searches->SearchPlayer(m_lastTerm, kMostResults); },
            [](const auto& players) { return Faces<SearchResultFace>(players); });
    } else if (m_kind == UniverseSearchTypes::SpaceObject) {
        Follow([this] { return m_searches->SearchPlanet(m_lastTerm, kMostResults); },
            [](const auto& planets) { return Faces<SearchResultFace>(planets); });
    } else {
        Follow([this] { return m_searches->SearchAlliance(m_lastTerm, kMostResults); },
            [this](const Search::AllianceSearchResult& page) {
                QVariantList faces;
                for (const AllianceSearchResult& alliance : page.Results) {
                    SearchResultFace face(alliance);
                    face.CanApply = !m_player->HasAlliance();
                    faces.append(QVariant::fromValue(face));
                }
                return faces;
            });
    }
}

SearchResultFace UniverseSearchPanel::At(int result) const { return m_results.at(result).value<SearchResultFace>(); }

void UniverseSearchPanel::Write(int result) {
    const SearchResultFace found = At(result);
    m_people->Write(found.Id, found.Name);
}

void UniverseSearchPanel::Ask(int result) {
    const SearchResultFace found = At(result);
    m_people->AskToBeBuddies(found.Id, found.Name);
}

void UniverseSearchPanel::Apply(int result) {
    const SearchResultFace found = At(result);
    m_people->Apply(found.Id, found.Name);
}

}  // namespace zorna

#include "moc_UniverseSearchPanel.cpp"
