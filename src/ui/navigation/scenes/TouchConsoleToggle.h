#pragma once

#include <QPointer>

#include "ui/kit/components/Component.h"

namespace zorna {

/// Shows and hides the debug console when three fingers rest on the screen for a second. It does nothing while no log
/// is kept.
class TouchConsoleToggle : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQuickItem* console MEMBER m_console)

protected:
    void OnEnabled() override;
    bool eventFilter(QObject* watched, QEvent* event) override;

private:
    void ToggleLogWindow() const;

    QPointer<QQuickItem> m_console;
    /// The wait until the fingers have rested long enough.
    Subscription m_touch;
};

}  // namespace zorna
