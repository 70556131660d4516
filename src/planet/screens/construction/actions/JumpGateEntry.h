#pragma once

#include "core/time/Clock.h"
#include "ui/kit/buttons/Pressable.h"

namespace zorna {

class JumpGateController;
class JumpGateModel;
class TechnologyModel;
class ToolTipController;

/// The way to the jump gate of the moon that the player looks at, if it has one.
class JumpGateEntry : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::Pressable* button MEMBER m_button)
    Q_PROPERTY(bool isThere MEMBER m_isThere NOTIFY Changed)
    /// The gate is cooling down until then.
    Q_PROPERTY(bool isCoolingDown READ IsCoolingDown NOTIFY Changed)
    Q_PROPERTY(zorna::TimePoint cooldown MEMBER m_cooldown NOTIFY Changed)

protected:
    void OnEnabled() override;

private:
    bool IsCoolingDown() const { return m_cooldown != TimePoint(); }

    Service<JumpGateController> m_gates{this};
    Service<const JumpGateModel> m_model{this};
    Service<const TechnologyModel> m_technologies{this};
    Service<ToolTipController> m_toasts{this};
    Pressable* m_button = nullptr;
    TimePoint m_cooldown;
    bool m_isThere = false;
};

}  // namespace zorna
