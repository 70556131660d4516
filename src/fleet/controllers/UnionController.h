#pragma once

#include "api/requests/Controller.h"

namespace zorna {

class FleetEndpoints;
class FleetModel;
class PlanetController;
class UnionModel;
struct OwnedUnionResponse;
struct StartUnionResponse;
struct UnionFleetsResponse;

/// Founds and changes unions: fleets of several players that attack together.
class UnionController final : public Controller {
public:
    UnionController(ICancellationTokenFactory& tokens, FleetEndpoints& api, PlanetController& planets,
        const FleetModel& fleets, UnionModel& unions);

    /// The invitations come into `UnionModel`, also whenever the fleets under way have changed.
    Observable<UnionFleetsResponse> UpdateUnions();
    /// Reads a union that the player has founded.
    Observable<OwnedUnionResponse> GetUnion(std::int64_t unionId);
    /// The fleets are fresh before the result comes.
    Observable<StartUnionResponse> CreateUnion(
        std::int64_t fleetId, const std::string& name, const std::vector<std::int64_t>& playerIds);
    /// `playerIds` names all members again, also those who stay.
    Observable<StartUnionResponse> ModifyUnion(
        std::int64_t unionId, const std::string& name, const std::vector<std::int64_t>& playerIds);

private:
    RequestBuilder<StartUnionResponse> Save(
        std::int64_t success, std::function<ApiTask(std::stop_token)> call, const RequestContinuation& next = {});

    FleetEndpoints& m_api;
    PlanetController& m_planets;
    const FleetModel& m_fleets;
    UnionModel& m_unions;
    AnswersInOrder m_answers;
};

}  // namespace zorna
