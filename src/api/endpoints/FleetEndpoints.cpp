#include "api/endpoints/FleetEndpoints.h"

#include <algorithm>

#include "api/endpoints/Path.h"
#include "api/endpoints/Payloads.h"
#include "api/requests/JsonBodies.h"
#include "core/enums/Missions.h"
#include "core/enums/SpaceObjects.h"

namespace zorna {
namespace {

JsonObject Union(const std::string& name, const std::vector<std::int64_t>& playerIds) {
    std::vector<UnionMemberPayload> members;
    std::ranges::transform(playerIds, std::back_inserter(members), [](auto id) { return UnionMemberPayload{id}; });
    return {{"name", name}, {"members", members}};
}

}  // namespace

ApiTask FleetEndpoints::GetFleetOperationsAsync(std::stop_token ct) {
    return Get("player/me/fleetOperations", std::move(ct));
}

ApiTask FleetEndpoints::PostFleetCheckTargetAsync(const Coordinate& coordinate, SpaceObjectType type,
    std::vector<Ship> ships, std::optional<std::int64_t> unionId, std::stop_token ct) {
    return PostHere(PathTo(coordinate, type, "checkTarget"), JsonCheckTarget{std::move(ships), {.UnionId = unionId}},
        std::move(ct), Purpose::Ask);
}

ApiTask FleetEndpoints::PostSendFleetAsync(RequestBody payload, std::stop_token ct) {
    return PostHere("player/me/fleets", std::move(payload), std::move(ct));
}

ApiTask FleetEndpoints::PostRecallFleetAsync(std::int64_t fleetId, std::stop_token ct) {
    return Post(Path("player/me/fleet/{}/recall", fleetId), {}, std::move(ct));
}

ApiTask FleetEndpoints::GetFleetTemplates(FleetPresetType fleetPresetType, std::stop_token ct) {
    return Get(Path("player/me/fleetTemplates/{}", fleetPresetType), std::move(ct));
}

ApiTask FleetEndpoints::PostFleetTemplate(
    FleetPresetType fleetPresetType, RequestBody fleetTemplate, std::stop_token ct) {
    return Post(Path("player/me/fleetTemplates/{}", fleetPresetType), std::move(fleetTemplate), std::move(ct));
}

ApiTask FleetEndpoints::DeleteFleetTemplate(
    FleetPresetType fleetPresetType, std::int64_t templateId, std::stop_token ct) {
    return Delete(Path("player/me/fleetTemplates/{}/{}", fleetPresetType, templateId), std::move(ct));
}

ApiTask FleetEndpoints::GetTacticalRetreatAsync(std::stop_token ct) {
    return Get("player/me/fleets/tacticalRetreat", std::move(ct));
}

ApiTask FleetEndpoints::PatchTacticalRetreatAsync(std::int32_t state, std::stop_token ct) {
    return Patch("player/me/fleets/tacticalRetreat", JsonObject{{"state", state}}, std::move(ct), Purpose::Set);
}

ApiTask FleetEndpoints::GetUnionFleets(std::stop_token ct) { return Get("player/me/unionFleets", std::move(ct)); }

ApiTask FleetEndpoints::GetUnionFleet(std::int64_t unionId, std::stop_token ct) {
    return Get(Path("player/me/unionFleet/{}", unionId), std::move(ct));
}

ApiTask FleetEndpoints::PostCreateUnion(
    std::int64_t fleetId, const std::string& name, const std::vector<std::int64_t>& playerIds, std::stop_token ct) {
    return Post(Path("player/me/fleet/{}/union", fleetId), Union(name, playerIds), std::move(ct));
}

ApiTask FleetEndpoints::PatchModifyUnion(
    std::int64_t unionId, const std::string& name, const std::vector<std::int64_t>& playerIds, std::stop_token ct) {
    return Patch(Path("player/me/unionFleet/{}", unionId), Union(name, playerIds), std::move(ct));
}

ApiTask FleetEndpoints::GetJumpGateTargetsAsync(std::int32_t technology, std::stop_token ct) {
    return Get(Path("player/me/spaceObject/current/technology/{}/jumpGate/targets", technology), std::move(ct));
}

ApiTask FleetEndpoints::PostJumpGateAsync(std::int32_t technology, RequestBody payload, std::stop_token ct) {
    return Post(
        Path("player/me/spaceObject/current/technology/{}/jumpGate", technology), std::move(payload), std::move(ct));
}

ApiTask FleetEndpoints::RepairWreckField(std::stop_token ct) {
    return Post("player/me/spaceObject/current/wreckfield/repair", {}, std::move(ct));
}

ApiTask FleetEndpoints::DeleteWreckField(std::stop_token ct) {
    return Delete("player/me/spaceObject/current/wreckfield", std::move(ct));
}

ApiTask FleetEndpoints::ClaimWreckFieldMinimal(std::int64_t technologyId, std::stop_token ct) {
    return Post(Path("player/me/spaceObject/current/technology/{}/repairedTechnologies/claim?minimalStructure=true",
                    technologyId),
        {}, std::move(ct));
}

}  // namespace zorna
