#include "fleet/controllers/FleetController.h"

#include "planet/controllers/PlanetController.h"

namespace zorna {

Observable<SuccessOrError<>> FleetController::UpdateFleetOperations() { return m_planets.UpdateFleetOperations(); }

}  // namespace zorna
