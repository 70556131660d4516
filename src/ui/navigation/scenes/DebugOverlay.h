#pragma once

#include "ui/kit/components/Component.h"

namespace zorna {

class SignalBus;

/// Names the screen that was opened last, as links do.
class DebugOverlay : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(DebugOverlayBase)
    Q_PROPERTY(QString screen MEMBER m_screen NOTIFY ScreenChanged)

public:
    using Component::Component;
    void InjectDependencies(SignalBus& signalBus) { m_signalBus = &signalBus; }

signals:
    void ScreenChanged();

protected:
    void OnCreated() override;

private:
    SignalBus* m_signalBus = nullptr;
    QString m_screen;
    Lifetime m_lifetime;
};

}  // namespace zorna
