#include "api/interceptors/CommandInterceptor.h"

#include <algorithm>
#include <array>

#include "api/interceptors/ICommandedPlanet.h"
#include "api/interceptors/NotSent.h"
#include "api/responses/ClearAnswer.h"

namespace zorna {
namespace {

/// What these do depends on which planet is the current one.
constexpr auto kCommands = std::to_array<std::string_view>({"player/me/spaceObject/current", "player/me/fleets",
    "player/me/inventory/", "player/me/shop/resource/", "player/me/importExport/", "galaxy/"});

bool IsCommand(const RequestMessage& request) {
    return std::ranges::any_of(
        kCommands, [&](std::string_view beginning) { return request.Address.starts_with(beginning); });
}

bool IsSame(const RequestMessage& left, const RequestMessage& right) {
    return left.Method == right.Method && left.Address == right.Address && left.Content == right.Content;
}

/// What can be done at a place, and what is there, can be asked again at once when the answer gets lost.
bool IsQuestion(const RequestMessage& request) {
    const std::string& address = request.Address;
    return address.starts_with("galaxy/") &&
           (address.ends_with("/checkTarget") || std::ranges::count(address, '/') == 3);
}

/// The player was offered what the server does not allow: he does not see what is there.
bool IsRefused(const ResponseMessage& answer) { return answer.StatusCode == 404 || answer.StatusCode == 409; }

}  // namespace

void CommandInterceptor::State::Doubt() const {
    if (const auto commanded = planet.lock()) {
        commanded->Doubt();
    }
}

void CommandInterceptor::State::Lose(std::shared_ptr<const RequestMessage> request) {
    if (IsQuestion(*request)) {
        return;
    }
    if (IsCommand(*request)) {
        lost = std::move(request);
    }
    Doubt();
}

Task<Answer> CommandInterceptor::Intercept(std::shared_ptr<RequestMessage> request, Next next) {
    if (request->IsGet()) {
        return next(std::move(request));
    }
    const auto planet = m_state->planet.lock();
    if (!planet || !IsCommand(*request)) {
        return m_queue.Intercept(std::move(request),
            [state = m_state, next = std::move(next)](auto write) { return Send(state, std::move(write), next); });
    }
    if (planet->IsUpToDate()) {
        // The player also sees what has become of the lost one.
        m_state->lost = nullptr;
    }
    const View view{planet->ShownId(), m_state->lost && IsSame(*m_state->lost, *request)};
    return m_queue.Intercept(std::move(request), [state = m_state, view, next = std::move(next)](auto command) {
        return Command(state, view, std::move(command), next);
    });
}

Task<Answer> CommandInterceptor::Command(
    std::shared_ptr<State> state, View view, std::shared_ptr<RequestMessage> request, Next next) {
    if (view.isRepeatedBlindly) {
        // Who gives it once more after that means it.
        state->lost = nullptr;
        co_return NotSent(std::move(request), "CLIENT_ANSWER_LOST");
    }
    if (const auto planet = state->planet.lock()) {
        const Task<bool> asking = planet->BeSure(request->Cancellation);
        if (!co_await asking) {
            co_return NotSent(std::move(request), "CLIENT_CONNECTION_ERROR");
        }
        if (planet->CurrentId() != view.planet) {
            co_return NotSent(std::move(request), "CLIENT_OTHER_PLANET");
        }
    }
    const bool isQuestion = IsQuestion(*request);
    const Task<Answer> sending = Send(state, std::move(request), std::move(next));
    Answer answer = co_await sending;
    if (!isQuestion && IsRefused(answer.Message)) {
        state->Doubt();
    }
    co_return answer;
}

Task<Answer> CommandInterceptor::Send(
    std::shared_ptr<State> state, std::shared_ptr<RequestMessage> request, Next next) {
    ThrowIfCancelled(request->Cancellation);
    try {
        const Task<Answer> running = next(request);
        Answer answer = co_await running;
        if (!IsClear(answer.Message.StatusCode, answer.Message.Headers)) {
            state->Lose(request);
        }
        co_return answer;
    } catch (...) {
        state->Lose(request);
        throw;
    }
}

}  // namespace zorna
