#pragma once

#include "core/container/AppWide.h"
#include "core/streams/ReactiveProperty.h"
#include "introduction/records/ImiAction.h"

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
    bool IsGuided() const { return m_isHighlightActive.Value() && TrackedAction.Value() != nullptr; }
    /// The action is to be done on another planet than the current one.
    const ReactiveProperty<bool>& IsPlanetSwitchNeeded() const { return m_isPlanetSwitchNeeded; }
    bool IsPlanetSwitchNeededForSpaceObject(std::int64_t spaceObjectId) const;

private:
    const PlayerModel& m_player;
    const ReactiveProperty<bool>& m_isHighlightActive;
    ReactiveProperty<bool> m_isPlanetSwitchNeeded;
    Lifetime m_lifetime;
};

}  // namespace zorna
