#pragma once

#include "core/streams/ReactiveProperty.h"
#include "social/records/BuddyResponses.h"

namespace zorna {

/// The player's buddies and who wants to become one.
class BuddiesModel final {
public:
    using Requests = ValueList<BuddyRequest>;

    BuddiesModel();

    // What the server has answered last
    ReactiveProperty<std::optional<zorna::BuddiesResponse>> BuddiesResponse;
    ReactiveProperty<std::optional<BuddyRequestsResponse>> ReceivedRequestsResponse;
    ReactiveProperty<std::optional<BuddyRequestsResponse>> SentRequestsResponse;

    // The lists that follow from these answers. A failure leaves them as they were
    const ReactiveProperty<ValueList<Buddy>>& Buddies() const { return m_buddies; }
    const ReactiveProperty<Requests>& BuddyRequestsReceived() const { return m_received; }
    const ReactiveProperty<Requests>& BuddyRequestsSent() const { return m_sent; }

    /// For a request that has been answered or taken back.
    void RemoveRequest(BuddyRequestType list, std::int64_t requestId);
    bool IsBuddy(std::int64_t playerId) const;

private:
    ReactiveProperty<ValueList<Buddy>> m_buddies;
    ReactiveProperty<Requests> m_received;
    ReactiveProperty<Requests> m_sent;
    Lifetime m_lifetime;
};

}  // namespace zorna
