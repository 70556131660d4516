#include "api/interceptors/CommandInterceptor.h"

#include <algorithm>
#include <ranges>

#include "api/interceptors/ICommandedPlanet.h"
#include "api/interceptors/NotSent.h"
#include "api/requests/Fate.h"
#include "api/responses/ApiResponse.h"
#include "api/responses/ApiResponseExtensions.h"
#include "api/responses/ClearAnswer.h"

namespace zorna {
namespace {

bool IsSame(const RequestMessage& left, const RequestMessage& right) {
    return left.Method == right.Method && left.Address == right.Address && left.Content == right.Content;
}

bool IsAtSamePlace(const RequestMessage& left, const RequestMessage& right) {
    return !left.IsHere || left.PlanetId == right.PlanetId;
}

/// Whether the later request overwrites the earlier one. Then it is sent even if an equal one went before both.
bool Replaces(const RequestMessage& later, const RequestMessage& earlier) {
    return (later.Method == "PATCH" || later.Purpose == Purpose::Set) && later.Method == earlier.Method &&
           later.Address == earlier.Address && later.Content != earlier.Content;
}

/// Whether the request is sent once more at once, before anybody learns of this answer.
bool GoesAgain(const RequestMessage& request, const Answer& answer) {
    const auto& [status, headers] = answer.Message;
    // A question counts as answered also by a failure.
    const bool isLost =
        !IsClear(status, headers) && (request.Purpose != Purpose::Ask || headers.begin() == headers.end());
    const bool isRefused = ApiResponseExtensions::IsInvalidSecurityToken(*answer.Response);
    // If the player has ordered the same on another device, only a POST would add something.
    const bool isHarmless =
        !request.IsOnce() ||
        (isRefused && (!request.IsOrder() || (request.Purpose == Purpose::Do && request.Method != "POST")));
    return isHarmless && (isLost || isRefused) && !answer.Response->IsHandled();
}

/// Whether the planet on the screen may be out of date: the server has refused what the player was offered, another
/// device has ordered something, or nobody knows what has become of his order.
bool IsOutdated(const RequestMessage& request, const Answer& answer) {
    const auto code = answer.Message.StatusCode;
    return (request.IsOrder() && request.IsHere && (code == 404 || code == 409)) || IsLeftOpen(*answer.Response) ||
           ApiResponseExtensions::IsInvalidSecurityToken(*answer.Response);
}

}  // namespace

std::shared_ptr<const ApiResponse> CommandInterceptor::State::FindLeftOpen(const RequestMessage& order) const {
    for (const auto& each : leftOpen) {
        // An order that was refused for its token is found also when the player has gone to another planet meanwhile.
        if (const auto answer = each.lock();
            answer && IsSame(*answer->Request(), order) &&
            (ApiResponseExtensions::IsInvalidSecurityToken(*answer) || IsAtSamePlace(*answer->Request(), order))) {
            return answer;
        }
    }
    return nullptr;
}

Task<Answer> CommandInterceptor::Intercept(std::shared_ptr<RequestMessage> request, Next next) {
    if (request->IsGet()) {
        return next(std::move(request));
    }
    const auto planet = m_state->planet.lock();
    request->PlanetId = planet ? planet->ShownId() : 0;
    request->Given = Clock::Current().UtcNow();
    const auto send = [state = m_state, next = std::move(next)](auto write) {
        return Send(state, std::move(write), next);
    };
    if (!request->IsOrder()) {
        return m_queue.Intercept(std::move(request), send);
    }
    if (const auto earlier = m_state->FindLeftOpen(*request)) {
        if (!ApiResponseExtensions::IsInvalidSecurityToken(*earlier)) {
            return FromSync(NotSent(std::move(request), "CLIENT_STILL_ASKING"));
        }
        // The refused order goes out again, as it was given, and its refusal says nothing of any other.
        std::erase_if(m_state->leftOpen, [&](const auto& each) { return each.lock() == earlier; });
        request->PlanetId = earlier->Request()->PlanetId;
        request->Given = earlier->Request()->Given;
        request->IsRepeated = true;
    }
    for (const auto& [order, answer] : m_state->underWay | std::views::reverse) {
        if (IsSame(*order, *request) && IsAtSamePlace(*order, *request)) {
            return answer;
        }
        if (Replaces(*request, *order)) {
            break;
        }
    }
    const std::shared_ptr<const RequestMessage> order = request;
    const Task<Answer> sending = m_queue.Intercept(std::move(request), send);
    if (!sending.IsFinished()) {
        m_state->underWay.emplace_back(order, sending);
        sending.WhenFinished([state = std::weak_ptr(m_state), order] {
            if (const auto held = state.lock()) {
                std::erase_if(held->underWay, [&](const auto& each) { return each.first == order; });
            }
        });
    }
    return sending;
}

bool CommandInterceptor::HasOrders() const {
    return !m_state->underWay.empty() ||
           std::ranges::any_of(m_state->leftOpen, [](const auto& each) { return !each.expired(); });
}

Task<Answer> CommandInterceptor::Send(
    std::shared_ptr<State> state, std::shared_ptr<RequestMessage> request, Next next) {
    std::erase_if(state->leftOpen, [&](const auto& each) {
        const auto answer = each.lock();
        return !answer || Replaces(*request, *answer->Request());
    });
    Answer answer = co_await SendOnce(state, request, next);
    if (GoesAgain(*request, answer)) {
        request->IsRepeated = ApiResponseExtensions::IsInvalidSecurityToken(*answer.Response);
        Answer second = co_await SendOnce(state, request, next);
        // If the second request was not sent, or found its token used up by the first, the first answer counts: the
        // order may be done.
        const bool isHeard = second.Message.StatusCode != kNotSent &&
                             (request->IsRepeated || !ApiResponseExtensions::IsInvalidSecurityToken(*second.Response));
        answer = isHeard ? std::move(second) : answer;
    }
    if (IsLeftOpen(*answer.Response)) {
        state->leftOpen.push_back(answer.Response);
    }
    co_return answer;
}

Task<Answer> CommandInterceptor::SendOnce(
    std::shared_ptr<State> state, std::shared_ptr<RequestMessage> request, Next next) {
    if (const auto planet = state->planet.lock(); planet && request->IsHere) {
        // Another device may have switched to another planet since.
        if (request->IsOrder() ? !planet->IsJustTold() : !planet->IsSure()) {
            const auto told = co_await planet->BeSure(request->Cancellation);
            if (told == ICommandedPlanet::Told::WhyNot) {
                co_return Answer{{.StatusCode = kNotSent}, ApiResponse::HandledResponse()};
            }
            if (told == ICommandedPlanet::Told::No) {
                co_return NotSent(std::move(request), "CLIENT_CONNECTION_ERROR");
            }
        }
        if (planet->ShownId() != request->PlanetId) {
            co_return NotSent(std::move(request), "CLIENT_OTHER_PLANET");
        }
    }
    ThrowIfCancelled(request->Cancellation);
    // However many writes wait, as long as one after the other goes out, the player still means them.
    const bool isMeant = IsStillMeant(request->IsRepeated ? request->Given : std::max(request->Given, state->lastSent));
    if (request->IsOnce() && !isMeant) {
        co_return NotSent(std::move(request), "CLIENT_NOT_DONE");
    }
    state->lastSent = isMeant ? Clock::Current().UtcNow() : state->lastSent;
    // Each try gets a copy of the request, to which the next links add headers of their own.
    Answer answer = co_await next(std::make_shared<RequestMessage>(*request));
    if (const auto planet = state->planet.lock(); planet && IsOutdated(*request, answer)) {
        planet->Doubt();
    }
    co_return answer;
}

}  // namespace zorna
