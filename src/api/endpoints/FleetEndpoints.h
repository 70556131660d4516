#pragma once

#include "api/endpoints/Endpoints.h"
#include "api/records/TechnologyAmounts.h"

namespace zorna {

enum class FleetPresetType;
enum class SpaceObjectType : std::uint8_t;

struct Coordinate;

/// Fleets, their presets and unions, jump gates and wreck fields.
class FleetEndpoints : Endpoints {
public:
    using Endpoints::Endpoints;

    ApiTask GetFleetOperationsAsync(std::stop_token ct);
    ApiTask PostFleetCheckTargetAsync(const Coordinate& coordinate, SpaceObjectType type, std::vector<Ship> ships,
        std::optional<std::int64_t> unionId, std::stop_token ct);
    ApiTask PostSendFleetAsync(RequestBody payload, std::stop_token ct);
    ApiTask PostRecallFleetAsync(std::int64_t fleetId, std::stop_token ct);
    ApiTask GetFleetTemplates(FleetPresetType fleetPresetType, std::stop_token ct);
    ApiTask PostFleetTemplate(FleetPresetType fleetPresetType, RequestBody fleetTemplate, std::stop_token ct);
    ApiTask DeleteFleetTemplate(FleetPresetType fleetPresetType, std::int64_t templateId, std::stop_token ct);
    ApiTask GetTacticalRetreatAsync(std::stop_token ct);
    ApiTask PatchTacticalRetreatAsync(std::int32_t state, std::stop_token ct);
    ApiTask GetUnionFleets(std::stop_token ct);
    ApiTask GetUnionFleet(std::int64_t unionId, std::stop_token ct);
    ApiTask PostCreateUnion(
        std::int64_t fleetId, const std::string& name, const std::vector<std::int64_t>& playerIds, std::stop_token ct);
    ApiTask PatchModifyUnion(
        std::int64_t unionId, const std::string& name, const std::vector<std::int64_t>& playerIds, std::stop_token ct);
    ApiTask GetJumpGateTargetsAsync(std::int32_t technology, std::stop_token ct);
    ApiTask PostJumpGateAsync(std::int32_t technology, RequestBody payload, std::stop_token ct);
    ApiTask RepairWreckField(std::stop_token ct);
    ApiTask DeleteWreckField(std::stop_token ct);
    ApiTask ClaimWreckFieldMinimal(std::int64_t technologyId, std::stop_token ct);
};

}  // namespace zorna
