#pragma once

#include <functional>
#include <stop_token>

#include "api/endpoints/SystemEndpoints.h"
#include "api/responses/ApiResponse.h"
#include "api/staticdata/GameCacheManager.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/results/Report.h"
#include "core/storage/DiskCache.h"

namespace zorna {

class IJoinedServer;
class StaticData;
class StaticSettingsModel;

/// One set of static data: its name in the cache and at the server, and the key of what the player reads when the
/// server's answer makes no sense. Without such a key the answer then counts as an empty one.
struct StaticSet {
    std::string_view Key;
    std::string_view Path;
    std::string_view ConversionError;
};

/// Loads what the game server tells every player alike: from the cache when it is there, else from the server.
class StaticEndpointController {
public:
    StaticEndpointController(SystemEndpoints& api, DiskCache& cache, const GameCacheManager& cacheManager,
        const ILocalizationProvider& localizationProvider, const IJoinedServer& server, StaticSettingsModel& settings,
        StaticData& data);

    using Loading = Task<SuccessOrError<>>;
    /// Loaded before all other sets, which depend on the settings.
    Loading GetStaticSettingsAsync(std::stop_token ct);
    /// Loads all other sets that this server has.
    Loading LoadSets(const std::stop_token& ct);
    Loading GetStaticMessageCategoriesAsync(std::stop_token ct);
    Loading GetStaticTechnologiesAsync(std::stop_token ct);
    Loading GetStaticOfficersAsync(std::stop_token ct);
    Loading GetStaticResourcesAsync(std::stop_token ct);
    Loading GetStaticNPCsAsync(std::stop_token ct);
    Loading GetStaticMissionsAsync(std::stop_token ct);
    Loading GetStaticOnboardingRewardsAsync(std::stop_token ct);
    Loading GetStaticItemsAsync(std::stop_token ct);
    Loading GetStaticCategoriesAsync(std::stop_token ct);
    Loading GetStaticLifeformsAsync(std::stop_token ct);
    Loading GetStaticCharacterClasses(std::stop_token ct);
    Loading GetStaticAllianceClasses(std::stop_token ct);

    /// Loads a set whose records belong to a feature.
    template <class T>
    Loading Load(StaticSet set, std::function<void(T)> store, std::stop_token ct);

private:
    SystemEndpoints& m_api;
    DiskCache& m_cache;
    const GameCacheManager& m_cacheManager;
    const ILocalizationProvider& m_localizationProvider;
    const IJoinedServer& m_server;
    StaticSettingsModel& m_settings;
    StaticData& m_data;
    std::shared_ptr<const void> m_alive = std::make_shared<char>();
};

template <class T>
StaticEndpointController::Loading StaticEndpointController::Load(
    StaticSet set, std::function<void(T)> store, std::stop_token ct) {
    // The language and the server may change while the answer is on its way.
    const std::string domain = m_cacheManager.GetCacheDomain();
    const std::string file = m_cacheManager.GetCacheFileName(set.Key);
    if (auto cached = m_cache.LoadFromCache<T>(domain, file)) {
        store(*std::move(cached));
        co_return Success();
    }

    const std::weak_ptr<const void> alive = m_alive;
    const auto response =
        co_await m_api.GetStaticDataAsync(set.Path, m_localizationProvider.GetDisplayLanguage(), std::move(ct));
    if (alive.expired()) {
        throw OperationCancelled();
    }
    if (response->Code() != 200) {
        co_return General::Error(response->GetApiError(), response->ResponseError(), "");
    }
    auto value = response->template Get<T>();
    if (!value && !set.ConversionError.empty()) {
        co_return General::Error(std::string(set.ConversionError));
    }
    store(std::move(value).value_or(T()));
    m_cache.WriteToCache(domain, file, response->Payload());
    co_return Success();
}

}  // namespace zorna
