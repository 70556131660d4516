#pragma once

#include "introduction/records/ImiAction.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class HighlighterModel;
class IPanelControl;
struct PanelList;

/// Marks the way home on a screen without the menu, when the player is done there, or has only looked around, and the
/// introduction asks for something that lies elsewhere.
class WayHome : public Component {
    Q_OBJECT
    QML_ELEMENT

public:
    using Component::Component;

protected:
    void OnEnabled() override;

private:
    void Check();
    bool IsDoneElsewhere(const HighlighterModel& model);
    /// He has come past the screen where the action is done, or towards it.
    bool IsOnTheWay(const ImiAction& action);

    Service<const IPanelControl> m_panels{this};
    Service<const PanelList> m_screens{this};
    /// What he left the menu for.
    std::shared_ptr<const ImiAction> m_before;
    bool m_isOnTheWay = false;
};

}  // namespace zorna
