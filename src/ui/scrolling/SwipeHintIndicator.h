#pragma once

#include "ui/scrolling/HorizontalScrollerGuidance.h"

namespace zorna {

class IPreferences;

/// Shows a few times that something can be swiped. Whoever has touched it has seen it and is not shown it again.
class SwipeHintIndicator : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(SwipeHintIndicatorBase)
    Q_PROPERTY(zorna::HorizontalScrollerGuidance* guidance MEMBER m_horizontalGuidance)
    Q_PROPERTY(bool hideOnPointerDown MEMBER m_hideOnPointerDown)

public:
    explicit SwipeHintIndicator(QQuickItem* parent = nullptr);

    /// The device counts under the key how often this hint was shown.
    void Show(const std::string& key, SwipeDirection swipeDirection, std::int64_t timesToShow = 3);
    void Hide();
    /// The player knows by now what it shows.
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
