#pragma once

#include "api/requests/AnswersInOrder.h"
#include "api/requests/Controller.h"
#include "core/streams/ReactiveProperty.h"
#include "social/records/BuddyResponses.h"

namespace zorna {

class BuddiesModel;
class SocialEndpoints;

/// Reads and changes the player's buddies and their requests. A result comes when the lists that it touches are fresh.
class BuddiesController final : public Controller {
public:
    BuddiesController(ICancellationTokenFactory& tokens, SocialEndpoints& api, BuddiesModel& model)
        : Controller(tokens)
        , m_api(api)
        , m_model(model) {}

    /// Unless forced, gives the buddies that were loaded a moment ago.
    Observable<BuddiesResponse> UpdateBuddies(bool force = false);
    Observable<BuddyRequestsResponse> UpdateBuddyRequests(BuddyRequestType type);

    Observable<BuddyRequestResponse> SendBuddyRequest(std::int64_t receiverId, const std::string& message);
    Observable<BuddyRequestResponse> RemoveBuddy(std::int64_t playerId);
    Observable<BuddyRequestResponse> WithdrawRequest(std::int64_t requestId);
    Observable<BuddyRequestResponse> AcceptRequest(std::int64_t requestId);
    Observable<BuddyRequestResponse> DeclineRequest(std::int64_t requestId);
    Observable<BuddyRequestResponse> ReportRequest(std::int64_t requestId);

private:
    using RequestCall = ApiTask (SocialEndpoints::*)(std::int64_t, std::stop_token);
    RequestBuilder<BuddyRequestResponse> Answer(
        RequestCall call, std::int64_t requestId, std::int64_t success, const RequestContinuation& next);
    /// Sends an answer to a request, after which the request is in no list any more.
    Observable<BuddyRequestResponse> End(
        BuddyRequestType list, std::int64_t requestId, RequestBuilder<BuddyRequestResponse> answer);
    void KeepRequests(ReactiveProperty<std::optional<BuddyRequestsResponse>>& place,
        const ReactiveProperty<ValueList<BuddyRequest>>& requests, const BuddyRequestsResponse& response);

    SocialEndpoints& m_api;
    BuddiesModel& m_model;
    AnswersInOrder m_buddyAnswers;
    AnswersInOrder m_receivedAnswers;
    AnswersInOrder m_sentAnswers;
    /// When the buddies were loaded; nothing after a failure.
    std::optional<TimePoint> m_buddiesUpdated;
};

}  // namespace zorna
