#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

enum class GenderType { Male, Female };
template <>
const EnumTable& TableOf<GenderType>();

/// Where a rank is going.
enum class Tendency { Unknown, Up, Down, Stable };
template <>
const EnumTable& TableOf<Tendency>();

/// What players can show on their profiles, as a set of flags.
enum class DashboardTypes : std::uint64_t {
    Unknown = 0,
    Empty = 1ULL << 0,
    Title = 1ULL << 1,
    HonorSymbolPoints = 1ULL << 2,
    AllianceDisplay = 1ULL << 3,
    CharacterClassDisplay = 1ULL << 4,
    AllianceClassDisplay = 1ULL << 5,
    Language = 1ULL << 6,
    AchievementPoints = 1ULL << 7,
    CompletedAchievements = 1ULL << 8,
    ShipsOwned = 1ULL << 9,
    TotalHighscore = 1ULL << 10,
    EconomyHighscore = 1ULL << 11,
    ResearchHighscore = 1ULL << 12,
    MilitaryHighscore = 1ULL << 13,
    MilitaryPointsBuild = 1ULL << 14,
    MilitaryPointsDestroyed = 1ULL << 15,
    MilitaryPointsLost = 1ULL << 16,
    AllianceMilitary = 1ULL << 17,
    AllianceMilitaryPointsBuild = 1ULL << 18,
    AllianceMilitaryPointsDestroyed = 1ULL << 19,
    AllianceMilitaryPointsLost = 1ULL << 20,
    HonorPoints = 1ULL << 21,
    LifeformHighscore = 1ULL << 22,
    LifeformEconomy = 1ULL << 23,
    LifeformTechnology = 1ULL << 24,
    LifeformDiscovery = 1ULL << 25,
    AllianceHighscore = 1ULL << 26,
    AllianceEconomy = 1ULL << 27,
    AllianceResearch = 1ULL << 28,
    AllianceHonorPoints = 1ULL << 29,
    AllianceLifeformHighscore = 1ULL << 30,
    AllianceLifeformEconomy = 1ULL << 31,
    AllianceLifeformTechnology = 1ULL << 32,
    AllianceLifeformDiscovery = 1ULL << 33,
    ExpeditionAmount = 1ULL << 34,
};
template <>
const EnumTable& TableOf<DashboardTypes>();

}  // namespace zorna
