#pragma once

#include "ui/kit/components/Component.h"

namespace zorna {

class IPanelControl;
class SignalBus;
enum class PanelEnum : std::int32_t;

/// Lets the device's back key work once the scene's first panel is open.
class BaseSceneController : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(GameSceneController)
    Q_PROPERTY(QQuickItem* backButtonHandler MEMBER m_backButtonHandler)

public:
    void TransitionToPanel(PanelEnum target) const;

protected:
    void OnCreated() override;
    void OnEnabled() override;
    virtual void OnFirstPanelOpened();

    SignalBus& Signals() const { return *m_signalBus; }
    IPanelControl& Panels() const { return *m_panelControl; }

private:
    QQuickItem* m_backButtonHandler = nullptr;
    Service<SignalBus> m_signalBus{this};
    Service<IPanelControl> m_panelControl{this};
};

}  // namespace zorna
