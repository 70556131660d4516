#pragma once

#include <memory>
#include <stop_token>

#include "core/tasks/Task.h"

class QThreadPool;

namespace zorna {

/// Runs work on a thread of its own, so that the main thread never waits for the disk or a long computation. The task
/// ends on the main thread. A cancellation ends it at once; the work may still go on, so it has to own what it uses.
Task<> InBackground(std::function<void()> work, std::stop_token token = {});

/// Threads for work that uses what their owner has. They are destroyed only when that work has ended; work that is
/// cancelled before its turn is left out.
class BackgroundThreads {
public:
    explicit BackgroundThreads(int count);
    BackgroundThreads(const BackgroundThreads&) = delete;
    BackgroundThreads& operator=(const BackgroundThreads&) = delete;
    ~BackgroundThreads();

    Task<> Run(std::function<void()> work, std::stop_token token);

private:
    std::unique_ptr<QThreadPool> m_threads;
};

}  // namespace zorna
