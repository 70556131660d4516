#include "planet/screens/book/TechnologyBookGroup.h"

#include "core/enums/EnumTexts.h"
#include "core/enums/Technologies.h"
#include "core/enums/panels/TechnologiesPanels.h"
#include "planet/screens/book/BookEntries.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

void TechnologyBookGroup::OnEnabled() {
    m_technologies = BookEntriesOf(m_technologyModel->TechnologyTypes, *m_technologyModel);
    m_tiles = BookTiles(m_technologies);
    emit TechnologiesChanged();
}

void TechnologyBookGroup::UpdateHeader(BaseHeader& header) {
    ShowBasicHeader(header, GetLocaKey(m_technologyModel->TechnologyTypes));
}

void TechnologyBookGroup::OnTopicClicked(int technology) {
    m_technologyModel->SelectedTechBookTechnology = m_technologies.at(static_cast<std::size_t>(technology));
    Panels().GoTo(Game_HomePlanet_Technology_Detail);
}

}  // namespace zorna

#include "moc_TechnologyBookGroup.cpp"
