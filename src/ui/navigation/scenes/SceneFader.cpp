#include "ui/navigation/scenes/SceneFader.h"

#include "core/enums/App.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "shell/scenes/SceneManager.h"
#include "ui/navigation/scenes/SceneSpace.h"

namespace zorna {

void SceneFader::OnCreated() {
    m_signals->Subscribe<SceneLoadFailed>([this](const auto&) { SetFadesOut(false); }).AddTo(m_lifetime);
    // This scene makes way for the next one, whoever has asked for that.
    m_signals
        ->Subscribe<OnSceneUnloading>([this](const auto&) {
            m_sceneToLoad = Scene::Unknown;
            SetFadesOut(true);
        })
        .AddTo(m_lifetime);
}

void SceneFader::LoadScene(Scene scene, bool hasTransitionAnimation) {
    if (scene == Scene::Unknown) {
        return;
    }
    m_sceneToLoad = scene;
    if (hasTransitionAnimation) {
        SetFadesOut(true);
    } else {
        OnFadeComplete();
    }
}

void SceneFader::OnFadeComplete() { m_sceneManager->LoadScene(m_sceneToLoad); }

void SceneFader::SetFadesOut(bool fadesOut) {
    if (std::exchange(m_fadesOut, fadesOut) == fadesOut) {
        return;
    }
    if (SceneSpace* space = SceneSpace::Behind(*this)) {
        fadesOut ? space->Leave(*parentItem()) : space->Arrive();
    }
    emit FadesOutChanged();
}

void SceneFader::SetReady(bool isReady) {
    if (std::exchange(m_isReady, isReady) == isReady) {
        return;
    }
    SceneSpace* space = SceneSpace::Behind(*this);
    if (space != nullptr && isReady) {
        space->Arrive();
    }
    emit ReadyChanged();
}

}  // namespace zorna

#include "moc_SceneFader.cpp"
