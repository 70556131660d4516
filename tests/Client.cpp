#include "tests/Client.h"

#include <QDeadlineTimer>
#include <QEventLoop>
#include <QThreadPool>
#include <QTimer>

#include "account/controllers/UserController.h"
#include "account/signin/AuthenticationController.h"
#include "core/localization/ILocalizationProvider.h"
#include "shell/platform/QtClock.h"
#include "shell/scenes/SceneManager.h"
#include "ui/navigation/scenes/SceneFader.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr auto kPatience = 30s;

struct LaterClock final : Clock {
    LaterClock(Clock& clock, Milliseconds by)
        : Real(clock)
        , By(by) {}
    TimePoint UtcNow() const override { return Real.UtcNow() + By; }
    Link After(Milliseconds delay, std::function<void()> action) override {
        return Real.After(delay, std::move(action));
    }
    Clock& Real;
    Milliseconds By;
};

QString Shown(const Localizable& text) {
    return QString::fromStdString(ILocalizationProvider::Current().Localize(text));
}

}  // namespace

ClientTest::ClientTest() {
    const auto at = Server.At();
    const std::pair<const char*, std::string> environment[] = {{"XDG_DATA_HOME", Folder.Path.string()},
        {"ZORNA_AUTHORITY", Server.Trust().Authority.string()}, {"ZORNA_CONTENT", at.Content},
        {"ZORNA_LOBBY", at.Lobby}, {"ZORNA_GAME", at.GameServers}};
    for (const auto& [name, value] : environment) {
        qputenv(name, QByteArray::fromStdString(value));
    }
}

ClientTest::~ClientTest() {
    Client.reset();
    // What the app has still sent to the background comes to its end.
    QThreadPool::globalInstance()->waitForDone();
    QCoreApplication::sendPostedEvents();
}

void ClientTest::Open() {
    Client.reset();
    Client = std::make_unique<App>();
}

void ClientTest::Start() {
    Open();
    AwaitScene(Scene::MainScene);
    AwaitText({"Lobby.Welcome"});
}

void ClientTest::SignIn() {
    const auto signingIn = Get<AuthenticationController>()
                               .SignIn({.Email = "nova@example.org", .Password = "Starlight42"})
                               .Subscribe([this](const auto& result) {
                                   EXPECT_TRUE(result.IsSuccess());
                                   Get<UserController>().UpdateUser();
                               });
    Await("the player's accounts", [this] { return Get<UserModel>().HasAtLeastOneAccount(); });
}

void ClientTest::Play() {
    const auto joining = Get<UserController>()
                             .CreateGameSession(*Get<UserModel>().GetGameAccount(0))
                             .Subscribe([this](const auto& result) {
                                 EXPECT_TRUE(result.IsSuccess());
                                 Get<SceneFader>().LoadScene(Scene::GameScene, false);
                             });
    AwaitScene(Scene::GameScene);
}

void ClientTest::PlayUntilLoaded() {
    Play();
    AwaitGame();
}

void ClientTest::AwaitGame() {
    Await("the game's data", [this] { return Get<GameManager>().IsAllDataLoaded().Value(); });
}

void ClientTest::Await(const std::string& what, const std::function<bool()>& condition) {
    const QDeadlineTimer end(kPatience);
    QTimer patience;
    patience.start(kPatience);
    while (!condition()) {
        ASSERT_FALSE(end.hasExpired()) << "waited in vain for " << what
                                       << ". In sight: " << testing::PrintToString(Screen::TextsInSight(Client->Window()));
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
    }
}

void ClientTest::AwaitScene(Scene scene) {
    Await("the scene " + ToEnumMemberString(scene),
        [&] { return Client->Services().Get<SceneManager>().CurrentScene().Value() == scene; });
}

void ClientTest::AwaitText(const Localizable& text) {
    Await("the text " + text.Key, [&] { return Sees(text); });
}

bool ClientTest::Sees(const Localizable& text) { return Screen::IsInSight(Client->Window(), Shown(text)); }

void ClientTest::Press(const Localizable& text) { Screen::Click(Client->Window(), Shown(text)); }

std::vector<std::string> ClientTest::Sent() {
    std::vector<std::string> lines;
    for (const auto& request : Server.Requests()) {
        lines.push_back(request.Method + " " + request.Path);
    }
    Server.ForgetRequests();
    return lines;
}

void ClientTest::LetPass(Milliseconds time) {
    Later = std::make_unique<LaterClock>(Client->Services().Get<QtClock>(), time);
}

}  // namespace zorna
