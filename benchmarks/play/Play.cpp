// Measures the way from "play" to the loaded game scene, with servers that take their time to answer.
#include <QElapsedTimer>
#include <QGuiApplication>
#include <QTemporaryDir>
#include <algorithm>
#include <cstdio>

#include "api/transport/Clients.h"
#include "benchmarks/Measure.h"
#include "core/enums/App.h"
#include "practice/Http2Proxy.h"
#include "tests/PracticeClient.h"

namespace {

using namespace std::chrono_literals;

constexpr auto kAnswerTime = 50ms;
constexpr int kRuns = 5;
constexpr int kMostAtOnce = 12;
/// The lobby has shown all it has by then.
constexpr auto kUntilItRests = 500ms;

struct Case {
    const char* Name;
    /// Answers that each wait for the one before: session, version, token, static settings, game settings, static sets,
    /// chapters of the introduction, player, the rest, the technologies of his planet.
    int RoundTrips;
    bool IsFirstStart;
};
/// What the device has kept needs no answer: the settings, the sets and the chapters.
constexpr Case kCases[] = {{"first start", 10, true}, {"later start", 7, false}};

/// The proxy in front of the server makes its connections to it when it needs them; here it does so in time.
void WarmUp(zorna::PracticeClient& client, const std::string& address) {
    std::vector<zorna::ApiTask> answers;
    for (int i = 0; i < kMostAtOnce; ++i) {
        answers.push_back(client.Get<zorna::DownloadClient>().GetAsync(address + "/nothing", {}, {}));
    }
    client.Await("the proxy", [&] { return std::ranges::all_of(answers, &zorna::ApiTask::IsFinished); });
}

double MillisecondsToPlay(const Case& with) {
    const QTemporaryDir device;
    zorna::PracticeClient client(device.path().toStdString());
    const zorna::practice::Http2Proxy proxy(client.Server);
    client.Connect(proxy.At());
    client.Server.Visit([](zorna::practice::World& world) {
        world.StaticData.Settings["features"]["immersivePlayerIntroduction"] = true;
    });
    client.Open();
    client.AwaitScene(zorna::Scene::MainScene);
    client.SignIn();
    if (!with.IsFirstStart) {
        client.Play();
        client.AwaitGame();
        client.Open();
        client.AwaitScene(zorna::Scene::MainScene);
        client.SignIn();
    }
    Wait(kUntilItRests);
    client.Server.Disturb({.Times = 1000, .Delay = kAnswerTime});
    WarmUp(client, proxy.At().Content);
    QElapsedTimer time;
    time.start();
    client.Play();
    client.AwaitGame();
    return static_cast<double>(time.nsecsElapsed()) / 1e6;
}

}  // namespace

int main(int argc, char** argv) {
    QGuiApplication::setApplicationName("zorna");
    QGuiApplication::setApplicationVersion("1.2.3");
    const QGuiApplication qt(argc, argv);
    std::printf("%-36s%14s%14s%14s\n", "from \"play\" to the game, ms", "all", "answers", "client");
    for (const Case& with : kCases) {
        std::vector<double> runs;
        for (int i = 0; i < kRuns; ++i) {
            runs.push_back(MillisecondsToPlay(with));
        }
        const double all = Median(runs);
        const double answers = static_cast<double>(with.RoundTrips * kAnswerTime.count());
        std::printf("%-36s%14.1f%14.1f%14.1f\n", with.Name, all, answers, all - answers);
    }
}
