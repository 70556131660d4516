#include "app/connections/GameFacts.h"

#include "api/staticdata/StaticData.h"
#include "core/enums/Classes.h"
#include "player/models/PlayerModel.h"

namespace zorna {

std::string GameFacts::TechnologyName(std::int64_t id) const {
    const auto technology = m_staticData.FindTechnology(id);
    return technology ? technology->Name : "";
}

std::string GameFacts::MissionName(std::int64_t id) const {
    const auto mission = m_staticData.FindMission(id);
    return mission ? mission->Name : "";
}

std::optional<PlayerClassTypes> GameFacts::PlayerClass() const {
    const auto& player = m_player.Player().Value();
    return player ? std::optional(player->ClassId) : std::nullopt;
}

}  // namespace zorna
