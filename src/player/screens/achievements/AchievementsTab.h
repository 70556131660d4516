#pragma once

#include <map>

#include "player/screens/achievements/AchievementFace.h"
#include "ui/kit/components/Component.h"
#include "ui/navigation/panels/IBackTargetOverrideable.h"
#include "ui/scrolling/RecordRows.h"

namespace zorna {

class AchievementActions;
class AchievementController;
class AchievementsModel;
class FilterGroup;
class IPanelControl;
class LoadedList;
class LocalizedDropdown;
class ModalFactory;
class PlayerProfileModel;
class SearchInputField;
class ToolTipController;

/// All that the player has achieved and can still achieve, with filters above the list.
class AchievementsTab : public Component, public IBackTargetOverrideable {
    Q_OBJECT
    QML_NAMED_ELEMENT(AchievementsTabBase)
    Q_PROPERTY(zorna::FilterGroup* types MEMBER m_types)
    Q_PROPERTY(zorna::LocalizedDropdown* progress MEMBER m_progress)
    Q_PROPERTY(zorna::SearchInputField* search MEMBER m_search)
    // A list for each look of rows; one of them is in sight.
    Q_PROPERTY(zorna::LoadedList* achievements MEMBER m_achievements)
    Q_PROPERTY(zorna::LoadedList* titles MEMBER m_titles)
    Q_PROPERTY(zorna::LoadedList* pictures MEMBER m_pictures)
    Q_PROPERTY(List shown READ Shown NOTIFY ShownChanged)
    Q_PROPERTY(bool searching MEMBER m_isSearching NOTIFY SearchingChanged)
    /// With an `achievementFace` each.
    Q_PROPERTY(QAbstractItemModel* achievementRows READ AchievementRows CONSTANT)
    /// The starred achievements above the other lists, with an `achievementFace` each.
    Q_PROPERTY(QAbstractItemModel* starredRows READ StarredRows CONSTANT)
    /// With a `taskFace` each.
    Q_PROPERTY(QAbstractItemModel* titleRows READ TitleRows CONSTANT)
    /// Each row has as many `taskFace` as there are `columns`.
    Q_PROPERTY(QAbstractItemModel* pictureRows READ PictureRows CONSTANT)
    Q_PROPERTY(int columns MEMBER m_columns WRITE SetColumns)

public:
    enum List { Achievements, Titles, Pictures };
    Q_ENUM(List)

    /// Opens the search box, or moves the cursor there.
    Q_INVOKABLE void ShowSearch();
    Q_INVOKABLE void ChooseTier(int row, int tier);
    Q_INVOKABLE void ToggleStar(const QString& task);
    Q_INVOKABLE void Wear(const QString& task);
    /// Shows what a task gives.
    Q_INVOKABLE void ShowReward(const QString& task);

    /// A step back ends the search first.
    bool CanNavigateBack() const override { return !m_isSearching || !IsEnabledInHierarchy(); }
    void OnNavigateBack() override { EndSearch(); }

signals:
    void ShownChanged();
    void SearchingChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    struct Row {
        Achievements::Achievement Achievement;
        std::vector<bool> Fits;
        std::size_t Tier = 0;
        bool IsPinned = false;
        bool IsFirst = false;
        bool IsLast = false;
    };
    using RowId = std::pair<bool, std::int64_t>;

    QAbstractItemModel* AchievementRows() { return &m_achievementRows; }
    QAbstractItemModel* StarredRows() { return &m_starredRows; }
    QAbstractItemModel* TitleRows() { return &m_titleRows; }
    QAbstractItemModel* PictureRows() { return &m_pictureRows; }
    void SetColumns(int columns);

    /// Leads back and tells why, as there is nothing to show.
    void LeaveFor(const Localizable& problem);
    void EndSearch();
    List Shown() const;
    AchievementRewardType WantedReward() const;
    void OfferTypes();
    void ChangeType(const std::string& type);
    void ShowTasks();
    void ShowAchievements();
    bool Fits(const Achievements::Task& task) const;
    std::size_t TierOf(const Row& row) const;
    AchievementFace FaceOf(const Row& row) const;
    TaskFace FaceOf(const Achievements::Task& task) const;

    Service<AchievementController> m_controller{this};
    Service<const AchievementsModel> m_model{this};
    Service<AchievementActions> m_actions{this};
    Service<PlayerProfileModel> m_profile{this};
    Service<ModalFactory> m_modals{this};
    Service<ToolTipController> m_toasts{this};
    Service<IPanelControl> m_panels{this};
    FilterGroup* m_types = nullptr;
    LocalizedDropdown* m_progress = nullptr;
    SearchInputField* m_search = nullptr;
    LoadedList* m_achievements = nullptr;
    LoadedList* m_titles = nullptr;
    LoadedList* m_pictures = nullptr;
    RecordRows<Row, RowId> m_achievementRows{[](const Row& row) { return RowId(row.IsPinned, row.Achievement.Id); },
        [this](const Row& row) { return QVariant::fromValue(FaceOf(row)); }};
    /// What stands above the titles and the pictures.
    RecordRows<Row, RowId> m_starredRows{[](const Row& row) { return RowId(row.IsPinned, row.Achievement.Id); },
        [this](const Row& row) { return QVariant::fromValue(FaceOf(row)); }};
    RecordRows<TaskFace, QString> m_titleRows{&TaskFace::Id};
    /// Each row has as many faces as there are columns.
    RecordRows<QVariantList> m_pictureRows;
    std::string m_type;
    /// The tiers that the player has chosen himself, where another one shows otherwise.
    std::map<RowId, std::size_t> m_tiers;
    int m_columns = 3;
    bool m_isSearching = false;
    /// While the tab opens, all that it follows reports its state. The rows are shown only once after that.
    bool m_isOpening = false;
};

}  // namespace zorna
