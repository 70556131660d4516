#pragma once

#include "api/transport/IAsyncClient.h"
#include "core/streams/Subscription.h"

namespace zorna {

class IConfigurationProvider;
class SignalBus;
struct AccountGroup;

/// Every endpoint of the lobby, one method each. It builds the request and returns the answer as it is; what an answer
/// means is for the callers to say.
class VadApiServiceProvider {
public:
    VadApiServiceProvider(IConfigurationProvider& configurationProvider, IAsyncClient& client, SignalBus& signalBus);

    // The user and the session
    ApiTask GetUserAsync(RequestHeader headers, std::stop_token ct);
    /// The answer carries the new session.
    ApiTask SignInAsync(const IJsonConvertible& payload, RequestHeader headers, std::stop_token ct);
    ApiTask CreateWendmarkAccountAsync(const IJsonConvertible& payload, RequestHeader headers, std::stop_token ct);
    ApiTask DeleteCurrentSessionAsync(RequestHeader headers, std::stop_token ct);
    ApiTask DeleteTwoFactorDeviceAsync(std::string_view code, const std::string& email, const std::string& password,
        RequestHeader headers, std::stop_token ct);
    ApiTask DeleteAccountRequestAsync(const std::string& email, RequestHeader headers, std::stop_token ct);

    // Passwords
    ApiTask ChangePasswordAsync(std::string_view email, std::string_view code, const std::string& newPassword,
        RequestHeader headers, std::stop_token ct);
    ApiTask RequestPasswordForgottenEmailAsync(std::string_view email, RequestHeader headers, std::stop_token ct);
    ApiTask ValidatePasswordForgottenCodeAsync(
        std::string_view email, std::string_view code, RequestHeader headers, std::stop_token ct);

    // Servers and game accounts
    ApiTask GetLobbyServersAsync(RequestHeader headers, std::stop_token ct);
    ApiTask CreateLobbyAccountAsync(const AccountGroup& group, RequestHeader headers, std::stop_token ct);
    ApiTask GetLobbyAccountsAsync(RequestHeader headers, std::stop_token ct);
    ApiTask CreateGameSessionAsync(std::string_view accountId, RequestHeader headers, std::stop_token ct);

    // A guest becomes a user
    ApiTask DoesWendmarkUserExistAsync(const std::string& email, RequestHeader headers, std::stop_token ct);
    ApiTask UpgradeWendmarkUserAsync(
        const std::string& email, const std::string& password, RequestHeader headers, std::stop_token ct);

    // Offers
    ApiTask RedeemCouponAsync(std::string_view coupon, RequestHeader headers, std::stop_token ct);
    ApiTask DeliverInAppPayment(
        std::string_view accountId, const IJsonConvertible& payload, RequestHeader headers, std::stop_token ct);
    ApiTask GetPromotionsAsync(std::string_view language, RequestHeader headers, std::stop_token ct);

private:
    void ApplyBaseUrl();
    std::string GameIdentifier() const;

    IConfigurationProvider& m_configurationProvider;
    IAsyncClient& m_client;
    Lifetime m_lifetime;
};

}  // namespace zorna
