#pragma once

#include <string>
#include <vector>

#include "core/enums/Unknown.h"
#include "core/json/JsonForm.h"

namespace zorna {

enum class AllianceClass : std::uint8_t;
enum class LifeformTypes;
enum class MissionTypes : std::uint8_t;
enum class PlayerClassTypes : std::int32_t;
enum class SpaceObjectType : std::uint8_t;

/// The seven days of a new player's rewards, each a bit.
enum class OnboardingRewardType {
    Unknown = 0,
    RewardDay1 = 1,
    RewardDay2 = 2,
    RewardDay3 = 4,
    RewardDay4 = 8,
    RewardDay5 = 16,
    RewardDay6 = 32,
    RewardDay7 = 64,
};
template <>
const EnumTable& TableOf<OnboardingRewardType>();

/// The smaller records that a game server tells every player alike.
namespace Static {

struct ResourceDetail {
    ResourceType Type = kUnknown<ResourceType>;
    std::string DisplayName;
    std::string ProductionName;
    std::string ConsumptionName;
    std::string ProtectedName;
    std::string ProtectionName;
    std::string Scope;
    std::vector<std::string> Traits;
    std::vector<SpaceObjectType> ScopeSpaceObjectTypes;
    bool operator==(const ResourceDetail&) const = default;
};

struct Mission {
    std::string Name;
    std::int64_t Id = 0;

    MissionTypes Type() const { return static_cast<MissionTypes>(Id & 0xFF); }
    bool operator==(const Mission&) const = default;
};

/// A character that the server plays.
struct NPC {
    std::string Name;
    std::int64_t Id = 0;
    bool operator==(const NPC&) const = default;
};

struct MessageCategory {
    std::string Name;
    MessageCategoryType Type = kUnknown<MessageCategoryType>;
    std::string QualifiedName;
    bool operator==(const MessageCategory&) const = default;
};

struct Lifeform {
    LifeformTypes Type{};
    std::string Name;
    std::string ShortDescription;
    std::string LongDescription;
    std::int64_t MaxLevel = 0;
    bool operator==(const Lifeform&) const = default;
};

struct ClassBonus {
    std::string Description;
    bool operator==(const ClassBonus&) const = default;
};
struct ClassTechnology {
    std::int64_t TechnologyId = 0;
    bool operator==(const ClassTechnology&) const = default;
};

struct CharacterClass {
    PlayerClassTypes Id{};
    std::string Name;
    std::vector<ClassBonus> Bonuses;
    std::vector<ClassTechnology> Technologies;
    bool operator==(const CharacterClass&) const = default;
};

struct OnboardingReward {
    OnboardingRewardType Type = OnboardingRewardType::Unknown;
    std::string Description;
    std::string Title;
    bool operator==(const OnboardingReward&) const = default;
};

}  // namespace Static

struct StaticAllianceClass {
    AllianceClass Type{};
    std::string Name;
    std::vector<Static::ClassBonus> Bonuses;
    bool operator==(const StaticAllianceClass&) const = default;
};
using StaticAllianceClasses = std::vector<StaticAllianceClass>;

template <>
const RecordTable& Wire<Static::ResourceDetail>();
template <>
const RecordTable& Wire<Static::Mission>();
template <>
const RecordTable& Wire<Static::NPC>();
template <>
const RecordTable& Wire<Static::MessageCategory>();
template <>
const RecordTable& Wire<Static::Lifeform>();
template <>
const RecordTable& Wire<Static::ClassBonus>();
template <>
const RecordTable& Wire<Static::CharacterClass>();
template <>
const RecordTable& Wire<Static::OnboardingReward>();
template <>
const RecordTable& Wire<StaticAllianceClass>();

}  // namespace zorna
