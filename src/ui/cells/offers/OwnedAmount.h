#pragma once

#include "ui/kit/components/Component.h"

namespace zorna {

/// How much Dide Zizara the player has, as it changes: `OwnedAmount { id: money }`, `YouHave { amount: money.text }`.
class OwnedAmount : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString text MEMBER m_text NOTIFY Changed)

public:
    using Component::Component;

protected:
    void OnEnabled() override;

private:
    QString m_text;
};

}  // namespace zorna
