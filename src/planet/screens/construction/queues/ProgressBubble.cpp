#include "planet/screens/construction/queues/ProgressBubble.h"

#include "core/enums/BuildLists.h"
#include "core/time/EverySecond.h"
#include "planet/models/TechnologyModel.h"
#include "planet/screens/construction/queues/QueueItem.h"
#include "shell/dialogs/INavigation.h"
#include "ui/kit/countdown/CountdownTimer.h"

namespace zorna {

void ProgressBubble::SetEntries(const BuildListEntries& entries) {
    setVisible(!entries.empty());
    if (entries.empty()) {
        return;
    }
    m_entries = entries;
    m_queueSize = static_cast<int>(entries.size()) - 1;
    m_timerTotal->SetRemainingProvider([last = entries.back()] { return last.RemainingTimeSpan(); });
    UpdateProgress();
    ToggleQueue(m_isOpen);
}

void ProgressBubble::OnEnabled() {
    EverySecond().Subscribe([this](Unit) { UpdateProgress(); }).WhileEnabled(this);
}

void ProgressBubble::UpdateProgress() {
    if (m_entries.empty()) {
        return;
    }
    const BuildListEntry& first = m_entries.front();
    m_build = BuildFace(first);
    m_level = QueueItem::LevelOf(first);
    emit Ticked();
}

void ProgressBubble::ToggleQueue(bool isOn) {
    m_isOpen = isOn && m_queueSize > 0;
    if (m_isOpen) {
        m_rows.Show(*m_queueItem, *m_queue, m_entries | std::views::drop(1), &BuildListEntry::ListId,
            [](QueueItem& row, const BuildListEntry& entry) { row.SetEntry(entry); });
    }
    emit QueueChanged();
}

void ProgressBubble::OnQueuePressed() {
    const BuildPage page = m_entries.empty() ? BuildPage::Unknown : m_technologyModel->SelectOrdered(m_entries.front());
    if (page != BuildPage::Unknown) {
        m_navigation->GoTo(GetPanelEnum(page));
    }
}

}  // namespace zorna

#include "moc_ProgressBubble.cpp"
