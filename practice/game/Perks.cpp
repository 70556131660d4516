#include "practice/game/Perks.h"

#include <ranges>

#include "practice/World.h"

namespace zorna::practice {
namespace {

bool IsOfClass(const Seat& seat, int id) { return seat.Player.Record.at("classId") == id; }
bool HasOfficer(const Seat& seat, int id) { return seat.Planets.HasOfficer(id); }

/// Who gives what. The texts of `staticdata/Peoples` promise each line.
struct Giver {
    bool (*Serves)(const Seat&, int id);
    int Id;
    Perk Gives;
    double Amount;
};
constexpr Giver kGivers[] = {
    {IsOfClass, kCollector, Perk::Mines, 0.2},
    {IsOfClass, kCollector, Perk::CivilSpeed, 1},
    {IsOfClass, kGeneral, Perk::WarFuel, -0.5},
    {IsOfClass, kGeneral, Perk::Fleets, 2},
    {IsOfClass, kDiscoverer, Perk::StudyTime, -0.25},
    {IsOfClass, kDiscoverer, Perk::Finds, 0.5},
    {IsInAllianceOf, kTraders, Perk::Holds, 0.1},
    {IsInAllianceOf, kResearchers, Perk::NewPlanets, 0.1},
    {HasOfficer, kCommander, Perk::Orders, 3},
    {HasOfficer, kAdmiral, Perk::Fleets, 2},
    {HasOfficer, kAdmiral, Perk::Expeditions, 1},
    {HasOfficer, kEngineer, Perk::Energy, 0.1},
    {HasOfficer, kGeologist, Perk::Mines, 0.1},
    {HasOfficer, kTechnocrat, Perk::StudyTime, -0.25},
    {HasOfficer, kStaff, Perk::Fleets, 1},
    {HasOfficer, kStaff, Perk::Mines, 0.02},
    {HasOfficer, kStaff, Perk::Energy, 0.02},
};

auto AmountsOf(const Seat& seat, Perk perk) {
    return kGivers | std::views::filter([&seat, perk](const Giver& giver) {
        return giver.Gives == perk && giver.Serves(seat, giver.Id);
    }) | std::views::transform(&Giver::Amount);
}

}  // namespace

double PerksOf(const Seat& seat, Perk perk) {
    double sum = 0;
    for (const double amount : AmountsOf(seat, perk)) {
        sum += amount;
    }
    return sum;
}

double TimesOf(const Seat& seat, Perk perk) {
    double times = 1;
    for (const double share : AmountsOf(seat, perk)) {
        times *= 1 + share;
    }
    return times;
}

bool IsInAllianceOf(const Seat& seat, int allianceClass) {
    const Json& alliance = seat.Player.Record.at("alliance");
    return alliance.is_object() && alliance.at("classId") == allianceClass;
}

}  // namespace zorna::practice
