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
        .Subscribe([this](const std::optional<TaskTrackingAction>& tracked) {
            TrackedAction = tracked ? tracked->StaticData : nullptr;
        })
        .AddTo(m_lifetime);
    WhenAny(tutorial.Chapters(), tutorial.ClaimableTasksCount())
        .Subscribe([this, &tutorial](Unit) { CountRewards(tutorial); })
        .AddTo(m_lifetime);
}

void HighlighterModel::CountRewards(const TutorialModel& tutorial) {
    m_rewards = tutorial.ClaimableTasksCount().Value();
    if (const auto& chapters = tutorial.Chapters().Value()) {
        m_rewards += std::ranges::count(*chapters, TaskCompletionStateType::Claimable, &Chapter::StateType);
    }
    m_seenRewards = std::min(m_seenRewards, m_rewards);
    m_leadsToRewards = m_rewards > m_seenRewards;
}

void HighlighterModel::SeeRewards() {
    m_seenRewards = m_rewards;
    m_leadsToRewards = false;
}

bool HighlighterModel::IsPlanetSwitchNeededForSpaceObject(std::int64_t spaceObjectId) const {
    const auto& action = TrackedAction.Value();
    const auto& own = m_player.Player().Value();
    if (action == nullptr || !own) {
        return false;
    }
    const bool isHome = spaceObjectId == own->HomePlanetId;
    return (action->SpaceObjectTarget == SpaceObjectTargetTypes::HomePlanet && !isHome) ||
           (action->SpaceObjectTarget == SpaceObjectTargetTypes::Colony && isHome);
}

}  // namespace zorna
