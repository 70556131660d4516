/*
 * Loads the preferences into memory at the start and writes them back as one text. The first
 * change of a frame subscribes to the frame loop, and Write then hands all values to the
 * background writer. While the file exists but cannot be read, m_isUnread holds every write back.
 */
#include "core/storage/FilePreferences.h"

#include <filesystem>

#include "core/logging/Log.h"
#include "core/storage/BackgroundFiles.h"
#include "core/storage/PreferencesText.h"
#include "core/storage/ReadFile.h"
#include "core/time/FrameLoop.h"

namespace zorna {

FilePreferences::FilePreferences(const std::string& path, std::function<void()> onRefused)
    : m_path(path)
    , m_files(std::make_unique<BackgroundFiles>(std::move(onRefused))) {
    // Comes after m_files is made, because reading a damaged file writes through it.
    Read();
}

FilePreferences::~FilePreferences() { FilePreferences::Flush(); }

void FilePreferences::Flush() {
    // Returns early only if no change is pending, the file has been read and the disk has taken
    // the last text. Otherwise the current values are written once more.
    if (m_nextFrame.IsDisposed() && !m_isUnread && !m_files->Wait()) {
        return;
    }
    Write();
    if (const auto error = m_files->Wait()) {
        LogError("[Preferences] cannot be written: " + error.message());
    }
}

void FilePreferences::OnChanged() {
    // Later changes of the same frame find the subscription alive and go along with it.
    if (m_nextFrame.IsDisposed()) {
        m_nextFrame = FrameLoop::Current().OnUpdate([this] { Write(); });
    }
}

void FilePreferences::Read() {
    std::error_code error;
    const auto text = ReadFile(m_path);
    // If even the check for existence fails, the file counts as unread rather than as absent.
    m_isUnread = !text && (std::filesystem::exists(m_path, error) || error);
    if (m_isUnread) {
        LogWarning("[Preferences] " + m_path + " cannot be read now");
    }
    if (!text) {
        return;
    }
    auto content = PreferencesText::Read(*text);
    Restore(std::move(content.Values));
    if (!content.IsWhole) {
        // The damaged file is copied, not moved: it stays in its place until the disk has the new one.
        const std::string aside = m_path + ".damaged";
        std::filesystem::copy_file(m_path, aside, std::filesystem::copy_options::overwrite_existing, error);
        LogWarning("[Preferences] " + m_path + " is damaged: what can be read stays, the old one is kept as " + aside);
        // Write does not call Read again, as m_isUnread is false once there is a text.
        Write();
    }
}

void FilePreferences::Write() {
    m_nextFrame.Dispose();
    if (m_isUnread) {
        Read();
    }
    if (m_isUnread) {
        return;
    }
    m_files->Replace(m_path, PreferencesText::Write(Values()));
}

}  // namespace zorna
