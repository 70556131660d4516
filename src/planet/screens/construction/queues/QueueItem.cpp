#include "planet/screens/construction/queues/QueueItem.h"

#include <fmt/format.h>

#include "api/staticdata/records/Technology.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/time/EverySecond.h"
#include "planet/screens/construction/ConstructionManager.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/countdown/CountdownTimer.h"

namespace zorna {

void QueueItem::OnCreated() {
    m_cancelButton->OnClickAsObservable().Subscribe([this](Unit) { CancelEntry(); }).AddTo(m_lifetime);
}

void QueueItem::OnEnabled() {
    EverySecond().Subscribe([this](Unit) { emit Ticked(); }).WhileEnabled(this);
}

void QueueItem::SetEntry(const BuildListEntry& entry) {
    m_entry = entry;
    if (entry.Technology) {
        m_sprite = QString::fromStdString(entry.Technology->GetSpriteName());
        m_name = QString::fromStdString(entry.Technology->Name);
    }
    m_isCancelable = entry.IsCancelable();
    m_isRunning = entry.IsInProgress();
    m_timer->SetRemainingProvider([entry] { return entry.RemainingTimeSpan(); });
    emit EntryChanged();
    emit Ticked();
}

QString QueueItem::LevelOf(const BuildListEntry& entry) {
    return QString::fromStdString(
        entry.IsUnitOrder() ? fmt::format("{}/{}", entry.UnitsBuilt(), entry.Amount)
                            : ILocalizationProvider::Current().LocalizeKey("BuildListDetail.Level", {entry.Level}));
}

void QueueItem::CancelEntry() {
    if (m_entry && m_isCancelable) {
        m_construction->ShowCancelBuildListEntryDialog(*m_entry);
    }
}

}  // namespace zorna

#include "moc_QueueItem.cpp"
