#include "fleet/controllers/WreckFieldController.h"

#include <algorithm>

#include "api/endpoints/FleetEndpoints.h"
#include "core/enums/BuildingTypes.h"
#include "fleet/controllers/WreckFieldResponse.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "planet/records/BuildListAnswers.h"
#include "player/controllers/PlayerController.h"

namespace zorna {
namespace {

/// Whether ships have been claimed. More may be ready by now, as the dock goes on; only a claim leaves fewer.
bool IsClaimed(const RepairOrder& before, const std::optional<RepairOrder>& now) {
    return !now || std::ranges::any_of(before.Technologies, [&](const RepairOrder::RepairTechnology& ships) {
        const auto left =
            std::ranges::find(now->Technologies, ships.Technology, &RepairOrder::RepairTechnology::Technology);
        return left == now->Technologies.end() || left->AmountReadyToClaim < ships.AmountReadyToClaim ||
               left->Amount < ships.Amount;
    });
}

}  // namespace

Observable<WreckFieldResponse> WreckFieldController::Repair() {
    return Send([this](std::stop_token ct) { return m_api.RepairWreckField(ct); },
        [](const SpaceObject& planet) { return planet.RepairOrder.has_value(); })
        .WithResponse<Success>(201, Refresh())
        .Execute();
}

Observable<WreckFieldResponse> WreckFieldController::Delete() {
    return Send([this](std::stop_token ct) { return m_api.DeleteWreckField(ct); },
        [](const SpaceObject& planet) { return !planet.WreckField; })
        .WithResponse<Success>(204, Refresh())
        .OnDone([](WreckFieldResponse& result) {
            // Another device has done the same before.
            if (result.Get<WreckFieldRequest::ResourceNotFoundError>() != nullptr) {
                result = Success();
            }
        })
        .Execute();
}

Observable<WreckFieldResponse> WreckFieldController::Claim() {
    constexpr auto kRepairDock = static_cast<std::int64_t>(BuildingTypes::RepairDock);
    RequestOptions<BuildListSuccessResponse, Success> claimed;
    claimed.Map = [this, spaceObjectId = m_planet.TargetSpaceObjectId()](BuildListSuccessResponse answer) {
        m_planets.Keep(std::move(answer.CurrentSpaceObject.Technologies), spaceObjectId);
        return Success();
    };
    claimed.Continuation = Refresh();
    const auto& planet = m_planet.CurrentSpaceObject().Value();
    return Send([this](std::stop_token ct) { return m_api.ClaimWreckFieldMinimal(kRepairDock, ct); },
        [before = planet && planet->RepairOrder ? *planet->RepairOrder : RepairOrder()](const SpaceObject& now) {
            return IsClaimed(before, now.RepairOrder);
        })
        .WithResponse(200, std::move(claimed))
        .Execute();
}

RequestContinuation WreckFieldController::Refresh() {
    return Then([this] { return std::tuple(m_planets.UpdateCurrentPlanet(), m_players.UpdatePlayer()); });
}

RequestBuilder<WreckFieldResponse> WreckFieldController::Send(
    std::function<ApiTask(std::stop_token)> call, std::function<bool(const SpaceObject&)> isDone) {
    return Request<WreckFieldResponse>(std::move(call))
        .WithResponse<WreckFieldRequest::ResourceNotFoundError>(404, Refresh())
        .WithResponse<WreckFieldRequest::GamePlayError>(409, Refresh())
        .RecognisedBy([this] { return m_planets.UpdateCurrentPlanet(); },
            [this, isDone = std::move(isDone), id = m_planet.CurrentSpaceObjectId()] {
                const auto& planet = m_planet.CurrentSpaceObject().Value();
                return planet && planet->Id == id ? DoneIf(isDone(*planet)) : Fate::Unknown;
            });
}

}  // namespace zorna
