#pragma once

#include "ui/kit/components/Component.h"
#include "ui/prices/PriceFace.h"

namespace zorna {

/// How much Dide Zizara the player has, as it changes: `OwnedAmount { id: money }`, `YouHave { price: money.owned }`.
class OwnedAmount : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::PriceFace owned MEMBER m_owned NOTIFY Changed)

protected:
    void OnEnabled() override;

private:
    PriceFace m_owned;
};

}  // namespace zorna
