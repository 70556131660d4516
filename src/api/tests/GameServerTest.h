#pragma once

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <QEventLoop>
#include <QTimer>

#include "api/endpoints/INetworkModel.h"
#include "api/endpoints/ZornaApiService.h"
#include "api/interceptors/GameSession.h"
#include "api/transport/Clients.h"
#include "api/transport/QtTransport.h"
#include "core/configuration/IConfigurationProvider.h"
#include "core/storage/GameInstallationProvider.h"
#include "core/storage/MemoryPreferences.h"
#include "core/time/FrameLoop.h"
#include "core/time/ManualClock.h"
#include "core/time/ServerDateTime.h"
#include "practice/PracticeServer.h"
#include "practice/RunLoop.h"
#include "practice/game/Session.h"
#include "practice/tests/TestFolder.h"

namespace zorna {

struct TestConfiguration final : IConfigurationProvider {
    const Configuration* Config() const override { return &Values; }
    Configuration Values{.AppVersion = "1.2.3", .AppIdentifier = "zorna.test"};
};

struct TestNetworkModel final : INetworkModel {
    const ReactiveProperty<std::string>& BaseUrl() const override { return Address; }
    ReactiveProperty<std::string> Address;
};

/// The real client of a game server and a practice server that it talks to. Frames run as soon as they are asked for.
class GameServerTest : public testing::Test {
protected:
    GameServerTest() {
        Session.SetSessionToken(practice::kPracticeSession);
        Transport.TrustAuthority(Server.Trust().Authority.string());
        Network.Address = Server.At().Game;
    }

    /// Runs the event loop until the task has ended, and gives its result.
    template <class T>
    T Await(const Task<T>& task) {
        RunUntil([&](const std::function<void()>& end) { task.WhenFinished(end); });
        return task.Result();
    }
    /// The values that a stream gave until it ended.
    template <class T>
    std::vector<T> Collect(const Observable<T>& stream) {
        std::vector<T> values;
        Subscription subscription;
        RunUntil([&](const std::function<void()>& end) {
            subscription = stream.Subscribe([&](const T& value) { values.push_back(value); }, end);
        });
        return values;
    }
    /// Requests since the last call, as "GET player/me".
    std::vector<std::string> Sent() {
        std::vector<std::string> lines;
        for (const auto& request : Server.TakeRequests()) {
            lines.push_back(request.Method + " " + request.Path);
        }
        return lines;
    }
    bool WaitForRequests(std::size_t count) {
        return practice::RunLoopDuring([&] { return Server.WaitForRequests(count); });
    }

    practice::TestFolder Folder;
    practice::PracticeServer Server{Folder.Path};
    ManualClock Time;
    /// A frame that is still asked for when the test ends never runs.
    QObject Display;
    FrameLoop Frames{[this] { QTimer::singleShot(0, &Display, [this] { Frames.RunFrame(); }); }};
    ServerDateTime ServerTime;
    TestConfiguration Configuration;
    MemoryPreferences Preferences;
    GameInstallationProvider Installation{Preferences};
    GameSession Session;
    TestNetworkModel Network;
    QtTransport Transport{"ZRK_1.2.3"};
    GameClient Client{Transport, Configuration, Installation, Session, ServerTime};
    ZornaApiService Api{Network, Configuration, Client};

private:
    template <class F>
    void RunUntil(F start) {
        QEventLoop loop;
        bool hasEnded = false;
        start([&] {
            hasEnded = true;
            loop.quit();
        });
        if (!hasEnded) {
            loop.exec();
        }
    }
};

}  // namespace zorna
