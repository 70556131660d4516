#include "api/endpoints/FleetEndpoints.h"
#include "api/requests/KeepAnswer.h"
#include "api/requests/RequestCollection.h"
#include "fleet/models/FleetModel.h"
#include "planet/controllers/PlanetController.h"

namespace zorna {

Observable<SuccessOrError<>> PlanetController::UpdateFleetOperations() {
    const Subject<SuccessOrError<>> subject;
    if (m_requests.IsActive(subject, "UpdateFleetOperations")) {
        return subject;
    }
    const auto isTold = std::make_shared<bool>(false);
    const auto reading = KeepAnswer<FleetOperations>(
        Request<SuccessOrError<>>([this](std::stop_token ct) { return m_fleetApi.GetFleetOperationsAsync(ct); }),
        "E_FLEET_CONVERSION_ERROR", m_fleetAnswers,
        [this, isTold](const SuccessOrError<FleetOperations>& operations) {
            *isTold = true;
            // Followers are told even if the answer is the same as before: when the clock was wrong, they may have
            // taken a fleet for landed that is still flying.
            m_fleets.FleetOperationsResponse.SetValueAndNotify(operations);
        },
        subject);
    reading
        .OnEnd([this, isTold] {
            // Failed refreshes are dealt with in silence, but an attack may be among what could not be read.
            if (!*isTold && m_fleetAnswers.IsAwaited()) {
                m_fleets.FleetOperationsResponse = General::Error("E_FLEET_CONVERSION_ERROR");
            }
        })
        .AddTo(m_lifetime);
    return reading;
}

}  // namespace zorna
