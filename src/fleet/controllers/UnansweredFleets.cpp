#include "fleet/controllers/UnansweredFleets.h"

#include <algorithm>

#include "api/responses/ApiResponse.h"
#include "api/responses/ClearAnswer.h"
#include "core/enums/Technologies.h"
#include "fleet/models/FleetModel.h"
#include "planet/controllers/PlanetController.h"

namespace zorna {

ApiTask UnansweredFleets::Note(std::shared_ptr<std::multiset<std::string>> leftOpen, ApiTask sending) {
    auto response = co_await sending;
    if (response->Request() && !IsClear(response->Code(), response->Headers())) {
        leftOpen->insert(response->Request()->Content.value_or(""));
    }
    co_return response;
}

void UnansweredFleets::Ask(const Unanswered& command, std::function<void(Fate)> tell) {
    FirstOrNone(m_planets.UpdateFleetOperations())
        .Subscribe([=, this, tell = std::move(tell)](const std::optional<SuccessOrError<>>& refreshed) {
            if (!IsSuccess(refreshed)) {
                tell(Fate::Unknown);
                return;
            }
            if (m_unanswered == command) {
                m_unanswered.reset();
            }
            const bool isUnderWay = std::ranges::any_of(OwnFleets(command.What.Target),
                [&](std::int64_t id) { return std::ranges::find(command.Others, id) == command.Others.end(); });
            if (isUnderWay) {
                m_planets.RefreshPlanetAndTechnologyData(BuildTypes::Ship);
            }
            tell(isUnderWay ? Fate::UnderWay : Fate::StayedHome);
        })
        .AddTo(m_lifetime);
}

/// Commands for a whole solar system name no position.
std::vector<std::int64_t> UnansweredFleets::OwnFleets(const Coordinate& target) const {
    std::vector<std::int64_t> ids;
    for (const FleetOperation& leg : m_fleets.FleetOperations().Value()) {
        Coordinate place = leg.Target.Coordinates;
        if (target.Position == 0) {
            place.Position = 0;
        }
        if (leg.OwnFleet && place == target) {
            ids.push_back(leg.FleetId);
        }
    }
    return ids;
}

}  // namespace zorna
