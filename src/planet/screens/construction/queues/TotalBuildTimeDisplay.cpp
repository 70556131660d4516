#include "planet/screens/construction/queues/TotalBuildTimeDisplay.h"

#include "api/staticdata/records/Technology.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/screens/construction/actions/BuildButtonStateManager.h"
#include "planet/screens/construction/queues/QueueItem.h"
#include "ui/kit/countdown/CountdownTimer.h"

namespace zorna {

void TotalBuildTimeDisplay::RefreshBuildQueueDisplay() {
    const BuildListEntries& entries =
        m_planetModel->GetBuildListForBuildPage(m_technologyModel->CurrentBuildPage.Value());
    // While the technology has requirements, their list takes the place of the queue.
    m_hasQueue = !entries.empty() && m_buildButtonStateManager->ButtonState.Value() != BuildButtonState::ShowTechTree;
    m_isOpen = m_isOpen && m_hasQueue;
    m_waiting.clear();
    if (m_hasQueue) {
        m_isOfShipyard = entries.front().IsUnitOrder();
        for (auto entry = entries.begin() + 1; entry != entries.end(); ++entry) {
            m_waiting.append(entry->Technology ? QString::fromStdString(entry->Technology->GetSpriteName()) : "");
        }
        m_totalTimeText->SetRemainingProvider([last = entries.back()] { return last.RemainingTimeSpan(); });
    }
    ShowRows();
    emit QueueChanged();
}

void TotalBuildTimeDisplay::ToggleBuildQueuePopover() {
    m_isOpen = !m_isOpen;
    ShowRows();
    emit QueueChanged();
}

void TotalBuildTimeDisplay::ShowRows() {
    if (m_isOpen) {
        m_rows.Show(*m_queueItem, *m_queueEntryHolder,
            m_planetModel->GetBuildListForBuildPage(m_technologyModel->CurrentBuildPage.Value()),
            &BuildListEntry::ListId, [](QueueItem& row, const BuildListEntry& entry) { row.SetEntry(entry); });
    }
}

void TotalBuildTimeDisplay::OnDisabled() {
    if (std::exchange(m_isOpen, false)) {
        emit QueueChanged();
    }
}

}  // namespace zorna

#include "moc_TotalBuildTimeDisplay.cpp"
