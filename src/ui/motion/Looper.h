#pragma once

#include "ui/kit/components/Component.h"

namespace zorna {

/// Calls its look again and again while it is in sight.
class Looper : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// How many seconds pass until the first call, and between the calls.
    Q_PROPERTY(int delay MEMBER m_delay)
    Q_PROPERTY(int period MEMBER m_period)

signals:
    void Action();

protected:
    void OnEnabled() override;

private:
    int m_delay = 0;
    int m_period = 0;
};

}  // namespace zorna
