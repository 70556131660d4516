#pragma once

#include <vector>

#include "core/values/Coordinate.h"
#include "core/values/RemoteImageData.h"

namespace zorna {

namespace Achievements {

/// One of the player's planets or moons that wears a skin won by an achievement.
struct Planet {
    std::int64_t SpaceObjectId = 0;
    zorna::Coordinate Coordinate;
    RemoteImageData Image;
    bool operator==(const Planet&) const = default;
};

}  // namespace Achievements

/// Keeps what each fetch of the player tells of won skins.
class IAchievementsModel {
public:
    virtual ~IAchievementsModel() = default;
    virtual void SetPlanetsWithAchievementSkin(std::vector<Achievements::Planet> planets) = 0;
};

}  // namespace zorna
