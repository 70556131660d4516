#pragma once

#include "core/enums/Enumeration.h"

namespace zorna {

/// The buildings by the id of their technology.
enum class BuildingTypes {
    Unknown = -1,
    MetalMine = 1,
    CrystalMine = 2,
    DeuteriumSynthesizer = 3,
    SolarPlant = 4,
    FusionPlant = 12,
    RoboticsFactory = 14,
    NaniteFactory = 15,
    Shipyard = 21,
    MetalStorage = 22,
    CrystalStorage = 23,
    DeuteriumStorage = 24,
    ResearchLaboratory = 31,
    Terraformer = 33,
    AllianceDepot = 34,
    RepairDock = 36,
    Moonbase = 41,
    SensorPhalanx = 42,
    JumpGate = 43,
    MissileSilo = 44,

    // Humans
    SleepingQuarters = 11101,
    BioFarm = 11102,
    TechBuilding = 11103,
    School = 11104,
    HighSchool = 11105,
    Refinery = 11106,
    FoodSilos = 11107,
    MineralResearch = 11108,
    Skyscraper = 11109,
    BioTech = 11110,
    Society = 11111,
    PlanetaryShield = 11112,

    // Lithari
    StoneCaves = 12101,
    FineMinerals = 12102,
    RuneTechStone = 12103,
    Ancientritual = 12104,
    Fusioncircle = 12105,
    Smelting = 12106,
    Disruptionchamber = 12107,
    StoneTower = 12108,
    Crystalrefinement = 12109,
    Deuteriumtuning = 12110,
    Deepmines = 12111,
    Recycle = 12112,

    // Mechas
    Industrialcomplex = 13101,
    Factory = 13102,
    Laboratory = 13103,
    BioNetwork = 13104,
    ImprovedNetwork = 13105,
    Cargoboost = 13106,
    Energyconverter = 13107,
    Industrialupgrade = 13108,
    Conveyerproduction = 13109,
    Deuteriumsynthesiser = 13110,
    Massproduction = 13111,
    SpacedDockTech = 13112,

    // Ostavi
    Alcove = 14101,
    Antimattercollector = 14102,
    Vortexchamber = 14103,
    Temple = 14104,
    Transcendence = 14105,
    Antimatterconverter = 14106,
    RapidReproduction = 14107,
    AdvancedAlcove = 14108,
    Natureadaptation = 14109,
    AdvancedTech = 14110,
    Civilshipproduction = 14111,
    TwinMoons = 14112,
};
template <>
const EnumTable& TableOf<BuildingTypes>();

}  // namespace zorna
