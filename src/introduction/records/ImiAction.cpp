#include "introduction/records/ImiAction.h"

#include "api/staticdata/IdConverters.h"
#include "api/staticdata/records/Technology.h"
#include "core/enums/EnumTable.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/Missions.h"
#include "core/enums/Players.h"
#include "core/json/OneLine.h"
#include "core/json/Record.h"

namespace zorna {

template <>
const EnumTable& TableOf<ImmersivePlayerIntroduction::ActionType>() {
    using enum ImmersivePlayerIntroduction::ActionType;
    static const EnumTable table(Unknown,
        {
            {JoinAlliance, "JoinAlliance", {.wire = "join_alliance", .sprite = "join_alliance"}},
            {RenameSpaceObject, "RenameSpaceObject", {.wire = "rename_space_object", .sprite = "rename_space_object"}},
            {SendBuddyRequest, "SendBuddyRequest", {.wire = "send_buddy_request", .sprite = "send_buddy_request"}},
            {RecallFleet, "RecallFleet", {.wire = "recall_fleet", .sprite = "recall_fleet"}},
            {ArtifactPurchase, "ArtifactPurchase", {.wire = "artifact_purchase", .sprite = "purchase_artifact"}},
            {CallResourceTrader, "CallResourceTrader",
                {.wire = "call_resource_trader", .sprite = "call_resource_trader"}},
            {BuildTechnology, "BuildTechnology", {.wire = "build_technology"}},
            {DemolishTechnology, "DemolishTechnology", {.wire = "demolish_technology"}},
            {VisitTechTree, "VisitTechTree", {.wire = "visit_tech_tree", .sprite = "visit_techtree"}},
            {ModifyResourceSettings, "ModifyResourceSettings", {.wire = "modify_resource_settings"}},
            {SendFleet, "SendFleet", {.wire = "send_fleet", .sprite = "send_fleet"}},
            {SelectLifeform, "SelectLifeform", {.wire = "select_lifeform", .sprite = "lifeforms"}},
            {ReachResourceAmount, "ReachResourceAmount",
                {.wire = "reach_resource_amount", .sprite = "reach_resource_amount"}},
            {SelectCharacterClass, "SelectCharacterClass",
                {.wire = "select_character_class", .locaKey = "General.PlayerClass.None", .sprite = "classes"}},
            {SetIpiMode, "SetIpiMode", {.wire = "set_ipi_mode", .sprite = "ZN_Avatar_Portrait"}},
            {FillLifeformTechSlot, "FillLifeformTechSlot", {.wire = "fill_lifeform_tech_slot", .sprite = "lifeforms"}},
            {MissionResult, "MissionResult", {.wire = "mission_result"}},
            {UnlockLifeformResearchSlot, "UnlockLifeformResearchSlot",
                {.wire = "unlock_lifeform_research_slot", .sprite = "lifeforms"}},
            {Unknown, "Unknown"},
        });
    return table;
}

template <>
const EnumTable& TableOf<ImmersivePlayerIntroduction::MissionResultType>() {
    using enum ImmersivePlayerIntroduction::MissionResultType;
    static const EnumTable table(Unknown,
        {{None, "None"}, {LifeformFound, "LifeformFound", {.wire = "lifeform_found"}},
            {ArtifactsFound, "ArtifactsFound", {.wire = "artifacts_found"}}, {Unknown, "Unknown"}});
    return table;
}

template <>
const EnumTable& TableOf<SpaceObjectTargetTypes>() {
    using enum SpaceObjectTargetTypes;
    static const EnumTable table(Unknown,
        {{Any, "Any", {.wire = "any"}}, {HomePlanet, "HomePlanet", {.wire = "homeplanet"}},
            {Colony, "Colony", {.wire = "colony"}}, {Unknown, "Unknown"}});
    return table;
}

template <>
const RecordTable& Wire<RequiredTechnology>() {
    static const RecordTable table =
        TableFor<RequiredTechnology>({{"technologyId", &RequiredTechnology::TechnologyDetails, TechnologyConverter()},
            {"amount", &RequiredTechnology::Amount, SkipNull()}});
    return table;
}

template <>
const RecordTable& Wire<ImiAction>() {
    using T = ImiAction;
    static const RecordTable table = TableFor<T>({
        {"id", &T::Id},
        {"name", &T::Name, OneLine()},
        {"type", &T::Type},
        {"technologyId", &T::TechnologyDetails, TechnologyConverter()},
        {"level", &T::Level, SkipNull()},
        {"percentage", &T::Percentage, SkipNull()},
        {"resources", &T::Resources, SkipNull()},
        {"amount", &T::Amount},
        {"requiresCargo", &T::IsCargoRequired},
        {"slot", &T::Slot, SkipNull()},
        {"resultType", &T::MissionResult, SkipNull()},
        {"spaceObjectTarget", &T::SpaceObjectTarget, SkipNull()},
        {"requiredTechnologies", &T::RequiredTechnologies, SkipNull()},
        {"missionId", &T::Mission, MissionConverter()},
        {"requiredMissionId", &T::RequiredMission, MissionConverter()},
    });
    return table;
}

MissionTypes ImiAction::MissionType() const {
    const auto& mission = Mission != nullptr ? Mission : RequiredMission;
    return mission != nullptr ? mission->Type() : MissionTypes::None;
}

bool ImiAction::CountsOn(std::int64_t planetId, std::int64_t homePlanetId) const {
    const bool isHome = planetId == homePlanetId;
    return isHome ? SpaceObjectTarget != SpaceObjectTargetTypes::Colony
                  : SpaceObjectTarget != SpaceObjectTargetTypes::HomePlanet;
}

std::string ImiAction::GetSprite() const {
    using enum ImmersivePlayerIntroduction::ActionType;
    switch (Type) {
        case BuildTechnology:
        case DemolishTechnology:
        case ModifyResourceSettings:
            return TechnologyDetails != nullptr ? TechnologyDetails->GetSpriteName() : "";
        case MissionResult:
            return Mission != nullptr ? GetSpriteName(Mission->Type()) : "";
        default:
            return GetSpriteName(Type);
    }
}

}  // namespace zorna
