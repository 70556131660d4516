#include "shell/platform/Background.h"

#include <QCoreApplication>
#include <QThreadPool>

namespace zorna {
namespace {

void Start(QThreadPool& threads, std::function<void()> work, TaskSource<> finished) {
    threads.start([work = std::move(work), finished = std::move(finished)]() mutable {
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

Task<> RunOn(QThreadPool& threads, std::function<void()> work, std::stop_token token) {
    ThrowIfCancelled(token);
    const TaskSource<> finished;
    Start(threads, std::move(work), finished);
    const std::stop_callback onCancel(token, [finished] { finished.SetCancelled(); });
    co_await finished.GetTask();
}

}  // namespace

Task<> InBackground(std::function<void()> work, std::stop_token token) {
    return RunOn(*QThreadPool::globalInstance(), std::move(work), std::move(token));
}

BackgroundThreads::BackgroundThreads(int count)
    : m_threads(std::make_unique<QThreadPool>()) {
    m_threads->setMaxThreadCount(count);
    m_threads->setThreadPriority(QThread::LowPriority);
}

BackgroundThreads::~BackgroundThreads() = default;

Task<> BackgroundThreads::Run(std::function<void()> work, std::stop_token token) {
    const auto unlessCancelled = [work = std::move(work), token] {
        if (!token.stop_requested()) {
            work();
        }
    };
    return RunOn(*m_threads, unlessCancelled, token);
}

}  // namespace zorna
