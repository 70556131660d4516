#pragma once

#include "core/streams/Observable.h"

namespace zorna {

class BuddiesController;
class BuddiesModel;
class IgnoredPlayersController;
class PlayerModel;

/// Whom the player can ask to become a buddy: nobody who is one, has been asked, has asked himself or is ignored. Until
/// that is known, nobody is taken for a stranger.
class Strangers final {
public:
    Strangers(BuddiesController& buddies, const BuddiesModel& buddiesModel, IgnoredPlayersController& ignored,
        const PlayerModel& player)
        : m_buddies(buddies)
        , m_buddiesModel(buddiesModel)
        , m_ignored(ignored)
        , m_player(player) {}

    /// Asks the server who the others are.
    void Look();
    /// Now, and whenever somebody may be one no longer.
    Observable<Unit> OnKnown() const;
    bool Contains(std::int64_t playerId) const;
    /// Whom the player can ignore: whoever is known to be no buddy, also while one has asked the other.
    bool IsNoBuddy(std::int64_t playerId) const;
    bool IsBuddy(std::int64_t playerId) const;

private:
    BuddiesController& m_buddies;
    const BuddiesModel& m_buddiesModel;
    IgnoredPlayersController& m_ignored;
    const PlayerModel& m_player;
};

}  // namespace zorna
