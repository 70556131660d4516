#include "ui/navigation/scenes/SceneFader.h"

#include "core/signals/SignalBus.h"
#include "shell/scenes/SceneManager.h"
#include "ui/kit/components/Injects.h"

namespace zorna {
namespace {
const Injects<SceneFader> kInjects;
}

void SceneFader::InjectDependencies(SceneManager& sceneManager, SignalBus& signalBus) {
    m_sceneManager = &sceneManager;
    signalBus.Subscribe<SceneLoadFailed>([this](const auto&) { SetFadesOut(false); }).AddTo(m_lifetime);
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
    if (std::exchange(m_fadesOut, fadesOut) != fadesOut) {
        emit FadesOutChanged();
    }
}

}  // namespace zorna

#include "moc_SceneFader.cpp"
