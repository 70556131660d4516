#include <gtest/gtest.h>

#include <QByteArray>

#include "core/formatting/Culture.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/storage/MemoryPreferences.h"
#include "shell/configuration/ConfigurationProvider.h"
#include "shell/configuration/Settings.h"

namespace zorna {
namespace {

TEST(ConfigurationTest, TheDeviceKeepsItsEnvironment) {
    for (const auto& [stored, expected] :
        std::vector<std::pair<std::string, ConfigurationType>>{{"", ConfigurationType::Production},
            {"Qa", ConfigurationType::Qa}, {"qa", ConfigurationType::Production}}) {
        MemoryPreferences preferences{{{"Configuration", stored}}};
        SignalBus bus;
        const ConfigurationProvider provider(bus, preferences);
        EXPECT_EQ(provider.Config()->Type, expected) << stored;
    }

    MemoryPreferences preferences;
    SignalBus bus;
    ConfigurationProvider provider(bus, preferences);
    int changes = 0;
    const auto following = bus.Subscribe<ConfigurationChangedSignal>([&](const auto&) { ++changes; });
    provider.SwitchConfiguration(ConfigurationType::Production);
    EXPECT_FALSE(preferences.Has("Configuration"));
    provider.SwitchConfiguration(ConfigurationType::Dev);
    EXPECT_EQ(changes, 1);
    EXPECT_EQ(provider.Config()->CurrentSessionKey, "CurrentSessionDev");
    EXPECT_EQ(preferences.Get<std::string>("Configuration"), "Dev");
}

TEST(ConfigurationTest, OnlyAddressesOfThisMachineComeFromOutside) {
    const std::string game = ReadSettings(ConfigurationType::Production).ZornaBaseUrl;
    for (const QByteArray elsewhere : {"https://example.com/", "http://127.0.0.1/", "https://127.0.0.1.example.com/"}) {
        qputenv("ZORNA_GAME", elsewhere);
        EXPECT_EQ(ReadSettings(ConfigurationType::Production).ZornaBaseUrl, game);
    }
    qputenv("ZORNA_GAME", QByteArray("https://127.0.0.1:8443/game/"));
    EXPECT_EQ(ReadSettings(ConfigurationType::Production).ZornaBaseUrl, "https://127.0.0.1:8443/game/");
    qunsetenv("ZORNA_GAME");
}

TEST(ConfigurationTest, LinksFollowThePlayersLanguage) {
    const Configuration configuration{.ForumsPattern = "https://forum/%locale%/start"};
    const std::string before = Culture::Current();
    Culture::SetCurrent("pt-BR");
    EXPECT_EQ(configuration.ForumsLink(), "https://forum/pt/start");
    Culture::SetCurrent(before);
}

}  // namespace
}  // namespace zorna
