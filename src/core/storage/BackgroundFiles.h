#pragma once

#include <condition_variable>
#include <cstdint>
#include <functional>
#include <map>
#include <memory>
#include <mutex>
#include <optional>
#include <string>
#include <system_error>
#include <thread>

namespace zorna {

/// What becomes of a content that the disk refuses.
enum class Refused : std::uint8_t {
    /// The content is kept in memory and tried again until the disk has room.
    TryAgain,
    /// The content is dropped, as it can be fetched again.
    Drop
};

/// Files that are written on a thread of their own. Contents that come faster than the disk takes them are skipped, but
/// never the last one of a file: it is written even when the object goes.
class BackgroundFiles {
public:
    /// The new content of a file; nothing when the file is to be deleted.
    using Content = std::shared_ptr<const std::string>;
    using Failures = std::map<std::string, std::error_code>;

    /// `onRefused` is called each time, on the thread that writes.
    explicit BackgroundFiles(std::function<void()> onRefused = {});

    void Replace(const std::string& path, std::string content, Refused refused = Refused::TryAgain);
    void Remove(const std::string& path);

    /// The contents that the disk does not hold yet.
    std::map<std::string, Content> Waiting() const;
    std::optional<Content> FindWaiting(const std::string& path) const;
    /// Waits until the disk has taken or refused everything, also what it has refused before. The error is that of a
    /// file whose last content it does not hold.
    std::error_code Wait();
    /// The files whose last content the disk refuses. Each is reported only once.
    Failures TakeFailures();

private:
    struct Write {
        Content content;
        /// The error of the last try; none before the first.
        std::error_code refusal;
        Refused refused = Refused::TryAgain;
        bool isTold = false;
    };
    using Writes = std::map<std::string, Write>;

    void Put(const std::string& path, Content content, Refused refused);
    void Run(const std::stop_token& stop);
    /// The first content that is to be tried now.
    Writes::iterator Next();
    void TryAgain();

    const std::function<void()> m_onRefused;
    mutable std::mutex m_mutex;
    std::condition_variable_any m_changed;
    Writes m_waiting;
    std::jthread m_thread;
};

}  // namespace zorna
