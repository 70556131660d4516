#pragma once

#include "ui/kit/components/Component.h"

namespace zorna {

class SignalBus;

/// Shows the name of the screen that was opened last, as links write it.
class DebugOverlay : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(DebugOverlayBase)
    Q_PROPERTY(QString screen MEMBER m_screen NOTIFY ScreenChanged)

signals:
    void ScreenChanged();

protected:
    void OnCreated() override;

private:
    Service<SignalBus> m_signalBus{this};
    QString m_screen;
    Lifetime m_lifetime;
};

}  // namespace zorna
