#pragma once

#include <chrono>
#include <optional>

#include "core/json/JsonForm.h"

namespace zorna {

enum class MissionTypes : std::uint8_t;

/// What the chosen ships can do at the target, and how they would fly. The server alone computes it.
struct FleetCheckResult {
    struct FuelConsumptionResponse {
        /// In whole hours.
        std::int64_t HoldingTime = 0;
        /// How much deuterium the flight burns.
        std::int64_t Amount = 0;
        bool operator==(const FuelConsumptionResponse&) const = default;
    };

    struct SpeedResponse {
        /// In percent of full speed.
        std::int64_t Speed = 0;
        /// One way, in seconds.
        std::int64_t FlightDuration = 0;
        /// One for each holding time that is offered.
        std::vector<FuelConsumptionResponse> FuelConsumptions;

        const FuelConsumptionResponse* FuelFor(std::chrono::hours holdingTime) const;
        bool operator==(const SpeedResponse&) const = default;
    };
    using SpeedResponses = std::vector<SpeedResponse>;

    struct MissionResponse {
        MissionTypes MissionId{};
        SpeedResponses Speeds;
        std::optional<bool> ShowOutlawWarning;
    };

    struct AllianceResponse {
        std::int64_t Id = 0;
    };
    struct OwnerResponse {
        std::int64_t Id = 0;
        std::string Type;
        std::string Name;
        std::string RankId;
        std::optional<AllianceResponse> Alliance;
        std::vector<std::string> Status;
    };
    struct TargetResponse {
        std::string Type;
        std::string Name;
        std::optional<OwnerResponse> Owner;
    };

    struct BriefingResponse {
        std::int64_t Distance = 0;
        std::int64_t CargoCapacity = 0;
        std::int64_t FuelCapacity = 0;
        std::int64_t MaxSpeed = 0;
        /// The player has attacked this target too often.
        bool BashingLimitReached = false;
        bool operator==(const BriefingResponse&) const = default;
    };

    std::vector<MissionResponse> AvailableMissions;
    std::optional<TargetResponse> Target;
    std::optional<BriefingResponse> Briefing;

    /// Null for a mission that is not offered.
    const MissionResponse* Find(MissionTypes mission) const;
};

/// The first entry of that speed, if any.
const FleetCheckResult::SpeedResponse* GetSpeedResponseForSpeed(
    const FleetCheckResult::SpeedResponses& speeds, std::int64_t speed);

template <>
const RecordTable& Wire<FleetCheckResult::SpeedResponse>();
template <>
const RecordTable& Wire<FleetCheckResult::MissionResponse>();
template <>
const RecordTable& Wire<FleetCheckResult::BriefingResponse>();
template <>
const RecordTable& Wire<FleetCheckResult>();

}  // namespace zorna
