/*
 * Keeps one pending write per path in m_waiting, which a single thread works off. Callers put
 * contents there through Put, and Run takes them in the order of their paths, calls Store without
 * the lock and then settles the entry. An entry stays in the map while it is being written, so
 * that readers find its content until the disk has it. One with a refusal rests until TryAgain
 * clears it.
 */
#include "core/storage/BackgroundFiles.h"

#include <algorithm>
#include <chrono>
#include <filesystem>
#include <utility>

#include "core/storage/ReplaceFile.h"

namespace zorna {
namespace {

/// How long it takes until a content that the disk has refused is tried again.
constexpr std::chrono::seconds kPause(10);

std::error_code Store(const std::string& path, const BackgroundFiles::Content& content) {
    if (content) {
        return ReplaceFile(path, *content);
    }
    std::error_code error;
    // A file that is already gone is no error here, so removing it twice succeeds.
    std::filesystem::remove(path, error);
    return error;
}

}  // namespace

BackgroundFiles::BackgroundFiles(std::function<void()> onRefused)
    : m_onRefused(std::move(onRefused))
    , m_thread([this](const std::stop_token& stop) { Run(stop); }) {}

void BackgroundFiles::Replace(const std::string& path, std::string content, Refused refused) {
    Put(path, std::make_shared<const std::string>(std::move(content)), refused);
}

void BackgroundFiles::Remove(const std::string& path) { Put(path, nullptr, Refused::TryAgain); }

void BackgroundFiles::Put(const std::string& path, Content content, Refused refused) {
    const std::lock_guard lock(m_mutex);
    // The whole entry is replaced, an old refusal and isTold included: the new content is tried
    // without a pause, and its failure can be told again.
    m_waiting.insert_or_assign(path, Write{std::move(content), {}, refused});
    m_changed.notify_all();
}

std::map<std::string, BackgroundFiles::Content> BackgroundFiles::Waiting() const {
    const std::lock_guard lock(m_mutex);
    std::map<std::string, Content> waiting;
    for (const auto& [path, write] : m_waiting) {
        waiting.emplace(path, write.content);
    }
    return waiting;
}

std::optional<BackgroundFiles::Content> BackgroundFiles::FindWaiting(const std::string& path) const {
    const std::lock_guard lock(m_mutex);
    const auto entry = m_waiting.find(path);
    // An empty optional means that nothing waits for this path; one that holds a null content
    // means that the file is to be deleted.
    return entry != m_waiting.end() ? std::optional(entry->second.content) : std::nullopt;
}

// The caller holds m_mutex, as for TryAgain.
BackgroundFiles::Writes::iterator BackgroundFiles::Next() {
    return std::ranges::find_if(m_waiting, [](const auto& entry) { return !entry.second.refusal; });
}

void BackgroundFiles::TryAgain() {
    for (auto& [path, write] : m_waiting) {
        write.refusal.clear();
    }
}

std::error_code BackgroundFiles::Wait() {
    std::unique_lock lock(m_mutex);
    TryAgain();
    m_changed.notify_all();
    // The entry that is being written has no refusal yet, so this also waits for the write under
    // way.
    m_changed.wait(lock, [this] { return Next() == m_waiting.end(); });
    return m_waiting.empty() ? std::error_code() : m_waiting.begin()->second.refusal;
}

BackgroundFiles::Failures BackgroundFiles::TakeFailures() {
    const std::lock_guard lock(m_mutex);
    Failures failures;
    for (auto& [path, write] : m_waiting) {
        if (write.refusal && !std::exchange(write.isTold, true)) {
            failures.emplace(path, write.refusal);
        }
    }
    return failures;
}

void BackgroundFiles::Run(const std::stop_token& stop) {
    const auto hasWork = [this] { return Next() != m_waiting.end(); };
    std::unique_lock lock(m_mutex);
    while (true) {
        if (m_waiting.empty()) {
            m_changed.wait(lock, stop, hasWork);
        } else if (!m_changed.wait_for(lock, stop, kPause, hasWork) && !stop.stop_requested()) {
            TryAgain();
        }
        const auto next = Next();
        if (next == m_waiting.end()) {
            return;
        }
        // A copy, because Put may overwrite the entry while the lock is released.
        const auto [path, write] = *next;
        lock.unlock();
        const auto refusal = Store(path, write.content);
        // Called without the lock, since a callback that puts a new content would otherwise block
        // on m_mutex.
        if (refusal && m_onRefused) {
            m_onRefused();
        }
        lock.lock();
        // The entry is still there, as only this thread erases. Another content pointer means that
        // a newer one came during the write: it stays and is tried next, whatever became of this
        // one.
        if (const auto entry = m_waiting.find(path); entry->second.content == write.content) {
            if (refusal && write.refused == Refused::TryAgain) {
                entry->second.refusal = refusal;
            } else {
                m_waiting.erase(entry);
            }
        }
        m_changed.notify_all();
    }
}

}  // namespace zorna
