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
    // The button comes into sight later, as the menu knows its length only once all entries have their places.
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
    // A menu that shows this entry already does not move, as the finger has learnt its places. One that glides to
    // another entry does.
    const bool isThere = menu->boundingRect().contains(menu->mapRectFromItem(this, boundingRect()));
    if (isThere && !menu->IsGliding()) {
        return;
    }
    if (glideTime == 0) {
        // The menu may still be gliding to the place that this entry had before.
        menu->StopMovement();
        ScrollRectExtensions::FocusOnItem(*menu, *this);
    } else {
        ScrollRectExtensions::FocusOnItem(*menu, *this, Milliseconds(glideTime));
    }
}

}  // namespace zorna

#include "moc_GameBottomButton.cpp"
