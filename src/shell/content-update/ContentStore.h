#pragma once

#include <filesystem>
#include <functional>
#include <optional>
#include <stop_token>

#include "core/tasks/Task.h"
#include "shell/content-update/ContentCatalogue.h"

namespace zorna {

/// The content that the device keeps. It changes as a whole: until the last file of a catalogue is here, everybody
/// reads those of the one before.
class ContentStore {
public:
    explicit ContentStore(std::filesystem::path folder);

    /// Where a file of the content stands, such as "words/en-GB.txt".
    std::optional<std::filesystem::path> Find(std::string_view name) const;

    /// What a catalogue names and the device has not.
    Task<std::vector<ContentFile>> Missing(ContentCatalogue catalogue, std::stop_token token) const;
    bool IsInForce(const ContentCatalogue& catalogue) const { return catalogue == m_installed; }
    /// Keeps the bytes of a file. Fails when they are not those that the catalogue promised.
    Task<> Put(ContentFile file, std::string bytes, std::stop_token token) const;
    /// Keeps a catalogue whose files are all here. It is in force from the next start on, or from now on when
    /// `isForNow` says so by then.
    Task<> Install(ContentCatalogue catalogue, std::function<bool()> isForNow, std::stop_token token);

private:
    std::filesystem::path m_files;
    std::filesystem::path m_catalogueFile;
    ContentCatalogue m_installed;
};

}  // namespace zorna
