#include "ui/frame/menu/GameBottomButton.h"

#include <algorithm>

#include "core/enums/PanelEnum.h"
#include "ui/frame/panels/GameScenePanelControl.h"
#include "ui/kit/components/TransformExtensions.h"
#include "ui/kit/texts/ToText.h"
#include "ui/scrolling/ScrollRectExtensions.h"

namespace zorna {

void GameBottomButton::OnCreated() {
    m_panelControl->PanelInFront()
        .Subscribe([this](PanelEnum panel) {
            SetInteractable(panel != Panel());
            m_isCurrent = m_panels.contains(ToText(ToEnumMemberString(panel)));
            emit CurrentChanged();
            ComeIntoSight(m_glideTime);
        })
        .AddTo(m_lifetime);
}

void GameBottomButton::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) {
    ButtonSimple::geometryChange(newGeometry, oldGeometry);
    // The menu knows how long it is only once all entries have their places.
    polish();
}

void GameBottomButton::SetCalled(bool isCalled) {
    m_isCalled = isCalled;
    ComeIntoSight(m_glideTime);
}

bool GameBottomButton::IsToBeSeen() const {
    const auto isCalled = [](const QQuickItem* entry) {
        const auto* button = qobject_cast<const GameBottomButton*>(entry);
        return button != nullptr && button->m_isCalled;
    };
    return m_isCalled || (m_isCurrent && std::ranges::none_of(parentItem()->childItems(), isCalled));
}

void GameBottomButton::ComeIntoSight(int glideTime) {
    auto* menu = TransformExtensions::GetComponentInRealParent<BoundedScrollRect>(*this, true);
    if (menu == nullptr || !IsToBeSeen()) {
        return;
    }
    // Where it is in sight, the menu stays as the finger has learnt it. One on its way to another entry would go on.
    const bool isThere = menu->boundingRect().contains(menu->mapRectFromItem(this, boundingRect()));
    if (isThere && !menu->IsGliding()) {
        return;
    }
    if (glideTime == 0) {
        // The menu may be on its way to where this one was.
        menu->StopMovement();
        ScrollRectExtensions::FocusOnItem(*menu, *this);
    } else {
        ScrollRectExtensions::FocusOnItem(*menu, *this, Milliseconds(glideTime));
    }
}

}  // namespace zorna

#include "moc_GameBottomButton.cpp"
