#pragma once

#include <QQuickItem>

#include "shell/lifecycle/GameManager.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class SceneManager;
class SignalBus;

/// Loads a scene, at once or when the one that is up has faded out.
class SceneFader : public Component, public ISceneFader {
    Q_OBJECT
    QML_ELEMENT
    /// Whether the scene is to fade out. The look does so and then calls `OnFadeComplete`.
    Q_PROPERTY(bool fadesOut READ FadesOut NOTIFY FadesOutChanged)
    /// Whether the scene has something to show.
    Q_PROPERTY(bool isReady READ IsReady WRITE SetReady NOTIFY ReadyChanged)

public:
    void LoadScene(Scene scene, bool hasTransitionAnimation) override;
    Q_INVOKABLE void OnFadeComplete();
    bool FadesOut() const { return m_fadesOut; }

signals:
    void FadesOutChanged();
    void ReadyChanged();

protected:
    void OnCreated() override;

private:
    bool IsReady() const { return m_isReady; }
    void SetReady(bool isReady);
    void SetFadesOut(bool fadesOut);

    Service<SceneManager> m_sceneManager{this};
    Service<SignalBus> m_signals{this};
    Scene m_sceneToLoad{-1};
    bool m_fadesOut = false;
    bool m_isReady = false;
    Lifetime m_lifetime;
};

}  // namespace zorna
