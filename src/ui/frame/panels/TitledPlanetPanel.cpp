#include "ui/frame/panels/TitledPlanetPanel.h"

#include "core/formatting/Coordinates.h"
#include "core/formatting/Markup.h"
#include "planet/models/PlanetModel.h"

namespace zorna {

void TitledPlanetPanel::UpdateHeader(BaseHeader& header) {
    ShowBasicHeader(header, {TitleKey()});
    ShowPlace(header);
}

void TitledPlanetPanel::ShowPlace(BaseHeader& header) const {
    if (const auto& planet = m_planet->CurrentSpaceObject().Value()) {
        header.DetailTextField()->SetText(EscapeMarkup(planet->Name) + " " + FormatWithBrackets(planet->Coordinates));
    }
}

void TitledPlanetPanel::OnBaseEnabled() {
    BaseSubPanel::OnBaseEnabled();
    m_planet->CurrentSpaceObject().NotNull().Subscribe([this](const auto&) { RefreshHeader(); }).WhileEnabled(this);
}

}  // namespace zorna

#include "moc_TitledPlanetPanel.cpp"
