#include "lifeforms/screens/overview/LifeformOverview.h"

#include <algorithm>

#include "core/enums/Lifeforms.h"
#include "core/enums/SpaceObjects.h"
#include "core/formatting/Markup.h"
#include "lifeforms/screens/overview/LifeformPage.h"
#include "planet/models/PlanetModel.h"
#include "player/models/PlayerModel.h"
#include "ui/paging/PageLoader.h"
#include "ui/paging/PageSwiper.h"

namespace zorna {

void LifeformOverview::UpdateHeader(BaseHeader& header) {
    BaseSubPanel::UpdateHeader(header);
    if (const auto& planet = m_planet->CurrentSpaceObject().Value()) {
        header.DetailTextField()->SetText(EscapeMarkup(planet->Name));
    }
}

void LifeformOverview::OnEnabled() {
    m_player->Lifeforms().Subscribe([this](const auto&) { ShowPages(); }).WhileEnabled(this);
    m_planet->CurrentSpaceObject()
        .NotNull()
        .Subscribe([this, shown = std::int64_t{0}](const std::optional<SpaceObject>& place) mutable {
            m_isOnMoon = place->Type == SpaceObjectType::Moon;
            emit Changed();
            if (std::exchange(shown, place->Id) != place->Id) {
                TurnToPlanet();
                RefreshHeader();
            }
        })
        .WhileEnabled(this);
}

void LifeformOverview::ShowPages() {
    const auto& known = m_player->Lifeforms().Value();
    std::vector<Lifeform> lifeforms = known ? known->Discovered : std::vector<Lifeform>();
    std::ranges::sort(lifeforms, {}, &Lifeform::Type);
    m_types.clear();
    std::ranges::transform(lifeforms, std::back_inserter(m_types), &Lifeform::Type);
    m_swiper->property("pages").value<PageLoader*>()->UpdatePages<LifeformPage>(lifeforms);
}

void LifeformOverview::TurnToPlanet() {
    const auto& living = m_planet->Lifeform().Value();
    const auto page = std::ranges::find(m_types, living ? living->Type : LifeformTypes::Unknown);
    m_swiper->MoveToPage(page != m_types.end() ? static_cast<int>(page - m_types.begin()) : 0);
}

}  // namespace zorna

#include "moc_LifeformOverview.cpp"
