#pragma once

#include "core/streams/Observable.h"

namespace zorna {

class BuddiesController;
class BuddiesModel;
class IgnoredPlayersController;
class PlayerModel;

/// Whom the player can ask to become a buddy, or ignore: everybody who is no buddy. Until the buddies are known, nobody
/// counts as a stranger.
class Strangers final {
public:
    Strangers(BuddiesController& buddies, const BuddiesModel& buddiesModel, IgnoredPlayersController& ignored,
        const PlayerModel& player)
        : m_buddies(buddies)
        , m_buddiesModel(buddiesModel)
        , m_ignored(ignored)
        , m_player(player) {}

    /// Asks the server for the player's buddies and those whom he ignores.
    void Look();
    /// Tells at once, and whenever one of these lists has changed.
    Observable<Unit> OnKnown() const;
    bool Contains(std::int64_t playerId) const;
    bool IsBuddy(std::int64_t playerId) const;

private:
    BuddiesController& m_buddies;
    const BuddiesModel& m_buddiesModel;
    IgnoredPlayersController& m_ignored;
    const PlayerModel& m_player;
};

}  // namespace zorna
