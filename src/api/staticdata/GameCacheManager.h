#pragma once

#include <string>
#include <string_view>

namespace zorna {

class DiskCache;
class ILocalizationProvider;
class IJoinedServer;

/// Names the files in which static data are kept. There is one for each set, language and hash of the server's data, so
/// that new data or another language never meet an old file. Without a hash a file serves until the server tells one.
class GameCacheManager {
public:
    GameCacheManager(const ILocalizationProvider& localizationProvider, const IJoinedServer& server, DiskCache& cache);

    /// The folder of the joined server's account group.
    std::string GetCacheDomain() const;
    std::string GetCacheFileName(std::string_view key) const;
    /// Deletes what belongs to other hashes than the current one. Does nothing while the server tells none.
    void ValidateStaticDataCache() const;

private:
    std::string StaticDataHash() const;

    const ILocalizationProvider& m_localizationProvider;
    const IJoinedServer& m_server;
    DiskCache& m_cache;
};

}  // namespace zorna
