#include "ui/navigation/toasts/ToolTipController.h"

#include <algorithm>

#include "core/storage/IPreferences.h"
#include "ui/navigation/toasts/ToolTipSimple.h"

namespace zorna {

using Information = ToolTipController::ToolTipInformation;

Information& Information::SetType(ToolTipType type) {
    m_type = type;
    return *this;
}

Information& Information::SetKey(std::string localizationKey) {
    m_text.Key = std::move(localizationKey);
    m_isLocalizationKey = true;
    return *this;
}

Information& Information::SetMessage(std::string message) {
    m_text.Key = std::move(message);
    m_isLocalizationKey = false;
    return *this;
}

Information& Information::SetReplacer(TextParameters parameters) {
    m_text.Parameters = std::move(parameters);
    return *this;
}

Information& Information::SetKeyAndReplacer(Localizable text) {
    m_text = std::move(text);
    m_isLocalizationKey = true;
    return *this;
}

Information& Information::SetOnShownAction(Action onShown) {
    m_onShown = std::move(onShown);
    return *this;
}

Information& Information::SetTimeBeforeHide(Milliseconds timeBeforeHide) {
    m_timeBeforeHide = timeBeforeHide;
    return *this;
}

void Information::Show() const { m_toolTipController->ShowToolTip(*this); }

void ToolTipController::ShowTooltip(Localizable text, ToolTipType type, Action onShown, Milliseconds timeToShow) {
    Create()
        .SetType(type)
        .SetKeyAndReplacer(std::move(text))
        .SetOnShownAction(std::move(onShown))
        .SetTimeBeforeHide(timeToShow)
        .Show();
}

void ToolTipController::ShowInfo(Localizable text, Action onShown, Milliseconds timeToShow) {
    ShowTooltip(std::move(text), ToolTipType::Info, std::move(onShown), timeToShow);
}

void ToolTipController::ShowError(Localizable text, Action onShown, Milliseconds timeToShow) {
    ShowTooltip(std::move(text), ToolTipType::Error, std::move(onShown), timeToShow);
}

void ToolTipController::ShowReason(const Localizable& reason) {
    const bool isUp = m_toolTip != nullptr && m_toolTip->IsActive() && m_shown == reason;
    if (!isUp && std::ranges::find(m_toolTipQueue, reason, &ToolTipInformation::m_text) == m_toolTipQueue.end()) {
        ShowInfo(reason);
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

void ToolTipController::ShowToolTip(ToolTipInformation information) {
    if (!information.m_text.Key.empty()) {
        m_toolTipQueue.push_back(std::move(information));
        ShowNext();
    }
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
    m_shown = next.m_text;
    if (next.m_isLocalizationKey) {
        m_toolTip->SetContentFromLocaKey(next.m_text);
    } else {
        m_toolTip->SetContent(next.m_text.Key);
    }
    m_toolTip->Show(next.m_type, next.m_onShown, next.m_timeBeforeHide);
}

}  // namespace zorna
