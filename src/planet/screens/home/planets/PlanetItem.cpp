#include "planet/screens/home/planets/PlanetItem.h"

#include "player/models/PlayerModel.h"

namespace zorna {

void PlanetItem::OnEnabled() {
    PlanetView::OnEnabled();
    Player()
        .SpaceObjects()
        .Subscribe([this](const SpaceObjects& spaceObjects) {
            if (const Player::SpaceObject* planet = Find(spaceObjects, m_id)) {
                SetPlanetAndMoon(*planet);
            }
        })
        .WhileEnabled(this);
}

}  // namespace zorna

#include "moc_PlanetItem.cpp"
