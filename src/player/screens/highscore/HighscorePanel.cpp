#include "player/screens/highscore/HighscorePanel.h"

#include "api/staticdata/StaticSettingsModel.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/Highscores.h"
#include "core/formatting/Markup.h"
#include "player/controllers/HighscoreController.h"
#include "player/models/HighscoreModel.h"
#include "player/models/PlayerModel.h"
#include "player/records/HighscoreAdt.h"
#include "social/controllers/IgnoredPlayersController.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/cells/lists/Pagination.h"
#include "ui/choices/dropdowns/DataDropdown.h"
#include "ui/choices/tabs/TabView.h"
#include "ui/scrolling/ScrollRectExtensions.h"

namespace zorna {
namespace {

bool IsOwn(const HighscoreFace& shown, const PlayerModel& own) {
    const auto& player = own.Player().Value();
    return shown.IsOfAlliance() ? own.IsBelongingToAlliance(shown.Offer.Id)
                                : player && shown.Person.ProfileId == player->PlatformUserId;
}

}  // namespace

void HighscorePanel::UpdateHeader(BaseHeader& header) {
    ShowBasicHeader(header, {"HeaderPanel.Highscore", {NameInText(m_player->Name()->NameWithoutFlag())}});
}

void HighscorePanel::OnCreated() {
    m_list->LoadWith([this] { return Fetch(); });
}

void HighscorePanel::OnEnabled() {
    m_tabs->Select(static_cast<std::int64_t>(m_model->Ranking.Value()));
    OfferCategories();
    m_ignored->UpdateIgnoredPlayers();
    m_pager->OnChosen().Subscribe([this](int page) { Load(page); }).WhileEnabled(this);
    m_categories->ActiveItem
        .Subscribe([this](const std::optional<DataDropdown::Item>& chosen) {
            if (chosen) {
                ChooseCategory(*m_categories->GetAdditionalData<HighscoreSubType>(chosen->Index));
            }
        })
        .WhileEnabled(this);
}

void HighscorePanel::OnDisabled() {
    m_page = 0;
    m_rows.Show({});
}

void HighscorePanel::OfferCategories() {
    const auto& rules = m_rules->Settings.Value();
    const bool hasTrophies =
        rules && rules->Features.AvatarsSupported() && m_model->Ranking.Value() == RankingType::Player;
    m_categories->Clear();
    for (const HighscoreSubType category : GetValues<HighscoreSubType>()) {
        const bool isThere = IsAvatarType(category)     ? hasTrophies
                             : IsLifeformType(category) ? m_rules->IsLifeformEnabled().Value()
                                                        : category != HighscoreSubType::Unknown;
        if (isThere) {
            m_categories->AddKey(GetLocaKey(category), {}, {}, category);
        }
    }
    m_categories->Select<HighscoreSubType>(m_model->SelectedHighScoreSubType.Value());
}

void HighscorePanel::ChooseRanking(int ranking) {
    if (ranking == static_cast<int>(m_model->Ranking.Value())) {
        return;
    }
    m_model->Ranking = static_cast<RankingType>(ranking);
    m_tabs->Select(ranking);
    // Alliances win no trophies.
    if (IsAvatarType(m_model->SelectedHighScoreSubType.Value())) {
        m_model->SelectedHighScoreSubType = HighscoreSubType::Total;
    }
    OfferCategories();
    Load(0);
}

void HighscorePanel::ChooseCategory(HighscoreSubType category) {
    if (category != m_model->SelectedHighScoreSubType.Value()) {
        m_model->SelectedHighScoreSubType = category;
        Load(0);
    }
}

void HighscorePanel::Load(std::int64_t page) {
    m_page = page;
    if (page > 0) {
        // The next tap counts from here, also when it is faster than the answer.
        m_pager->SetPage(static_cast<int>(page));
    }
    m_rows.Show({});
    // The empty list would still be on its way there when the next rows come.
    m_list->SetNormalizedPosition(1, 1);
    page > 0 ? m_list->LoadPage() : m_list->Reload();
}

Observable<SuccessOrError<HighscoreAdt>> HighscorePanel::Fetch() {
    const HighscoreSubType category = m_model->SelectedHighScoreSubType.Value();
    const bool isOfPlayers = m_model->Ranking.Value() == RankingType::Player;
    const auto& alliance = m_player->Alliance().Value();
    const std::int64_t self = isOfPlayers ? m_player->PlayerId().Value() : alliance ? alliance->Id : 0;
    const std::int64_t searched = m_page == 0 ? self : 0;
    const std::int64_t page = std::max<std::int64_t>(m_page, 1);
    auto fetched = isOfPlayers ? m_highscores->FetchHighscore(PlayersPerPage, page, searched, category)
                               : m_highscores->FetchAllianceHighscore(PlayersPerPage, page, searched, category);
    return fetched.Map([=, this](const SuccessOrError<HighscoreAdt>& result) {
        if (result.IsSuccess()) {
            ShowPage(result.Success(), isOfPlayers ? RankingType::Player : RankingType::Alliance);
        }
        return result;
    });
}

void HighscorePanel::ShowPage(const HighscoreAdt& page, RankingType ranking) {
    const bool isGlobal = m_model->SelectedHighScoreSubType.Value() == HighscoreSubType::GlobalTrophies;
    const bool isNew = m_rows.rowCount() == 0;
    std::vector<HighscoreFace> faces;
    int ownRow = -1;
    m_longestPoints.clear();
    for (const HighScoreResult& result : page.Results) {
        HighscoreFace face(result, ranking);
        m_longestPoints = face.Points.size() > m_longestPoints.size() ? face.Points : m_longestPoints;
        face.Person.IsGlobal = isGlobal;
        face.IsMe = IsOwn(face, *m_player);
        if (face.IsMe) {
            ownRow = static_cast<int>(faces.size());
            face.Offer.Actions.clear();
        }
        faces.push_back(std::move(face));
    }
    emit PageChanged();
    m_rows.Show(std::move(faces));
    m_pager->SetPages(static_cast<int>(std::max<std::int64_t>(page.Pages.Total, 1)));
    m_pager->SetPage(static_cast<int>(page.Pages.Current));
    if (isNew && ownRow >= 0) {
        ScrollRectExtensions::FocusOnRow(*m_list, ownRow);
    }
}

}  // namespace zorna

#include "moc_HighscorePanel.cpp"
