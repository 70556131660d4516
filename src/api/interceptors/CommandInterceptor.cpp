#include "api/interceptors/CommandInterceptor.h"

#include <algorithm>
#include <ranges>
#include <utility>

#include "api/interceptors/GameSession.h"
#include "api/interceptors/ICommandedPlanet.h"
#include "api/interceptors/NotSent.h"
#include "api/requests/Fate.h"
#include "api/responses/ApiResponse.h"
#include "api/responses/ApiResponseExtensions.h"

namespace zorna {
namespace {

bool IsSame(const RequestMessage& left, const RequestMessage& right) {
    return left.Method == right.Method && left.Address == right.Address && left.Content == right.Content;
}

/// Whether only the later one holds in the end, such as a star that is set and taken away again.
bool Replaces(const RequestMessage& later, const RequestMessage& earlier) {
    return (later.Method == "PATCH" || later.Purpose == Purpose::Set) && later.Method == earlier.Method &&
           later.Address == earlier.Address;
}

/// The player was offered what the server does not allow: he does not see what is there. Who has no valid token has
/// ordered something on another device since.
bool IsOutdated(const Answer& answer, bool isHere) {
    const auto code = answer.Message.StatusCode;
    return (isHere && (code == 404 || code == 409)) || ApiResponseExtensions::IsInvalidSecurityToken(*answer.Response);
}

}  // namespace

const CommandInterceptor::State::Earlier* CommandInterceptor::State::Find(const RequestMessage& order) {
    std::erase_if(unsettled, [](const Earlier& each) { return each.answer.expired(); });
    // Of one that has gone out again, the last answer counts.
    for (const Earlier& each : unsettled | std::views::reverse) {
        if (IsSame(*each.answer.lock()->Request(), order)) {
            return &each;
        }
    }
    return nullptr;
}

void CommandInterceptor::State::Overtake(const RequestMessage& later) {
    for (Earlier& each : unsettled) {
        const auto answer = each.answer.lock();
        each.isOvertaken =
            each.isOvertaken || (answer && Replaces(later, *answer->Request()) && !IsSame(later, *answer->Request()));
    }
}

void CommandInterceptor::State::Doubt() const {
    if (const auto commanded = planet.lock()) {
        commanded->Doubt();
    }
}

/// Each write uses up its token and brings that of the next one. Whoever had to fetch another was not alone.
void CommandInterceptor::State::LookForCompany(const Answer& answer) {
    if (answer.Message.StatusCode == kNotSent) {
        return;
    }
    const auto& request = answer.Response->Request();
    const std::string* used = request ? request->Headers.Find(kSecurityTokenKey) : nullptr;
    const std::string* next = answer.Message.Headers.Find(kSecurityTokenKey);
    hasCompany = hasCompany || next == nullptr || (used != nullptr && !nextToken.empty() && *used != nextToken);
    nextToken = next != nullptr ? *next : "";
}

Task<Answer> CommandInterceptor::Intercept(std::shared_ptr<RequestMessage> request, Next next) {
    if (request->IsGet()) {
        return next(std::move(request));
    }
    const State::Earlier* const earlier = m_state->Find(*request);
    if (earlier != nullptr) {
        const bool isLeftOpen = IsLeftOpen(*earlier->answer.lock());
        if (isLeftOpen != earlier->isOvertaken) {
            return FromSync(NotSent(std::move(request), isLeftOpen ? "CLIENT_STILL_ASKING" : "CLIENT_NOT_DONE"));
        }
    }
    const auto planet = m_state->planet.lock();
    const std::int64_t shownPlanet = earlier != nullptr ? earlier->planetId : planet ? planet->ShownId() : 0;
    const auto send = [state = m_state, shown = shownPlanet, next = std::move(next)](auto write) {
        return Send(state, shown, std::move(write), next);
    };
    if (!request->IsOrder()) {
        return m_queue.Intercept(std::move(request), send);
    }
    for (const auto& [order, answer] : m_state->underWay | std::views::reverse) {
        if (IsSame(*order, *request)) {
            return answer;
        }
        if (Replaces(*order, *request)) {
            break;
        }
    }
    const Order order = std::make_shared<const RequestMessage>(*request);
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

Task<Answer> CommandInterceptor::Send(
    std::shared_ptr<State> state, std::int64_t shownPlanet, std::shared_ptr<RequestMessage> request, Next next) {
    const bool isOrder = request->IsOrder();
    const bool isHere = IsHere(request->Purpose);
    if (const auto planet = state->planet.lock(); planet && isHere) {
        // Another device may have gone elsewhere since.
        if (isOrder ? state->hasCompany || !planet->IsJustTold() : !planet->IsSure()) {
            const Task<bool> asking = planet->BeSure(request->Cancellation);
            if (!co_await asking) {
                co_return NotSent(std::move(request), "CLIENT_CONNECTION_ERROR");
            }
            state->hasCompany = false;
        }
        if (planet->CurrentId() != shownPlanet) {
            co_return NotSent(std::move(request), "CLIENT_OTHER_PLANET");
        }
    }
    ThrowIfCancelled(request->Cancellation);
    state->Overtake(*request);
    // Whoever gives up waiting for the answer does not learn who has written meanwhile.
    const bool hadCompany = std::exchange(state->hasCompany, true);
    const Task<Answer> running = next(std::move(request));
    Answer answer = co_await running;
    state->hasCompany = hadCompany;
    state->LookForCompany(answer);
    if (isOrder && (IsLeftOpen(*answer.Response) || ApiResponseExtensions::IsInvalidSecurityToken(*answer.Response))) {
        state->unsettled.push_back({answer.Response, shownPlanet});
    }
    if (isOrder && (IsLeftOpen(*answer.Response) || IsOutdated(answer, isHere))) {
        state->Doubt();
    }
    co_return answer;
}

}  // namespace zorna
