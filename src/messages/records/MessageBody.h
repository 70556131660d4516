#pragma once

#include <memory>

#include "api/records/TechnologyAmounts.h"
#include "api/staticdata/records/Item.h"
#include "core/enums/BuildLists.h"
#include "core/enums/Unknown.h"
#include "core/json/TextOrForm.h"
#include "core/json/WhatFits.h"
#include "core/time/Clock.h"
#include "messages/records/Combat.h"
#include "messages/records/MissileAttack.h"
#include "planet/records/BuildListErrors.h"
#include "planet/records/ResourceAmountMapper.h"
#include "player/records/AchievementTypes.h"
#include "player/records/StatusPlayer.h"

namespace zorna {

enum class EventPlanetStatus;
enum class MessageType;

struct ExpeditionResult;
namespace Combat {
struct Result;
}

/// Why a build order failed.
struct Reason {
    ReasonType Type = kUnknown<ReasonType>;
    zorna::BuildListType BuildListType = zorna::BuildListType::Unknown;
    std::vector<MissingResource> MissingResources;
    std::shared_ptr<const Static::Technology> Technology;
    BuildMode Action = BuildMode::Unknown;
    std::int64_t Limit = 0;
    bool operator==(const Reason&) const = default;
};
template <>
const RecordTable& Wire<Reason>();

struct DestructionChance {
    DestroyedType Type = kUnknown<DestroyedType>;
    float Chance = 0;
    bool operator==(const DestructionChance&) const = default;
};

/// What ends soon: an item's effect or an officer's service.
struct ExpiringBuff {
    std::string Type;
    std::string Id;
    bool operator==(const ExpiringBuff&) const = default;
};

struct SpaceObjectVeryShort {
    std::optional<Coordinate> Coordinates;
    std::optional<StatusPlayer> Owner;
    bool operator==(const SpaceObjectVeryShort&) const = default;
};

struct UnionInformation {
    TimePoint ArrivalTime;
    std::string Name;
    SpaceObjectVeryShort SpaceObject;
    bool operator==(const UnionInformation&) const = default;
};

struct PlayerBashingLimit {
    std::string PlayerName;
    bool BashingLimitReached = false;
    bool operator==(const PlayerBashingLimit&) const = default;
};

// Requirements are a part of the catalogue as well, which defines this table.
template <>
const RecordTable& Wire<Static::Requirement>();

/// What a message of any type may hold. The server fills what the type needs. Where a list may be absent, that says
/// something else than an empty one: nobody knows.
struct MessageBody {
    MessageType Type{};
    TimePoint Time;
    std::shared_ptr<const Static::Technology> Technology;
    std::int64_t Level = 0;
    BuildMode Action = BuildMode::Build;
    std::vector<Reason> Reasons;
    std::string LocalizedReason;

    // Places
    std::optional<MessageBodySpaceObject> SpaceObject;
    std::optional<MessageBodySpaceObject> SourceSpaceObject;
    /// The place from where the player was spied on.
    std::optional<MessageBodySpaceObject> AttackerSpaceObject;
    std::optional<Coordinate> Coordinates;
    std::optional<Coordinate> OldCoordinates;
    std::optional<Coordinate> NewCoordinates;

    // What was seen, found or carried
    std::int32_t SpyResistancePercentage = 0;
    std::int32_t LootPercentage = 0;
    std::vector<ResourceAmountMapper> Resources;
    std::vector<ResourceAmountMapper> ResourcesBefore;
    std::optional<std::vector<ResourceAmountMapper>> DebrisField;
    std::optional<std::vector<TechnologyAmountMapper>> Ships;
    std::optional<std::vector<TechnologyAmountMapper>> RepairOrder;
    std::optional<std::vector<TechnologyAmountMapper>> Defense;
    std::optional<std::vector<Static::Requirement>> Buildings;
    std::optional<std::vector<Static::Requirement>> Research;
    std::vector<Static::Item> Items;
    std::optional<Static::Item> Item;
    std::optional<std::int64_t> TotalNumberOfShipsDelivered;
    std::int64_t Capacity = 0;
    std::vector<ResourceAmountMapper> RetreatCosts;

    // Fights
    std::vector<BodyFleet> Fleets;
    zorna::CombatRounds CombatRounds;
    std::string HashCode;
    DestroyedType Destroyed = kUnknown<DestroyedType>;
    std::vector<zorna::DestructionChance> DestructionChance;
    std::vector<PlayerBashingLimit> AttackersReachedBashingLimit;
    std::vector<MissileAttackParticipant> Participants;
    std::vector<MissileAttackTechnology> Technologies;

    // Texts, some of them in the player's language already
    std::string Subject;
    std::string Text;
    std::string LocalizedSubject;
    std::string LocalizedText;
    std::string MobileLocalizedText;
    /// A player's words in the markup of forums; of a combat that did not take place, the key of a text.
    std::string Reason;

    // People
    std::optional<StatusPlayer> Player;
    std::int64_t ApplicationId = 0;
    std::optional<StatusPlayer> OldLeader;
    std::optional<StatusPlayer> NewLeader;
    std::int64_t NewScore = 0;
    HPRankType NewRankId = kUnknown<HPRankType>;
    std::int64_t Duration = 0;
    std::int64_t ScoreRatio = 0;
    std::optional<UnionInformation> Union;

    // Rewards
    std::optional<ExpiringBuff> Buff;
    std::string Title;
    std::string AchievementName;
    zorna::AchievementRewardType AchievementType = AchievementRewardType::None;
    AchievementItemType ItemType = AchievementItemType::None;
    std::int32_t AchievementPoints = 0;
    std::string RewardId;
    bool Animated = false;

    /// The result of fights and expeditions as an object, of others as a text. It is read when a screen asks for it.
    TextOr<UnreadObject> RawResult;

    /// The result if it is a text, else empty.
    std::string ResultText() const;
    /// The outcome of a fight; nothing when the report does not tell it.
    std::optional<Combat::Result> CombatResult() const;
    zorna::ExpeditionResult ExpeditionResult() const;
    EventPlanetStatus EventPlanetResult() const;
    MissileAttackResult MissileResult() const { return {Participants, Technologies}; }
    RemoteImageData ImageData() const;
    /// How many ships or defences there are; -1 when that is not known.
    static std::int64_t AmountOf(const std::optional<std::vector<TechnologyAmountMapper>>& units);
    std::int64_t GetShipsAmount() const { return AmountOf(Ships); }
    std::int64_t GetDefenseAmount() const { return AmountOf(Defense); }

    bool operator==(const MessageBody&) const = default;
};
template <>
const RecordTable& Wire<MessageBody>();
template <>
struct JsonForm<MessageBody> : WhatFits<MessageBody> {};

}  // namespace zorna
