#include "introduction/models/HighlighterModel.h"

#include <algorithm>

#include "core/streams/Combine.h"
#include "introduction/models/TutorialModel.h"
#include "player/models/PlayerModel.h"

namespace zorna {

HighlighterModel::HighlighterModel(const PlayerModel& player, const ReactiveProperty<bool>& isHighlightActive)
    : m_player(player)
    , m_isHighlightActive(isHighlightActive) {
    WhenAny(TrackedAction, player.Player())
        .Subscribe([this](Unit) {
            const auto& own = m_player.Player().Value();
            m_isPlanetSwitchNeeded = own && IsPlanetSwitchNeededForSpaceObject(own->CurrentPlanetId);
        })
        .AddTo(m_lifetime);
}

void HighlighterModel::Follow(const TutorialModel& tutorial) {
    tutorial.TrackedChapterAction()
        .Subscribe([this, &tutorial](const std::optional<TaskTrackingAction>& tracked) {
            const auto& before = TrackedAction.Value();
            m_isLed = tracked || (m_isLed && before != nullptr && !tutorial.IsOpen(*before));
            TrackedAction = tracked ? tracked->StaticData : nullptr;
        })
        .AddTo(m_lifetime);
    tutorial.Chapters()
        .NotNull()
        .Subscribe([this](const std::optional<Chapters>& chapters) { LookForRewards(*chapters); })
        .AddTo(m_lifetime);
}

void HighlighterModel::LookForRewards(const Chapters& chapters) {
    const bool isMore = std::ranges::any_of(chapters, [this](const Chapter& chapter) {
        const auto known = std::ranges::find(m_chapters, chapter.Id, &Chapter::Id);
        const Chapter before = known != m_chapters.end() ? *known : Chapter();
        return chapter.TasksClaimable > before.TasksClaimable ||
               (chapter.StateType == TaskCompletionStateType::Claimable && before.StateType != chapter.StateType);
    });
    m_chapters = chapters;
    m_leadsToRewards = (isMore || m_leadsToRewards.Value()) && std::ranges::any_of(chapters, &Chapter::HasRewards);
}

void HighlighterModel::SeeRewards() { m_leadsToRewards = false; }

bool HighlighterModel::IsPlanetSwitchNeededForSpaceObject(std::int64_t spaceObjectId) const {
    const auto& action = TrackedAction.Value();
    const auto& own = m_player.Player().Value();
    if (action == nullptr || !own) {
        return false;
    }
    return !action->CountsOn(spaceObjectId, own->HomePlanetId);
}

}  // namespace zorna
