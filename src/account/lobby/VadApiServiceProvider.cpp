#include "account/lobby/VadApiServiceProvider.h"

#include "account/lobby/BasicAuthentication.h"
#include "account/records/AccountGroup.h"
#include "api/endpoints/Path.h"
#include "api/requests/JsonBodies.h"
#include "core/configuration/IConfigurationProvider.h"
#include "core/formatting/Culture.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"

namespace zorna {

VadApiServiceProvider::VadApiServiceProvider(
    IConfigurationProvider& configurationProvider, IAsyncClient& client, SignalBus& signalBus)
    : m_configurationProvider(configurationProvider)
    , m_client(client) {
    ApplyBaseUrl();
    signalBus.Subscribe<ConfigurationChangedSignal>([this](const auto&) { ApplyBaseUrl(); }).AddTo(m_lifetime);
}

void VadApiServiceProvider::ApplyBaseUrl() {
    const Configuration* config = m_configurationProvider.Config();
    if (config != nullptr && !config->VadMobileApiUrl.empty()) {
        m_client.SetBaseUrl(config->VadMobileApiUrl);
    }
}

std::string VadApiServiceProvider::GameIdentifier() const {
    const Configuration* config = m_configurationProvider.Config();
    return config != nullptr ? config->GameIdentifier : "";
}

ApiTask VadApiServiceProvider::GetUserAsync(RequestHeader headers, std::stop_token ct) {
    return m_client.GetAsync("user/me", std::move(headers), std::move(ct));
}

ApiTask VadApiServiceProvider::SignInAsync(const IJsonConvertible& payload, RequestHeader headers, std::stop_token ct) {
    return m_client.PostAsync("sessions", payload, std::move(headers), std::move(ct));
}

ApiTask VadApiServiceProvider::CreateWendmarkAccountAsync(
    const IJsonConvertible& payload, RequestHeader headers, std::stop_token ct) {
    return m_client.PostAsync("users", payload, std::move(headers), std::move(ct));
}

ApiTask VadApiServiceProvider::DeleteCurrentSessionAsync(RequestHeader headers, std::stop_token ct) {
    return m_client.DeleteAsync("session/current", std::move(headers), std::move(ct));
}

ApiTask VadApiServiceProvider::DeleteTwoFactorDeviceAsync(std::string_view code, const std::string& email,
    const std::string& password, RequestHeader headers, std::stop_token ct) {
    headers.emplace_back("Authorization", BasicAuthentication(email, password));
    return m_client.DeleteAsync(Path("user/me/devices/{}", code), std::move(headers), std::move(ct));
}

ApiTask VadApiServiceProvider::DeleteAccountRequestAsync(
    const std::string& email, RequestHeader headers, std::stop_token ct) {
    return m_client.PostAsync(
        "user/me/deletionRequests", JsonObject{{"contactEmail", email}}, std::move(headers), std::move(ct));
}

ApiTask VadApiServiceProvider::ChangePasswordAsync(std::string_view email, std::string_view code,
    const std::string& newPassword, RequestHeader headers, std::stop_token ct) {
    return m_client.PostAsync(Path("user/{}/password/{}", email, code), JsonObject{{"newPassword", newPassword}},
        std::move(headers), std::move(ct));
}

ApiTask VadApiServiceProvider::RequestPasswordForgottenEmailAsync(
    std::string_view email, RequestHeader headers, std::stop_token ct) {
    return m_client.PostAsync(
        Path("user/{}/password?locale={}", email, Culture::Current()), {}, std::move(headers), std::move(ct));
}

ApiTask VadApiServiceProvider::ValidatePasswordForgottenCodeAsync(
    std::string_view email, std::string_view code, RequestHeader headers, std::stop_token ct) {
    return m_client.GetAsync(Path("user/{}/password/{}", email, code), std::move(headers), std::move(ct));
}

ApiTask VadApiServiceProvider::GetLobbyServersAsync(RequestHeader headers, std::stop_token ct) {
    return m_client.GetAsync(
        Path("user/me/accountGroups?gameId={}", GameIdentifier()), std::move(headers), std::move(ct));
}

ApiTask VadApiServiceProvider::CreateLobbyAccountAsync(
    const AccountGroup& group, RequestHeader headers, std::stop_token ct) {
    return m_client.PostAsync("user/me/accounts",
        JsonObject{{"gameEnvironmentId", group.GameEnvironmentId}, {"accountGroup", group.Group},
            {"locale", Culture::Current()}},
        std::move(headers), std::move(ct));
}

ApiTask VadApiServiceProvider::GetLobbyAccountsAsync(RequestHeader headers, std::stop_token ct) {
    return m_client.GetAsync(Path("user/me/accounts?gameId={}", GameIdentifier()), std::move(headers), std::move(ct));
}

ApiTask VadApiServiceProvider::CreateGameSessionAsync(
    std::string_view accountId, RequestHeader headers, std::stop_token ct) {
    return m_client.PostAsync(
        Path("account/{}/sessions", accountId), JsonObject{{"platform", "android"}}, std::move(headers), std::move(ct));
}

ApiTask VadApiServiceProvider::DoesWendmarkUserExistAsync(
    const std::string& email, RequestHeader headers, std::stop_token ct) {
    return m_client.PostAsync("user/me/complete", JsonObject{{"email", email}}, std::move(headers), std::move(ct));
}

ApiTask VadApiServiceProvider::UpgradeWendmarkUserAsync(
    const std::string& email, const std::string& password, RequestHeader headers, std::stop_token ct) {
    return m_client.PostAsync(
        "user/me/complete", JsonObject{{"email", email}, {"password", password}}, std::move(headers), std::move(ct));
}

ApiTask VadApiServiceProvider::RedeemCouponAsync(std::string_view coupon, RequestHeader headers, std::stop_token ct) {
    return m_client.PutAsync(Path("user/me/coupons/{}", coupon), {}, std::move(headers), std::move(ct));
}

ApiTask VadApiServiceProvider::DeliverInAppPayment(
    std::string_view accountId, const IJsonConvertible& payload, RequestHeader headers, std::stop_token ct) {
    return m_client.PostAsync(Path("account/{}/payments", accountId), payload, std::move(headers), std::move(ct));
}

ApiTask VadApiServiceProvider::GetPromotionsAsync(
    std::string_view language, RequestHeader headers, std::stop_token ct) {
    return m_client.GetAsync(
        Path("user/me/promotions?gameId={}&locale={}", GameIdentifier(), language), std::move(headers), std::move(ct));
}

}  // namespace zorna
