#pragma once

#include "ui/kit/buttons/Pressable.h"
#include "ui/scrolling/BoundedScrollRect.h"

namespace zorna {

/// Comes into sight when a long list has been scrolled away from its top, and brings the list back there.
class ScrollToTopButton : public Pressable {
    Q_OBJECT
    QML_NAMED_ELEMENT(ScrollToTopButtonBase)
    Q_PROPERTY(zorna::BoundedScrollRect* scrollRect MEMBER m_scrollRect)
    Q_PROPERTY(bool shown READ IsShown NOTIFY ShownChanged)

public:
    bool IsShown() const { return m_isShown; }

signals:
    void ShownChanged();

protected:
    void OnEnabled() override;
    void OnButtonClicked() override { m_scrollRect->SetNormalizedPosition(1, 1); }

private:
    bool ShouldBeShown(const QPointF& normalizedPosition) const;
    void Toggle(bool isShown);

    BoundedScrollRect* m_scrollRect = nullptr;
    bool m_isShown = false;
};

}  // namespace zorna
