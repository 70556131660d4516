#include "ui/frame/menu/radial/RadialButtons.h"

#include <algorithm>

#include "core/signals/SignalBus.h"
#include "ui/frame/menu/radial/RadialFooterButton.h"
#include "ui/frame/menu/radial/RadialMenuSignals.h"
#include "ui/kit/components/TransformExtensions.h"

namespace zorna {

void RadialButtons::OnCreated() {
    m_radialButtons = TransformExtensions::GetComponentsInRealChildren<RadialFooterButton>(*this, true);
    // When the screen changes its size, the button is no longer where its entries stand.
    connect(m_clickBlocker, &QQuickItem::widthChanged, this, &RadialButtons::CloseOpenRadialMenus);
    connect(m_clickBlocker, &QQuickItem::heightChanged, this, &RadialButtons::CloseOpenRadialMenus);
}

void RadialButtons::OnEnabled() {
    m_signalBus->Subscribe<RadialMenuOpening>([this](const auto&) { Cover(true); }).WhileEnabled(this);
    m_signalBus->Subscribe<RadialMenuClosing>([this](const auto&) { Cover(false); }).WhileEnabled(this);
    m_clickBlocker->OnCloseAction().Subscribe([this](Unit) { CloseOpenRadialMenus(); }).WhileEnabled(this);
}

void RadialButtons::Cover(bool isOpen) {
    m_clickBlocker->setVisible(isOpen);
    isOpen ? m_clickBlocker->Focus().Open() : m_clickBlocker->Focus().Close();
}

bool RadialButtons::IsAnyRadialOpen() const {
    return std::ranges::any_of(m_radialButtons, &RadialFooterButton::IsRadialOpen);
}

void RadialButtons::CloseOpenRadialMenus() {
    std::ranges::for_each(m_radialButtons, &RadialFooterButton::CloseRadialMenu);
}

}  // namespace zorna

#include "moc_RadialButtons.cpp"
