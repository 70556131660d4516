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
    void InjectDependencies(const IPanelControl& panels, const PanelList& screens) {
        m_panels = &panels;
        m_screens = &screens;
    }

protected:
    void OnEnabled() override;

private:
    void Check();
    bool IsDoneElsewhere(const HighlighterModel& model);
    /// He has come past the screen where the action is done, or towards it.
    bool IsOnTheWay(const ImiAction& action);

    const IPanelControl* m_panels = nullptr;
    const PanelList* m_screens = nullptr;
    /// What he left the menu for.
    std::shared_ptr<const ImiAction> m_before;
    bool m_isOnTheWay = false;
};

}  // namespace zorna
