#include "shell/scenes/SceneManager.h"

#include "core/enums/App.h"
#include "core/enums/Enumeration.h"
#include "core/logging/Log.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/tasks/TaskExtensions.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

/// A second step back within this time leaves the scene.
constexpr Milliseconds kBackWarning = 5s;

}  // namespace

SceneManager::SceneManager(SignalBus& signalBus, ISceneContent& content)
    : m_signalBus(signalBus)
    , m_content(content) {}

bool SceneManager::IsStartScene() const { return m_currentScene.Value() == Scene::Loader; }

void SceneManager::LoadScene(Scene scene) {
    if (m_isSceneLoading || scene == Scene::Unknown) {
        return;
    }
    m_isSceneLoading = true;
    if (m_currentScene.Value() != Scene::Unknown) {
        m_signalBus.Fire(OnSceneUnloading());
    }
    FireAndForget(LoadSceneWithProgress(scene));
}

Task<> SceneManager::LoadSceneWithProgress(Scene scene) {
    const std::string name = ToEnumMemberString(scene);
    m_progress = 0.0F;
    Log("[SceneManager] OnSceneLoading " + name);
    m_signalBus.Fire(OnSceneLoading{scene});
    std::exception_ptr failure;
    try {
        co_await m_content.Load(scene, [this](float progress) { m_progress = progress; });
    } catch (...) {
        failure = std::current_exception();
    }
    if (failure) {
        m_isSceneLoading = false;
        LogError("SceneManager: Scene " + name + " failed to load.");
        m_signalBus.Fire(SceneLoadFailed());
        std::rethrow_exception(failure);
    }
    Log("SceneManager: Scene " + name + " successfully loaded.");
    m_progress = 1.0F;
    Log("SceneManager: Activating current scene " + ToEnumMemberString(m_currentScene.Value()));
    m_content.Activate();
    Log("SceneManager: Updating ovservables and firing signals for " + ToEnumMemberString(m_previousScene) + " -> " +
        name);
    m_previousScene = m_currentScene.Value();
    m_currentScene = scene;
    m_lastBackTransitionAttempt.reset();
    m_signalBus.Fire(OnSceneLoaded{scene});
    m_isSceneLoading = false;
}

void SceneManager::QuitApp() {
    Log("SceneManager: Peww! pretending to quit the app");
    m_content.QuitApp();
}

void SceneManager::TransitionBack(const std::function<void()>& leave) {
    const TimePoint now = Clock::Current().UtcNow();
    const Milliseconds warnedFor = m_lastBackTransitionAttempt ? now - *m_lastBackTransitionAttempt : kBackWarning;
    if (IsStartScene()) {
        QuitApp();
    } else if (warnedFor < kBackWarning) {
        m_lastBackTransitionAttempt.reset();
        leave();
    } else {
        m_lastBackTransitionAttempt = now;
        m_messagePump.OnNext("General.QuitAppWarning");
    }
}

}  // namespace zorna
