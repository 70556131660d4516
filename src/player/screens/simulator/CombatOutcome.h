#pragma once

#include "ui/kit/components/Component.h"

namespace zorna {

/// One way in which a battle could end, as an example.
class CombatOutcome : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(CombatOutcomeBase)
    Q_PROPERTY(zorna::CombatOutcome::CombatOutcomeType type MEMBER m_type NOTIFY Changed)
    Q_PROPERTY(bool loading MEMBER m_isLoading NOTIFY Changed)

public:
    enum CombatOutcomeType { Victory, Lost, Draw, Unknown };
    Q_ENUM(CombatOutcomeType)

protected:
    void OnEnabled() override;

private:
    CombatOutcomeType m_type = Unknown;
    bool m_isLoading = true;
};

}  // namespace zorna
