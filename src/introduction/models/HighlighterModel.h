#pragma once

#include "core/container/AppWide.h"
#include "core/streams/ReactiveProperty.h"
#include "introduction/records/Chapters.h"

namespace zorna {

class PlayerModel;
class TutorialModel;

/// What the player is to press next, for the marks on screens. As long as nobody sets an action, nothing is marked.
class HighlighterModel : public AppWide<HighlighterModel> {
public:
    HighlighterModel(const PlayerModel& player, const ReactiveProperty<bool>& isHighlightActive);

    ReactiveProperty<std::shared_ptr<const ImiAction>> TrackedAction;
    /// Leads the player through what the introduction tracks, from now on.
    void Follow(const TutorialModel& tutorial);
    /// The player wants to be shown where to tap.
    const ReactiveProperty<bool>& IsHighlightActive() const { return m_isHighlightActive; }
    /// The player wants to be shown where to tap, and there is something to lead him to.
    bool IsGuided() const {
        const bool hasRewards = m_isLed && m_leadsToRewards.Value();
        return m_isHighlightActive.Value() && (TrackedAction.Value() != nullptr || hasRewards);
    }
    /// The action is to be done on another planet than the current one.
    const ReactiveProperty<bool>& IsPlanetSwitchNeeded() const { return m_isPlanetSwitchNeeded; }
    bool IsPlanetSwitchNeededForSpaceObject(std::int64_t spaceObjectId) const;
    /// Rewards wait, and the player has not been among them since the last one came. He is led there before he goes on,
    /// and through all of them.
    const ReactiveProperty<bool>& LeadsToRewards() const { return m_leadsToRewards; }
    /// The player has seen the rewards that wait, and may leave them there.
    void SeeRewards();

private:
    void LookForRewards(const Chapters& chapters);

    const PlayerModel& m_player;
    /// The player is being led, until he does not want it any more. After the last task he is still led to its rewards.
    bool m_isLed = false;
    const ReactiveProperty<bool>& m_isHighlightActive;
    ReactiveProperty<bool> m_isPlanetSwitchNeeded;
    ReactiveProperty<bool> m_leadsToRewards;
    /// The chapters as they were when rewards were last looked for.
    Chapters m_chapters;
    Lifetime m_lifetime;
};

}  // namespace zorna
