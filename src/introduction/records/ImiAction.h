#pragma once

#include <memory>
#include <vector>

#include "api/staticdata/records/Catalogue.h"
#include "core/enums/SpriteAttribute.h"
#include "planet/records/BuildOptions.h"

namespace zorna {

enum class MissionTypes : std::uint8_t;

namespace ImmersivePlayerIntroduction {

/// What the introduction may ask the player to do. Which tasks there are is the server's business; the practice server
/// has them in `practice/game/introduction/Chapters`, and in `Deeds` what fulfils them.
///
/// For a new member, `ActionHighlighter::ScreenOf` says where it is done, and an `ActionHighlighter` there marks what
/// to press.
enum class ActionType {
    JoinAlliance,
    RenameSpaceObject,
    SendBuddyRequest,
    RecallFleet,
    ArtifactPurchase,
    CallResourceTrader,
    BuildTechnology,
    DemolishTechnology,
    VisitTechTree,
    ModifyResourceSettings,
    SendFleet,
    SelectLifeform,
    ReachResourceAmount,
    SelectCharacterClass,
    SetIpiMode,
    FillLifeformTechSlot,
    MissionResult,
    UnlockLifeformResearchSlot,
    Unknown,
};

/// What a flight has to bring.
enum class MissionResultType { None, LifeformFound, ArtifactsFound, Unknown };

}  // namespace ImmersivePlayerIntroduction

template <>
const EnumTable& TableOf<ImmersivePlayerIntroduction::ActionType>();
template <>
const EnumTable& TableOf<ImmersivePlayerIntroduction::MissionResultType>();

/// Where an action counts.
enum class SpaceObjectTargetTypes { Any, HomePlanet, Colony, Unknown };
template <>
const EnumTable& TableOf<SpaceObjectTargetTypes>();

/// A technology with how many of it a fleet needs.
struct RequiredTechnology {
    std::shared_ptr<const Static::Technology> TechnologyDetails;
    std::int64_t Amount = 0;
    bool operator==(const RequiredTechnology& other) const { return TechnologyDetails == other.TechnologyDetails; }
};

/// One thing that the introduction asks for.
struct ImiAction {
    std::int64_t Id = 0;
    std::string Name;
    ImmersivePlayerIntroduction::ActionType Type = ImmersivePlayerIntroduction::ActionType::JoinAlliance;
    std::shared_ptr<const Static::Technology> TechnologyDetails;
    std::int64_t Level = 0;
    std::int32_t Percentage = 0;
    std::vector<Cost> Resources;
    std::optional<std::int64_t> Amount;
    std::optional<bool> IsCargoRequired;
    std::int64_t Slot = 0;
    ImmersivePlayerIntroduction::MissionResultType MissionResult = ImmersivePlayerIntroduction::MissionResultType::None;
    SpaceObjectTargetTypes SpaceObjectTarget = SpaceObjectTargetTypes::Any;
    std::vector<RequiredTechnology> RequiredTechnologies;
    /// The mission that the action is about, and the one that the fleet has to fly.
    std::shared_ptr<const Static::Mission> Mission;
    std::shared_ptr<const Static::Mission> RequiredMission;
    /// The task and the chapter of the action. The server does not send them, but lists the action inside them.
    std::int64_t TaskId = 0;
    std::int64_t ChapterId = 0;

    /// The mission that has to be flown; `None` when any will do.
    MissionTypes MissionType() const;
    /// Whether the action counts on this planet, for a player with this home planet.
    bool CountsOn(std::int64_t planetId, std::int64_t homePlanetId) const;
    /// The name of the picture that says at a glance what is to be done; empty for what the client does not know.
    std::string GetSprite() const;

    bool operator==(const ImiAction& other) const { return Id == other.Id; }
};
template <>
const RecordTable& Wire<ImiAction>();

}  // namespace zorna
