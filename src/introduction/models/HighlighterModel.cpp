#include "introduction/models/HighlighterModel.h"

#include <algorithm>

#include "core/streams/Combine.h"
#include "introduction/models/FirstThings.h"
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
            m_isLed = tracked || (m_isLed && m_asked != nullptr && !tutorial.IsOpen(*m_asked));
            m_asked = tracked ? tracked->StaticData : nullptr;
            Lead();
        })
        .AddTo(m_lifetime);
    tutorial.Chapters()
        .NotNull()
        .Subscribe([this](const std::optional<Chapters>& chapters) { LookForRewards(*chapters); })
        .AddTo(m_lifetime);
}

void HighlighterModel::BeginWith(FirstThings& first) {
    m_first = &first;
    first.OnChanged().Subscribe([this](Unit) { Lead(); }).AddTo(m_lifetime);
}

void HighlighterModel::Lead() {
    const auto step = m_first != nullptr ? m_first->StepFor(m_asked) : m_asked;
    const auto& known = TrackedAction.Value();
    // An action that has to come first is made anew each time, so it is compared by what it says.
    const bool isSame = step != m_asked && step != nullptr && known != nullptr && known->Id == step->Id &&
                        known->Type == step->Type && known->TechnologyDetails == step->TechnologyDetails &&
                        known->RequiredTechnologies == step->RequiredTechnologies;
    if (!isSame) {
        TrackedAction = step;
    }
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
