#include "core/enums/Highscores.h"

#include "core/enums/EnumTable.h"
#include "core/enums/Resources.h"

namespace zorna {

template <>
const EnumTable& TableOf<HighscoreSubType>() {
    using enum HighscoreSubType;
    static const EnumTable table(Unknown,
        {
            {Total, "Total", {.wire = "total", .locaKey = "General.Points"}},
            {Economy, "Economy", {.wire = "economy", .locaKey = "Newsfeed.Economy"}},
            {Research, "Research", {.wire = "research", .locaKey = "BottomPanel.Research"}},
            {Military, "Military", {.wire = "military", .locaKey = "LOCA_HIGHSCORE_TITLE_MILITARY_POINTS"}},
            {MilitaryBuilt, "MilitaryBuilt",
                {.wire = "militaryBuilt", .locaKey = "LOCA_HIGHSCORE_MILITARY_POINTS_SUB_BUILT"}},
            {MilitaryDestroyed, "MilitaryDestroyed",
                {.wire = "militaryDestroyed", .locaKey = "LOCA_HIGHSCORE_MILITARY_POINTS_SUB_DESTROYED"}},
            {MilitaryLost, "MilitaryLost",
                {.wire = "militaryLost", .locaKey = "LOCA_HIGHSCORE_MILITARY_POINTS_SUB_LOST"}},
            {Honor, "Honor", {.wire = "honor", .locaKey = "ResourceType.Honorscore"}},
            {Lifeform, "Lifeform", {.wire = "lifeform", .locaKey = "BottomPanel.Lifeforms"}},
            {LifeformEco, "LifeformEco", {.wire = "lifeformEco", .locaKey = "LOCA_HIGHSCORE_LIFEFORM_ECO"}},
            {LifeformTech, "LifeformTech", {.wire = "lifeformTech", .locaKey = "LOCA_HIGHSCORE_LIFEFORM_TECH"}},
            {LifeformDiscovery, "LifeformDiscovery",
                {.wire = "lifeformDiscovery", .locaKey = "LOCA_HIGHSCORE_LIFEFORM_DISCOVERY"}},
            {GlobalTrophies, "GlobalTrophies", {.wire = "achievement", .locaKey = "Highscore.GlobalTrophies"}},
            {LocalTrophies, "LocalTrophies", {.wire = "achievementLocal", .locaKey = "Highscore.LocalTrophies"}},
            {Unknown, "Unknown", {.wire = "unknown"}},
        });
    return table;
}

bool IsAvatarType(HighscoreSubType type) {
    return type == HighscoreSubType::GlobalTrophies || type == HighscoreSubType::LocalTrophies;
}

bool IsLifeformType(HighscoreSubType type) {
    return type >= HighscoreSubType::Lifeform && type <= HighscoreSubType::LifeformDiscovery;
}

}  // namespace zorna
