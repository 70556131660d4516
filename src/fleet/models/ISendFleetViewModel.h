#pragma once

#include <memory>

#include "api/requests/RequestBody.h"
#include "core/values/Coordinate.h"
#include "fleet/controllers/FleetResponses.h"
#include "fleet/models/ChosenShips.h"

namespace zorna {

enum class SpaceObjectType : std::uint8_t;

class JsonObject;
class TargetCheck;

/// Expeditions fly beyond the last planet of a system.
inline Coordinate ExpeditionTarget(const Coordinate& system) { return {system.Galaxy, system.System, 16}; }

/// A fleet that is about to be sent: what the player has chosen, and what the server has said of it. Once an answer of
/// the server is in `CheckTargetResponse`, all that follows from it is settled.
class ISendFleetViewModel : public IJsonConvertible {
public:
    using SpeedResponse = FleetCheckResult::SpeedResponse;
    using SpeedResponses = FleetCheckResult::SpeedResponses;
    using Briefing = std::optional<FleetCheckResult::BriefingResponse>;

    // What the player has chosen
    ReactiveProperty<std::optional<Coordinate>> ToLocation;
    ReactiveProperty<SpaceObjectType> ToLocationType;
    ReactiveProperty<MissionTypes> MissionType;
    ChosenShips ShipsOnMission;
    ReactiveProperty<std::optional<SpeedResponse>> Speed;
    ReactiveProperty<std::chrono::hours> HoldingTime;
    /// The union that the fleet joins.
    ReactiveProperty<std::optional<std::int64_t>> UnionId;
    /// The speed to choose wherever it is offered, in percent.
    std::int64_t PreferredFleetSpeed = 0;

    // What the server says of it
    ReactiveProperty<std::shared_ptr<const zorna::CheckTargetResponse>> CheckTargetResponse;
    /// The speeds of the chosen mission.
    const ReactiveProperty<SpeedResponses>& AvailableSpeeds() const { return m_availableSpeeds; }
    const ReactiveProperty<Briefing>& BriefingResponse() const { return m_briefing; }
    /// Null unless the last check has succeeded.
    const FleetCheckResult* CheckResult() const;
    /// Asks the server what the fleet can do; made with the first question. It ends with this fleet.
    std::shared_ptr<TargetCheck> Check;

    /// Begins anew, with nothing chosen.
    virtual void Reset();
    /// The request that sends the fleet; nothing without a target or a speed.
    std::optional<std::string> ToJson() const override;

protected:
    ISendFleetViewModel();

    /// Called with each answer of the server, before the speeds follow the mission.
    virtual void UpdateMissions() {}
    /// The part of the request that every fleet has.
    std::optional<JsonObject> Body(std::optional<bool> returnOnRetreat) const;

private:
    void UpdateSpeeds();

    ReactiveProperty<SpeedResponses> m_availableSpeeds;
    ReactiveProperty<Briefing> m_briefing;
    Lifetime m_lifetime;
};

}  // namespace zorna
