#include "app/App.h"

#include <QDeadlineTimer>
#include <QEventLoop>
#include <QGuiApplication>
#include <QScreen>
#include <QTimer>
#include <thread>

#include "QmlModules.h"
#include "api/transport/QtTransport.h"
#include "api/transport/ServerContact.h"
#include "app/installers/Installers.h"
#include "app/links/DeepLinkWatcher.h"
#include "core/configuration/IConfigurationProvider.h"
#include "core/enums/App.h"
#include "core/signals/SignalBus.h"
#include "core/storage/DiskCache.h"
#include "core/storage/IPreferences.h"
#include "core/storage/ISecretProtection.h"
#include "core/tasks/TaskExtensions.h"
#include "core/time/ApplicationEvent.h"
#include "core/time/Visibility.h"
#include "shell/localization/LocalizationProvider.h"
#include "shell/logging/RecentLines.h"
#include "shell/platform/DataFolder.h"
#include "shell/platform/QtNetworkReachability.h"
#include "ui/images/Images.h"
#include "ui/images/fonts/Fonts.h"
#include "ui/kit/buttons/TapRule.h"
#include "ui/kit/spoken/SpokenNews.h"
#include "ui/kit/theme/ScreenEdges.h"
#include "ui/navigation/scenes/SceneContent.h"

namespace zorna {
namespace {

const SceneContent::Recipes kScenes{
    {Scene::Loader, {"Scenes/SplashScene.qml", [](Container&, QQuickItem&) {}, nullptr, Scene::MainScene}},
    {Scene::MainScene, {"Lobby/LobbyScene.qml", InstallLobby, EndScene, Scene::GameScene}},
    {Scene::GameScene, {"Scenes/GameScene.qml", InstallGame, EndScene}},
};

/// The size of the window on devices where it is not the whole screen.
constexpr QSize kWindowSize(390, 844);
/// What the desktop needs above a window for its title.
constexpr QSize kTitle(0, 40);
/// Space, as the theme has it: what shows before a scene has drawn itself.
constexpr QColor kWindowColor(0x06, 0x0A, 0x12);

/// A closed window waits no longer than this for the next answer of the server. iOS gives the whole end five seconds.
#if defined(Q_OS_IOS)
constexpr std::chrono::seconds kLastWords(2);
#else
constexpr std::chrono::seconds kLastWords(10);
#endif
/// When the server was silent for so long, all orders have gone out.
constexpr std::chrono::milliseconds kSilence(250);
constexpr std::chrono::milliseconds kBetweenLooks(10);
/// A busy device does little in that time. It has to have come so often to everything that there was to do.
constexpr int kLeastLooks = 25;

}  // namespace

App::EngineSettings::EngineSettings() {
    // Most bindings run a few times while their screen opens. Compiling them then took a fifth of that time.
    constexpr const char* kCallsBeforeCompiling = "QV4_JIT_CALL_THRESHOLD";
    if (!qEnvironmentVariableIsSet(kCallsBeforeCompiling)) {
        qputenv(kCallsBeforeCompiling, "100");
    }
}

App::App(INetworkReachability* network) {
    m_engine.addImportPath(":/qt/qml");
    AddImages(m_engine, InCacheFolder("planets"));
    m_window.resize(kWindowSize.boundedTo(m_window.screen()->availableSize() - kTitle));
    m_window.setColor(kWindowColor);
    // By its title, the screen reader of iPhones would find the window itself, and tap its middle.
    if (!IsHeardOnIPhone()) {
        m_window.setTitle(QGuiApplication::applicationDisplayName());
    }
    ScreenEdges::FillScreen(m_window);

    m_services.BindInstance(m_window);
    InstallPlatform(m_services);
    m_services.Bind<TapRule>().NonLazy();
    if (network != nullptr) {
        m_services.BindInstance(*network);
    } else {
        m_services.Bind<QtNetworkReachability>().As<INetworkReachability>();
    }
    InstallLogging(m_services);
    InstallConfiguration(m_services);
    InstallTexts(m_services);
    InstallClients(m_services);
    InstallContentUpdate(m_services);
    InstallReports(m_services);
    InstallAccount(m_services);
    InstallImages(m_services);
    m_services
        .Bind<SceneContent>([this] { return std::make_shared<SceneContent>(m_services, m_engine, m_window, kScenes); })
        .As<ISceneContent>();
    m_services.Bind<SceneManager>().NonLazy();
    m_services.Bind<DeepLinkWatcher>().NonLazy();
    m_services.Start();

    if (m_services.Get<IConfigurationProvider>().Config()->Type != ConfigurationType::Production) {
        m_services.Get<RecentLines>();
    }
    FollowPlatform();
    const Task<> texts = m_services.Get<LocalizationProvider>().InitializeAsync();
    const auto prepareRest = [this, network] {
        LoadFonts();
        // The key is needed early: the player's session is encrypted with it.
        FireAndForget(m_services.Get<ISecretProtection>().Load());
        if (network == nullptr) {
            m_services.Get<QtNetworkReachability>().Begin();
        }
    };
    // The first frame needs none of this. The splash writes its first words after that frame, when this has run.
    QObject::connect(&m_window, &QQuickWindow::frameSwapped, &m_window, prepareRest,
        static_cast<Qt::ConnectionType>(Qt::QueuedConnection | Qt::SingleShotConnection));
    m_services.Get<SceneContent>().Begin(Scene::Loader);
    m_window.show();
}

App::~App() {
    // The window closes only when the services are gone, so it must not call them any more.
    m_window.disconnect(&m_window);
    m_services.Get<SceneContent>().Clear();
}

void App::FollowPlatform() {
    auto& events = m_services.Get<ApplicationEvent>();
    auto& preferences = m_services.Get<IPreferences>();
    auto& disk = m_services.Get<DiskCache>();
    QObject::connect(qGuiApp, &QGuiApplication::applicationStateChanged, &m_window,
        [&events, &preferences, &disk](Qt::ApplicationState state) {
            events.SetFocus(state == Qt::ApplicationActive);
            if (state != Qt::ApplicationActive) {
                // The next frame would write them, but Android runs none behind another app.
                preferences.Flush();
            }
            if (state < Qt::ApplicationInactive) {
                // A phone may end an app that nobody sees, without another word.
                disk.Flush();
            }
        });
    const auto look = [this, &visibility = m_services.Get<Visibility>()] {
        const bool isHidden = qGuiApp->applicationState() < Qt::ApplicationInactive;
        visibility.IsVisible = !isHidden && m_window.visibility() != QWindow::Minimized;
    };
    QObject::connect(qGuiApp, &QGuiApplication::applicationStateChanged, &m_window, look);
    QObject::connect(&m_window, &QWindow::visibilityChanged, &m_window, look);
    QObject::connect(qGuiApp, &QGuiApplication::aboutToQuit, &m_window, [this] { Leave(); });
}

void App::Leave() {
    m_window.hide();
    auto& events = m_services.Get<ApplicationEvent>();
    events.SetFocus(false);
    const auto& network = m_services.Get<QtTransport>();
    const auto& server = m_services.Get<ServerContact>();
    QTimer looking;
    looking.start(kBetweenLooks);
    QDeadlineTimer end(kLastWords);
    std::int64_t answers = server.Answers();
    int looks = 0;
    QEventLoop loop;
    for (QDeadlineTimer silence(kSilence); (!silence.hasExpired() || looks < kLeastLooks) && !end.hasExpired();) {
        if (!loop.processEvents(QEventLoop::WaitForMoreEvents)) {
            // An app that iOS ends gets no more events, and does not wait for them either.
            std::this_thread::sleep_for(kBetweenLooks);
        }
        const bool hasAnswered = std::exchange(answers, server.Answers()) != server.Answers();
        if (hasAnswered) {
            // The next order may have waited for this answer.
            end.setRemainingTime(kLastWords);
        }
        ++looks;
        if (hasAnswered || network.IsBusy()) {
            looks = 0;
            silence.setRemainingTime(kSilence);
        }
    }
    events.Quit();
}

}  // namespace zorna
