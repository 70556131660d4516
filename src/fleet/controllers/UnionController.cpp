#include "fleet/controllers/UnionController.h"

#include <algorithm>

#include "api/endpoints/FleetEndpoints.h"
#include "core/results/ResultStreams.h"
#include "fleet/controllers/UnionResponses.h"
#include "fleet/models/FleetModel.h"
#include "fleet/models/UnionModel.h"
#include "planet/controllers/PlanetController.h"

namespace zorna {

UnionController::UnionController(ICancellationTokenFactory& tokens, FleetEndpoints& api, PlanetController& planets,
    const FleetModel& fleets, UnionModel& unions)
    : Controller(tokens)
    , m_api(api)
    , m_planets(planets)
    , m_fleets(fleets)
    , m_unions(unions) {
    OnSucceeded(m_fleets.FleetOperationsResponse)
        .Subscribe([this](const FleetOperations& operations) {
            if (operations.empty()) {
                m_unions.UnionFleetsResponse = std::nullopt;
            } else if (m_unions.AreUnionsEnabled() &&
                       std::ranges::any_of(operations, [](const auto& leg) { return leg.Union.has_value(); })) {
                UpdateUnions();
            }
        })
        .AddTo(m_lifetime);
}

Observable<UnionFleetsResponse> UnionController::UpdateUnions() {
    return Request<UnionFleetsResponse>([this](std::stop_token ct) { return m_api.GetUnionFleets(ct); })
        .StoreNewest(m_answers, m_unions.UnionFleetsResponse)
        .Execute();
}

Observable<OwnedUnionResponse> UnionController::GetUnion(std::int64_t unionId) {
    return Request<OwnedUnionResponse>([this, unionId](std::stop_token ct) {
        return m_api.GetUnionFleet(unionId, ct);
    }).Execute();
}

Observable<StartUnionResponse> UnionController::CreateUnion(
    std::int64_t fleetId, const std::string& name, const std::vector<std::int64_t>& playerIds) {
    return Save(
        201, [=, this](std::stop_token ct) { return m_api.PostCreateUnion(fleetId, name, playerIds, ct); },
        Then([this] { return m_planets.UpdateFleetOperations(); }))
        .RecognisedBy([this] { return m_planets.UpdateFleetOperations(); },
            [this, fleetId] {
                const auto& legs = m_fleets.FleetOperations().Value();
                return std::ranges::any_of(
                    legs, [&](const FleetOperation& leg) { return leg.FleetId == fleetId && leg.Union; });
            })
        .Execute();
}

Observable<StartUnionResponse> UnionController::ModifyUnion(
    std::int64_t unionId, const std::string& name, const std::vector<std::int64_t>& playerIds) {
    return Save(204, [=, this](std::stop_token ct) { return m_api.PatchModifyUnion(unionId, name, playerIds, ct); })
        .RecognisedBy([this, unionId] { return GetUnion(unionId); },
            [=](const OwnedUnion& kept) {
                const auto isInvited = [&](std::int64_t id) {
                    return std::ranges::count(kept.Members, id, &Unions::Member::Id) > 0;
                };
                return kept.Name == name && std::ranges::all_of(playerIds, isInvited);
            })
        .Execute();
}

RequestBuilder<StartUnionResponse> UnionController::Save(
    std::int64_t success, std::function<ApiTask(std::stop_token)> call, const RequestContinuation& next) {
    return Request<StartUnionResponse>(std::move(call))
        .WithResponse<Success>(success, next)
        // The fleet may have turned, or belong to a union by now.
        .WithResponse<Unions::GamePlayError>(409, next);
}

}  // namespace zorna
