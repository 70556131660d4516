#pragma once

#include "ui/kit/components/Component.h"
#include "ui/scrolling/gestures/DragDetector.h"

namespace zorna {

/// Reloads a screen that has nothing to scroll. The player pulls it down, dots tell how far, and letting go far enough
/// down reloads it.
class RefreshableUIControl : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(RefreshableUIControlBase)
    /// The detector of drags in the item that the player pulls.
    Q_PROPERTY(zorna::DragDetector* dragDetector MEMBER m_dragDetector)
    /// How clearly the dots show, from 0 to 1.
    Q_PROPERTY(double dots MEMBER m_dots NOTIFY Changed)
    Q_PROPERTY(bool refreshing MEMBER m_isRefreshing NOTIFY Changed)

public:
    /// How far the player has to pull, in points, until the dots show, and until a reload begins.
    static constexpr double MinDragThreshold = 40;
    static constexpr double MaxDragThreshold = 120;

    Observable<Unit> OnRefresh() const { return m_refreshes; }
    /// Hides the dots; to be called also when the reload has failed.
    void EndRefreshing() { Show(0, false); }

protected:
    void OnCreated() override;
    void OnDisabled() override { EndRefreshing(); }

private:
    void OnDrag(double length);
    void OnEndDrag(double length);
    void Show(double dots, bool isRefreshing);

    DragDetector* m_dragDetector = nullptr;
    Subject<Unit> m_refreshes;
    double m_dots = 0;
    bool m_isRefreshing = false;
    Lifetime m_lifetime;
};

}  // namespace zorna
