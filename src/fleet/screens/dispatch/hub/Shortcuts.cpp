#include "fleet/screens/dispatch/hub/Shortcuts.h"

#include <algorithm>

#include "core/enums/SpaceObjects.h"
#include "core/streams/Combine.h"
#include "fleet/models/SendFleetViewModel.h"
#include "player/models/PlayerModel.h"
#include "ui/cells/Faces.h"
#include "ui/cells/places/WorldFace.h"

namespace zorna {

void Shortcuts::OnEnabled() {
    WhenAny(m_player->SpaceObjects(), m_player->CurrentSpaceObjectId())
        .Subscribe([this](Unit) { PopulateShortcuts(); })
        .WhileEnabled(this);
    WhenAny(m_fleet->ToLocation, m_fleet->ToLocationType)
        .Subscribe([this](Unit) { emit Changed(); })
        .WhileEnabled(this);
}

void Shortcuts::PopulateShortcuts() {
    m_spaceObjects.clear();
    const auto add = [this](const BasicSpaceObject& world) {
        if (world.Id != m_player->CurrentSpaceObjectId().Value()) {
            m_spaceObjects.push_back(world);
        }
    };
    const auto& player = m_player->Player().Value();
    for (const Player::SpaceObject* planet :
        player ? player->SortedPlanets() : std::vector<const Player::SpaceObject*>()) {
        add(*planet);
        const auto moon = std::ranges::find_if(player->SpaceObjects, [planet](const auto& world) {
            return world.Type == SpaceObjectType::Moon && world.Coordinates == planet->Coordinates;
        });
        if (moon != player->SpaceObjects.end()) {
            add(*moon);
        }
    }
    m_worlds = Faces<WorldFace>(m_spaceObjects);
    emit Changed();
}

int Shortcuts::Chosen() const {
    const auto target = std::ranges::find_if(m_spaceObjects, [this](const BasicSpaceObject& world) {
        return world.Coordinates == m_fleet->ToLocation.Value() && world.Type == m_fleet->ToLocationType.Value();
    });
    return target != m_spaceObjects.end() ? static_cast<int>(target - m_spaceObjects.begin()) : -1;
}

void Shortcuts::Choose(int place) {
    const BasicSpaceObject& world = m_spaceObjects.at(static_cast<std::size_t>(place));
    m_fleet->ToLocation = world.Coordinates;
    m_fleet->ToLocationType = world.Type;
}

}  // namespace zorna

#include "moc_Shortcuts.cpp"
