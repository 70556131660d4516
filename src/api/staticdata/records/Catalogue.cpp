#include "api/staticdata/records/Catalogue.h"

#include "core/enums/Classes.h"
#include "core/enums/EnumTable.h"
#include "core/enums/Lifeforms.h"
#include "core/enums/Messages.h"
#include "core/enums/Missions.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/json/OneLine.h"
#include "core/json/Record.h"

namespace zorna {

using namespace Static;

template <>
const EnumTable& TableOf<OnboardingRewardType>() {
    using enum OnboardingRewardType;
    constexpr std::string_view kDay = "Generic.Dates.Day";
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown"},
            {RewardDay1, "RewardDay1", {.locaKey = kDay, .locaParameter = "1"}},
            {RewardDay2, "RewardDay2", {.locaKey = kDay, .locaParameter = "2"}},
            {RewardDay3, "RewardDay3", {.locaKey = kDay, .locaParameter = "3"}},
            {RewardDay4, "RewardDay4", {.locaKey = kDay, .locaParameter = "4"}},
            {RewardDay5, "RewardDay5", {.locaKey = kDay, .locaParameter = "5"}},
            {RewardDay6, "RewardDay6", {.locaKey = kDay, .locaParameter = "6"}},
            {RewardDay7, "RewardDay7", {.locaKey = kDay, .locaParameter = "7"}},
        });
    return table;
}

template <>
const RecordTable& Wire<ResourceDetail>() {
    static const RecordTable table = TableFor<ResourceDetail>({
        {"name", &ResourceDetail::Type},
        {"displayName", &ResourceDetail::DisplayName},
        {"productionName", &ResourceDetail::ProductionName},
        {"consumptionName", &ResourceDetail::ConsumptionName},
        {"protectedName", &ResourceDetail::ProtectedName},
        {"protectionName", &ResourceDetail::ProtectionName},
        {"scope", &ResourceDetail::Scope},
        {"traits", &ResourceDetail::Traits},
        {"scopeSpaceObjectTypes", &ResourceDetail::ScopeSpaceObjectTypes},
    });
    return table;
}

template <>
const RecordTable& Wire<Mission>() {
    static const RecordTable table = TableFor<Mission>({{"name", &Mission::Name, OneLine()}, {"Id", &Mission::Id}});
    return table;
}

template <>
const RecordTable& Wire<NPC>() {
    static const RecordTable table = TableFor<NPC>({{"name", &NPC::Name, OneLine()}, {"id", &NPC::Id}});
    return table;
}

template <>
const RecordTable& Wire<MessageCategory>() {
    static const RecordTable table = TableFor<MessageCategory>({
        {"name", &MessageCategory::Name, OneLine()},
        {"id", &MessageCategory::Type},
        {"qualifiedName", &MessageCategory::QualifiedName},
    });
    return table;
}

template <>
const RecordTable& Wire<Lifeform>() {
    static const RecordTable table = TableFor<Lifeform>({
        {"id", &Lifeform::Type},
        {"name", &Lifeform::Name, OneLine()},
        {"shortDesc", &Lifeform::ShortDescription},
        {"longDesc", &Lifeform::LongDescription},
        {"maxLevel", &Lifeform::MaxLevel},
    });
    return table;
}

template <>
const RecordTable& Wire<ClassBonus>() {
    static const RecordTable table = TableFor<ClassBonus>({{"description", &ClassBonus::Description}});
    return table;
}

template <>
const RecordTable& Wire<ClassTechnology>() {
    static const RecordTable table = TableFor<ClassTechnology>({{"technologyId", &ClassTechnology::TechnologyId}});
    return table;
}

template <>
const RecordTable& Wire<CharacterClass>() {
    static const RecordTable table = TableFor<CharacterClass>({
        {"id", &CharacterClass::Id},
        {"name", &CharacterClass::Name, OneLine()},
        {"bonuses", &CharacterClass::Bonuses},
        {"technologies", &CharacterClass::Technologies},
    });
    return table;
}

template <>
const RecordTable& Wire<OnboardingReward>() {
    static const RecordTable table = TableFor<OnboardingReward>({
        {"type", &OnboardingReward::Type},
        {"description", &OnboardingReward::Description},
        {"title", &OnboardingReward::Title},
    });
    return table;
}

template <>
const RecordTable& Wire<StaticAllianceClass>() {
    static const RecordTable table = TableFor<StaticAllianceClass>({
        {"id", &StaticAllianceClass::Type},
        {"name", &StaticAllianceClass::Name, OneLine()},
        {"bonuses", &StaticAllianceClass::Bonuses},
    });
    return table;
}

}  // namespace zorna
