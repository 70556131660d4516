#include "ui/cells/lists/LoadedList.h"

#include <QtQuick/private/qquickitemview_p_p.h>

#include "core/localization/WordTables.h"
#include "core/time/TimerWithFocus.h"

namespace zorna {
namespace {

/// Who looks up something elsewhere finds his list as he left it.
constexpr std::chrono::minutes kOld(1);

}  // namespace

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
    }
}

/// One that waits to be used again is left by the view where it was, for the keyboard and screen readers, too.
void LoadedList::HideRow(int /*index*/, QObject* row) { qobject_cast<QQuickItem*>(row)->setVisible(false); }
void LoadedList::ShowRow(int /*index*/, QObject* row) { qobject_cast<QQuickItem*>(row)->setVisible(true); }

void LoadedList::OnEnabled() {
    RefreshableScrollRect::OnEnabled();
    Reload();
    const auto* device = ApplicationEvent::FindCurrent();
    if (device == nullptr || m_isKeptFresh) {
        return;
    }
    device->OnApplicationResumed()
        .Subscribe([this](Unit) {
            if (!m_isLoading && Clock::Current().UtcNow() - m_loadedAt > kOld) {
                Refresh();
            }
        })
        .WhileEnabled(this);
}

void LoadedList::OnDisabled() {
    m_loading.Dispose();
    m_nextMinute.Dispose();
    m_isLoading = false;
    RefreshableScrollRect::OnDisabled();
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
    if (!m_isKeptFresh) {
        m_nextMinute = TimerWithFocus(kOld, kOld).Subscribe([this](std::int64_t) {
            if (!m_isLoading) {
                Refresh();
            }
        });
    }
}

void LoadedList::End(bool isSuccess, const Localizable& problem) {
    m_isLoading = false;
    if (isSuccess) {
        m_loadedAt = Clock::Current().UtcNow();
    }
    // Rows that are in sight and go later have not failed to come.
    m_hasFailed = !isSuccess && !m_isFilled;
    m_problem = problem;
    EndRefreshing();
    emit StateChanged();
    // Where rows are in sight, they stay there.
    auto* toast = IErrorToast::FindCurrent();
    if (std::exchange(m_isAskedFor, false) && m_isFilled && !problem.Key.empty() && toast != nullptr) {
        toast->ShowErrorToast(problem);
    }
}

QString LoadedList::Problem() const {
    return m_problem.Key.empty() ? QString()
                                 : QString::fromStdString(WordTables::Text(m_problem.Key, m_problem.Parameters));
}

}  // namespace zorna

#include "moc_LoadedList.cpp"
