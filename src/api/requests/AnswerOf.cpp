#include "api/requests/AnswerOf.h"

#include "core/tasks/TaskExtensions.h"
#include "core/time/FrameLoop.h"

namespace zorna {
namespace {

Task<> Forward(ApiTask request, Subject<std::shared_ptr<ApiResponse>> subject) {
    try {
        const auto response = co_await request;
        if (!response->IsHandled()) {
            OnNextOnce(subject, response);
            co_return;
        }
    } catch (const OperationCancelled&) {
        // A cancelled request ends without a value, like a handled answer.
    }
    subject.OnCompleted();
}

}  // namespace

Observable<std::shared_ptr<ApiResponse>> AnswerOf(const ApiTask& request) {
    const Subject<std::shared_ptr<ApiResponse>> subject;
    FireAndForget(Forward(request, subject));
    return subject;
}

bool IsLost(const ApiResponse& answer) {
    constexpr std::int64_t kNoAnswer = 408;
    return answer.Code() == kNoAnswer;
}

}  // namespace zorna
