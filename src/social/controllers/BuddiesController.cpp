#include "social/controllers/BuddiesController.h"

#include <algorithm>

#include "api/endpoints/SocialEndpoints.h"
#include "social/models/BuddiesModel.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

/// For so long the loaded buddies count as fresh: several screens may ask for them at once.
constexpr Milliseconds kFresh = 10s;

}  // namespace

Observable<BuddiesResponse> BuddiesController::UpdateBuddies(bool force) {
    if (!force && m_buddiesUpdated && Clock::Current().UtcNow() - *m_buddiesUpdated < kFresh) {
        return m_model.BuddiesResponse.Take(1).Map([](const auto& response) { return *response; });
    }
    return Request<BuddiesResponse>([this](std::stop_token ct) { return m_api.GetBuddies(ct); })
        .StoreNewest(m_buddyAnswers,
            [this](const BuddiesResponse& response) {
                m_buddiesUpdated = response.IsSuccess() ? std::optional(Clock::Current().UtcNow()) : std::nullopt;
                m_model.BuddiesResponse = response;
            })
        .Execute();
}

Observable<BuddyRequestsResponse> BuddiesController::UpdateBuddyRequests(BuddyRequestType type) {
    auto request =
        Request<BuddyRequestsResponse>([this, type](std::stop_token ct) { return m_api.GetBuddyRequests(type, ct); });
    if (type == BuddyRequestType::Received || type == BuddyRequestType::All) {
        request.StoreNewest(m_receivedAnswers, [this](const BuddyRequestsResponse& response) {
            KeepRequests(m_model.ReceivedRequestsResponse, m_model.BuddyRequestsReceived(), response);
        });
    }
    if (type == BuddyRequestType::Sent || type == BuddyRequestType::All) {
        request.StoreNewest(m_sentAnswers, [this](const BuddyRequestsResponse& response) {
            KeepRequests(m_model.SentRequestsResponse, m_model.BuddyRequestsSent(), response);
        });
    }
    return request.Execute();
}

/// A player whose request is gone may be a buddy now, so the buddies are read again.
void BuddiesController::KeepRequests(ReactiveProperty<std::optional<BuddyRequestsResponse>>& place,
    const ReactiveProperty<ValueList<BuddyRequest>>& requests, const BuddyRequestsResponse& response) {
    const auto before = requests.Value();
    place = response;
    const auto isGone = [&requests](const BuddyRequest& request) {
        return std::ranges::count(requests.Value(), request.Id, &BuddyRequest::Id) == 0;
    };
    if (std::ranges::any_of(before, isGone)) {
        UpdateBuddies(true);
    }
}

Observable<BuddyRequestResponse> BuddiesController::SendBuddyRequest(
    std::int64_t receiverId, const std::string& message) {
    return Request<BuddyRequestResponse>(
        [=, this](std::stop_token ct) { return m_api.PostBuddyRequest(receiverId, message, ct); })
        .WithResponse<Success>(204, Then([this] { return UpdateBuddyRequests(BuddyRequestType::Sent); }))
        // Another device or player has been faster.
        .WithResponse<Buddies::GamePlayError>(
            409, Then([this] { return std::tuple(UpdateBuddyRequests(BuddyRequestType::Sent), UpdateBuddies(true)); }))
        .RecognisedBy([this] { return UpdateBuddyRequests(BuddyRequestType::Sent); },
            [receiverId](const ValueList<BuddyRequest>& sent) {
                const auto isToHim = [&](const BuddyRequest& request) { return request.Player.Id == receiverId; };
                return std::ranges::any_of(sent, isToHim);
            })
        .Execute();
}

Observable<BuddyRequestResponse> BuddiesController::RemoveBuddy(std::int64_t playerId) {
    const auto refresh = Then([this] { return UpdateBuddies(true); });
    return Request<BuddyRequestResponse>([=, this](std::stop_token ct) { return m_api.DeleteBuddy(playerId, ct); })
        .WithResponse<Success>(204, refresh)
        .WithResponse<Buddies::ResourceNotFoundError>(404, refresh)
        .RecognisedBy([this] { return UpdateBuddies(true); },
            [playerId](const ValueList<Buddy>& buddies) {
                return std::ranges::count(buddies, playerId, &Buddy::Id) == 0;
            })
        .Execute();
}

RequestBuilder<BuddyRequestResponse> BuddiesController::Answer(
    RequestCall call, std::int64_t requestId, std::int64_t success, const RequestContinuation& next) {
    return Request<BuddyRequestResponse>(
        [=, this](std::stop_token ct) { return (m_api.*call)(requestId, std::move(ct)); })
        .WithResponse<Success>(success, next)
        // The request is gone: its sender or receiver was faster.
        .WithResponse<Buddies::ResourceNotFoundError>(404, next);
}

Observable<BuddyRequestResponse> BuddiesController::End(
    BuddyRequestType list, std::int64_t requestId, RequestBuilder<BuddyRequestResponse> answer) {
    return answer
        .StoreAt([this, list, requestId](const BuddyRequestResponse& response) {
            if (response.IsSuccess()) {
                // A list that was asked for before would still have the request.
                (list == BuddyRequestType::Received ? m_receivedAnswers : m_sentAnswers).Outdate();
                m_model.RemoveRequest(list, requestId);
            }
        })
        .RecognisedBy([this, list] { return UpdateBuddyRequests(list); },
            [requestId](const ValueList<BuddyRequest>& open) {
                return std::ranges::count(open, requestId, &BuddyRequest::Id) == 0;
            })
        .Execute();
}

Observable<BuddyRequestResponse> BuddiesController::WithdrawRequest(std::int64_t requestId) {
    return End(BuddyRequestType::Sent, requestId,
        Answer(&SocialEndpoints::DeleteBuddyRequests, requestId, 201,
            Then([this] { return UpdateBuddyRequests(BuddyRequestType::Sent); })));
}

Observable<BuddyRequestResponse> BuddiesController::AcceptRequest(std::int64_t requestId) {
    return End(BuddyRequestType::Received, requestId,
        Answer(&SocialEndpoints::PostAcceptBuddyRequests, requestId, 204,
            Then([this] { return std::tuple(UpdateBuddyRequests(BuddyRequestType::Received), UpdateBuddies(true)); })));
}

Observable<BuddyRequestResponse> BuddiesController::DeclineRequest(std::int64_t requestId) {
    return End(BuddyRequestType::Received, requestId,
        Answer(&SocialEndpoints::PostRejectBuddyRequests, requestId, 204,
            Then([this] { return UpdateBuddyRequests(BuddyRequestType::Received); })));
}

Observable<BuddyRequestResponse> BuddiesController::ReportRequest(std::int64_t requestId) {
    return Answer(&SocialEndpoints::PostReportBuddyRequests, requestId, 204, {}).Execute();
}

}  // namespace zorna
