#include <gtest/gtest.h>

#include "account/session/DeviceIdProvider.h"
#include "account/session/SessionTokenProvider.h"
#include "account/tests/LobbyTest.h"
#include "core/configuration/IConfigurationProvider.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/storage/MemoryPreferences.h"
#include "core/time/ManualClock.h"
#include "practice/tests/TestFolder.h"
#include "shell/secrets/SecretProtection.h"

namespace zorna {
namespace {

struct Environments final : IConfigurationProvider {
    const Configuration* Config() const override { return &Current; }
    Configuration Current{.CurrentSessionKey = "CurrentSession"};
};

ResponseMessage Answer(std::string session) {
    ResponseMessage answer;
    answer.Headers.Add("wm-session", std::move(session));
    return answer;
}

class SessionTest : public testing::Test {
protected:
    /// What one run of the app has: its own objects over what the device keeps.
    struct Run {
        explicit Run(SessionTest& test)
            : Protection(test.KeyStore, (test.Folder.Path / "keys" / "key").string())
            , Session(test.Environment, test.Bus, test.Preferences, Protection) {
            EXPECT_TRUE(Session.Initialize().IsFinished());
        }
        SecretProtection Protection;
        SessionTokenProvider Session;
    };
    std::string Stored(std::string_view key) const { return Preferences.Get<std::string>(key); }

    ManualClock Time;
    practice::TestFolder Folder;
    TestKeyStore KeyStore;
    Environments Environment;
    SignalBus Bus;
    MemoryPreferences Preferences;
};

TEST_F(SessionTest, StaysFromRunToRunAndIsNeverStoredInTheClear) {
    for (const bool isKeyStoreThere : {true, false}) {
        KeyStore.IsAvailable = isKeyStoreThere;
        Run(*this).Session.UpdateFromResponse(Answer("secret-session"));
        EXPECT_EQ(Stored("CurrentSession").find("secret"), std::string::npos);
        Run later(*this);
        EXPECT_EQ(later.Session.Token(), "secret-session");
        later.Session.Clear();
        EXPECT_FALSE(Preferences.Has("CurrentSession"));
    }
}

TEST_F(SessionTest, AnOldPlainSessionIsReadAndThenProtected) {
    Preferences.Set("CurrentSession", "plain");
    EXPECT_EQ(Run(*this).Session.Token(), "plain");
    EXPECT_EQ(Stored("CurrentSession").find("plain"), std::string::npos);
    EXPECT_EQ(Run(*this).Session.Token(), "plain");
}

TEST_F(SessionTest, EachEnvironmentHasItsOwn) {
    Run run(*this);
    run.Session.UpdateFromResponse(Answer("production"));
    Environment.Current.CurrentSessionKey = "CurrentSessionDev";
    Bus.Fire(ConfigurationChangedSignal());
    EXPECT_EQ(run.Session.Token(), "");
    Environment.Current.CurrentSessionKey = "CurrentSession";
    Bus.Fire(ConfigurationChangedSignal());
    EXPECT_EQ(run.Session.Token(), "production");
}

TEST_F(SessionTest, ALostKeyOnlySignsOut) {
    Run(*this).Session.UpdateFromResponse(Answer("secret"));
    KeyStore.Key.clear();
    Run run(*this);
    EXPECT_EQ(run.Session.Token(), "");
    run.Session.UpdateFromResponse(Answer("new"));
    EXPECT_EQ(Run(*this).Session.Token(), "new");
}

TEST_F(SessionTest, ADeviceWithoutAPlatformIdentityKeepsItsOwn) {
    const auto deviceId = [this](std::string platformId) {
        SecretProtection protection(KeyStore, (Folder.Path / "key").string());
        DeviceIdProvider device(Preferences, protection, std::move(platformId));
        EXPECT_TRUE(device.Initialize().IsFinished());
        return device.GetDeviceId();
    };
    const std::string made = deviceId("n/a");
    EXPECT_EQ(made.size(), 36U);
    EXPECT_EQ(deviceId("n/a"), made);
    KeyStore.IsAvailable = false;
    const std::string standIn = deviceId("n/a");
    EXPECT_NE(standIn, made);
    EXPECT_EQ(deviceId("n/a"), standIn);
    KeyStore.IsAvailable = true;
    EXPECT_EQ(deviceId("n/a"), made) << "a locked key store costs no guest the account";
    Preferences.RemoveAll();
    EXPECT_EQ(deviceId("phone"), "phone");
}

}  // namespace
}  // namespace zorna
