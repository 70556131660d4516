#include "ui/navigation/control/PanelControl.h"

#include <algorithm>

#include "core/enums/PanelEnum.h"
#include "core/logging/Log.h"
#include "core/signals/Signals.h"
#include "core/time/FrameLoop.h"
#include "shell/scenes/SceneManager.h"
#include "ui/kit/buttons/TapRule.h"
#include "ui/kit/spoken/Foothold.h"
#include "ui/kit/spoken/SpokenLabel.h"
#include "ui/navigation/control/PanelConfiguration.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/panels/BaseSubPanel.h"
#include "ui/navigation/panels/FocusOnlyField.h"
#include "ui/navigation/panels/IBackTargetOverrideable.h"
#include "ui/navigation/panels/MakeView.h"
#include "ui/navigation/panels/ShownBelow.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

void PanelControl::OnCreated() { m_panelConfiguration->SetDefaultContentRoot(*this); }

void PanelControl::OnEnabled() {
    m_sceneManager->ToolTipNotifier()
        .NotEmpty()
        .Subscribe([this](const std::string& key) { m_toolTipController->ShowInfoForKey(key); })
        .WhileEnabled(this);
}

void PanelControl::GoTo(PanelEnum panelType, PanelEnum backTargetOverride) {
    Log("PanelControl::GoTo " + ToEnumMemberString(panelType));
    if (ModalWindow* modal = m_modalFactory->CurrentModal(); modal != nullptr && !modal->NeedsAnswer()) {
        modal->Close();
    }
    if (panelType == PanelEnum::Unknown) {
        return;
    }
    if (CurrentSubPanelType()->Contains(panelType)) {
        Reveal(panelType);
        return;
    }
    const OpeningPanel opening{{panelType}, m_isFirstPanel};
    m_signalBus->Fire(opening);
    m_side = m_isFirstPanel ? PanelSlot::Nowhere : PanelSlot::Right;
    if (opening.Cancel || !Transition(panelType, backTargetOverride)) {
        return;
    }
    if (m_modalFactory->CurrentModal() == nullptr) {
        FocusOnlyField(*GetRegisteredPanel(panelType));
    }
    Foothold::GoOnIn(*GetRegisteredPanel(panelType));
    m_signalBus->Fire(PanelOpened{opening.Targets, m_isFirstPanel});
    m_isFirstPanel = false;
}

void PanelControl::GoBack() {
    if (ModalWindow* modal = m_modalFactory->CurrentModal()) {
        modal->StepBack();
        return;
    }
    if (const auto open = InnerElements(); !open.empty()) {
        const auto title = [this] { return m_header != nullptr ? m_header->TitleTextField()->text() : QString(); };
        const QString before = title();
        open.back()->OnNavigateBack();
        if (title() != before) {
            SayTitle();
        }
        return;
    }
    const OpeningPanel opening{CurrentBackTarget(), m_isFirstPanel};
    m_signalBus->Fire(opening);
    m_side = PanelSlot::Left;
    if (!opening.Cancel && TransitionBack()) {
        const auto front = std::ranges::find_if(opening.Targets, [this](PanelEnum panel) { return IsInFront(panel); });
        if (front != opening.Targets.end()) {
            Foothold::GoOnIn(*GetRegisteredPanel(*front));
        }
        SayTitle();
        m_signalBus->Fire(PanelOpened{opening.Targets, m_isFirstPanel});
    }
}

/// Screen readers stay on the button that has led back, as long as it is there.
void PanelControl::SayTitle() const {
    const auto* button = qobject_cast<const ButtonSimple*>(Foothold::Item());
    if (button != nullptr && button->ButtonTypeId() == ButtonType::GH_BACK && button->isVisible() &&
        m_header != nullptr) {
        SayAtOnce(*m_header->TitleTextField());
    }
}

void PanelControl::StepBack() {
    const ModalWindow* modal = m_modalFactory->CurrentModal();
    const QQuickItem* over = StandsOver();
    if (TapRule::IsMeantFor(over != nullptr ? *over : *this, modal != nullptr ? modal->ShownSince() : TimePoint())) {
        GoBack();
    }
}

BaseHeader* PanelControl::GetHeader(const BasePanel* panel) {
    const auto* withHeader = dynamic_cast<const HeaderPanel*>(panel);
    return withHeader != nullptr ? withHeader->Header() : nullptr;
}

void PanelControl::GiveHeaderTo(BaseSubPanel& panel) const {
    if (m_header != nullptr) {
        m_header->GiveTo(panel);
        panel.UpdateHeader(*m_header);
    }
}

void PanelControl::LayIntoSlot(BaseSubPanel& panel, QQuickItem& slot) const {
    LayInto(panel, slot);
    if (auto* arriving = qobject_cast<PanelSlot*>(&slot)) {
        arriving->Arrive(m_side);
    }
}

BasePanel* PanelControl::GetRegisteredPanel(PanelEnum panel) const {
    return m_panelConfiguration->GetRegisteredPanel(panel);
}

std::vector<IBackTargetOverrideable*> PanelControl::InnerElements() const {
    auto open = ShownBelow<IBackTargetOverrideable>(*m_defaultParentPanel);
    std::erase_if(open, [](const auto* element) {
        // What lies behind the sheet is disabled, and waits until the sheet is closed.
        return element->CanNavigateBack() || !element->TakesBackStep() ||
               !dynamic_cast<const QQuickItem&>(*element).isEnabled();
    });
    return open;
}

const QQuickItem* PanelControl::StandsOver() const {
    if (const ModalWindow* modal = m_modalFactory->CurrentModal()) {
        return modal;
    }
    const auto open = InnerElements();
    return open.empty() ? nullptr : dynamic_cast<const QQuickItem*>(open.back());
}

std::function<void()> PanelControl::WhileHere(std::function<void()> lead) const {
    return [this, here = CurrentSubPanelType().Value(), over = StandsOver(), lead = std::move(lead)] {
        const QQuickItem* now = StandsOver();
        const PanelItem& shown = CurrentSubPanelType().Value();
        const bool isLedOn = m_ledOn && m_ledOn->first == here && m_ledOn->second == shown;
        if ((shown == here || isLedOn) && (now == nullptr || now == over)) {
            lead();
        }
    };
}

void PanelControl::Leave(PanelEnum screen) {
    if (!IsInFront(screen)) {
        return;
    }
    if (const ModalWindow* modal = m_modalFactory->CurrentModal()) {
        // Whoever closes the modal may lead to another screen right after.
        m_leaving = modal->OnDestroying().Subscribe([this, screen](Unit) {
            EndOfFrame().Subscribe([this, screen](std::int64_t) { Leave(screen); }).WhileEnabled(this);
        });
        return;
    }
    for (IBackTargetOverrideable* element : InnerElements()) {
        element->OnNavigateBack();
    }
    GoBack();
}

void PanelControl::GoOn(std::vector<PanelEnum> finished, PanelEnum next) {
    // A screen that is only just opening may call this, so it waits until that screen is there.
    EndOfFrame()
        .Subscribe([this, finished = std::move(finished), next](std::int64_t) {
            const auto isShown = [this](PanelEnum screen) { return CurrentSubPanelType()->Contains(screen); };
            if (std::ranges::any_of(finished, isShown)) {
                const PanelItem before = CurrentSubPanelType().Value();
                GoTo(next);
                m_ledOn = {before, CurrentSubPanelType().Value()};
            }
            Forget(finished);
        })
        .WhileEnabled(this);
}

}  // namespace zorna

#include "moc_PanelControl.cpp"
