#include "ui/frame/panels/CurrentPlanetPanel.h"

#include "core/formatting/Coordinates.h"
#include "core/formatting/Markup.h"
#include "planet/models/PlanetModel.h"

namespace zorna {

void CurrentPlanetPanel::UpdateHeader(BaseHeader& header) {
    FullGameHeaderSubPanel::UpdateHeader(header);
    if (const auto& planet = m_planet->CurrentSpaceObject().Value()) {
        header.TitleTextField()->SetText(EscapeMarkup(planet->Name));
        header.DetailTextField()->SetText(FormatWithBrackets(planet->Coordinates));
    }
    if (IGameHeader* game = GameHeader()) {
        game->HeaderButton()->SetInteractable(true);
    }
}

void CurrentPlanetPanel::OnBaseEnabled() {
    FullGameHeaderSubPanel::OnBaseEnabled();
    m_planet->CurrentSpaceObject().NotNull().Subscribe([this](const auto&) { RefreshHeader(); }).WhileEnabled(this);
}

}  // namespace zorna

#include "moc_CurrentPlanetPanel.cpp"
