#pragma once

#include <functional>
#include <memory>

#include "core/storage/MemoryPreferences.h"
#include "core/streams/Subscription.h"

namespace zorna {

class BackgroundFiles;

/// Preferences in a file. It is read once; the changes of one frame are written together, without holding up the main
/// thread, so that a kill keeps all of them or none.
class FilePreferences final : public MemoryPreferences {
public:
    /// `onRefused` is called, on any thread, when the disk does not take the preferences.
    explicit FilePreferences(const std::string& path, std::function<void()> onRefused = {});
    ~FilePreferences() override;

    void Flush() override;

private:
    void OnChanged() override;
    void Read();
    void Write();

    const std::string m_path;
    std::unique_ptr<BackgroundFiles> m_files;
    /// The file is there, but cannot be read now, so nothing is written over it.
    bool m_isUnread = false;
    /// The end of the frame, at which the changes are written.
    Subscription m_nextFrame;
};

}  // namespace zorna
