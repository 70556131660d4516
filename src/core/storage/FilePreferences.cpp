#include "core/storage/FilePreferences.h"

#include <filesystem>
#include <fstream>
#include <iterator>

#include "core/logging/Log.h"
#include "core/storage/BackgroundFile.h"
#include "core/storage/PreferencesText.h"
#include "core/time/FrameLoop.h"

namespace zorna {
namespace {

PreferenceValues Load(const std::string& path) {
    std::error_code error;
    if (!std::filesystem::exists(path, error)) {
        return {};
    }
    std::ifstream file(path, std::ios::binary);
    const std::string text{std::istreambuf_iterator<char>(file), {}};
    if (auto values = PreferencesText::Read(text)) {
        return *std::move(values);
    }
    const std::string aside = path + ".damaged";
    std::filesystem::rename(path, aside, error);
    LogWarning("[Preferences] " + path + " is damaged: begun anew, the old one is kept as " + aside);
    return {};
}

}  // namespace

FilePreferences::FilePreferences(const std::string& path)
    : MemoryPreferences(Load(path))
    , m_file(std::make_unique<BackgroundFile>(path)) {}

FilePreferences::~FilePreferences() { FilePreferences::Flush(); }

void FilePreferences::Flush() {
    if (m_nextFrame.IsDisposed() && !m_file->Wait()) {
        return;
    }
    Write();
    if (const auto error = m_file->Wait()) {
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
    m_file->Replace(PreferencesText::Write(Values()));
}

}  // namespace zorna
