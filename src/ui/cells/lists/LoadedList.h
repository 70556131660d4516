#pragma once

#include "core/results/IErrorToast.h"
#include "core/results/Report.h"
#include "core/streams/FirstOrNone.h"
#include "ui/scrolling/RefreshableScrollRect.h"

namespace zorna {

/// A list of what the server has. It shows its rows, or why there are none: they are on their way, there is nothing, or
/// loading has failed. The screen says once how it is loaded, in `OnCreated`:
///
///     m_list->LoadWith([this] { return m_buddies->UpdateBuddies(); });
///
/// That happens whenever the list comes into sight, when the player pulls it down and when he tries again after a
/// failure; and each minute while it is there, and after a pause.
class LoadedList : public RefreshableScrollRect {
    Q_OBJECT
    QML_NAMED_ELEMENT(LoadedListBase)
    /// A list that loads by itself shows no sign of it.
    Q_PROPERTY(bool loading READ ShowsLoading NOTIFY StateChanged)
    /// Whether there were no rows when the last load failed, and what the player reads of it, if that is known.
    Q_PROPERTY(bool failed MEMBER m_hasFailed NOTIFY StateChanged)
    Q_PROPERTY(QString problem READ Problem NOTIFY StateChanged)
    /// Whether there are rows.
    Q_PROPERTY(bool filled MEMBER m_isFilled NOTIFY StateChanged)
    /// The list does not refresh by itself: somebody else reads what it shows, or the player does when he wants to.
    Q_PROPERTY(bool loadsOnlyWhenAsked MEMBER m_loadsOnlyWhenAsked)
    /// A load that fails leaves the rows that are in sight, without a word.
    Q_PROPERTY(bool quiet MEMBER m_isQuiet)

public:
    /// Gives the operation that loads the list. It ends in a `Report`.
    template <std::invocable Load>
    void LoadWith(Load load) {
        m_load = [this, load = std::move(load)] {
            const auto end = [this](const auto& result) {
                if (IsSuccess(result)) {
                    End(true, {});
                } else {
                    End(false, result ? Localizable(result->LocalizedError()) : Localizable());
                }
            };
            return FirstOrNone(load()).SubscribeOnce(end,
                [this](const std::exception_ptr& error) {
                    End(false, {});
                    std::rethrow_exception(error);
                },
                {});
        };
        if (IsEnabledInHierarchy()) {
            Reload();
        }
    }
    /// For a screen that the player leaves without this list: `leave` gets the reason, and tells it, when the load has
    /// failed with which the list came into sight, or with which it was to show something else.
    void LeaveWith(std::function<void(const Localizable& problem)> leave) { m_leave = std::move(leave); }
    /// Loads the list as it comes into sight, or because it shows something else from now on.
    void Open();
    /// Loads the list anew, in place of a load that is under way.
    Q_INVOKABLE void Reload();
    /// Does the same when nobody has asked for it: a failure leaves the rows that are in sight, without a word.
    void Refresh();
    /// Loads another page of the list. Screen readers begin with its first row.
    void LoadPage();

    bool IsLoading() const { return m_isLoading; }
    bool HasFailed() const { return m_hasFailed; }

signals:
    void StateChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    QString Problem() const;
    bool ShowsLoading() const { return m_isLoading && m_isAskedFor; }
    void End(bool isSuccess, const Localizable& problem);

    std::function<Subscription()> m_load;
    std::function<void(const Localizable& problem)> m_leave;
    Subscription m_loading;
    Lifetime m_lifetime;
    Localizable m_problem;
    bool m_loadsOnlyWhenAsked = false;
    bool m_isQuiet = false;
    bool m_isLoading = false;
    bool m_isAskedFor = false;
    bool m_isOpening = false;
    bool m_isTurning = false;
    bool m_hasFailed = false;
    bool m_isFilled = false;
};

}  // namespace zorna
