#pragma once

#include "ui/marks/Highlighter.h"

namespace zorna {

class HighlighterModel;
class IPanelControl;
struct ImiAction;

/// Marks the way home on a screen without the menu, when the player is done there, or has only looked around, and the
/// introduction asks for something that lies elsewhere.
class WayHome : public Highlighter {
    Q_OBJECT
    QML_ELEMENT

protected:
    void OnEnabled() override;

private:
    void Check();
    bool IsDoneElsewhere(const HighlighterModel& model) const;
    bool IsOnTheWayTo(const ImiAction& action) const;

    Service<const IPanelControl> m_panels{this};
    /// The action for which the player has left the menu.
    std::shared_ptr<const ImiAction> m_before;
    /// Since then the player has been where that action is done, or on the way there. What he opens from there belongs
    /// to it.
    bool m_wasOnTheWay = false;
};

}  // namespace zorna
