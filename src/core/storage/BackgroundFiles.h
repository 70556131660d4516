#pragma once

#include <condition_variable>
#include <map>
#include <memory>
#include <mutex>
#include <optional>
#include <string>
#include <system_error>
#include <thread>

namespace zorna {

/// Files that are written on a thread of their own. Contents that come faster than the disk takes them are skipped, but
/// never the last one of a file: it is written even when the object goes.
class BackgroundFiles {
public:
    /// What a file is to hold; nothing when it is to go.
    using Content = std::shared_ptr<const std::string>;
    using Failures = std::map<std::string, std::error_code>;

    void Replace(const std::string& path, std::string content);
    void Remove(const std::string& path);

    /// What the disk does not hold yet.
    std::map<std::string, Content> Waiting() const;
    std::optional<Content> FindWaiting(const std::string& path) const;
    /// Waits until the disk holds everything. The error is that of a file whose last content it refused.
    std::error_code Wait();
    /// The files whose last content the disk refused; each is told once.
    Failures TakeFailures();

private:
    void Put(const std::string& path, Content content);
    void Run(const std::stop_token& stop);

    mutable std::mutex m_mutex;
    std::condition_variable_any m_changed;
    std::map<std::string, Content> m_waiting;
    Failures m_failures;
    std::jthread m_thread{[this](const std::stop_token& stop) { Run(stop); }};
};

}  // namespace zorna
