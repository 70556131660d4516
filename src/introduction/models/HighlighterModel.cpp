#include "introduction/models/HighlighterModel.h"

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
}

bool HighlighterModel::IsPlanetSwitchNeededForSpaceObject(std::int64_t spaceObjectId) const {
    const auto& action = TrackedAction.Value();
    const auto& own = m_player.Player().Value();
    if (action == nullptr || !own) {
        return false;
    }
    return !action->CountsOn(spaceObjectId, own->HomePlanetId);
}

}  // namespace zorna
