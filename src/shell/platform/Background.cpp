#include "shell/platform/Background.h"

#include <QCoreApplication>
#include <QThreadPool>

namespace zorna {
namespace {

void Start(std::function<void()> work, TaskSource<> finished) {
    QThreadPool::globalInstance()->start([work = std::move(work), finished = std::move(finished)]() mutable {
        std::exception_ptr failure;
        try {
            work();
        } catch (...) {
            failure = std::current_exception();
        }
        const auto end = [finished = std::move(finished), failure = std::move(failure)] {
            failure ? finished.SetException(failure) : finished.SetResult();
        };
        QMetaObject::invokeMethod(QCoreApplication::instance(), std::move(end), Qt::QueuedConnection);
    });
}

}  // namespace

Task<> InBackground(std::function<void()> work, std::stop_token token) {
    ThrowIfCancelled(token);
    const TaskSource<> finished;
    Start(std::move(work), finished);
    const std::stop_callback onCancel(token, [finished] { finished.SetCancelled(); });
    const Task<> waiting = finished.GetTask();
    co_await waiting;
}

}  // namespace zorna
