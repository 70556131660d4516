#pragma once

#include <QPointer>

#include "core/streams/FirstOrNone.h"

namespace zorna {

/// Follows an operation that belongs to a button, a row or a dialog. That is busy until the operation has ended,
/// however it ends, or until nobody follows it any more; a dialog that cannot be used again closes then. The result, if
/// there is one, comes after that.
///
///     BusyUntil(*m_sendButton, m_fleets->Send(fleet), [this](const auto& report) { Show(report);
///     }).WhileEnabled(this);
template <class Control, class T, std::invocable<const T&> F>
[[nodiscard]] Subscription BusyUntil(Control& control, const Observable<T>& operation, F onResult) {
    control.SetBusy();
    const Link end = MakeLink([busy = QPointer<Control>(&control)] {
        if (busy == nullptr) {
            return;
        }
        if constexpr (requires { busy->ResetButton(); }) {
            busy->ResetButton();
        } else {
            busy->Close();
        }
    });
    const Link following = FirstOrNone(operation).Connect(
        {[end, onResult = std::move(onResult)](const std::optional<T>& result) {
             // Copies, as the end may release this very function.
             const auto show = onResult;
             const auto value = result;
             end->Dispose();
             if (value) {
                 show(*value);
             }
         },
            [end](const std::exception_ptr& error) {
                end->Dispose();
                std::rethrow_exception(error);
            },
            {}});
    return Subscription(JoinLinks({following, end}));
}

}  // namespace zorna
