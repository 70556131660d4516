#include "player/records/AchievementTypes.h"

#include "core/enums/EnumTable.h"

namespace zorna {

template <>
const EnumTable& TableOf<AchievementRewardType>() {
    using enum AchievementRewardType;
    static const EnumTable table(None,
        {
            {None, "None"},
            {Avatar, "Avatar", {.wire = "rewardAvatar", .locaKey = "Generic.Avatar"}},
            {Planet, "Planet", {.wire = "rewardPlanetSkin", .locaKey = "Generic.PlanetSkin"}},
            {Title, "Title", {.wire = "rewardTitle", .locaKey = "PlayerProfile.Achievements.Type.Title"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<AchievementItemType>() {
    using enum AchievementItemType;
    static const EnumTable table(None,
        {
            {None, "None"},
            {Avatar, "Avatar", {.wire = "avatar", .locaKey = "Generic.Avatar"}},
            {Planet, "Planet", {.wire = "spaceObjectSkin", .locaKey = "Generic.PlanetSkin"}},
            {Title, "Title", {.wire = "title", .locaKey = "PlayerProfile.Achievements.Type.Title"}},
        });
    return table;
}

template <>
const EnumTable& TableOf<AchievementType>() {
    using enum AchievementType;
    static const EnumTable table(None,
        {
            {None, "None", {.locaKey = "PlayerProfile.Achievements.Type.None"}},
            {Unlock, "Unlock", {.locaKey = "PlayerProfile.Achievements.Type.Overview"}},
            {Avatar, "Avatar", {.locaKey = "PlayerProfile.Achievements.Type.Avatar"}},
            {Planet, "Planet", {.locaKey = "PlayerProfile.Achievements.Type.Planet"}},
            {Title, "Title", {.locaKey = "PlayerProfile.Achievements.Type.Title"}},
            {Season, "Season", {.locaKey = "PlayerProfile.Achievements.Type.Season"}},
        });
    return table;
}

}  // namespace zorna
