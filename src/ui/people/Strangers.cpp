#include "ui/people/Strangers.h"

#include <algorithm>

#include "core/enums/Players.h"
#include "core/streams/Combine.h"
#include "player/models/PlayerModel.h"
#include "social/controllers/BuddiesController.h"
#include "social/controllers/IgnoredPlayersController.h"
#include "social/models/BuddiesModel.h"

namespace zorna {

void Strangers::Look() {
    m_buddies.UpdateBuddies();
    m_buddies.UpdateBuddyRequests(BuddyRequestType::All);
    m_ignored.UpdateIgnoredPlayers();
}

Observable<Unit> Strangers::OnKnown() const {
    return WhenAny(m_buddiesModel.BuddiesResponse, m_buddiesModel.SentRequestsResponse,
        m_buddiesModel.ReceivedRequestsResponse, m_player.IgnoredPlayers());
}

bool Strangers::Contains(std::int64_t playerId) const {
    const auto isHis = [playerId](const BuddyRequest& request) { return request.Player.Id == playerId; };
    return IsSuccess(m_buddiesModel.BuddiesResponse.Value()) &&
           IsSuccess(m_buddiesModel.SentRequestsResponse.Value()) &&
           IsSuccess(m_buddiesModel.ReceivedRequestsResponse.Value()) && !m_buddiesModel.IsBuddy(playerId) &&
           !m_player.IsIgnored(playerId) && std::ranges::none_of(m_buddiesModel.BuddyRequestsSent().Value(), isHis) &&
           std::ranges::none_of(m_buddiesModel.BuddyRequestsReceived().Value(), isHis);
}

bool Strangers::IsNoBuddy(std::int64_t playerId) const {
    const bool isKnown = IsSuccess(m_buddiesModel.BuddiesResponse.Value()) || !m_buddiesModel.Buddies()->empty();
    return isKnown && !IsBuddy(playerId);
}

bool Strangers::IsBuddy(std::int64_t playerId) const { return m_buddiesModel.IsBuddy(playerId); }

}  // namespace zorna
