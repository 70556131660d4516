#include "api/staticdata/GameCacheManager.h"

#include <fmt/format.h>

#include "api/staticdata/IJoinedServer.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/logging/Log.h"
#include "core/storage/DiskCache.h"

namespace zorna {

GameCacheManager::GameCacheManager(
    const ILocalizationProvider& localizationProvider, const IJoinedServer& server, DiskCache& cache)
    : m_localizationProvider(localizationProvider)
    , m_server(server)
    , m_cache(cache) {}

std::string GameCacheManager::StaticDataHash() const {
    return m_server.Version() ? m_server.Version()->StaticDataHash : "";
}

std::string GameCacheManager::GetCacheDomain() const { return "staticData/" + m_server.AccountGroup(); }

std::string GameCacheManager::GetCacheFileName(std::string_view key) const {
    return fmt::format("{}_{}_{}", m_localizationProvider.GetDisplayLanguage(), key, StaticDataHash());
}

void GameCacheManager::ValidateStaticDataCache() const {
    if (StaticDataHash().empty()) {
        LogError("Static data hash is invalid, skipping validation!");
        return;
    }
    for (const std::string& file : m_cache.GetCacheDomainFiles(GetCacheDomain())) {
        if (!file.ends_with(StaticDataHash())) {
            m_cache.DeleteFromCache(file);
        }
    }
}

}  // namespace zorna
