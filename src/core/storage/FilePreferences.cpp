#include "core/storage/FilePreferences.h"

#include <filesystem>

#include "core/logging/Log.h"
#include "core/storage/BackgroundFiles.h"
#include "core/storage/PreferencesText.h"
#include "core/storage/ReadFile.h"
#include "core/time/FrameLoop.h"

namespace zorna {
namespace {

PreferenceValues Load(const std::string& path) {
    std::error_code error;
    if (!std::filesystem::exists(path, error)) {
        return {};
    }
    auto content = PreferencesText::Read(ReadFile(path).value_or(""));
    if (content.IsWhole) {
        return std::move(content.Values);
    }
    const std::string aside = path + ".damaged";
    std::filesystem::rename(path, aside, error);
    LogWarning("[Preferences] " + path + " is damaged: what can be read stays, the old one is kept as " + aside);
    return std::move(content.Values);
}

}  // namespace

FilePreferences::FilePreferences(const std::string& path, std::function<void()> onRefused)
    : MemoryPreferences(Load(path))
    , m_path(path)
    , m_files(std::make_unique<BackgroundFiles>(std::move(onRefused))) {}

FilePreferences::~FilePreferences() { FilePreferences::Flush(); }

void FilePreferences::Flush() {
    if (m_nextFrame.IsDisposed() && !m_files->Wait()) {
        return;
    }
    Write();
    if (const auto error = m_files->Wait()) {
        LogError("[Preferences] cannot be written: " + error.message());
    }
}

void FilePreferences::OnChanged() {
    if (m_nextFrame.IsDisposed()) {
        m_nextFrame = FrameLoop::Current().OnUpdate([this] { Write(); });
    }
}

void FilePreferences::Write() {
    m_nextFrame.Dispose();
    m_files->Replace(m_path, PreferencesText::Write(Values()));
}

}  // namespace zorna
