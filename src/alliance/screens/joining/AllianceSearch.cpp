#include "alliance/screens/joining/AllianceSearch.h"

#include "alliance/models/AllianceModel.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/streams/FirstOrNone.h"
#include "galaxy/controllers/SearchController.h"
#include "galaxy/records/SearchResults.h"
#include "ui/cells/Faces.h"
#include "ui/inputs/fields/SearchInputField.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/kit/buttons/WaitableButton.h"
#include "ui/people/FoundAlliance.h"

namespace zorna {
namespace {

constexpr int kShortestTerm = 3;
constexpr int kLongestTerm = 30;
constexpr std::int32_t kMostResults = 100;

}  // namespace

bool AllianceSearch::IsActivatable() const { return !m_model->HasAlliance.Value(); }

bool AllianceSearch::CanSearch() const { return m_term.size() >= kShortestTerm && m_term.size() <= kLongestTerm; }

void AllianceSearch::OnCreated() {
    connect(this, &AllianceSearch::TermChanged, this, [this] { m_searchButton->SetInteractable(CanSearch()); });
    m_searchButton->SetReason({"Reason.TextLength", {std::int64_t{kShortestTerm}, std::int64_t{kLongestTerm}}});
    m_searchButton->SetInteractable(CanSearch());
}

void AllianceSearch::OnEnabled() {
    m_searchField->Clear();
    m_results.clear();
    m_isAnswered = m_hasFailed = false;
    m_model->PendingApplication.Subscribe([this](const auto&) { emit Changed(); }).WhileEnabled(this);
}

// The look reads this before the services are there.
bool AllianceSearch::IsApplying() const { return m_model != nullptr && m_model->PendingApplication.Value(); }

void AllianceSearch::Search() {
    if (!CanSearch()) {
        return;
    }
    m_results.clear();
    m_isAnswered = m_hasFailed = false;
    emit Changed();
    const auto search = FirstOrNone(m_searches->SearchAlliance(m_term.toStdString(), kMostResults));
    m_searching = BusyUntil(*m_searchButton, search, [this](const auto& found) {
        m_isAnswered = found.has_value();
        m_hasFailed = found && !found->IsSuccess();
        if (IsSuccess(found)) {
            m_results = Faces<FoundAlliance>(found->Success().Results);
        } else if (found) {
            m_problem = QString::fromStdString(ILocalizationProvider::Current().Localize(found->LocalizedError()));
        }
        emit Changed();
    });
    m_searching.WhileEnabled(this);
}

}  // namespace zorna

#include "moc_AllianceSearch.cpp"
