#include "api/requests/RequestBuilder.h"

#include <algorithm>

#include "api/responses/ApiResponseExtensions.h"
#include "core/logging/Log.h"
#include "core/tasks/TaskExtensions.h"
#include "core/time/ApplicationEvent.h"

namespace zorna {
namespace {

bool HasAnswered(const ApiResponse& response) { return response.Headers().begin() != response.Headers().end(); }

}  // namespace

RequestRun::Status RequestRun::Plain(std::int64_t code, RequestRun& run, void (*read)(RequestRun&, const ApiResponse&),
    RequestContinuation continuation) {
    return {code, [&run, read](const ApiResponse& response) { read(run, response); }, {}, std::move(continuation)};
}

const RequestRun::Status* RequestRun::FindSuccess() const {
    const auto success = std::ranges::find_if(
        statuses, [](const Status& status) { return status.code == kAnySuccess || status.code / 100 == 2; });
    return success != statuses.end() ? &*success : nullptr;
}

void RequestRun::Start() { FireAndForget(Run()); }

ApiTask RequestRun::Ask() {
    const auto isWanted = [this] { return !owner.expired() && (IsFollowed() || !stores.empty()); };
    while (true) {
        const auto* device = ApplicationEvent::FindCurrent();
        const int pauses = device != nullptr ? device->Pauses() : 0;
        try {
            co_return co_await request();
        } catch (const OperationCancelled&) {
            device = ApplicationEvent::FindCurrent();
            if (device == nullptr || device->Pauses() == pauses || !isWanted()) {
                throw;
            }
        }
        TaskSource<> back;
        const Task<> returning = back.GetTask();
        device->WhenBack().SubscribeOnce([back = std::move(back)](Unit) { back.SetResult(); }).UntilItEnds();
        co_await returning;
        if (!isWanted()) {
            throw OperationCancelled();
        }
    }
}

Task<> RequestRun::Run() {
    const auto self = shared_from_this();
    bool isUnreadable = false;
    try {
        auto response = co_await Ask();
        co_await Take(std::move(response));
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

Task<> RequestRun::Take(std::shared_ptr<ApiResponse> response) {
    if (response->IsHandled() || owner.expired()) {
        Complete();
        co_return;
    }
    m_isOrder = response->Request() && response->Request()->IsOrder();
    const Task<> telling = IsLeftOpen(*response) ? Settle(response) : Report(response);
    co_await telling;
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
    bool isUnreadable = false;
    if (status == statuses.end()) {
        SetError(ErrorOf(*response));
    } else if (status->handler) {
        status->handler(response);
        co_return;
    } else {
        try {
            status->read(*response);
        } catch (const ConversionException&) {
            if (!look || !response->Succeeded()) {
                throw;
            }
            isUnreadable = true;
        }
        continuation = status->continuation;
    }
    const Task<> rest = isUnreadable ? Settle(response) : Conclude(std::move(continuation));
    co_await rest;
}

Task<> RequestRun::Settle(std::shared_ptr<ApiResponse> response) {
    if (ApiResponseExtensions::IsInvalidSecurityToken(*response)) {
        co_await Repeat(response);
        co_return;
    }
    const Task<Fate> finding = look ? FindOut(response, look) : FromSync(Fate::Unknown);
    const Fate fate = co_await finding;
    RequestContinuation continuation;
    if (fate == Fate::Done) {
        const Status* success = FindSuccess();
        continuation = success != nullptr ? success->continuation : continuation;
    } else if (fate == Fate::NotDone && HasAnswered(*response) && !response->Succeeded()) {
        // The server's error says why the order was not done.
        co_await Report(response);
        co_return;
    } else {
        // The order may still arrive at the server, so nobody can say that it has failed.
        SetError(General::Error("CLIENT_ANSWER_LOST"));
    }
    co_await Conclude(std::move(continuation));
}

Task<> RequestRun::Repeat(std::shared_ptr<ApiResponse> response) {
    const bool isFirst = !std::exchange(m_isRepeated, true);
    // The order may be done: the player has given it on another device, too, or an earlier one has arrived after all.
    const Task<Fate> looking = look ? Look(look) : FromSync(Fate::NotDone);
    const bool isNotDone = co_await looking == Fate::NotDone;
    if (isNotDone && isFirst && response->Request()->Purpose != Purpose::Deal) {
        auto second = co_await Ask();
        co_await Take(std::move(second));
        co_return;
    }
    SetError(General::Error(isNotDone ? "CLIENT_NOT_DONE" : "CLIENT_ANSWER_LOST"));
    co_await Conclude({});
}

Task<> RequestRun::Conclude(RequestContinuation continuation) {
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
