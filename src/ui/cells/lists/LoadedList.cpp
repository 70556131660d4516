#include "ui/cells/lists/LoadedList.h"

#include <QtQuick/private/qquickitemview_p_p.h>
#include <QAccessible>

#include <algorithm>

#include "core/localization/WordTables.h"
#include "core/time/EachMinute.h"

namespace zorna {

void LoadedList::OnCreated() {
    RefreshableScrollRect::OnCreated();
    OnRefresh().Subscribe([this](Unit) { Reload(); }).AddTo(m_lifetime);
    FollowRows();
    connect(Content(), SIGNAL(modelChanged()), this, SLOT(FollowRows()));
}

void LoadedList::FollowRows() {
    auto* const view = qobject_cast<QQuickItemView*>(Content());
    QQmlInstanceModel* const rows =
        view != nullptr ? static_cast<QQuickItemViewPrivate*>(QQuickItemPrivate::get(view))->model.data() : nullptr;
    if (rows != nullptr) {
        connect(rows, &QQmlInstanceModel::itemPooled, this, &LoadedList::HideRow, Qt::UniqueConnection);
        connect(rows, &QQmlInstanceModel::itemReused, this, &LoadedList::ShowRow, Qt::UniqueConnection);
        // Only after these signals does a row come to its place.
        const auto later = static_cast<Qt::ConnectionType>(Qt::QueuedConnection | Qt::UniqueConnection);
        connect(rows, &QQmlInstanceModel::itemReused, this, &LoadedList::PutRowsInOrder, later);
        connect(rows, &QQmlInstanceModel::createdItem, this, &LoadedList::PutRowsInOrder, later);
    }
}

/// Hides a row that waits to be used again. The view leaves it where it was, and the keyboard and screen readers would
/// find it.
void LoadedList::HideRow(int /*index*/, QObject* row) { qobject_cast<QQuickItem*>(row)->setVisible(false); }
void LoadedList::ShowRow(int /*index*/, QObject* row) { qobject_cast<QQuickItem*>(row)->setVisible(true); }

/// Screen readers go through the rows as they were made, and a view makes those above the others last.
void LoadedList::PutRowsInOrder() {
    const auto* const view = qobject_cast<QQuickItemView*>(Content());
    if (view == nullptr) {
        return;
    }
    QList<QQuickItem*> rows = view->contentItem()->childItems();
    if (std::ranges::is_sorted(rows, {}, &QQuickItem::y)) {
        return;
    }
    std::ranges::stable_sort(rows, {}, &QQuickItem::y);
    for (qsizetype i = 1; i < rows.size(); ++i) {
        rows[i]->stackAfter(rows[i - 1]);
    }
    if (QAccessible::isActive()) {
        // iPhones keep the order that they have found until something comes or goes.
        QAccessibleEvent found(this, QAccessible::ObjectShow);
        QAccessible::updateAccessibility(&found);
    }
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
    m_isAskedFor = true;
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
