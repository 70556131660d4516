#pragma once

#include "ui/scrolling/HorizontalScrollerGuidance.h"

namespace zorna {

class IPreferences;

/// Shows a few times that something can be swiped. A player who has touched the hint has seen it, and is not shown it
/// again.
class SwipeHintIndicator : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(SwipeHintIndicatorBase)
    Q_PROPERTY(zorna::HorizontalScrollerGuidance* guidance MEMBER m_horizontalGuidance)
    Q_PROPERTY(bool hideOnPointerDown MEMBER m_hideOnPointerDown)

public:
    explicit SwipeHintIndicator(QQuickItem* parent = nullptr);

    /// Shows the hint. The device counts under the key how often it was shown.
    void Show(const std::string& key, SwipeDirection swipeDirection, std::int64_t timesToShow = 3);
    void Hide();
    /// Hides the hint for good, as the player knows by now what it says.
    Q_INVOKABLE void Learned();

protected:
    void mousePressEvent(QMouseEvent* event) override;

private:
    Service<IPreferences> m_preferences{this};
    HorizontalScrollerGuidance* m_horizontalGuidance = nullptr;
    bool m_hideOnPointerDown = true;
    std::string m_swipeHintKey;
    std::int64_t m_timesToShow = 3;
};

}  // namespace zorna
