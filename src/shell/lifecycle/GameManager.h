#pragma once

#include "core/streams/ReactiveProperty.h"

namespace zorna {

class ApplicationEvent;
class SceneManager;
class SignalBus;
enum class Scene;

/// Takes the player from one scene to another behind a fade.
class ISceneFader {
public:
    virtual ~ISceneFader() = default;
    virtual void LoadScene(Scene scene, bool hasTransitionAnimation) = 0;
};

/// The dialogs of the scene that is up.
class IModals {
public:
    virtual ~IModals() = default;
    virtual void SetCanCreateModals(bool canCreate) = 0;
    virtual void CloseAll() = 0;
};

/// Whether somebody is signed in to the lobby.
class ISignedInUser {
public:
    virtual ~ISignedInUser() = default;
    virtual bool IsSignedIn() const = 0;
};

/// Ties the life of the app to the game: the background tasks run while the game scene has its data and the app the
/// focus. One lives in each scene.
class GameManager {
public:
    GameManager(SignalBus& signalBus, SceneManager& sceneManager, const ApplicationEvent& applicationEvent,
        ISceneFader& sceneFader, IModals& modals, const ISignedInUser& user);
    GameManager(const GameManager&) = delete;
    GameManager& operator=(const GameManager&) = delete;

    const ReactiveProperty<bool>& IsAllDataLoaded() const { return m_isAllDataLoaded; }
    void SetAllDataLoaded() { m_isAllDataLoaded = true; }

    /// Leaves the game for the lobby.
    void SignOutOfGame();
    /// Leads back to the lobby after a start-up that was interrupted.
    void ResetApp();

    void BeginGameBackgroundTasks();
    void StopBackgroundTasks();

private:
    bool IsGameScene() const;
    void OnApplicationResumed();
    void OnBeforeApplicationHalt();
    void OnSceneLoading(Scene scene);
    void OnSceneLoaded(Scene scene);
    void OnSceneLoadFailed();

    SignalBus& m_signalBus;
    SceneManager& m_sceneManager;
    ISceneFader& m_sceneFader;
    IModals& m_modals;
    const ISignedInUser& m_user;
    ReactiveProperty<bool> m_isAllDataLoaded;
    Subscription m_allDataLoaded;
    /// What `IsAllDataLoaded` was before a scene began to load, in case that fails.
    bool m_wasAllDataLoaded = false;
    bool m_backgroundTasksRunning = false;
    Lifetime m_lifetime;
};

}  // namespace zorna
