#include "ui/cells/lists/LoadedList.h"

#include <QtQuick/private/qquickitem_p.h>
#include <QtQuick/private/qquickitemview_p.h>
#include <QAccessible>

#include "core/localization/WordTables.h"
#include "core/time/EachMinute.h"
#include "ui/kit/spoken/Foothold.h"

namespace zorna {

void LoadedList::OnCreated() {
    RefreshableScrollRect::OnCreated();
    OnRefresh().Subscribe([this](Unit) { Reload(); }).AddTo(m_lifetime);
}

void LoadedList::OnEnabled() {
    RefreshableScrollRect::OnEnabled();
    Open();
    if (!m_loadsOnlyWhenAsked) {
        EachMinute()
            .Subscribe([this](Unit) {
                if (!m_isLoading) {
                    Refresh();
                }
            })
            .WhileEnabled(this);
    }
}

void LoadedList::OnDisabled() {
    m_loading.Dispose();
    m_isLoading = false;
    RefreshableScrollRect::OnDisabled();
}

void LoadedList::Open() {
    m_isOpening = true;
    Reload();
}

void LoadedList::Reload() {
    m_isTurning = false;
    m_isAskedFor = true;
    Refresh();
}

void LoadedList::LoadPage() {
    m_isAskedFor = true;
    m_isTurning = true;
    Refresh();
}

void LoadedList::Refresh() {
    if (!m_load) {
        EndRefreshing();
        return;
    }
    m_isLoading = true;
    emit StateChanged();
    m_loading = m_load();
}

void LoadedList::End(bool isSuccess, const Localizable& problem) {
    m_isLoading = false;
    // A list that shows rows has not failed, not even if they go later.
    m_hasFailed = !isSuccess && !m_isFilled;
    m_problem = problem;
    EndRefreshing();
    emit StateChanged();
    // Behind a dropdown that has opened meanwhile, they find nothing.
    const bool isFound = QAccessible::isActive() && QQuickItemPrivate::get(this)->isAccessible;
    if (std::exchange(m_isTurning, false) && isSuccess && isFound) {
        // The rows of the page before would still be there until the next frame.
        static_cast<QQuickItemView*>(Content())->forceLayout();
        Foothold::Change({.Next = Content()});
    }
    const bool isOpening = std::exchange(m_isOpening, false);
    if (!std::exchange(m_isAskedFor, false) || problem.Key.empty()) {
        return;
    }
    if (isOpening && m_leave) {
        m_leave(problem);
    } else if (m_isFilled && !m_isQuiet) {
        // Rows that are in sight stay there, and a toast tells of the failure.
        IErrorToast::TellError(problem);
    }
}

QString LoadedList::Problem() const {
    return m_problem.Key.empty() ? QString()
                                 : QString::fromStdString(WordTables::Text(m_problem.Key, m_problem.Parameters));
}

}  // namespace zorna

#include "moc_LoadedList.cpp"
