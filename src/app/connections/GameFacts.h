#pragma once

#include "core/enums/IGameFacts.h"

namespace zorna {

class PlayerModel;
class StaticData;

/// What the joined server calls things, and the class of its player.
class GameFacts final : public IGameFacts {
public:
    GameFacts(const StaticData& staticData, const PlayerModel& player)
        : m_staticData(staticData)
        , m_player(player) {}

    std::string TechnologyName(std::int64_t id) const override;
    std::string MissionName(std::int64_t id) const override;
    std::optional<PlayerClassTypes> PlayerClass() const override;

private:
    const StaticData& m_staticData;
    const PlayerModel& m_player;
};

}  // namespace zorna
