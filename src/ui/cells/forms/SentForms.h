#pragma once

#include "core/results/Report.h"
#include "core/streams/FirstOrNone.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

/// Follows what forms have sent, also when their screens are left: who is elsewhere by then reads in a toast what went
/// wrong.
class SentForms final {
public:
    using Answer = SuccessOrLocalizableError<>;

    explicit SentForms(ToolTipController& toasts)
        : m_toasts(toasts) {}

    template <ResultWithError R>
    static Answer ToAnswer(const R& result) {
        return result.IsSuccess() ? Answer(Success()) : Answer(AnyError(Localizable(result.LocalizedError())));
    }

    /// `show` gets the answer, or nothing when there is none, and says whether the player has seen what is wrong.
    template <ResultWithError R, std::predicate<const std::optional<Answer>&> F>
    void Follow(const Observable<R>& sending, Localizable done, F show) {
        FirstOrNone(sending.Map(&ToAnswer<R>))
            .Subscribe([this, done = std::move(done), show = std::move(show)](const std::optional<Answer>& answer) {
                const bool isSeen = show(answer);
                if (answer && !answer->IsSuccess() && !isSeen) {
                    m_toasts.ShowError(*answer);
                } else if (IsSuccess(answer) && !done.Key.empty()) {
                    m_toasts.ShowInfo(done);
                }
            })
            .AddTo(m_lifetime);
    }

private:
    ToolTipController& m_toasts;
    Lifetime m_lifetime;
};

}  // namespace zorna
