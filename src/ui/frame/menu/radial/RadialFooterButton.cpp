#include "ui/frame/menu/radial/RadialFooterButton.h"

#include <QQuickWindow>
#include <algorithm>

#include "core/enums/PanelEnum.h"
#include "core/signals/SignalBus.h"
#include "ui/frame/menu/LockWhileOpen.h"
#include "ui/frame/menu/radial/FanShape.h"
#include "ui/frame/menu/radial/RadialButtons.h"
#include "ui/frame/menu/radial/RadialMenuSignals.h"
#include "ui/frame/menu/radial/RadialPopUpButton.h"
#include "ui/frame/panels/GameScenePanelControl.h"
#include "ui/kit/components/TransformExtensions.h"

namespace zorna {
namespace {

/// The distance from the button to the middle of the fan's circle, so that the lowest entries stand clear of the menu.
constexpr qreal kAboveButton = 44;

}  // namespace

void RadialFooterButton::OnCreated() {
    m_radialButtons = TransformExtensions::GetComponentsInRealChildren<RadialPopUpButton>(*m_radialLayout, true);
    m_radialLayout->setVisible(false);
}

void RadialFooterButton::OnEnabled() {
    m_radialButtonsRoot = TransformExtensions::GetComponentInRealParent<RadialButtons>(*this, true);
    m_panelControl->PanelInFront()
        .Subscribe([this](PanelEnum inFront) {
            CloseRadialMenu();
            const auto panels = PanelEnums();
            SetCurrent(std::ranges::find(panels, inFront) != panels.end());
        })
        .WhileEnabled(this);
    m_signalBus
        ->Subscribe<RadialMenuOpening>([this](const RadialMenuOpening& menu) { SetDarkened(menu.Button != this); })
        .WhileEnabled(this);
    m_signalBus->Subscribe<RadialMenuClosing>([this](const RadialMenuClosing&) { SetDarkened(false); })
        .WhileEnabled(this);
}

void RadialFooterButton::OnDisabled() { CloseRadialMenu(); }

std::vector<RadialPopUpButton*> RadialFooterButton::ActiveEntries() const {
    std::vector<RadialPopUpButton*> active;
    std::ranges::copy_if(m_radialButtons, std::back_inserter(active), &RadialPopUpButton::IsActive);
    return active;
}

std::vector<PanelEnum> RadialFooterButton::PanelEnums() const {
    std::vector<PanelEnum> panels;
    std::ranges::transform(ActiveEntries(), std::back_inserter(panels), &RadialPopUpButton::Type);
    return panels;
}

void RadialFooterButton::OnButtonClicked() {
    if (m_radialButtonsRoot->IsAnyRadialOpen()) {
        m_radialButtonsRoot->CloseOpenRadialMenus();
    } else {
        OnLongPress();
    }
}

/// A press on the button of the open screen leads to the home world, where the player is when nothing else is open.
void RadialFooterButton::OnRefused() {
    if (m_radialButtonsRoot->IsAnyRadialOpen()) {
        m_radialButtonsRoot->CloseOpenRadialMenus();
    } else {
        m_panelControl->GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
    }
}

void RadialFooterButton::OnLongPress() {
    const auto panels = PanelEnums();
    OpenMenuOr(panels.empty() ? PanelEnum::Unknown : panels.front());
}

void RadialFooterButton::OnNonInteractableLongPress() { OpenMenuOr(PanelEnum::Game_HomePlanet_Overview_HomeWorld); }

void RadialFooterButton::OpenMenuOr(PanelEnum target) {
    if (PanelEnums().size() == 1) {
        m_panelControl->GoTo(target);
    } else {
        OpenRadialMenu();
    }
}

void RadialFooterButton::OpenRadialMenu() {
    QQuickItem& room = m_radialButtonsRoot->Room();
    m_radialLayout->setParentItem(&room);
    m_signalBus->Fire(RadialMenuOpening{this});
    m_isOpen = true;
    const QPointF place = room.mapFromItem(this, {width() / 2, 0});
    const auto fan = FanShape::For(static_cast<int>(ActiveEntries().size()), place.x(), room.width());
    m_radialLayout->setPosition({fan.Middle, place.y() - kAboveButton});
    m_radialLayout->SetRadius(fan.Radius);
    m_radialLayout->SetFanOutAngle(fan.FanOutAngle);
    m_radialLayout->setVisible(true);
    emit Changed();
}

void RadialFooterButton::CloseRadialMenu() {
    if (std::exchange(m_isOpen, false)) {
        m_signalBus->Fire(RadialMenuClosing{this});
        m_radialLayout->setVisible(false);
        emit Changed();
    }
}

void RadialFooterButton::OnSlide(const QPointF& place) {
    for (RadialPopUpButton* entry : m_radialButtons) {
        entry->SetHighlighted(m_isOpen && entry->IsAt(place));
    }
}

/// A finger that lets go beside the entries leaves the menu open, for a tap.
void RadialFooterButton::OnButtonReleased(const QPointF& place) {
    if (!m_isOpen) {
        return;
    }
    const auto entries = ActiveEntries();
    const auto chosen = std::ranges::find_if(entries, [&](const auto* entry) { return entry->IsAt(place); });
    if (chosen != entries.end()) {
        Choose(**chosen);
    } else if (!QRectF({}, window()->size()).contains(place)) {
        CloseRadialMenu();
    }
}

void RadialFooterButton::Choose(const RadialPopUpButton& entry) {
    m_openPanelSprite = entry.Sprite();
    m_panelControl->GoTo(entry.Type());
    CloseRadialMenu();
}

void RadialFooterButton::SetCurrent(bool isCurrent) {
    m_isCurrent = isCurrent;
    LockWhileOpen(*this, isCurrent);
    emit Changed();
}

void RadialFooterButton::SetDarkened(bool isDarkened) {
    m_isDarkened = isDarkened;
    emit Changed();
}

}  // namespace zorna

#include "moc_RadialFooterButton.cpp"
