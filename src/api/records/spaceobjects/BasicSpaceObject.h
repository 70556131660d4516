#pragma once

#include "core/values/Coordinate.h"
#include "core/values/RemoteImageData.h"

namespace zorna {

enum class SpaceObjectType : std::uint8_t;

/// What every answer tells of a planet, a moon or a debris field.
struct BasicSpaceObject {
    std::int64_t Id = 0;
    std::string Name;
    SpaceObjectType Type{};
    Coordinate Coordinates;
    std::optional<std::string> ImageInformation;
    std::optional<std::string> AchievementSkin;
    bool IsSkinAnimated = false;

    bool HasAchievementSkin() const { return AchievementSkin && !AchievementSkin->empty(); }
    RemoteImageData ImageData() const;
    /// Pictures compare by what is shown.
    bool operator==(const BasicSpaceObject& other) const;
};
template <>
const RecordTable& Wire<BasicSpaceObject>();

}  // namespace zorna
