#include <gtest/gtest.h>

#include <fstream>

#include "account/session/DeviceIdProvider.h"
#include "account/session/LobbySessionInterceptor.h"
#include "account/session/SessionTokenProvider.h"
#include "account/tests/LobbyTest.h"
#include "api/responses/ApiResponse.h"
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
    /// The id of the device as the next run of the app finds it.
    std::string DeviceId(std::string platformId = "n/a") {
        SecretProtection protection(KeyStore, (Folder.Path / "keys" / "key").string());
        DeviceIdProvider device(Preferences, protection, std::move(platformId));
        EXPECT_TRUE(device.Initialize().IsFinished());
        return device.GetDeviceId();
    }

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

TEST_F(SessionTest, AKeyStoreMayAnswerAfterTheEnd) {
    struct SlowKeyStore final : IKeyStore {
        Task<std::optional<std::string>> Read(std::string) override { return Answer.GetTask(); }
        Task<bool> Write(std::string, std::string) override { co_return false; }
        TaskSource<std::optional<std::string>> Answer;
    } slow;
    const auto file = Folder.Path / "late" / "key";
    std::optional<SecretProtection> protection(std::in_place, slow, file.string());
    const Task<> loading = protection->Load();
    protection.reset();
    slow.Answer.SetResult("");
    EXPECT_FALSE(std::filesystem::exists(file));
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

TEST_F(SessionTest, ALateAnswerSignsNobodyInAgain) {
    Run run(*this);
    run.Session.UpdateFromResponse(Answer("mine"));
    const auto signOut = [&](const auto&) {
        run.Session.Clear();
        return FromSync(zorna::Answer{Answer("renewed"), std::make_shared<ApiResponse>()});
    };
    EXPECT_TRUE(
        LobbySessionInterceptor(run.Session).Intercept(std::make_shared<RequestMessage>(), signOut).IsFinished());
    EXPECT_EQ(run.Session.Token(), "");
    EXPECT_FALSE(Preferences.Has("CurrentSession"));
}

TEST_F(SessionTest, ALostKeyOnlySignsOut) {
    Run(*this).Session.UpdateFromResponse(Answer("secret"));
    KeyStore.Key.clear();
    Run run(*this);
    EXPECT_EQ(run.Session.Token(), "");
    run.Session.UpdateFromResponse(Answer("new"));
    EXPECT_EQ(Run(*this).Session.Token(), "new");
}

TEST_F(SessionTest, ASilentKeyStoreCostsNobodyTheSession) {
    Run(*this).Session.UpdateFromResponse(Answer("nova"));
    KeyStore.IsAvailable = false;
    {
        Run run(*this);
        EXPECT_EQ(run.Session.Token(), "");
        run.Session.UpdateFromResponse(Answer("guest"));
    }
    EXPECT_EQ(Run(*this).Session.Token(), "guest");
    KeyStore.IsAvailable = true;
    EXPECT_EQ(Run(*this).Session.Token(), "nova");
}

TEST_F(SessionTest, WithoutAKeyThatLastsAGuestIsStillTheSame) {
    KeyStore.IsAvailable = false;
    const auto inTheWay = Folder.Path / "keys";
    std::ofstream(inTheWay) << "no folder";
    const std::string guest = DeviceId();
    EXPECT_EQ(DeviceId(), guest);
    Run(*this).Session.UpdateFromResponse(Answer("secret"));
    EXPECT_FALSE(Preferences.Has("CurrentSession"));
    std::filesystem::remove(inTheWay);
    EXPECT_EQ(DeviceId(), guest);
    EXPECT_NE(Stored(DeviceIdProvider::DeviceIdKey), guest) << "protected from now on";
}

TEST_F(SessionTest, ADeviceWithoutAPlatformIdentityKeepsItsOwn) {
    const std::string made = DeviceId();
    EXPECT_EQ(made.size(), 36U);
    EXPECT_EQ(DeviceId(), made);
    KeyStore.IsAvailable = false;
    const std::string standIn = DeviceId();
    EXPECT_NE(standIn, made);
    EXPECT_EQ(DeviceId(), standIn);
    KeyStore.IsAvailable = true;
    EXPECT_EQ(DeviceId(), made) << "a locked key store costs no guest the account";
    Preferences.RemoveAll();
    EXPECT_EQ(DeviceId("phone"), "phone");
}

}  // namespace
}  // namespace zorna
