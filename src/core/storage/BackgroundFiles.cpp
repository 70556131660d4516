#include "core/storage/BackgroundFiles.h"

#include <filesystem>
#include <utility>

#include "core/storage/ReplaceFile.h"

namespace zorna {
namespace {

std::error_code Store(const std::string& path, const BackgroundFiles::Content& content) {
    if (content) {
        return ReplaceFile(path, *content);
    }
    std::error_code error;
    std::filesystem::remove(path, error);
    return error;
}

}  // namespace

void BackgroundFiles::Replace(const std::string& path, std::string content) {
    Put(path, std::make_shared<const std::string>(std::move(content)));
}

void BackgroundFiles::Remove(const std::string& path) { Put(path, nullptr); }

void BackgroundFiles::Put(const std::string& path, Content content) {
    const std::lock_guard lock(m_mutex);
    m_waiting.insert_or_assign(path, std::move(content));
    m_changed.notify_all();
}

std::map<std::string, BackgroundFiles::Content> BackgroundFiles::Waiting() const {
    const std::lock_guard lock(m_mutex);
    return m_waiting;
}

std::optional<BackgroundFiles::Content> BackgroundFiles::FindWaiting(const std::string& path) const {
    const std::lock_guard lock(m_mutex);
    const auto entry = m_waiting.find(path);
    return entry != m_waiting.end() ? std::optional(entry->second) : std::nullopt;
}

std::error_code BackgroundFiles::Wait() {
    std::unique_lock lock(m_mutex);
    m_changed.wait(lock, [this] { return m_waiting.empty(); });
    return m_failures.empty() ? std::error_code() : m_failures.begin()->second;
}

BackgroundFiles::Failures BackgroundFiles::TakeFailures() {
    const std::lock_guard lock(m_mutex);
    return std::exchange(m_failures, {});
}

void BackgroundFiles::Run(const std::stop_token& stop) {
    std::unique_lock lock(m_mutex);
    while (m_changed.wait(lock, stop, [this] { return !m_waiting.empty(); })) {
        const auto [path, content] = *m_waiting.begin();
        lock.unlock();
        const auto error = Store(path, content);
        lock.lock();
        m_failures.erase(path);
        if (error) {
            m_failures.emplace(path, error);
        }
        if (const auto entry = m_waiting.find(path); entry->second == content) {
            m_waiting.erase(entry);
        }
        m_changed.notify_all();
    }
}

}  // namespace zorna
