#pragma once

#include "core/streams/Observable.h"

namespace zorna {

class BuddiesController;
class BuddiesModel;
class IgnoredPlayersController;
class PlayerModel;

/// Whom the player can ask to become a buddy: nobody who is a buddy, has been asked, has asked himself or is ignored.
/// Until all of that is known, nobody counts as a stranger.
class Strangers final {
public:
    Strangers(BuddiesController& buddies, const BuddiesModel& buddiesModel, IgnoredPlayersController& ignored,
        const PlayerModel& player)
        : m_buddies(buddies)
        , m_buddiesModel(buddiesModel)
        , m_ignored(ignored)
        , m_player(player) {}

    /// Asks the server for the player's buddies, the open requests and those whom he ignores.
    void Look();
    /// Tells at once, and whenever somebody may no longer be a stranger.
    Observable<Unit> OnKnown() const;
    bool Contains(std::int64_t playerId) const;
    /// Whether somebody is known to be no buddy, and so can be ignored, also while one has asked the other.
    bool IsNoBuddy(std::int64_t playerId) const;
    bool IsBuddy(std::int64_t playerId) const;

private:
    BuddiesController& m_buddies;
    const BuddiesModel& m_buddiesModel;
    IgnoredPlayersController& m_ignored;
    const PlayerModel& m_player;
};

}  // namespace zorna
