#include <algorithm>

#include "api/endpoints/FleetEndpoints.h"
#include "api/requests/KeepAnswer.h"
#include "api/requests/RequestCollection.h"
#include "fleet/models/FleetModel.h"
#include "fleet/models/UnionModel.h"
#include "planet/controllers/PlanetController.h"

namespace zorna {

Observable<SuccessOrError<>> PlanetController::UpdateFleetOperations() {
    const Subject<SuccessOrError<>> subject;
    if (m_requests.IsActive(subject, "UpdateFleetOperations")) {
        return subject;
    }
    return KeepAnswer<FleetOperations>(
        Request<SuccessOrError<>>([this](std::stop_token ct) { return m_fleetApi.GetFleetOperationsAsync(ct); }),
        "E_FLEET_CONVERSION_ERROR", m_fleetAnswers,
        [this](const SuccessOrError<FleetOperations>& operations) {
            m_fleets.FleetOperationsResponse = operations;
            if (operations.IsSuccess() && m_unions.AreUnionsEnabled()) {
                FollowUnions(operations.Success());
            }
        },
        subject);
}

void PlanetController::FollowUnions(const FleetOperations& operations) {
    if (operations.empty()) {
        m_unions.UnionFleetsResponse = std::nullopt;
    } else if (std::ranges::any_of(operations, [](const FleetOperation& fleet) { return fleet.Union.has_value(); })) {
        UpdateUnions();
    }
}

Observable<UnionFleetsResponse> PlanetController::UpdateUnions() {
    return Request<UnionFleetsResponse>([this](std::stop_token ct) { return m_fleetApi.GetUnionFleets(ct); })
        .WithResponse<UnionInvitations>(200)
        .WithResponse<InvalidError>(401)
        .WithResponse<General::ForbiddenError>(403)
        .WithResponse<RequiredLockError>(423)
        .StoreNewest(m_unionAnswers, m_unions.UnionFleetsResponse)
        .Execute();
}

}  // namespace zorna
