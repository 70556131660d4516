/*
 * Passes the newest content of one file to a writing thread through a single slot, with m_mutex
 * held for the slot but not for the disk.
 */
#include "core/storage/BackgroundFile.h"

#include <utility>

#include "core/storage/ReplaceFile.h"

namespace zorna {

BackgroundFile::BackgroundFile(std::string path)
    : m_path(std::move(path))
    , m_thread([this](const std::stop_token& stop) { Run(stop); }) {}

void BackgroundFile::Replace(std::string content) {
    const std::lock_guard lock(m_mutex);
    m_next = std::move(content);
    m_changed.notify_all();
}

std::error_code BackgroundFile::Wait() {
    std::unique_lock lock(m_mutex);
    m_changed.wait(lock, [this] { return !m_next && !m_isWriting; });
    return m_error;
}

void BackgroundFile::Run(const std::stop_token& stop) {
    std::unique_lock lock(m_mutex);
    // After a stop request this is still true while a content is left, so the last one gets
    // written.
    while (m_changed.wait(lock, stop, [this] { return m_next.has_value(); })) {
        const std::string content = *std::exchange(m_next, {});
        // Set before unlocking, as the slot is already empty and Wait would return during the
        // write.
        m_isWriting = true;
        lock.unlock();
        const auto error = ReplaceFile(m_path, content);
        lock.lock();
        m_error = error;
        m_isWriting = false;
        m_changed.notify_all();
    }
}

}  // namespace zorna
