#include "app/connections/GameFacts.h"

#include <algorithm>

#include "api/staticdata/StaticData.h"
#include "player/models/PlayerModel.h"

namespace zorna {
namespace {

template <class T>
std::string NameOf(std::int64_t id, const SharedRecords<T>& records) {
    const auto record = std::ranges::find(records, id, &T::Id);
    return record != records.end() ? (*record)->Name : "";
}

}  // namespace

std::string GameFacts::TechnologyName(std::int64_t id) const {
    return NameOf(id, m_staticData.StaticTechnologies.Value());
}

std::string GameFacts::MissionName(std::int64_t id) const { return NameOf(id, m_staticData.StaticMissions.Value()); }

std::optional<PlayerClassTypes> GameFacts::PlayerClass() const {
    const auto& player = m_player.Player().Value();
    return player ? std::optional(player->ClassId) : std::nullopt;
}

}  // namespace zorna
