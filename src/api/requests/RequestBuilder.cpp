#include "api/requests/RequestBuilder.h"

#include <algorithm>

#include "core/logging/Log.h"
#include "core/tasks/TaskExtensions.h"

namespace zorna {

RequestRun::Status RequestRun::Plain(std::int64_t code, RequestRun& run, void (*read)(RequestRun&, const ApiResponse&),
    RequestContinuation continuation) {
    return {code, [&run, read](const ApiResponse& response) { read(run, response); }, {}, std::move(continuation)};
}

void RequestRun::Start() { FireAndForget(Run()); }

Task<> RequestRun::Run() {
    const auto self = shared_from_this();
    bool isUnreadable = false;
    try {
        const ApiTask sending = request();
        const auto response = co_await sending;
        if (response->IsHandled() || owner.expired()) {
            Complete();
            co_return;
        }
        const Task<> reporting = Report(response);
        co_await reporting;
        co_return;
    } catch (const ConversionException&) {
        isUnreadable = true;
    } catch (const OperationCancelled&) {
        Complete();
        co_return;
    } catch (...) {
        LogException(std::current_exception());
    }
    SetError(isUnreadable ? General::Error(conversionError) : General::Error());
    if (isUnreadable) {
        RunEach(stores);
        RunEach(onDone);
    }
    Publish();
}

void RequestRun::RunEach(const std::vector<std::function<void(void*)>>& callbacks) {
    for (const auto& callback : callbacks) {
        if (owner.expired()) {
            return;
        }
        try {
            callback(Result());
        } catch (...) {
            LogException(std::current_exception());
        }
    }
}

Task<> RequestRun::Report(std::shared_ptr<ApiResponse> response) {
    auto status = std::ranges::find(statuses, response->Code(), &Status::code);
    if (status == statuses.end() && response->Succeeded()) {
        status = std::ranges::find(statuses, kAnySuccess, &Status::code);
    }
    RequestContinuation continuation;
    if (status == statuses.end()) {
        SetError(ErrorOf(*response));
    } else if (status->handler) {
        status->handler(response);
        co_return;
    } else {
        status->read(*response);
        continuation = status->continuation;
    }
    RunEach(stores);
    if (!owner.expired()) {
        TaskSource<> ended;
        const Task<> following = ended.GetTask();
        continuation.Invoke([ended = std::move(ended)] { ended.SetResult(); });
        co_await following;
    }
    if (owner.expired()) {
        Complete();
        co_return;
    }
    RunEach(onDone);
    Publish();
}

}  // namespace zorna
