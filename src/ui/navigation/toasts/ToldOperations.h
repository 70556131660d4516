#pragma once

#include "core/streams/FirstOrNone.h"
#include "core/streams/Subject.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

/// Commands that go on when their screen is left, and tell the player how they went. A command that was carried out
/// gives a value; one that was refused or failed ends without one. A screen sends its forms with this class; a feature
/// with more commands derives a class that names them.
class ToldOperations {
public:
    explicit ToldOperations(ToolTipController& toasts)
        : m_toasts(toasts) {}
    ToldOperations(const ToldOperations&) = delete;
    ToldOperations& operator=(const ToldOperations&) = delete;

    /// Calls `onSuccess` when the operation has succeeded, and shows the error otherwise. The stream ends with the
    /// operation, however that ends; a value says that the operation has succeeded.
    template <class R, std::invocable<const R&> F>
    Observable<Unit> Tell(const Observable<R>& operation, F onSuccess) {
        return Tell(operation, std::move(onSuccess), [this](const R& result) { m_toasts.ShowError(result); });
    }
    /// `onFailure` tells the player of a failure in a way of its own.
    template <class R, std::invocable<const R&> F, std::invocable<const R&> G>
    Observable<Unit> Tell(const Observable<R>& operation, F onSuccess, G onFailure) {
        const Subject<Unit> ended;
        FirstOrNone(operation)
            .Subscribe([ended, onSuccess = std::move(onSuccess), onFailure = std::move(onFailure)](
                           const std::optional<R>& result) {
                // The stream ends first, so that a question that waits for it has closed before the player is led on.
                if (IsSuccess(result)) {
                    ended.OnNext({});
                }
                ended.OnCompleted();
                if (IsSuccess(result)) {
                    onSuccess(*result);
                } else if (result) {
                    onFailure(*result);
                }
            })
            .AddTo(m_lifetime);
        return ended;
    }
    /// `done` is what the player reads after a success.
    template <class R>
    Observable<Unit> Tell(const Observable<R>& operation, Localizable done = {}) {
        return Tell(operation, [this, done = std::move(done)](const R&) { m_toasts.ShowInfo(done); });
    }
    /// `show` says why the operation was refused on the screen from which the player has sent it. It returns false when
    /// he is elsewhere by then, and he reads the reason in a toast.
    template <class R, std::predicate<const Localizable&> F>
    Observable<Unit> Tell(const Observable<R>& operation, Localizable done, F show) {
        return Tell(
            operation, [this, done = std::move(done)](const R&) { m_toasts.ShowInfo(done); },
            [this, show = std::move(show)](const R& result) {
                const Localizable reason(result.LocalizedError());
                if (!show(reason)) {
                    m_toasts.ShowError(reason);
                }
            });
    }

protected:
    /// Tells the player why a command cannot be given now.
    Observable<Unit> Refuse(Localizable reason) {
        m_toasts.ShowError(std::move(reason));
        return {};
    }

    ToolTipController& m_toasts;
    Lifetime m_lifetime;
};

}  // namespace zorna
