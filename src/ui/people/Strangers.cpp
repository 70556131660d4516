#include "ui/people/Strangers.h"

#include "core/streams/Combine.h"
#include "player/models/PlayerModel.h"
#include "social/controllers/BuddiesController.h"
#include "social/controllers/IgnoredPlayersController.h"
#include "social/models/BuddiesModel.h"

namespace zorna {

void Strangers::Look() {
    m_buddies.UpdateBuddies();
    m_ignored.UpdateIgnoredPlayers();
}

Observable<Unit> Strangers::OnKnown() const {
    return WhenAny(m_buddiesModel.BuddiesResponse, m_player.IgnoredPlayers());
}

bool Strangers::Contains(std::int64_t playerId) const {
    const bool isKnown = IsSuccess(m_buddiesModel.BuddiesResponse.Value()) || !m_buddiesModel.Buddies()->empty();
    return isKnown && !IsBuddy(playerId);
}

bool Strangers::IsBuddy(std::int64_t playerId) const { return m_buddiesModel.IsBuddy(playerId); }

}  // namespace zorna
