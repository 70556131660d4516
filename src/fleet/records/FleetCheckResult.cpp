#include "fleet/records/FleetCheckResult.h"

#include <algorithm>

#include "core/enums/Missions.h"
#include "core/json/OneLine.h"
#include "core/json/Record.h"

namespace zorna {
namespace {

template <class T, class Key>
const T* FindBy(const std::vector<T>& list, Key T::* member, const Key& key) {
    const auto found = std::ranges::find(list, key, member);
    return found != list.end() ? &*found : nullptr;
}

/// A negative consumption counts as 0: no flight brings fuel.
struct FuelAmount {
    static bool Read(JsonNode node, std::int64_t& value) {
        const bool isRead = SkipNull::Read(node, value);
        value = std::max<std::int64_t>(value, 0);
        return isRead;
    }
    static void Write(JsonWriter& writer, std::int64_t value) { SkipNull::Write(writer, value); }
};

}  // namespace

const FleetCheckResult::FuelConsumptionResponse* FleetCheckResult::SpeedResponse::FuelFor(
    std::chrono::hours holdingTime) const {
    return FindBy(
        FuelConsumptions, &FuelConsumptionResponse::HoldingTime, static_cast<std::int64_t>(holdingTime.count()));
}

const FleetCheckResult::MissionResponse* FleetCheckResult::Find(MissionTypes mission) const {
    return FindBy(AvailableMissions, &MissionResponse::MissionId, mission);
}

const FleetCheckResult::SpeedResponse* GetSpeedResponseForSpeed(
    const FleetCheckResult::SpeedResponses& speeds, std::int64_t speed) {
    return FindBy(speeds, &FleetCheckResult::SpeedResponse::Speed, speed);
}

template <>
const RecordTable& Wire<FleetCheckResult::FuelConsumptionResponse>() {
    using T = FleetCheckResult::FuelConsumptionResponse;
    static const RecordTable table =
        TableFor<T>({{"holdingTime", &T::HoldingTime, SkipNull()}, {"amount", &T::Amount, FuelAmount()}});
    return table;
}

template <>
const RecordTable& Wire<FleetCheckResult::SpeedResponse>() {
    using T = FleetCheckResult::SpeedResponse;
    static const RecordTable table = TableFor<T>({
        {"speed", &T::Speed, SkipNull()},
        {"flightDuration", &T::FlightDuration, SkipNull()},
        {"fuelConsumptions", &T::FuelConsumptions},
    });
    return table;
}

template <>
const RecordTable& Wire<FleetCheckResult::MissionResponse>() {
    using T = FleetCheckResult::MissionResponse;
    static const RecordTable table = TableFor<T>({
        {"missionId", &T::MissionId},
        {"speeds", &T::Speeds},
        {"showOutlawWarning", &T::ShowOutlawWarning},
    });
    return table;
}

template <>
const RecordTable& Wire<FleetCheckResult::AllianceResponse>() {
    using T = FleetCheckResult::AllianceResponse;
    static const RecordTable table = TableFor<T>({{"id", &T::Id, SkipNull()}});
    return table;
}

template <>
const RecordTable& Wire<FleetCheckResult::OwnerResponse>() {
    using T = FleetCheckResult::OwnerResponse;
    static const RecordTable table = TableFor<T>({
        {"id", &T::Id, SkipNull()},
        {"type", &T::Type},
        {"name", &T::Name, OneLine()},
        {"rankId", &T::RankId},
        {"alliance", &T::Alliance},
        {"status", &T::Status},
    });
    return table;
}

template <>
const RecordTable& Wire<FleetCheckResult::TargetResponse>() {
    using T = FleetCheckResult::TargetResponse;
    static const RecordTable table =
        TableFor<T>({{"type", &T::Type}, {"name", &T::Name, OneLine()}, {"owner", &T::Owner}});
    return table;
}

template <>
const RecordTable& Wire<FleetCheckResult::BriefingResponse>() {
    using T = FleetCheckResult::BriefingResponse;
    static const RecordTable table = TableFor<T>({
        {"distance", &T::Distance, SkipNull()},
        {"cargoCapacity", &T::CargoCapacity, SkipNull()},
        {"fuelCapacity", &T::FuelCapacity, SkipNull()},
        {"maxSpeed", &T::MaxSpeed, SkipNull()},
        {"bashingLimitReached", &T::BashingLimitReached, SkipNull()},
    });
    return table;
}

template <>
const RecordTable& Wire<FleetCheckResult>() {
    using T = FleetCheckResult;
    static const RecordTable table = TableFor<T>({
        {"availableMissions", &T::AvailableMissions},
        {"target", &T::Target},
        {"briefing", &T::Briefing},
    });
    return table;
}

}  // namespace zorna
