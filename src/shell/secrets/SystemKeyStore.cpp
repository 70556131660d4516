#include "shell/secrets/SystemKeyStore.h"

#include <qt6keychain/keychain.h>

#include "core/time/Clock.h"

namespace zorna {
namespace {

constexpr Milliseconds kLongestWait{3000};

/// Runs a job and reads what it has found. A store that stays silent, such as a locked one without anybody to unlock
/// it, counts as absent.
template <class Job, class T>
Task<T> Run(std::unique_ptr<Job> job, T absent, T (*read)(const Job&)) {
    const TaskSource<T> result;
    const auto isOver = std::make_shared<bool>(false);
    const auto end = [result, isOver](T value) {
        if (!std::exchange(*isOver, true)) {
            result.SetResult(std::move(value));
        }
    };
    // The job deletes itself once it has finished, however late that is.
    Job* const running = job.release();
    QObject::connect(running, &QKeychain::Job::finished, running, [running, read, end] { end(read(*running)); });
    running->start();
    const Subscription timeout = Clock::Current().After(kLongestWait, [end, absent] { end(absent); });
    co_return co_await result.GetTask();
}

template <class Job>
std::unique_ptr<Job> NewJob(const std::string& name) {
    auto job = std::make_unique<Job>("zorna");
    job->setKey(QString::fromStdString(name));
    return job;
}

}  // namespace

Task<std::optional<std::string>> SystemKeyStore::Read(std::string name) {
    return Run<QKeychain::ReadPasswordJob, std::optional<std::string>>(NewJob<QKeychain::ReadPasswordJob>(name), {},
        [](const QKeychain::ReadPasswordJob& job) -> std::optional<std::string> {
            if (job.error() == QKeychain::EntryNotFound) {
                return "";
            }
            return job.error() == QKeychain::NoError ? std::optional(job.textData().toStdString()) : std::nullopt;
        });
}

Task<bool> SystemKeyStore::Write(std::string name, std::string value) {
    auto job = NewJob<QKeychain::WritePasswordJob>(name);
    job->setTextData(QString::fromStdString(value));
    return Run<QKeychain::WritePasswordJob, bool>(std::move(job), false,
        [](const QKeychain::WritePasswordJob& written) { return written.error() == QKeychain::NoError; });
}

}  // namespace zorna
