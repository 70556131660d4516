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
    return KeepAnswer<FleetOperations>(
        Request<SuccessOrError<>>([this](std::stop_token ct) { return m_fleetApi.GetFleetOperationsAsync(ct); }),
        "E_FLEET_CONVERSION_ERROR", m_fleetAnswers,
        [this](const SuccessOrError<FleetOperations>& operations) {
            // What an odd clock has taken for landed is there again, although nothing has changed.
            m_fleets.FleetOperationsResponse.SetValueAndNotify(operations);
        },
        subject);
}

}  // namespace zorna
