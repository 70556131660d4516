#pragma once

#include "api/transport/IAsyncClient.h"
#include "core/streams/ReactiveProperty.h"

namespace zorna {

class IConfigurationProvider;

/// The address of the selected game server.
class INetworkModel {
public:
    virtual ~INetworkModel() = default;
    /// Empty until a server is selected.
    virtual const ReactiveProperty<std::string>& BaseUrl() const = 0;
};

/// The products that the platform's store sells.
class IStoreService {
public:
    virtual ~IStoreService() = default;
    virtual ApiTask GetPurchasablesAsync(std::stop_token ct) = 0;
};

/// Every endpoint of the game server, one method each. It builds the request and returns the answer as it is; what an
/// answer means is the controllers' business.
class ZornaApiService final : public IStoreService {
public:
    ZornaApiService(INetworkModel& networkModel, IConfigurationProvider& configurationProvider, IAsyncClient& client);

    // Static data, in the language of the locale.
    ApiTask GetStaticDataAsync(std::string_view endpoint, std::string_view locale, std::stop_token ct);
    ApiTask GetStaticSettingsAsync(std::string_view locale, std::stop_token ct) {
        return GetStaticDataAsync("settings", locale, std::move(ct));
    }
    ApiTask GetStaticMessageCategoriesAsync(std::string_view locale, std::stop_token ct) {
        return GetStaticDataAsync("messageCategories", locale, std::move(ct));
    }
    ApiTask GetStaticTechnologiesAsync(std::string_view locale, std::stop_token ct) {
        return GetStaticDataAsync("technologies", locale, std::move(ct));
    }
    ApiTask GetStaticOfficersAsync(std::string_view locale, std::stop_token ct) {
        return GetStaticDataAsync("officers", locale, std::move(ct));
    }
    ApiTask GetStaticResourcesAsync(std::string_view locale, std::stop_token ct) {
        return GetStaticDataAsync("resources", locale, std::move(ct));
    }
    ApiTask GetStaticNPCsAsync(std::string_view locale, std::stop_token ct) {
        return GetStaticDataAsync("npcs", locale, std::move(ct));
    }
    ApiTask GetStaticMissionsAsync(std::string_view locale, std::stop_token ct) {
        return GetStaticDataAsync("missions", locale, std::move(ct));
    }
    ApiTask GetStaticOnboardingRewardsAsync(std::string_view locale, std::stop_token ct) {
        return GetStaticDataAsync("onboardingRewards", locale, std::move(ct));
    }
    ApiTask GetStaticItemsAsync(std::string_view locale, std::stop_token ct) {
        return GetStaticDataAsync("items", locale, std::move(ct));
    }
    ApiTask GetStaticCategoriesAsync(std::string_view locale, std::stop_token ct) {
        return GetStaticDataAsync("itemCategories", locale, std::move(ct));
    }
    ApiTask GetStaticLifeformsAsync(std::string_view locale, std::stop_token ct) {
        return GetStaticDataAsync("lifeforms", locale, std::move(ct));
    }
    ApiTask GetStaticCharacterClasses(std::string_view locale, std::stop_token ct) {
        return GetStaticDataAsync("characterClasses", locale, std::move(ct));
    }
    ApiTask GetStaticAllianceClasses(std::string_view locale, std::stop_token ct) {
        return GetStaticDataAsync("allianceClasses", locale, std::move(ct));
    }
    ApiTask GetStaticPlayerIntroductionChapters(std::string_view locale, std::stop_token ct) {
        return GetStaticDataAsync("immersivePlayerIntroduction/chapters", locale, std::move(ct));
    }

    // System
    ApiTask GetApiSecurityTokenAsync(std::stop_token ct);
    ApiTask GetVersionAsync(std::string_view locale, std::stop_token ct);
    ApiTask SubmitFeedback(const std::string& text, const std::string& type, const std::string& phone,
        const std::string& installationId, std::stop_token ct);
    ApiTask GetPurchasablesAsync(std::stop_token ct) override;

private:
    ApiTask Get(std::string path, std::stop_token ct);
    ApiTask Post(std::string path, RequestBody body, std::stop_token ct);
    ApiTask Put(std::string path, RequestBody body, std::stop_token ct);
    ApiTask Patch(std::string path, RequestBody body, std::stop_token ct);
    ApiTask Delete(std::string path, std::stop_token ct);
    ApiTask Delete(std::string path, RequestBody body, std::stop_token ct);

    IConfigurationProvider& m_configurationProvider;
    IAsyncClient& m_client;
    Lifetime m_lifetime;
};

}  // namespace zorna
