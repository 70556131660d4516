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

/// How long a server may still work on an order after its sender has gone.
constexpr Milliseconds kWork = 10s;
/// The pause before the second look. Each further pause is longer by as much.
constexpr Milliseconds kFirstPause = 1s;

/// The timer alone holds the task's end, so that nothing waits on when the app ends first.
Task<> Wait(Milliseconds pause) {
    TaskSource<> over;
    const Task<> waiting = over.GetTask();
    const Subscription timer = Clock::Current().After(pause, [over = std::move(over)] { over.SetResult(); });
    co_await waiting;
}

}  // namespace

/// As above, the stream alone holds the task's end.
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
    // An answer with a security token is the game's own, whose work is over. A gateway only stops waiting for it.
    const bool isOver = response->Headers().Find(kSecurityTokenKey) != nullptr;
    const TimePoint end = Clock::Current().UtcNow() + kWork;
    Fate fate = Fate::Unknown;
    for (Milliseconds pause = kFirstPause;; pause += kFirstPause) {
        // Only a look that begins after the server's work can show that the order was not done.
        const bool isLast = Clock::Current().UtcNow() >= end;
        fate = co_await Look(look);
        if (isLast || fate == Fate::Done || (fate == Fate::NotDone && isOver)) {
            break;
        }
        if (pause == kFirstPause) {
            IErrorToast::TellReason({"CLIENT_STILL_ASKING"});
        }
        co_await Wait(std::min(pause, end - Clock::Current().UtcNow()));
    }
    co_return fate;
}

}  // namespace zorna
