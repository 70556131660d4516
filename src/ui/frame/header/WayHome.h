#pragma once

#include "introduction/records/ImiAction.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class IPanelControl;

/// Marks the way home on a screen without the menu, when the player is done there and the introduction asks for
/// something that lies elsewhere.
class WayHome : public Component {
    Q_OBJECT
    QML_ELEMENT

public:
    using Component::Component;
    void InjectDependencies(const IPanelControl& panels) { m_panels = &panels; }

protected:
    void OnEnabled() override;

private:
    void Check();

    const IPanelControl* m_panels = nullptr;
    /// What he left the menu for.
    std::shared_ptr<const ImiAction> m_before;
};

}  // namespace zorna
