#include "planet/screens/home/world/RunningBuilds.h"

#include "core/enums/BuildLists.h"
#include "core/time/EverySecond.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/TechnologyModel.h"
#include "ui/cells/Faces.h"
#include "ui/cells/numbers/BuildFace.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

void RunningBuilds::OnEnabled() {
    m_planet->InProgressTechnologies().Subscribe([this](const auto&) { Refresh(); }).WhileEnabled(this);
    EverySecond()
        .Subscribe([this](Unit) {
            if (!m_builds.isEmpty()) {
                Refresh();
            }
        })
        .WhileEnabled(this);
}

void RunningBuilds::Refresh() {
    m_builds = Faces<BuildFace>(m_planet->InProgressTechnologies().Value());
    emit Changed();
}

void RunningBuilds::Open(int place) {
    const BuildPage page =
        m_technologies->SelectOrdered(m_planet->InProgressTechnologies().Value().at(static_cast<std::size_t>(place)));
    if (page != BuildPage::Unknown) {
        m_panelControl->GoTo(GetPanelEnum(page));
    }
}

}  // namespace zorna

#include "moc_RunningBuilds.cpp"
