#include "api/requests/Fate.h"

#include <algorithm>

#include "api/interceptors/GameSession.h"
#include "api/responses/ApiResponse.h"
#include "api/responses/ApiResponseExtensions.h"
#include "api/responses/ClearAnswer.h"
#include "core/results/IErrorToast.h"
#include "core/streams/FirstOrNone.h"
#include "core/time/Clock.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

/// As long as a server works on an order whose sender is gone.
constexpr Milliseconds kWork = 10s;
/// Before the next look. Each further pause is longer by as much.
constexpr Milliseconds kFirstPause = 1s;

/// Only the clock holds its end: when the app ends before, so does whoever waits.
Task<> Wait(Milliseconds pause) {
    TaskSource<> over;
    const Task<> waiting = over.GetTask();
    const Subscription timer = Clock::Current().After(pause, [over = std::move(over)] { over.SetResult(); });
    co_await waiting;
}

}  // namespace

/// Only the stream holds the end of the task, as of the one above.
Task<Fate> Look(const std::function<Observable<Fate>()>& look) {
    TaskSource<Fate> seen;
    const Task<Fate> looking = seen.GetTask();
    FirstOrNone(look())
        .Subscribe(
            [seen = std::move(seen)](const std::optional<Fate>& fate) { seen.SetResult(fate.value_or(Fate::Unknown)); })
        .UntilItEnds();
    return looking;
}

bool IsLeftOpen(const ApiResponse& response) {
    const auto& request = response.Request();
    return request && request->Api == ApiType::Zorna && request->IsOrder() &&
           (!IsClear(response.Code(), response.Headers()) || ApiResponseExtensions::IsInvalidSecurityToken(response));
}

Task<Fate> FindOut(std::shared_ptr<const ApiResponse> response, std::function<Observable<Fate>()> look) {
    // With its token the game itself has answered, and does nothing more. A gateway only stops waiting for it.
    const bool isOver = response->Headers().Find(kSecurityTokenKey) != nullptr;
    const TimePoint end = Clock::Current().UtcNow() + kWork;
    Fate fate = Fate::Unknown;
    for (Milliseconds pause = kFirstPause;; pause += kFirstPause) {
        // Only what was asked after the server's work shows that nothing came of it.
        const bool isLast = Clock::Current().UtcNow() >= end;
        const Task<Fate> looking = Look(look);
        fate = co_await looking;
        if (isLast || fate == Fate::Done || (fate == Fate::NotDone && isOver)) {
            break;
        }
        if (auto* toast = IErrorToast::FindCurrent(); toast != nullptr && pause == kFirstPause) {
            toast->ShowReason({"CLIENT_STILL_ASKING"});
        }
        const Task<> waiting = Wait(std::min(pause, end - Clock::Current().UtcNow()));
        co_await waiting;
    }
    co_return fate;
}

}  // namespace zorna
