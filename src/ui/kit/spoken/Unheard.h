#pragma once

#include "ui/kit/components/Component.h"
#include "ui/kit/spoken/Silence.h"

namespace zorna {

/// Keeps screen readers from the item in which it stands while that is `covered` by something else.
class Unheard : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool covered MEMBER m_isCovered NOTIFY CoveredChanged)

public:
    explicit Unheard(QQuickItem* parent = nullptr);

signals:
    void CoveredChanged();

protected:
    void OnEnabled() override { Follow(); }
    void OnDisabled() override { m_silence.End(); }

private:
    void Follow();

    bool m_isCovered = false;
    Silence m_silence;
};

}  // namespace zorna
