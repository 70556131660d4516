#include "core/configuration/Configuration.h"

#include <array>

#include "core/collections/Texts.h"
#include "core/enums/EnumTable.h"
#include "core/formatting/Culture.h"
#include "core/json/Record.h"

namespace zorna {
namespace {

std::string InPlayersLanguage(std::string_view link) {
    const std::string language = CurrentWendmarkSupportLanguage();
    return ReplaceAll(link, std::array{Replacement("%locale%", language)});
}

}  // namespace

template <>
const EnumTable& TableOf<ConfigurationType>() {
    using enum ConfigurationType;
    static const EnumTable table(Production, {{Production, "Production"}, {Qa, "Qa"}, {Dev, "Dev"}});
    return table;
}

template <>
const RecordTable& Wire<Configuration>() {
    static const RecordTable table = TableFor<Configuration>({
        {"lobby", &Configuration::VadMobileApiUrl},
        {"game", &Configuration::ZornaBaseUrl},
        {"content", &Configuration::ContentUrl},
        {"appIdentifier", &Configuration::AppIdentifier},
        {"bundleId", &Configuration::BundleId},
        {"animatedProductId", &Configuration::AnimatedProductId},
        {"googleWebClientId", &Configuration::GoogleWebClientId},
        {"gameIdentifier", &Configuration::GameIdentifier},
        {"attribution", &Configuration::AttributionUrl},
        {"crashReports", &Configuration::CrashReportUrl},
        {"gamingServices", &Configuration::GamingServicesUrl},
        {"attributionAppToken", &Configuration::AttributionAppToken},
        {"currentSessionKey", &Configuration::CurrentSessionKey},
        {"initialStartKey", &Configuration::InitialStartKey},
        {"allowDeviceIdModification", &Configuration::AllowDeviceIdModification},
        {"androidShop", &Configuration::AndroidShopUrl},
        {"appleShop", &Configuration::AppleShopUrl},
        {"changeEmail", &Configuration::ChangeEmailLink},
        {"facebook", &Configuration::FacebookLink},
        {"discord", &Configuration::DiscordLink},
        {"youtube", &Configuration::YoutubeLink},
        {"forums", &Configuration::ForumsPattern},
        {"support", &Configuration::SupportPattern},
        {"trustedDomains", &Configuration::TrustedDomains},
    });
    return table;
}

std::string Configuration::ForumsLink() const { return InPlayersLanguage(ForumsPattern); }
std::string Configuration::SupportLink() const { return InPlayersLanguage(SupportPattern); }

}  // namespace zorna
