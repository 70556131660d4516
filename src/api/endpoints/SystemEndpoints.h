#pragma once

#include "api/endpoints/Endpoints.h"

namespace zorna {

class IConfigurationProvider;

/// The products that the platform's store sells.
class IStoreService {
public:
    virtual ~IStoreService() = default;
    virtual ApiTask GetPurchasablesAsync(std::stop_token ct) = 0;
};

/// What concerns the whole game: static data, tokens, versions, feedback and the products of the store.
class SystemEndpoints : Endpoints, public IStoreService {
public:
    SystemEndpoints(const IConfigurationProvider& configurationProvider, IAsyncClient& client)
        : Endpoints(client)
        , m_configurationProvider(configurationProvider) {}

    /// A set of static data, in the language of the locale.
    ApiTask GetStaticDataAsync(std::string_view endpoint, std::string_view locale, std::stop_token ct);
    ApiTask GetApiSecurityTokenAsync(std::stop_token ct);
    ApiTask GetVersionAsync(std::string_view locale, std::stop_token ct);
    ApiTask SubmitFeedback(const std::string& text, const std::string& type, const std::string& phone,
        const std::string& installationId, std::stop_token ct);
    ApiTask GetPurchasablesAsync(std::stop_token ct) override;

private:
    const IConfigurationProvider& m_configurationProvider;
};

}  // namespace zorna
