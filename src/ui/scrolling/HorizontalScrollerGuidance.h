#pragma once

#include "ui/kit/components/Component.h"
#include "ui/scrolling/SwipeDirection.h"

namespace zorna {

/// Arrows at the sides of a list that tell where it can be swiped to.
class HorizontalScrollerGuidance : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(HorizontalScrollerGuidanceBase)
    Q_PROPERTY(bool leadsLeft MEMBER m_isLeftShown NOTIFY GuidanceChanged)
    Q_PROPERTY(bool leadsRight MEMBER m_isRightShown NOTIFY GuidanceChanged)

public:
    /// Shows the arrow for this direction. An arrow that is there already stays.
    void ShowGuidanceIndicator(SwipeDirection direction) {
        const bool isAny = direction == SwipeDirection::Any;
        Show(m_isLeftShown || isAny || direction == SwipeDirection::Left,
            m_isRightShown || isAny || direction == SwipeDirection::Right);
    }
    void HideGuidance() { Show(false, false); }

signals:
    void GuidanceChanged();
    /// An arrow was pressed.
    void Followed();

private:
    void Show(bool isLeftShown, bool isRightShown) {
        m_isLeftShown = isLeftShown;
        m_isRightShown = isRightShown;
        emit GuidanceChanged();
    }

    bool m_isLeftShown = false;
    bool m_isRightShown = false;
};

}  // namespace zorna
