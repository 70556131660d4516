#include "planet/screens/construction/queues/BuildListOverview.h"

#include "planet/models/PlanetModel.h"
#include "planet/screens/construction/queues/ProgressBubble.h"

namespace zorna {

void BuildListOverview::OnEnabled() {
    m_planetModel->BuildList.NotNull()
        .Subscribe([this](const std::optional<BuildList>& lists) {
            const BuildListEntries* const queues[] = {&lists->Construction, &lists->Research, &lists->Production,
                &lists->ProductionExtended, &lists->LifeformBuilding, &lists->LifeformResearch};
            for (qsizetype i = 0; i < m_progressBubbles.size(); ++i) {
                qobject_cast<ProgressBubble*>(m_progressBubbles[i])->SetEntries(*queues[i]);
            }
        })
        .WhileEnabled(this);
}

}  // namespace zorna

#include "moc_BuildListOverview.cpp"
