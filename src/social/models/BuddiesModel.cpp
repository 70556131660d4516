#include "social/models/BuddiesModel.h"

#include <algorithm>

namespace zorna {

BuddiesModel::BuddiesModel() {
    BuddiesResponse
        .Subscribe([this](const auto& response) {
            if (IsSuccess(response)) {
                m_buddies = response->Success();
            }
        })
        .AddTo(m_lifetime);
    // An answer may hold both received and sent requests.
    const auto follow = [this](const auto& responses, ReactiveProperty<Requests>& requests, BuddyRequestType type) {
        responses
            .Subscribe([&requests, type](const auto& response) {
                if (IsSuccess(response)) {
                    Requests ofType = response->Success();
                    std::erase_if(ofType, [type](const BuddyRequest& request) { return request.Type != type; });
                    requests = std::move(ofType);
                }
            })
            .AddTo(m_lifetime);
    };
    follow(ReceivedRequestsResponse, m_received, BuddyRequestType::Received);
    follow(SentRequestsResponse, m_sent, BuddyRequestType::Sent);
}

void BuddiesModel::RemoveRequest(BuddyRequestType list, std::int64_t requestId) {
    auto& place = list == BuddyRequestType::Received ? ReceivedRequestsResponse : SentRequestsResponse;
    const auto& held = place.Value();
    if (!IsSuccess(held)) {
        return;
    }
    Requests rest = held->Success();
    if (std::erase_if(rest, [requestId](const BuddyRequest& request) { return request.Id == requestId; }) > 0) {
        place = BuddyRequestsResponse(std::move(rest));
    }
}

bool BuddiesModel::IsBuddy(std::int64_t playerId) const {
    return std::ranges::count(m_buddies.Value(), playerId, &Buddy::Id) > 0;
}

}  // namespace zorna
