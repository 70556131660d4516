#include "messages/records/MessageBody.h"

#include "api/staticdata/IdConverters.h"
#include "core/enums/EnumTable.h"
#include "core/enums/Messages.h"
#include "core/enums/Missions.h"
#include "core/enums/Players.h"
#include "core/enums/RefusalReasons.h"
#include "core/enums/SpaceObjects.h"
#include "core/formatting/Numbers.h"
#include "core/json/Json.h"
#include "core/json/OneLine.h"
#include "core/json/Record.h"
#include "core/json/TimeForms.h"
#include "core/values/NumberExtensions.h"
#include "core/values/RemoteImageDataHelper.h"
#include "messages/records/CombatResult.h"
#include "messages/records/ExpeditionResult.h"

namespace zorna {
namespace {

template <class T>
std::optional<T> ReadResult(const TextOr<UnreadObject>& result) {
    const auto* object = std::get_if<UnreadObject>(&result);
    return object != nullptr ? FromJson<T>(object->Json) : std::nullopt;
}

/// Names come from outside and become part of a path.
bool IsPlainFileName(std::string_view name) {
    return name.find_first_of("/\\") == std::string_view::npos && name.find("..") == std::string_view::npos;
}

}  // namespace

std::string MessageBody::ResultText() const {
    const auto* text = std::get_if<std::string>(&RawResult);
    return text != nullptr ? *text : "";
}

std::optional<Combat::Result> MessageBody::CombatResult() const { return ReadResult<Combat::Result>(RawResult); }

ExpeditionResult MessageBody::ExpeditionResult() const {
    return ReadResult<zorna::ExpeditionResult>(RawResult).value_or(zorna::ExpeditionResult());
}

EventPlanetStatus MessageBody::EventPlanetResult() const {
    const std::string text = ResultText();
    const EnumTable& table = TableOf<EventPlanetStatus>();
    const EnumMember* named = table.FindWireTextIgnoringCase(text);
    const EnumMember* status = named != nullptr ? named : table.Find(ParseWholeNumber(text).value_or(-1));
    return status != nullptr ? static_cast<EventPlanetStatus>(status->value) : EventPlanetStatus::Unknown;
}

RemoteImageData MessageBody::ImageData() const {
    const bool isThere = !RewardId.empty() && IsPlainFileName(RewardId);
    const bool isPlanet = AchievementType == AchievementRewardType::Planet || ItemType == AchievementItemType::Planet;
    return RemoteImageDataHelper::GetImageData("", isThere ? std::optional<std::string_view>(RewardId) : std::nullopt,
        Animated, isPlanet ? RemoteImageDataDomain::Planets : RemoteImageDataDomain::AvatarImages);
}

std::int64_t MessageBody::AmountOf(const std::optional<std::vector<TechnologyAmountMapper>>& units) {
    return units ? NumberExtensions::SumOf(*units, &TechnologyAmountMapper::Amount) : -1;
}

template <>
const RecordTable& Wire<Reason>() {
    static const RecordTable table = TableFor<Reason>({
        {"type", &Reason::Type},
        {"buildListType", &Reason::BuildListType},
        {"missingResources", &Reason::MissingResources},
        {"technologyId", &Reason::Technology, TechnologyConverter()},
        {"action", &Reason::Action},
        {"limit", &Reason::Limit, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<DestructionChance>() {
    using T = DestructionChance;
    static const RecordTable table = TableFor<T>({{"type", &T::Type}, {"chance", &T::Chance}});
    return table;
}

template <>
const RecordTable& Wire<ExpiringBuff>() {
    static const RecordTable table = TableFor<ExpiringBuff>({{"type", &ExpiringBuff::Type}, {"id", &ExpiringBuff::Id}});
    return table;
}

template <>
const RecordTable& Wire<SpaceObjectVeryShort>() {
    using T = SpaceObjectVeryShort;
    static const RecordTable table = TableFor<T>({{"coordinates", &T::Coordinates}, {"owner", &T::Owner}});
    return table;
}

template <>
const RecordTable& Wire<UnionInformation>() {
    using T = UnionInformation;
    static const RecordTable table = TableFor<T>({{"arrivalTime", &T::ArrivalTime, UnixTime()},
        {"name", &T::Name, OneLine()}, {"spaceObject", &T::SpaceObject}});
    return table;
}

template <>
const RecordTable& Wire<PlayerBashingLimit>() {
    using T = PlayerBashingLimit;
    static const RecordTable table =
        TableFor<T>({{"playerName", &T::PlayerName, OneLine()}, {"bashingLimitReached", &T::BashingLimitReached}});
    return table;
}

template <>
const RecordTable& Wire<MessageBody>() {
    using T = MessageBody;
    static const RecordTable table = TableFor<T>({
        {"type", &T::Type},
        {"time", &T::Time, UnixTime()},
        {"technologyId", &T::Technology, TechnologyConverter()},
        {"level", &T::Level, SkipNull()},
        {"action", &T::Action},
        {"reasons", &T::Reasons},
        {"localizedReason", &T::LocalizedReason},
        {"spaceObject", &T::SpaceObject},
        {"sourceSpaceObject", &T::SourceSpaceObject},
        {"attackerSpaceObject", &T::AttackerSpaceObject},
        {"coordinates", &T::Coordinates},
        {"oldCoordinates", &T::OldCoordinates},
        {"newCoordinates", &T::NewCoordinates},
        {"spyResistancePercentage", &T::SpyResistancePercentage, SkipNull()},
        {"lootPercentage", &T::LootPercentage, SkipNull()},
        {"resources", &T::Resources},
        {"resourcesBefore", &T::ResourcesBefore},
        {"debrisField", &T::DebrisField},
        {"ships", &T::Ships},
        {"repairOrder", &T::RepairOrder},
        {"defense", &T::Defense},
        {"buildings", &T::Buildings},
        {"research", &T::Research},
        {"items", &T::Items},
        {"item", &T::Item},
        {"totalNumberOfShipsDelivered", &T::TotalNumberOfShipsDelivered},
        {"capacity", &T::Capacity, SkipNull()},
        {"retreatCosts", &T::RetreatCosts},
        {"fleets", &T::Fleets},
        {"combatRounds", &T::CombatRounds},
        {"hashCode", &T::HashCode},
        {"destroyed", &T::Destroyed},
        {"destructionChance", &T::DestructionChance},
        {"attackersReachedBashingLimit", &T::AttackersReachedBashingLimit},
        {"participants", &T::Participants},
        {"technologies", &T::Technologies},
        {"subject", &T::Subject, OneLine()},
        {"text", &T::Text},
        {"localizedSubject", &T::LocalizedSubject},
        {"localizedText", &T::LocalizedText},
        {"mobileLocalizedText", &T::MobileLocalizedText},
        {"reason", &T::Reason},
        {"player", &T::Player},
        {"applicationId", &T::ApplicationId, SkipNull()},
        {"oldLeader", &T::OldLeader},
        {"newLeader", &T::NewLeader},
        {"newScore", &T::NewScore, SkipNull()},
        {"newRankId", &T::NewRankId},
        {"duration", &T::Duration, SkipNull()},
        {"scoreRatio", &T::ScoreRatio, SkipNull()},
        {"union", &T::Union},
        {"buff", &T::Buff},
        {"title", &T::Title, OneLine()},
        {"achievementName", &T::AchievementName, OneLine()},
        {"achievementType", &T::AchievementType},
        {"itemType", &T::ItemType},
        {"achievementPoints", &T::AchievementPoints, SkipNull()},
        {"rewardId", &T::RewardId},
        {"animated", &T::Animated, SkipNull()},
        {"result", &T::RawResult},
    });
    return table;
}

}  // namespace zorna
