#pragma once

#include "core/enums/Unknown.h"
#include "core/streams/ReactiveProperty.h"
#include "core/streams/Subject.h"
#include "core/tasks/Task.h"
#include "core/time/Clock.h"

namespace zorna {

class SignalBus;

/// Makes a scene's content and puts it in the place of the one that is up.
class ISceneContent {
public:
    virtual ~ISceneContent() = default;
    /// The scene that is up stays meanwhile. `onProgress` hears how far the load has come, from 0 to 1. The task fails
    /// when the scene cannot be made.
    virtual Task<> Load(Scene scene, std::function<void(float)> onProgress) = 0;
    /// Shows what was loaded last and drops what was there before.
    virtual void Activate() {}
    virtual void QuitApp() = 0;
};

/// Loads the app's scenes one after the other, and warns before a step back leaves one.
class SceneManager {
public:
    SceneManager(SignalBus& signalBus, ISceneContent& content);

    const ReactiveProperty<Scene>& CurrentScene() const { return m_currentScene; }
    /// How far the load under way has come, from 0 to 1.
    const ReactiveProperty<float>& Progress() const { return m_progress; }
    /// Keys of texts that the panels show as toasts.
    Observable<std::string> ToolTipNotifier() const { return m_messagePump; }
    bool IsSceneLoading() const { return m_isSceneLoading; }
    bool IsStartScene() const;

    /// Does nothing while another scene loads, or for no scene. After a failed load the scene that is up stays as it
    /// was.
    void LoadScene(Scene scene);
    /// Back from the first screen of a scene: warns, and on a second time soon after calls `leave`.
    void TransitionBack(const std::function<void()>& leave);
    void QuitApp();

private:
    Task<> LoadSceneWithProgress(Scene scene);

    SignalBus& m_signalBus;
    ISceneContent& m_content;
    ReactiveProperty<Scene> m_currentScene{kUnknown<Scene>};
    ReactiveProperty<float> m_progress;
    Subject<std::string> m_messagePump;
    Scene m_previousScene = kUnknown<Scene>;
    std::optional<TimePoint> m_lastBackTransitionAttempt;
    bool m_isSceneLoading = false;
};

/// A scene could not be loaded; the one before is still up.
struct SceneLoadFailed {};

}  // namespace zorna
