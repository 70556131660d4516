/*
 * Names the kinds of highscore and declares their table and two tests that sort a kind into a
 * group.
 */
#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

enum class HighscoreSubType {
    Total,
    Economy,
    Research,
    Military,
    MilitaryBuilt,
    MilitaryDestroyed,
    MilitaryLost,
    Honor,
    Lifeform,
    LifeformEco,
    LifeformTech,
    LifeformDiscovery,
    GlobalTrophies,
    LocalTrophies,
    // Members count up from 0, so this is 14 and shifts when one is inserted before it.
    Unknown,
};
template <>
const EnumTable& TableOf<HighscoreSubType>();
bool IsAvatarType(HighscoreSubType type);
bool IsLifeformType(HighscoreSubType type);

}  // namespace zorna
