#pragma once

#include <condition_variable>
#include <mutex>
#include <optional>
#include <string>
#include <system_error>
#include <thread>

namespace zorna {

/// A file that is replaced on a thread of its own. Contents that come faster than the disk takes them are skipped, but
/// never the last one: it is written even when the object goes.
class BackgroundFile {
public:
    explicit BackgroundFile(std::string path);

    void Replace(std::string content);
    /// Waits until the last content is written and tells how that went.
    std::error_code Wait();

private:
    void Run(const std::stop_token& stop);

    const std::string m_path;
    std::mutex m_mutex;
    std::condition_variable_any m_changed;
    std::optional<std::string> m_next;
    std::error_code m_error;
    bool m_isWriting = false;
    std::jthread m_thread;
};

}  // namespace zorna
