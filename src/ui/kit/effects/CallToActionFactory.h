#pragma once

#include <QObject>
#include <unordered_map>

#include "core/container/AppWide.h"

class QQuickItem;

namespace zorna {

class CallToActionOverlay;

/// Lays an overlay over a control that the player is asked to press, one at most, and forgets it with the control.
class CallToActionFactory : public QObject, public AppWide<CallToActionFactory> {
public:
    /// The control's overlay. A new one comes last among the control's children, or at the given place.
    CallToActionOverlay* Create(QQuickItem& parent, int siblingIndex = -1);
    void Destroy(const QQuickItem& parent);
    bool HasCallToAction(const QQuickItem& parent) const { return m_callToActions.contains(&parent); }

private:
    std::unordered_map<const QQuickItem*, CallToActionOverlay*> m_callToActions;
};

}  // namespace zorna
