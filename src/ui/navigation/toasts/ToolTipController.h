#pragma once

#include <QPointer>
#include <deque>
#include <functional>

#include "core/results/IErrorToast.h"
#include "core/results/Localizable.h"
#include "core/streams/Subscription.h"
#include "core/time/Clock.h"

namespace zorna {

enum class ToolTipType;

class IPreferences;
class ToolTipSimple;

/// Shows the scene's toasts, one at a time and in the order in which they came.
class ToolTipController : public IErrorToast {
public:
    using Action = std::function<void()>;
    static constexpr Milliseconds DefaultTimeBeforeHide = std::chrono::seconds(2);

    explicit ToolTipController(IPreferences& preferences)
        : m_preferences(preferences) {}
    ToolTipController(const ToolTipController&) = delete;
    ToolTipController& operator=(const ToolTipController&) = delete;

    void ShowTooltip(
        Localizable text, ToolTipType type, Action onShown = {}, Milliseconds timeToShow = DefaultTimeBeforeHide);
    void ShowInfo(Localizable text, Action onShown = {}, Milliseconds timeToShow = DefaultTimeBeforeHide);
    void ShowError(Localizable text, Action onShown = {}, Milliseconds timeToShow = DefaultTimeBeforeHide);
    template <LocalizableError E>
    void ShowError(const E& error, Action onShown = {}, Milliseconds timeToShow = DefaultTimeBeforeHide) {
        ShowError(Localizable(error.LocalizedError()), std::move(onShown), timeToShow);
    }
    void ShowErrorToast(const Localizable& text) override { ShowError(text); }
    /// Shows why something cannot be done: once, however often the player presses.
    void ShowReason(const Localizable& reason) override;
    void ShowInfoForKey(std::string locKey, Action onShown = {}, Milliseconds timeToShow = DefaultTimeBeforeHide);
    void ShowWarningForKey(std::string locKey, Action onShown = {}, Milliseconds timeToShow = DefaultTimeBeforeHide);
    void ShowErrorForKey(std::string locKey, Action onShown = {}, Milliseconds timeToShow = DefaultTimeBeforeHide);

    /// Lets screen readers say what everybody else sees without a toast.
    void Say(const Localizable& text) const;
    /// Takes back a toast, because something else says the same by now.
    void TakeBack(const Localizable& text);

    /// Shows a hint that comes only a few times on this device.
    void ShowTutorialTip(const std::string& key, std::int64_t defaultTimesToShow = 3);

    /// Sets the scene's view of toasts; toasts wait until there is one.
    void SetView(ToolTipSimple* view);

private:
    struct ToolTipInformation {
        Localizable Text;
        ToolTipType Type{};
        /// Runs when the toast has had its time and before the next one comes.
        Action OnShown;
        Milliseconds TimeBeforeHide;
    };
    void ShowNext();

    IPreferences& m_preferences;
    QPointer<ToolTipSimple> m_toolTip;
    std::deque<ToolTipInformation> m_toolTipQueue;
    Subscription m_viewIdle;
    /// The text of the toast that is up, or was up last.
    Localizable m_shown;
};

}  // namespace zorna
