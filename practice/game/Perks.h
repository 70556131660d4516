#pragma once

namespace zorna::practice {

struct Seat;

enum PlayerClassId { kCollector = 1, kGeneral, kDiscoverer };
enum AllianceClassId { kWarriors = 1, kTraders, kResearchers };

/// What the player's class, his officers and his alliance make better.
enum class Perk {
    Mines,
    Energy,
    StudyTime,
    CivilSpeed,
    WarFuel,
    Holds,
    Finds,  ///< what expeditions bring home
    NewPlanets,
    Fleets,
    Expeditions,
    Orders,  ///< that a queue takes
};

/// What all that the player has adds to this: a share of the usual, below 0 where less is better, or a number.
double PerksOf(const Seat& seat, Perk perk);
/// How many times the usual all that the player has makes of this. Each adds his share to what there is without him.
double TimesOf(const Seat& seat, Perk perk);

bool IsInAllianceOf(const Seat& seat, int allianceClass);

}  // namespace zorna::practice
