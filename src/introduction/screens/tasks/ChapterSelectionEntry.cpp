#include "introduction/screens/tasks/ChapterSelectionEntry.h"

#include "introduction/screens/tasks/ActionFace.h"
#include "introduction/screens/tasks/Received.h"
#include "ui/cells/Faces.h"

namespace zorna {

void ChapterSelectionEntry::UpdateTaskState(const ChapterTask& task) {
    m_task = task;
    m_state = static_cast<State>(task.StateType());
    m_isGuided = task.HasTrackedAction();
    m_isGuidable = task.IsGuidable();
    m_done = static_cast<int>(task.Done());
    m_total = static_cast<int>(task.Total());
    m_actions = Faces<ActionFace>(task.Actions);
    if (const auto& known = task.StaticData) {
        m_title = QString::fromStdString(known->Title);
        m_description = QString::fromStdString(known->Description);
        m_rewards = FacesOf(known->Rewards);
    }
    emit Changed();
}

void ChapterSelectionEntry::Open(bool isOpen) {
    m_isOpen = isOpen;
    emit Changed();
}

}  // namespace zorna

#include "moc_ChapterSelectionEntry.cpp"
