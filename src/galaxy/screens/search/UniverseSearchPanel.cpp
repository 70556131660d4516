#include "galaxy/screens/search/UniverseSearchPanel.h"

#include "core/enums/Galaxy.h"
#include "core/streams/FirstOrNone.h"
#include "galaxy/controllers/SearchController.h"
#include "galaxy/records/SearchResults.h"
#include "ui/cells/Faces.h"
#include "ui/choices/tabs/TabView.h"
#include "ui/kit/buttons/WaitableButton.h"
#include "ui/kit/spoken/Foothold.h"
#include "ui/navigation/toasts/ToolTipController.h"
#include "ui/people/FoundAlliance.h"

namespace zorna {
namespace {

constexpr int kShortestTerm = 3;
constexpr std::int32_t kMostResults = 100;

}  // namespace

void UniverseSearchPanel::OnCreated() {
    connect(this, &UniverseSearchPanel::TermChanged, this, [this] {
        m_searchButton->SetInteractable(CanSearch());
        m_leadsReaders = false;
        // That nothing was found is said of the word that was searched for, and not of the next one.
        if (m_isAnswered && m_results.isEmpty()) {
            m_isAnswered = false;
            emit Changed();
        }
    });
    m_searchButton->SetInteractable(CanSearch());
}

void UniverseSearchPanel::OnEnabled() {
    m_tabs->Select(static_cast<std::int64_t>(m_kind));
    if (m_isLoading) {
        // The player left the screen before the answer came, so the search is asked again.
        SearchAgain();
    }
}

bool UniverseSearchPanel::CanSearch() const { return m_term.size() >= kShortestTerm; }

void UniverseSearchPanel::ChooseKind(int kind) {
    m_kind = static_cast<UniverseSearchTypes>(kind);
    m_tabs->Select(kind);
    // The old results go even if nothing can be searched for yet, so that nobody takes players for alliances.
    Clear();
    Search();
    m_leadsReaders = false;
}

void UniverseSearchPanel::Clear() {
    // Only the newest search fills the list.
    m_searching.Dispose();
    m_results.clear();
    m_showsAlliances = m_kind == UniverseSearchTypes::Alliances;
    m_isLoading = false;
    m_isAnswered = false;
    emit Changed();
}

template <class R, class F>
void UniverseSearchPanel::Follow(const Observable<R>& search, F facesOf) {
    m_searching = FirstOrNone(search).Subscribe([this, facesOf](const auto& found) {
        m_isLoading = false;
        m_isAnswered = IsSuccess(found);
        if (m_isAnswered) {
            m_results = facesOf(found->Success());
        } else if (found) {
            m_toasts->ShowError(*found);
        }
        emit Changed();
        if (m_isAnswered && m_leadsReaders) {
            Foothold::Change({.Next = m_outcome});
        }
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
    m_leadsReaders = true;
    SearchAgain();
}

void UniverseSearchPanel::SearchAgain() {
    Clear();
    m_isLoading = true;
    emit Changed();
    if (m_kind == UniverseSearchTypes::Player) {
        Follow(m_searches->SearchPlayer(m_lastTerm, kMostResults),
            [](const auto& players) { return Faces<SearchResultFace>(players); });
    } else if (m_kind == UniverseSearchTypes::SpaceObject) {
        Follow(m_searches->SearchPlanet(m_lastTerm, kMostResults),
            [](const auto& planets) { return Faces<SearchResultFace>(planets); });
    } else {
        Follow(m_searches->SearchAlliance(m_lastTerm, kMostResults),
            [](const Search::AllianceSearchResult& page) { return Faces<FoundAlliance>(page.Results); });
    }
}

}  // namespace zorna

#include "moc_UniverseSearchPanel.cpp"
