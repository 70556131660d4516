#pragma once

#include <map>
#include <string>

#include "practice/endpoints/Answer.h"

namespace zorna::practice {

/// The technologies that the server knows by name; the others only by number.
enum TechnologyId {
    kNanites = 15,
    kShipyard = 21,
    kLaboratory = 31,
    kTerraformer = 33,
    kRepairDock = 36,
    kMoonbase = 41,
    kPhalanx = 42,
    kJumpGate = 43,
    kSilo = 44,
    kEspionageTechnology = 106,
    kComputerTechnology = 108,
    kCombustionDrive = 115,
    kImpulseDrive = 117,
    kIonTechnology = 121,
    kResearchNetwork = 123,
    kAstrophysics = 124,
    kColonyShip = 208,
    kProbe = 210,
    kMoonbreaker = 214,
    kCrawler = 217,
    kInterceptor = 502,
    kInterplanetary = 503,
    kCargoYard = 13106,
};

enum OfficerId { kCommander = 2, kAdmiral = 3, kEngineer = 4, kGeologist = 5, kTechnocrat = 6, kStaff = 12 };
/// The officers who are the staff when all of them serve.
inline constexpr int kFiveOfficers[] = {kCommander, kAdmiral, kEngineer, kGeologist, kTechnocrat};

/// Amounts of resources by their names.
using Amounts = std::map<std::string, double>;
/// Numbers of units and levels, by technology.
using Units = std::map<int, std::int64_t>;

double SumOf(const Amounts& amounts);
std::int64_t SumOf(const Units& units);

void Add(Amounts& to, const Amounts& amounts);
void Add(Units& to, const Units& units);
/// Takes units away, but no more than there are.
void Take(Units& from, const Units& units);

/// Amounts as they travel in lists: whole numbers of the resources that are there.
Json ToJson(const Amounts& amounts);
Json ToJson(const Units& units);
Amounts AmountsIn(const Json& list);
Units UnitsIn(const Json& list);

}  // namespace zorna::practice
