#include "player/screens/achievements/AchievementsTab.h"

#include <algorithm>

#include "core/enums/EnumTexts.h"
#include "core/enums/panels/PlayerPanels.h"
#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"
#include "player/controllers/AchievementController.h"
#include "player/models/AchievementsModel.h"
#include "player/models/PlayerProfileModel.h"
#include "player/screens/achievements/AchievementActions.h"
#include "player/screens/achievements/AvatarsRewardModal.h"
#include "ui/cells/lists/FilterGroup.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/choices/dropdowns/LocalizedDropdown.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

using Achievements::Achievement;

/// The choices of the filter, in the order in which the player sees them.
enum ProgressFilter { All, Unfinished, Completed };

/// The choice that a task stands under; each season has its own.
std::string TypeId(const Achievements::Task& task) {
    return ToEnumMemberString(task.Type) + (task.Season ? std::to_string(task.Season->Number) : "");
}

/// The words by which a search finds the task.
std::string WordsOf(const Achievements::Task& task) {
    const Title* title = task.Reward ? task.Reward->GetTitle() : nullptr;
    return task.Name + "\n" + task.Description + (title != nullptr ? title->Name : "");
}

const std::vector<Achievements::Task>& ListOf(const AchievementsModel::Tasks& tasks) {
    static const std::vector<Achievements::Task> none;
    return tasks.Value() ? *tasks.Value() : none;
}

}  // namespace

void AchievementsTab::OnCreated() {
    for (LoadedList* list : {m_achievements, m_titles, m_pictures}) {
        list->LeaveWith([this](const Localizable& problem) { LeaveFor(problem); });
    }
    m_achievements->LoadWith([this] { return m_controller->UpdateProgress(); });
    m_titles->LoadWith([this] { return m_controller->UpdateAchievements(AchievementRewardType::Title); });
    m_pictures->LoadWith([this] { return m_controller->UpdateAchievements(WantedReward()); });
}

void AchievementsTab::LeaveFor(const Localizable& problem) {
    m_toasts->ShowError(problem);
    m_panels->Leave(Game_Player_Profile);
    // A kind that cannot be read would lead back each time, and hide the others.
    m_profile->SelectedAchievementTypeFilter = "";
}

void AchievementsTab::OnEnabled() {
    m_isOpening = true;
    EndSearch();
    m_progress->SetValueWithoutNotify(All);
    m_tiers.clear();
    ChangeType(m_profile->SelectedAchievementTypeFilter.Value());

    m_model->Progresses.Subscribe([this](const auto&) { OfferTypes(); }).WhileEnabled(this);
    m_profile->SelectedAchievementTypeFilter.Subscribe([this](const std::string& type) { m_types->Choose(type); })
        .WhileEnabled(this);
    m_types->Chosen().Subscribe([this](const std::string& type) { ChangeType(type); }).WhileEnabled(this);
    WhenAny(m_types->OnChanged(), m_progress->OnPicked())
        .Subscribe([this](Unit) {
            // The starred rows are not filtered.
            std::erase_if(m_tiers, [](const auto& chosen) { return !chosen.first.first; });
            ShowTasks();
            // What fits now begins with the first.
            m_achievements->SetNormalizedPosition(1, 1);
        })
        .WhileEnabled(this);
    m_actions->OnChanged().Subscribe([this](Unit) { ShowTasks(); }).WhileEnabled(this);
    m_isOpening = false;
    ShowTasks();
    if (!m_model->Progresses->has_value() && Shown() != Achievements) {
        // The choices above the list follow from the progress, so it is read for every list.
        FirstOrNone(m_controller->UpdateProgress())
            .Subscribe([this](const auto& result) {
                if (result && !IsSuccess(result)) {
                    LeaveFor(result->LocalizedError());
                }
            })
            .WhileEnabled(this);
    }
}

void AchievementsTab::OfferTypes() {
    std::vector<std::pair<AchievementType, FilterChoice>> found;
    if (const auto& progresses = m_model->Progresses.Value()) {
        found.emplace_back(AchievementType::Unlock, FilterChoice{"", Localize(AchievementType::Unlock)});
        for (const Achievement& achievement : *progresses) {
            for (const Achievements::Task& task : achievement.Tasks) {
                const std::pair type(task.Type, FilterChoice{TypeId(task), KindOf(task)});
                if (task.Type != AchievementType::None && std::ranges::find(found, type) == found.end()) {
                    found.push_back(type);
                }
            }
        }
        // These three are always offered, as other screens lead to them, even if all their tasks belong to a season.
        for (const AchievementType type : {AchievementType::Avatar, AchievementType::Planet, AchievementType::Title}) {
            if (std::ranges::count(found, type, &std::pair<AchievementType, FilterChoice>::first) == 0) {
                found.emplace_back(type, FilterChoice{ToEnumMemberString(type), ""});
            }
        }
    }
    std::ranges::stable_sort(found, {}, &std::pair<AchievementType, FilterChoice>::first);
    std::vector<FilterChoice> choices;
    std::ranges::transform(found, std::back_inserter(choices), &std::pair<AchievementType, FilterChoice>::second);
    m_types->Offer(std::move(choices));
}

AchievementsTab::List AchievementsTab::Shown() const {
    return m_type == ToEnumMemberString(AchievementType::Title) ? Titles
           : WantedReward() != AchievementRewardType::None
               ? Pictures
               : Achievements;
}

AchievementRewardType AchievementsTab::WantedReward() const {
    return m_type == ToEnumMemberString(AchievementType::Avatar) ? AchievementRewardType::Avatar
           : m_type == ToEnumMemberString(AchievementType::Planet)
               ? AchievementRewardType::Planet
               : AchievementRewardType::None;
}

void AchievementsTab::ChangeType(const std::string& type) {
    if (type == m_type) {
        return;
    }
    const List before = Shown();
    m_type = type;
    m_profile->SelectedAchievementTypeFilter = type;
    LoadedList* const lists[] = {m_achievements, m_titles, m_pictures};
    LoadedList& list = *lists[Shown()];
    const bool isRead = m_isOpening && Shown() == Achievements;
    if (Shown() == before && !isRead) {
        // The same list is loaded anew. Another one loads by itself as it comes into sight, and the achievements of all
        // types do so together.
        list.SetNormalizedPosition(1, 1);
        list.Open();
    }
    emit ShownChanged();
}

void AchievementsTab::SetColumns(int columns) {
    m_columns = std::max(columns, 1);
    if (IsEnabledInHierarchy()) {
        ShowTasks();
    }
}

bool AchievementsTab::Fits(const Achievements::Task& task) const {
    const auto wanted = m_progress->Value();
    return (wanted == All || task.IsUnlocked == (wanted == Completed)) &&
           m_types->Lets({m_types->Chosen().Value()}, WordsOf(task));
}

void AchievementsTab::ShowTasks() {
    if (m_isOpening) {
        return;
    }
    ShowAchievements();
    if (Shown() == Achievements) {
        return;
    }
    std::vector<TaskFace> faces;
    const auto& tasks =
        Shown() == Titles ? m_model->Titles
        : WantedReward() == AchievementRewardType::Planet
            ? m_model->Planets
            : m_model->Avatars;
    for (const Achievements::Task& task : ListOf(tasks)) {
        if (Fits(task)) {
            faces.push_back(FaceOf(task));
        }
    }
    if (Shown() == Titles) {
        m_titleRows.Show(std::move(faces));
        return;
    }
    std::vector<QVariantList> rows;
    for (std::size_t place = 0; place < faces.size(); ++place) {
        if (place % static_cast<std::size_t>(m_columns) == 0) {
            rows.emplace_back();
        }
        rows.back().append(QVariant::fromValue(faces[place]));
    }
    m_pictureRows.Show(std::move(rows));
}

/// Those with a star stand above every list.
void AchievementsTab::ShowAchievements() {
    const bool areListed = Shown() == Achievements;
    std::vector<Row> pinned;
    std::vector<Row> others;
    const auto& progresses = m_model->Progresses.Value();
    for (const Achievement& achievement : progresses ? *progresses : std::vector<Achievement>()) {
        const auto& tasks = achievement.Tasks;
        const auto isStarred = [this](const Achievements::Task& task) { return m_actions->IsStarred(task.Id); };
        const bool isPinned = std::ranges::any_of(tasks, isStarred);
        if (isPinned) {
            pinned.push_back({achievement, std::vector<bool>(tasks.size(), true), 0, true});
        } else {
            // The row begins anew with the next star, on the tier that has it.
            m_tiers.erase({true, achievement.Id});
        }
        const auto isOfType = [this](const Achievements::Task& task) {
            return m_type.empty() || TypeId(task) == m_type;
        };
        if (!areListed || (isPinned && m_type.empty()) || !std::ranges::any_of(tasks, isOfType)) {
            continue;
        }
        Row row{achievement};
        std::ranges::transform(
            tasks, std::back_inserter(row.Fits), [this](const Achievements::Task& task) { return Fits(task); });
        if (std::ranges::count(row.Fits, true) > 0) {
            others.push_back(std::move(row));
        }
    }
    if (!pinned.empty()) {
        pinned.front().IsFirst = true;
        pinned.back().IsLast = true;
    }
    std::ranges::move(others, std::back_inserter(pinned));
    for (Row& row : pinned) {
        row.Tier = TierOf(row);
    }
    (areListed ? m_achievementRows : m_starredRows).Show(std::move(pinned));
}

std::size_t AchievementsTab::TierOf(const Row& row) const {
    const auto chosen = m_tiers.find({row.IsPinned, row.Achievement.Id});
    if (chosen != m_tiers.end() && chosen->second < row.Fits.size() && row.Fits[chosen->second]) {
        return chosen->second;
    }
    const auto& tasks = row.Achievement.Tasks;
    const auto starred =
        std::ranges::find_if(tasks, [this](const Achievements::Task& task) { return m_actions->IsStarred(task.Id); });
    return row.IsPinned ? static_cast<std::size_t>(starred - tasks.begin())
                        : static_cast<std::size_t>(std::ranges::find(row.Fits, true) - row.Fits.begin());
}

TaskFace AchievementsTab::FaceOf(const Achievements::Task& task) const {
    TaskFace face = m_actions->FaceOf(task);
    if (const auto color = m_types->ColorOf(TypeId(task))) {
        face.Tint = QColor::fromRgbF(color->Red, color->Green, color->Blue, color->Alpha);
    }
    return face;
}

AchievementFace AchievementsTab::FaceOf(const Row& row) const {
    AchievementFace face;
    face.Task = FaceOf(row.Achievement.Tasks.at(row.Tier));
    face.Tier = static_cast<int>(row.Tier);
    face.IsPinned = row.IsPinned;
    face.IsFirst = row.IsFirst;
    face.IsLast = row.IsLast;
    for (std::size_t tier = 0; tier < row.Fits.size(); ++tier) {
        const Achievements::Task& task = row.Achievement.Tasks[tier];
        const Progress standing = task.Standing();
        face.Tiers.append(QVariantMap{{"value", standing.Total > 0 ? standing.Percentage() : 0.0F},
            {"done", task.IsUnlocked}, {"starred", m_actions->IsStarred(task.Id)}, {"open", bool(row.Fits[tier])}});
    }
    return face;
}

void AchievementsTab::EndSearch() {
    m_search->Clear();
    m_isSearching = false;
    emit SearchingChanged();
}

void AchievementsTab::ShowSearch() {
    if (!m_isSearching) {
        m_isSearching = true;
        emit SearchingChanged();
    }
    m_search->Select();
}

void AchievementsTab::ChooseTier(int row, int tier) {
    (Shown() == Achievements ? m_achievementRows : m_starredRows).With(row, [this, tier](const Row& chosen) {
        m_tiers[{chosen.IsPinned, chosen.Achievement.Id}] = static_cast<std::size_t>(tier);
        ShowTasks();
    });
}

void AchievementsTab::ToggleStar(const QString& task) { m_actions->ToggleStar(task.toStdString()); }

void AchievementsTab::Wear(const QString& task) {
    if (const Achievements::Task* found = m_model->FindTask(task.toStdString())) {
        m_actions->Wear(*found);
    }
}

void AchievementsTab::ShowReward(const QString& task) {
    if (auto* modal = m_modals->Create<AvatarsRewardModal>()) {
        modal->Show(task.toStdString());
    }
}

}  // namespace zorna

#include "moc_AchievementsTab.cpp"
