#pragma once

#include "account/controllers/UserController.h"
#include "account/lobby/VadApiServiceProvider.h"
#include "account/session/DeviceIdProvider.h"
#include "account/session/LobbySessionInterceptor.h"
#include "account/session/SessionTokenProvider.h"
#include "account/signin/AuthenticationController.h"
#include "api/tests/GameServerTest.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/tests/TestTexts.h"
#include "practice/World.h"
#include "shell/dialogs/INavigation.h"
#include "shell/dialogs/IQuestions.h"
#include "shell/secrets/IKeyStore.h"
#include "shell/secrets/SecretProtection.h"

namespace zorna {

struct TestKeyStore final : IKeyStore {
    Task<std::optional<std::string>> Read(std::string) override {
        co_return IsAvailable ? std::optional(Key) : std::nullopt;
    }
    Task<bool> Write(std::string, std::string value) override {
        Key = std::move(value);
        co_return true;
    }
    bool IsAvailable = true;
    std::string Key;
};

/// Says yes to everything, and keeps what was asked.
struct TestQuestions final : IQuestions {
    bool AskYesNo(const Localizable& question, std::function<void()> yes, std::function<void()>, bool) override {
        Asked.push_back(question.Key);
        yes();
        return true;
    }
    std::vector<std::string> Asked;
};

struct TestNavigation final : INavigation {
    void GoTo(PanelEnum panel, PanelEnum) override { Opened.push_back(panel); }
    std::vector<PanelEnum> Opened;
};

/// The account features against the practice server's lobby. `Restart` gives them anew, as the next run of the app has
/// them, over what the device keeps.
class LobbyTest : public GameServerTest {
protected:
    struct Run {
        explicit Run(LobbyTest& test)
            : Protection(test.KeyStore, (test.Folder.Path / "key").string())
            , LobbySession(test.Configuration, test.Bus, test.Preferences, Protection)
            , DeviceId(test.Preferences, Protection, std::string(DeviceIdProvider::NoPlatformId))
            , Lobby(test.Transport, test.Configuration, test.Installation,
                  std::make_shared<LobbySessionInterceptor>(LobbySession))
            , Api(test.Configuration, Lobby, test.Bus)
            , Model(test.Configuration, test.Texts)
            , Users(test.Tokens, Api, LobbySession, test.Session, test.Bus, Model, test.Questions)
            , Authentication(test.Tokens, Api) {
            Lobby.SetBaseUrl(test.Server.At().Lobby);
            test.Await(LobbySession.Initialize());
            test.Await(DeviceId.Initialize());
        }
        SecretProtection Protection;
        SessionTokenProvider LobbySession;
        DeviceIdProvider DeviceId;
        LobbyClient Lobby;
        VadApiServiceProvider Api;
        UserModel Model;
        UserController Users;
        AuthenticationController Authentication;
    };
    void Restart() {
        App.reset();
        App = std::make_unique<Run>(*this);
    }
    /// The one result of an operation.
    template <class R>
    R Result(const Observable<R>& operation) {
        const auto results = Collect(operation);
        EXPECT_EQ(results.size(), 1U);
        return results.at(0);
    }
    bool SignIn(const std::string& email, const std::string& code = {}) {
        return Result(App->Authentication.SignIn({.Email = email, .Password = "Starlight42"}, code)).IsSuccess();
    }

    LobbyTest() {
        Configuration.Values.ZornaBaseUrl = Server.At().GameServers;
        Restart();
    }

    struct Cancellation final : ICancellationTokenFactory {
        std::stop_token Token() const override { return Source.get_token(); }
        std::stop_source Source;
    };

    TestKeyStore KeyStore;
    TestTexts Texts;
    TestQuestions Questions;
    TestNavigation Navigation;
    SignalBus Bus;
    Cancellation Tokens;
    std::unique_ptr<Run> App;
};

}  // namespace zorna
