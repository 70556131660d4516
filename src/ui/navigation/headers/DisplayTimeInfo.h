#pragma once

#include "ui/kit/components/Component.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

/// Shows the time of the device, and wakes up once a minute for it.
class DisplayTimeInfo : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedTextField* localTime MEMBER m_localTime)

protected:
    void OnEnabled() override { Show(); }
    void OnDisabled() override { m_next.Dispose(); }

private:
    /// Shows the time now, and again whenever it has changed.
    void Show();

    LocalizedTextField* m_localTime = nullptr;
    Subscription m_next;
};

}  // namespace zorna
