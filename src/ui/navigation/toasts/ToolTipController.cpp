#include "ui/navigation/toasts/ToolTipController.h"

#include <algorithm>

#include "core/storage/IPreferences.h"
#include "ui/navigation/toasts/ToolTipSimple.h"
#include "ui/navigation/toasts/ToolTipType.h"

namespace zorna {

void ToolTipController::ShowTooltip(Localizable text, ToolTipType type, Action onShown, Milliseconds timeToShow) {
    if (!text.Key.empty()) {
        m_toolTipQueue.push_back({std::move(text), type, std::move(onShown), timeToShow});
        ShowNext();
    }
}

void ToolTipController::ShowInfo(Localizable text, Action onShown, Milliseconds timeToShow) {
    ShowTooltip(std::move(text), ToolTipType::Info, std::move(onShown), timeToShow);
}

void ToolTipController::ShowError(Localizable text, Action onShown, Milliseconds timeToShow) {
    ShowTooltip(std::move(text), ToolTipType::Error, std::move(onShown), timeToShow);
}

void ToolTipController::ShowReason(const Localizable& reason) {
    const bool isUp = m_toolTip != nullptr && m_toolTip->IsActive() && m_shown == reason;
    if (!isUp && std::ranges::find(m_toolTipQueue, reason, &ToolTipInformation::Text) == m_toolTipQueue.end()) {
        ShowInfo(reason);
    }
}

void ToolTipController::Say(const Localizable& text) const {
    if (m_toolTip != nullptr) {
        m_toolTip->Say(text);
    }
}

void ToolTipController::TakeBack(const Localizable& text) {
    std::erase_if(m_toolTipQueue, [&](const ToolTipInformation& waiting) { return waiting.Text == text; });
    if (m_toolTip != nullptr && m_shown == text) {
        m_toolTip->End();
    }
}

void ToolTipController::ShowInfoForKey(std::string locKey, Action onShown, Milliseconds timeToShow) {
    ShowTooltip(std::move(locKey), ToolTipType::Info, std::move(onShown), timeToShow);
}

void ToolTipController::ShowWarningForKey(std::string locKey, Action onShown, Milliseconds timeToShow) {
    ShowTooltip(std::move(locKey), ToolTipType::Warning, std::move(onShown), timeToShow);
}

void ToolTipController::ShowErrorForKey(std::string locKey, Action onShown, Milliseconds timeToShow) {
    ShowTooltip(std::move(locKey), ToolTipType::Error, std::move(onShown), timeToShow);
}

void ToolTipController::ShowTutorialTip(const std::string& key, std::int64_t defaultTimesToShow) {
    const auto timesShown = m_preferences.Get<std::int64_t>(key);
    if (key.empty() || timesShown >= defaultTimesToShow) {
        return;
    }
    m_preferences.Set(key, timesShown + 1);
    ShowInfoForKey(key);
}

void ToolTipController::SetView(ToolTipSimple* view) {
    m_toolTip = view;
    if (view != nullptr) {
        m_viewIdle = view->OnIdle().Subscribe([this](Unit) { ShowNext(); });
        ShowNext();
    }
}

void ToolTipController::ShowNext() {
    if (m_toolTipQueue.empty() || m_toolTip == nullptr || !m_toolTip->CanShow()) {
        return;
    }
    const auto next = std::move(m_toolTipQueue.front());
    m_toolTipQueue.pop_front();
    m_shown = next.Text;
    m_toolTip->SetContentFromLocaKey(next.Text);
    m_toolTip->Show(next.Type, next.OnShown, next.TimeBeforeHide);
}

}  // namespace zorna
