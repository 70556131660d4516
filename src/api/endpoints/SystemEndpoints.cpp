#include "api/endpoints/SystemEndpoints.h"

#include <algorithm>

#include "api/endpoints/Path.h"
#include "api/requests/JsonBodies.h"
#include "core/collections/Texts.h"
#include "core/configuration/IConfigurationProvider.h"

namespace zorna {
namespace {

std::string AppVersion(const IConfigurationProvider& provider) {
    return provider.Config() != nullptr ? provider.Config()->AppVersion : "";
}
std::string AppIdentifier(const IConfigurationProvider& provider) {
    return provider.Config() != nullptr ? provider.Config()->AppIdentifier : "";
}

}  // namespace

ApiTask SystemEndpoints::GetStaticDataAsync(std::string_view endpoint, std::string_view locale, std::stop_token ct) {
    std::string path = "static/" + std::string(endpoint);
    if (!IsBlank(locale)) {
        std::string code(locale);
        std::ranges::replace(code, '-', '_');
        path += "?locale=" + code;
    }
    return Get(std::move(path), std::move(ct));
}

ApiTask SystemEndpoints::GetApiSecurityTokenAsync(std::stop_token ct) { return Get("token", std::move(ct)); }

ApiTask SystemEndpoints::GetVersionAsync(std::string_view locale, std::stop_token ct) {
    return Get(Path("version?locale={}", locale), std::move(ct));
}

ApiTask SystemEndpoints::SubmitFeedback(const std::string& text, const std::string& type, const std::string& phone,
    const std::string& installationId, std::stop_token ct) {
    return Post("feedback",
        JsonObject{{"text", text}, {"type", type}, {"platform", "android"}, {"phone", phone},
            {"appVersion", AppVersion(m_configurationProvider)}, {"installationId", installationId}},
        std::move(ct));
}

ApiTask SystemEndpoints::GetPurchasablesAsync(std::stop_token ct) {
    return Get("player/me/store/products" +
                   ToUrlParams({{"appId", AppIdentifier(m_configurationProvider)}, {"platform", "android"}}),
        std::move(ct));
}

}  // namespace zorna
