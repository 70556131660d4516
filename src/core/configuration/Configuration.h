#pragma once

#include <string>
#include <vector>

#include "core/json/JsonForm.h"

namespace zorna {

/// The environments that the app can talk to.
enum class ConfigurationType { Production, Qa, Dev };
template <>
const EnumTable& TableOf<ConfigurationType>();

/// What differs between the environments, and the app's own constants. Each member has a line in the table of
/// `Configuration.cpp` and its value in `shell/configuration/settings.json`.
struct Configuration {
    ConfigurationType Type = ConfigurationType::Production;

    /// Where the lobby, the game servers and the content server answer.
    std::string VadMobileApiUrl;
    std::string ZornaBaseUrl;
    std::string ContentUrl;

    /// The app's version as the platform knows it.
    std::string AppVersion;
    /// The app's name at the servers.
    std::string AppIdentifier;
    /// The package's name at the stores.
    std::string BundleId;
    /// The product of the phone's store that catches the eye; empty: none does.
    std::string AnimatedProductId;
    /// The app's name at Google's sign-in.
    std::string GoogleWebClientId;
    /// The game's name at the lobby.
    std::string GameIdentifier;

    /// Where reports of each kind go. Without an address they stay on the device.
    std::string AttributionUrl;
    std::string CrashReportUrl;
    std::string GamingServicesUrl;
    std::string AttributionAppToken;

    /// The keys under which the preferences keep things.
    std::string CurrentSessionKey;
    std::string InitialStartKey;

    /// Whether the sign-in screen lets the device's id be changed.
    bool AllowDeviceIdModification = false;

    std::string AndroidShopUrl;
    std::string AppleShopUrl;
    std::string ChangeEmailLink;
    std::string FacebookLink;
    std::string DiscordLink;
    std::string YoutubeLink;
    /// The address of the forums, with "%locale%" where the player's language goes.
    std::string ForumsPattern;
    std::string SupportPattern;
    /// Web domains whose pages open without a question.
    std::vector<std::string> TrustedDomains;

    /// The address of the forums in the language that the player uses now.
    std::string ForumsLink() const;
    std::string SupportLink() const;
};

template <>
const RecordTable& Wire<Configuration>();

}  // namespace zorna
