#include "tests/PracticeClient.h"

#include <QCoreApplication>
#include <QDeadlineTimer>
#include <QQuickItem>
#include <QQuickWindow>
#include <QThreadPool>
#include <QTimer>
#include <algorithm>

#include "account/controllers/UserController.h"
#include "account/signin/AuthenticationController.h"
#include "api/transport/QtTransport.h"
#include "core/enums/App.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/storage/IPreferences.h"
#include "practice/RunLoop.h"
#include "practice/game/mail/Past.h"
#include "shell/scenes/SceneManager.h"
#include "ui/images/DrawnImage.h"
#include "ui/kit/buttons/TapRule.h"
#include "ui/navigation/scenes/SceneFader.h"

namespace zorna {
namespace {

bool HasWaitingPicture(const QQuickItem& root) {
    const auto* picture = dynamic_cast<const DrawnImage*>(&root);
    return (picture != nullptr && picture->IsDrawing()) ||
           std::ranges::any_of(root.childItems(), [](const QQuickItem* item) { return HasWaitingPicture(*item); });
}

}  // namespace

PracticeClient::PracticeClient(const std::filesystem::path& folder)
    : Server(folder / "server") {
    qputenv("XDG_DATA_HOME", QByteArray::fromStdString(folder.string()));
    qputenv("ZORNA_AUTHORITY", QByteArray::fromStdString(Server.Trust().Authority.string()));
    Connect(Server.At());
}

PracticeClient::~PracticeClient() {
    Close();
    // Work that the app has still sent to the background has to end, too.
    QThreadPool::globalInstance()->waitForDone();
    QCoreApplication::sendPostedEvents();
}

void PracticeClient::Close() {
    if (Client) {
        // Pictures have to be finished first: Qt would keep what is still being drawn for ever when its engine goes.
        const auto isDrawing = [&] { return HasWaitingPicture(*Client->Window().contentItem()); };
        const QDeadlineTimer patience(kPatience);
        while (isDrawing() && !patience.hasExpired()) {
            QCoreApplication::processEvents(QEventLoop::AllEvents, 20);
        }
    }
    Client.reset();
}

void PracticeClient::Connect(const practice::Addresses& at) {
    qputenv("ZORNA_CONTENT", QByteArray::fromStdString(at.Content));
    qputenv("ZORNA_LOBBY", QByteArray::fromStdString(at.Lobby));
    qputenv("ZORNA_GAME", QByteArray::fromStdString(at.GameServers));
    qputenv("ZORNA_STORE", QByteArray::fromStdString(at.Store));
    Server.Visit([&](practice::World& world) { world.Lobby.GameServers = at.GameServers; });
}

void PracticeClient::Open() {
    Close();
    Client = std::make_unique<App>(Network);
    // The screen that nobody sees is lower than a phone.
    Client->Window().resize(390, 844);
    Client->Services().Get<TapRule>().SetTimeToSee(Milliseconds::zero());
    // The player has seen all new features already.
    Client->Services().Get<IPreferences>().Set("FeatureShowcase", std::int64_t{3});
}

void PracticeClient::SignIn(const std::string& email) {
    const auto signingIn = Get<AuthenticationController>()
                               .SignIn({.Email = email, .Password = "Starlight42"})
                               .Subscribe([this](const auto&) { Get<UserController>().UpdateUser(); });
    Await("the player's accounts and the servers",
        [this] { return Get<UserModel>().AvailableServers().Value().has_value(); });
}

void PracticeClient::Play() {
    // The player's past takes the server long on a busy machine. It is there before the client waits for its mail.
    practice::RunLoopDuring([] { return &practice::LastFortnight(); });
    const auto joining =
        Get<UserController>().CreateGameSession(*Get<UserModel>().GetGameAccount(0)).Subscribe([this](const auto&) {
            Get<SceneFader>().LoadScene(Scene::GameScene, false);
        });
    AwaitScene(Scene::GameScene);
}

void PracticeClient::PlayAnew() {
    constexpr const char* kNewcomer = "newcomer@example.org";
    Server.Visit([](practice::World& world) {
        world.StaticData.Settings["features"]["immersivePlayerIntroduction"] = true;
        world.Lobby.Add({.Email = kNewcomer, .Password = "Starlight42"});
    });
    SignIn(kNewcomer);
    const auto joining = Get<UserController>().JoinPreferredServer().Subscribe(
        [this](const auto&) { Get<SceneFader>().LoadScene(Scene::GameScene, false); });
    AwaitScene(Scene::GameScene);
}

void PracticeClient::AwaitGame() {
    Await("the game's data", [this] { return Get<GameManager>().IsAllDataLoaded().Value(); });
}

void PracticeClient::EnterGame(const std::string& email) {
    AwaitScene(Scene::MainScene);
    SignIn(email);
    Play();
    AwaitGame();
}

void PracticeClient::StopRefreshing() { Client->Services().Get<SignalBus>().Fire(StopBackgroundTasks()); }

bool PracticeClient::IsAsking() const { return Client && Client->Services().Get<QtTransport>().IsBusy(); }

void PracticeClient::Await(const std::string& what, const std::function<bool()>& condition) {
    const QDeadlineTimer end(kPatience);
    // What is waited for may happen on the server, while nothing happens here, so a timer looks again.
    QTimer looks;
    looks.start(std::chrono::milliseconds(25));
    while (!condition()) {
        if (end.hasExpired()) {
            throw std::runtime_error("waited in vain for " + what);
        }
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
    }
}

void PracticeClient::AwaitScene(Scene scene) {
    Await("the scene " + ToEnumMemberString(scene),
        [&] { return Client->Services().Get<SceneManager>().CurrentScene().Value() == scene; });
}

}  // namespace zorna
