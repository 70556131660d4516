#include "shell/lifecycle/GameManager.h"

#include "core/enums/App.h"
#include "core/logging/Log.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/time/ApplicationEvent.h"
#include "shell/scenes/SceneManager.h"

namespace zorna {

GameManager::GameManager(SignalBus& signalBus, SceneManager& sceneManager, const ApplicationEvent& applicationEvent,
    ISceneFader& sceneFader, IModals& modals, const ISignedInUser& user)
    : m_signalBus(signalBus)
    , m_sceneManager(sceneManager)
    , m_sceneFader(sceneFader)
    , m_modals(modals)
    , m_user(user) {
    Log("Creating Game Manager");
    signalBus.Subscribe<zorna::OnSceneLoading>([this](const auto& signal) { OnSceneLoading(signal.LoadingScene); })
        .AddTo(m_lifetime);
    signalBus.Subscribe<zorna::OnSceneLoaded>([this](const auto& signal) { OnSceneLoaded(signal.LoadedScene); })
        .AddTo(m_lifetime);
    signalBus.Subscribe<SceneLoadFailed>([this](const auto&) { OnSceneLoadFailed(); }).AddTo(m_lifetime);
    const auto halt = [this](const Unit&) { OnBeforeApplicationHalt(); };
    applicationEvent.OnApplicationPausing().Subscribe(halt).AddTo(m_lifetime);
    applicationEvent.OnApplicationQuitting().Subscribe(halt).AddTo(m_lifetime);
    applicationEvent.OnApplicationResumed()
        .Subscribe([this](const Unit&) {
            if (!IsGameScene() || m_isAllDataLoaded.Value()) {
                OnApplicationResumed();
            } else {
                ResetApp();
            }
        })
        .AddTo(m_lifetime);
    OnApplicationResumed();
}

void GameManager::SignOutOfGame() {
    StopBackgroundTasks();
    m_signalBus.Fire(SigningOut());
    m_isAllDataLoaded = false;
    m_sceneFader.LoadScene(Scene::MainScene, true);
    m_signalBus.Fire(SignedOut());
}

void GameManager::ResetApp() {
    m_isAllDataLoaded = false;
    OnBeforeApplicationHalt();
    m_sceneFader.LoadScene(Scene::MainScene, true);
}

void GameManager::BeginGameBackgroundTasks() {
    if (m_backgroundTasksRunning || !IsGameScene()) {
        return;
    }
    m_backgroundTasksRunning = true;
    m_allDataLoaded = m_isAllDataLoaded.WhenTrue().SubscribeOnce([this](bool) {
        m_signalBus.Fire(StaticDataLoaded());
        m_signalBus.Fire(StartBackgroundTasks());
    });
}

void GameManager::StopBackgroundTasks() {
    if (!m_backgroundTasksRunning) {
        return;
    }
    m_allDataLoaded.Dispose();
    m_signalBus.Fire(zorna::StopBackgroundTasks());
    m_signalBus.Fire(StaticDataDiscarded());
    m_backgroundTasksRunning = false;
}

bool GameManager::IsGameScene() const { return m_sceneManager.CurrentScene().Value() == Scene::GameScene; }

void GameManager::OnApplicationResumed() {
    BeginGameBackgroundTasks();
    m_signalBus.Fire(ApplicationResumedSignal());
}

void GameManager::OnBeforeApplicationHalt() {
    m_signalBus.Fire(ApplicationHaltSignal());
    StopBackgroundTasks();
}

void GameManager::OnSceneLoading(Scene scene) {
    m_wasAllDataLoaded = m_isAllDataLoaded.Value();
    m_isAllDataLoaded = false;
    m_modals.SetCanCreateModals(false);
    m_modals.CloseAll();
    if (scene == Scene::MainScene) {
        StopBackgroundTasks();
    }
}

void GameManager::OnSceneLoaded(Scene scene) {
    if (scene == Scene::GameScene && m_user.IsSignedIn()) {
        BeginGameBackgroundTasks();
    }
    m_modals.SetCanCreateModals(true);
}

void GameManager::OnSceneLoadFailed() {
    m_isAllDataLoaded = m_wasAllDataLoaded;
    if (m_wasAllDataLoaded) {
        BeginGameBackgroundTasks();
    }
    m_modals.SetCanCreateModals(true);
}

}  // namespace zorna
