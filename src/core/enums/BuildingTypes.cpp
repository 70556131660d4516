#include "core/enums/BuildingTypes.h"

#include "core/enums/EnumTable.h"

namespace zorna {
namespace {

EnumAttributes Lifeform(std::string_view wire) {
    return {.wire = wire, .sprite = "lifeformbuilding.", .supportsTechLevel = true};
}

}  // namespace

template <>
const EnumTable& TableOf<BuildingTypes>() {
    using enum BuildingTypes;
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown"},
            {MetalMine, "MetalMine", {.wire = "metalMine", .sprite = "building.", .supportsTechLevel = true}},
            {CrystalMine, "CrystalMine", {.wire = "crystalMine", .sprite = "building.", .supportsTechLevel = true}},
            {DeuteriumSynthesizer, "DeuteriumSynthesizer",
                {.wire = "deuteriumSynthesizer", .sprite = "building.", .supportsTechLevel = true}},
            {SolarPlant, "SolarPlant", {.wire = "solarPlant", .sprite = "building.", .supportsTechLevel = true}},
            {FusionPlant, "FusionPlant", {.wire = "fusionPlant", .sprite = "building.", .supportsTechLevel = true}},
            {RoboticsFactory, "RoboticsFactory", {.wire = "roboticsFactory", .sprite = "building."}},
            {NaniteFactory, "NaniteFactory", {.wire = "naniteFactory", .sprite = "building."}},
            {Shipyard, "Shipyard", {.wire = "shipyard", .sprite = "building."}},
            {MetalStorage, "MetalStorage", {.wire = "metalStorage", .sprite = "building.", .supportsTechLevel = true}},
            {CrystalStorage, "CrystalStorage",
                {.wire = "crystalStorage", .sprite = "building.", .supportsTechLevel = true}},
            {DeuteriumStorage, "DeuteriumStorage",
                {.wire = "deuteriumStorage", .sprite = "building.", .supportsTechLevel = true}},
            {ResearchLaboratory, "ResearchLaboratory", {.wire = "researchLaboratory", .sprite = "building."}},
            {Terraformer, "Terraformer", {.wire = "terraformer", .sprite = "building.", .cannotDemolish = true}},
            {AllianceDepot, "AllianceDepot", {.wire = "allianceDepot", .sprite = "building."}},
            {RepairDock, "RepairDock",
                {.wire = "repairDock", .sprite = "building.", .cannotDemolish = true, .supportsTechLevel = true}},
            {Moonbase, "Moonbase", {.wire = "moonbase", .sprite = "building.", .cannotDemolish = true}},
            {SensorPhalanx, "SensorPhalanx", {.wire = "sensorPhalanx", .sprite = "building."}},
            {JumpGate, "JumpGate", {.wire = "jumpGate", .sprite = "building."}},
            {MissileSilo, "MissileSilo", {.wire = "missileSilo", .sprite = "building.", .supportsTechLevel = true}},

            {SleepingQuarters, "SleepingQuarters", Lifeform("lifeformTech11101")},
            {BioFarm, "BioFarm", Lifeform("lifeformTech11102")},
            {TechBuilding, "TechBuilding", Lifeform("lifeformTech11103")},
            {School, "School", Lifeform("lifeformTech11104")},
            {HighSchool, "HighSchool", Lifeform("lifeformTech11105")},
            {Refinery, "Refinery", Lifeform("lifeformTech11106")},
            {FoodSilos, "FoodSilos", Lifeform("lifeformTech11107")},
            {MineralResearch, "MineralResearch", Lifeform("lifeformTech11108")},
            {Skyscraper, "Skyscraper", Lifeform("lifeformTech11109")},
            {BioTech, "BioTech", Lifeform("lifeformTech11110")},
            {Society, "Society", Lifeform("lifeformTech11111")},
            {PlanetaryShield, "PlanetaryShield", Lifeform("lifeformTech11112")},

            {StoneCaves, "StoneCaves", Lifeform("lifeformTech12101")},
            {FineMinerals, "FineMinerals", Lifeform("lifeformTech12102")},
            {RuneTechStone, "RuneTechStone", Lifeform("lifeformTech12103")},
            {Ancientritual, "Ancientritual", Lifeform("lifeformTech12104")},
            {Fusioncircle, "Fusioncircle", Lifeform("lifeformTech12105")},
            {Smelting, "Smelting", Lifeform("lifeformTech12106")},
            {Disruptionchamber, "Disruptionchamber", Lifeform("lifeformTech12107")},
            {StoneTower, "StoneTower", Lifeform("lifeformTech12108")},
            {Crystalrefinement, "Crystalrefinement", Lifeform("lifeformTech12109")},
            {Deuteriumtuning, "Deuteriumtuning", Lifeform("lifeformTech12110")},
            {Deepmines, "Deepmines", Lifeform("lifeformTech12111")},
            {Recycle, "Recycle", Lifeform("lifeformTech12112")},

            {Industrialcomplex, "Industrialcomplex", Lifeform("lifeformTech13101")},
            {Factory, "Factory", Lifeform("lifeformTech13102")},
            {Laboratory, "Laboratory", Lifeform("lifeformTech13103")},
            {BioNetwork, "BioNetwork", Lifeform("lifeformTech13104")},
            {ImprovedNetwork, "ImprovedNetwork", Lifeform("lifeformTech13105")},
            {Cargoboost, "Cargoboost", Lifeform("lifeformTech13106")},
            {Energyconverter, "Energyconverter", Lifeform("lifeformTech13107")},
            {Industrialupgrade, "Industrialupgrade", Lifeform("lifeformTech13108")},
            {Conveyerproduction, "Conveyerproduction", Lifeform("lifeformTech13109")},
            {Deuteriumsynthesiser, "Deuteriumsynthesiser", Lifeform("lifeformTech13110")},
            {Massproduction, "Massproduction", Lifeform("lifeformTech13111")},
            {SpacedDockTech, "SpacedDockTech", Lifeform("lifeformTech13112")},

            {Alcove, "Alcove", Lifeform("lifeformTech14101")},
            {Antimattercollector, "Antimattercollector", Lifeform("lifeformTech14102")},
            {Vortexchamber, "Vortexchamber", Lifeform("lifeformTech14103")},
            {Temple, "Temple", Lifeform("lifeformTech14104")},
            {Transcendence, "Transcendence", Lifeform("lifeformTech14105")},
            {Antimatterconverter, "Antimatterconverter", Lifeform("lifeformTech14106")},
            {RapidReproduction, "RapidReproduction", Lifeform("lifeformTech14107")},
            {AdvancedAlcove, "AdvancedAlcove", Lifeform("lifeformTech14108")},
            {Natureadaptation, "Natureadaptation", Lifeform("lifeformTech14109")},
            {AdvancedTech, "AdvancedTech", Lifeform("lifeformTech14110")},
            {Civilshipproduction, "Civilshipproduction", Lifeform("lifeformTech14111")},
            {TwinMoons, "TwinMoons", Lifeform("lifeformTech14112")},
        });
    return table;
}

}  // namespace zorna
