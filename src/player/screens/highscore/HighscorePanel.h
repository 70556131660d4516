#pragma once

#include <QAbstractItemModel>

#include "core/results/Report.h"
#include "player/screens/highscore/HighscoreFace.h"
#include "ui/navigation/panels/BaseSubPanel.h"
#include "ui/scrolling/RecordRows.h"

namespace zorna {

class DataDropdown;
class HighscoreController;
class IgnoredPlayersController;
class LoadedList;
class Pagination;
class PlayerModel;
class StaticSettingsModel;
class TabView;
enum class HighscoreSubType;
struct HighscoreAdt;
struct HighscoreModel;

/// All players or all alliances in their order. It opens where the player stands.
class HighscorePanel : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LoadedList* list MEMBER m_list)
    Q_PROPERTY(zorna::Pagination* pager MEMBER m_pager)
    Q_PROPERTY(zorna::TabView* tabs MEMBER m_tabs)
    Q_PROPERTY(zorna::DataDropdown* categories MEMBER m_categories)
    /// With a `HighscoreFace` each.
    Q_PROPERTY(QAbstractItemModel* rows READ Rows CONSTANT)
    /// The longest points of the page. Each row leaves as much room for its points, so that all names look alike.
    Q_PROPERTY(QString longestPoints MEMBER m_longestPoints NOTIFY PageChanged)

public:
    static constexpr std::int64_t PlayersPerPage = 50;

    void UpdateHeader(BaseHeader& header) override;

    /// Chooses players or alliances by their `RankingType`.
    Q_INVOKABLE void ChooseRanking(int ranking);

signals:
    void PageChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    QAbstractItemModel* Rows() { return &m_rows; }
    void OfferCategories();
    void ChooseCategory(HighscoreSubType category);
    /// Loads a page; 0 stands for the one with the player, or with his alliance.
    void Load(std::int64_t page);
    Observable<SuccessOrError<HighscoreAdt>> Fetch();
    void ShowPage(const HighscoreAdt& page, RankingType ranking);

    Service<HighscoreController> m_highscores{this};
    Service<HighscoreModel> m_model{this};
    Service<const PlayerModel> m_player{this};
    Service<const StaticSettingsModel> m_rules{this};
    Service<IgnoredPlayersController> m_ignored{this};
    LoadedList* m_list = nullptr;
    Pagination* m_pager = nullptr;
    TabView* m_tabs = nullptr;
    DataDropdown* m_categories = nullptr;
    RecordRows<HighscoreFace, QString> m_rows{&HighscoreFace::Key};
    QString m_longestPoints;
    std::int64_t m_page = 0;
};

}  // namespace zorna
