#include "api/requests/RequestBuilder.h"

#include <algorithm>

#include "core/logging/Log.h"
#include "core/tasks/TaskExtensions.h"

namespace zorna {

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
        RunStores();
        RunOnDone();
    }
    Publish();
}

void RequestRun::Guarded(const std::function<void()>& callback) const {
    if (owner.expired()) {
        return;
    }
    try {
        callback();
    } catch (...) {
        LogException(std::current_exception());
    }
}

Task<> RequestRun::Report(std::shared_ptr<ApiResponse> response) {
    auto status = std::ranges::find(statuses, response->Code(), &Status::code);
    if (status == statuses.end() && response->Succeeded()) {
        status = std::ranges::find(statuses, kAnySuccess, &Status::code);
    }
    RequestContinuation continuation;
    if (status == statuses.end()) {
        SetError(General::Error(response->GetApiError(), response->ResponseError(), ""));
    } else if (status->handler) {
        status->handler(response);
        co_return;
    } else {
        status->read(*response);
        continuation = status->continuation;
    }
    RunStores();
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
    RunOnDone();
    Publish();
}

}  // namespace zorna
