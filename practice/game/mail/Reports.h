#pragma once

#include "practice/endpoints/Answer.h"
#include "practice/game/fleets/Assaults.h"

namespace zorna::practice {

struct Order;

/// A planet or moon with its owner, as reports name it.
Json ReportedPlace(World& world, const Spot& spot);

Json CombatReport(World& world, const Assault& assault);

/// Lets everybody's reports on battles at a place tell what is left of the debris there.
void UpdateDebris(World& world, const Place& at);

/// A report on what probes have seen; the fewer they are, the less.
Json EspionageReport(World& world, const Flight& flight);

/// A report on missiles: how many were fired, met and came through, and the defences before and after.
Json MissileReport(World& world, const Flight& flight, const Units& before, const Units& after, std::int64_t fired);

/// A fleet's own short news, such as "fleetReturn", with its ends and extra members.
Json FleetNews(World& world, const char* type, const Flight& flight, const Json& more = Json::object());

/// The report on an order that has ended: what was built, or why nothing was.
Json FinishedOrder(World& world, const Order& order);

}  // namespace zorna::practice
