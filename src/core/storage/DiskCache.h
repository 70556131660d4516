#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "core/container/AppWide.h"
#include "core/json/Json.h"
#include "core/storage/BackgroundFiles.h"

namespace zorna {

/// The larger things that the device keeps, one file each, in a folder a domain: what servers sent and need not send
/// again, and what the player arranged. A domain may have folders of its own: "Settings/UI".
///
/// Writing holds nobody up: it happens in the background, and who loads sees it at once. Domains and names may come
/// from servers; those that lead out of the cache are refused.
class DiskCache : public AppWide<DiskCache> {
public:
    /// `onRefused` is called, on any thread, when the disk does not take something.
    explicit DiskCache(std::string folder, std::function<void()> onRefused = {});
    ~DiskCache();

    /// The bytes of a file; nothing when there is none.
    std::optional<std::string> LoadFromCache(std::string_view domain, std::string_view name) const;
    /// What the JSON of a file says. One that cannot be read is reported and counts as missing.
    template <class T>
    std::optional<T> LoadFromCache(std::string_view domain, std::string_view name) const {
        const auto text = LoadText(domain, name);
        if (!text) {
            return {};
        }
        std::string problem;
        auto value = FromJson<T>(*text, &problem);
        if (!value) {
            ReportUnreadable(domain, name, problem);
        }
        return value;
    }

    /// Whether a file may have this name: one that leads out of the cache or is longer than disks take may not.
    static bool CanName(std::string_view domain, std::string_view name);
    /// Replaces the file whole or not at all. What is tried again when the disk refuses it is logged, too.
    void WriteToCache(
        std::string_view domain, std::string_view name, std::string data, Refused refused = Refused::TryAgain);

    /// Deletes a file by its path from `GetCacheDomainFiles`. False when there is no such file.
    bool DeleteFromCache(const std::string& filePath);
    bool DeleteFromCache(std::string_view domain, std::string_view name);
    /// The full paths of a domain's files, those in its folders included.
    std::vector<std::string> GetCacheDomainFiles(std::string_view domain) const;

    /// Waits until the disk holds everything. To be called when the app may be gone afterwards.
    void Flush();

private:
    std::optional<std::string> LoadText(std::string_view domain, std::string_view name) const;
    static void ReportUnreadable(std::string_view domain, std::string_view name, const std::string& problem);
    void LogFailures();
    /// The path of a file; every path of the cache is made here. Empty when it would lead out of the folder.
    std::string PathOf(std::string_view domain, std::string_view name) const;

    const std::string m_folder;
    BackgroundFiles m_files;
};

}  // namespace zorna
