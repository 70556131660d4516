/*
 * Builds the table of all kinds of research, which gives each its name, wire text and sprite text.
 * Two families share the one enum: sixteen ordinary technologies, whose rows are written out, and
 * four groups of eighteen lifeform researches, whose rows get their attributes from a small
 * helper. The helper fills in what the lifeform rows have in common, so that a row states only its
 * member, name and wire text. The table is built on the first call of TableOf and the same object
 * is returned after that.
 */
#include "core/enums/ResearchTypes.h"

#include "core/enums/EnumTable.h"

namespace zorna {
namespace {

// Gives the attributes that all lifeform researches share, with the wire text as the only
// difference: Lifeform("lifeformTech11201") yields that text, the sprite "lifeformresearch." and
// tech level support. A change here therefore reaches all 72 lifeform rows at once. The callers
// pass string literals, whose characters last as long as the program; a view into a temporary
// string could dangle if the attributes keep it. The sprite text ends in a dot and is the same for
// the whole family, so it does not tell one research from another.
EnumAttributes Lifeform(std::string_view wire) {
    return {.wire = wire, .sprite = "lifeformresearch.", .supportsTechLevel = true};
}

}  // namespace

// Names must be compared with regard to case. Five pairs differ in nothing else: EnergyTechnology
// and Energytechnology, PlasmaTechnology and Plasmatechnology, ShieldingTechnology and
// Shieldingtechnology, LightFightercombatbonus and Lightfightercombatbonus,
// HeavyFightercombatbonus and Heavyfightercombatbonus. They are different researches with
// different wire texts, such as energyTechnology and lifeformTech13211, so a slip in one letter
// still compiles and picks the wrong one.
template <>
const EnumTable& TableOf<ResearchTypes>() {
    using enum ResearchTypes;
    // For the ordinary technologies the wire text is the member's name with a small first letter,
    // as in LaserTechnology and laserTechnology. For lifeform researches it cannot be worked out
    // from the name; the numbers run without gaps from 11201 to 11218, 12201 to 12218, 13201 to
    // 13218 and 14201 to 14218, which helps to spot a row that is left out or doubled. Among the
    // ordinary technologies AstrophysicsTechnology alone sets supportsTechLevel, so that flag does
    // not separate the two families.
    static const EnumTable table(Unknown,
        {
            {Unknown, "Unknown"},
            {EnergyTechnology, "EnergyTechnology", {.wire = "energyTechnology", .sprite = "research."}},
            {LaserTechnology, "LaserTechnology", {.wire = "laserTechnology", .sprite = "research."}},
            {IonTechnology, "IonTechnology", {.wire = "ionTechnology", .sprite = "research."}},
            {HyperspaceTechnology, "HyperspaceTechnology", {.wire = "hyperspaceTechnology", .sprite = "research."}},
            {PlasmaTechnology, "PlasmaTechnology", {.wire = "plasmaTechnology", .sprite = "research."}},
            {EspionageTechnology, "EspionageTechnology", {.wire = "espionageTechnology", .sprite = "research."}},
            {ComputerTechnology, "ComputerTechnology", {.wire = "computerTechnology", .sprite = "research."}},
            {AstrophysicsTechnology, "AstrophysicsTechnology",
                {.wire = "astrophysicsTechnology", .sprite = "research.", .supportsTechLevel = true}},
            {ResearchNetworkTechnology, "ResearchNetworkTechnology",
                {.wire = "researchNetworkTechnology", .sprite = "research."}},
            {GravitonTechnology, "GravitonTechnology", {.wire = "gravitonTechnology", .sprite = "research."}},
            {CombustionDriveTechnology, "CombustionDriveTechnology",
                {.wire = "combustionDriveTechnology", .sprite = "research."}},
            {ImpulseDriveTechnology, "ImpulseDriveTechnology",
                {.wire = "impulseDriveTechnology", .sprite = "research."}},
            {HyperspaceDriveTechnology, "HyperspaceDriveTechnology",
                {.wire = "hyperspaceDriveTechnology", .sprite = "research."}},
            {WeaponsTechnology, "WeaponsTechnology", {.wire = "weaponsTechnology", .sprite = "research."}},
            {ShieldingTechnology, "ShieldingTechnology", {.wire = "shieldingTechnology", .sprite = "research."}},
            {ArmorTechnology, "ArmorTechnology", {.wire = "armorTechnology", .sprite = "research."}},

            {Discoverer, "Discoverer", Lifeform("lifeformTech11201")},
            {HumanProductionboostI, "HumanProductionboostI", Lifeform("lifeformTech11202")},
            {Civilshipflightspeed, "Civilshipflightspeed", Lifeform("lifeformTech11203")},
            {EspionagetechI, "EspionagetechI", Lifeform("lifeformTech11204")},
            {Dencapacity, "Dencapacity", Lifeform("lifeformTech11205")},
            {ResearchspeedI, "ResearchspeedI", Lifeform("lifeformTech11206")},
            {TerraformerI, "TerraformerI", Lifeform("lifeformTech11207")},
            {HumanProductionboostII, "HumanProductionboostII", Lifeform("lifeformTech11208")},
            {LightFightercombatbonus, "LightFightercombatbonus", Lifeform("lifeformTech11209")},
            {HumanCruisercombatbonus, "HumanCruisercombatbonus", Lifeform("lifeformTech11210")},
            {ResearchspeedII, "ResearchspeedII", Lifeform("lifeformTech11211")},
            {TerraformerII, "TerraformerII", Lifeform("lifeformTech11212")},
            {EspionagetechII, "EspionagetechII", Lifeform("lifeformTech11213")},
            {HumanBombercombatbonus, "HumanBombercombatbonus", Lifeform("lifeformTech11214")},
            {Destroyercombatbonus, "Destroyercombatbonus", Lifeform("lifeformTech11215")},
            {HumanBattlecruisercombatbonus, "HumanBattlecruisercombatbonus", Lifeform("lifeformTech11216")},
            {ResearchspeedIII, "ResearchspeedIII", Lifeform("lifeformTech11217")},
            {Astrophysicsresearchspeed, "Astrophysicsresearchspeed", Lifeform("lifeformTech11218")},

            {MetalboostI, "MetalboostI", Lifeform("lifeformTech12201")},
            {CrystalboostI, "CrystalboostI", Lifeform("lifeformTech12202")},
            {LithariDeuteriumboostI, "LithariDeuteriumboostI", Lifeform("lifeformTech12203")},
            {LithariCivilShipCargo, "LithariCivilShipCargo", Lifeform("lifeformTech12204")},
            {LithariProductionboostI, "LithariProductionboostI", Lifeform("lifeformTech12205")},
            {Energyproduction, "Energyproduction", Lifeform("lifeformTech12206")},
            {LithariProductionboostII, "LithariProductionboostII", Lifeform("lifeformTech12207")},
            {HeavyFightercombatbonus, "HeavyFightercombatbonus", Lifeform("lifeformTech12208")},
            {Plasmatechnology, "Plasmatechnology", Lifeform("lifeformTech12209")},
            {MetalboostII, "MetalboostII", Lifeform("lifeformTech12210")},
            {CrystalboostII, "CrystalboostII", Lifeform("lifeformTech12211")},
            {DeuteriumboostII, "DeuteriumboostII", Lifeform("lifeformTech12212")},
            {ImprovedCrawler, "ImprovedCrawler", Lifeform("lifeformTech12213")},
            {Missilesilolevel, "Missilesilolevel", Lifeform("lifeformTech12214")},
            {Energytechnologybonus, "Energytechnologybonus", Lifeform("lifeformTech12215")},
            {Defensebonus, "Defensebonus", Lifeform("lifeformTech12216")},
            {Armourtechnology, "Armourtechnology", Lifeform("lifeformTech12217")},
            {ClassCollectorbonus, "ClassCollectorbonus", Lifeform("lifeformTech12218")},

            {MechasDeuteriumboostI, "MechasDeuteriumboostI", Lifeform("lifeformTech13201")},
            {ShipflightspeedI, "ShipflightspeedI", Lifeform("lifeformTech13202")},
            {MechasShipfuelreduction, "MechasShipfuelreduction", Lifeform("lifeformTech13203")},
            {AllianceDepot, "AllianceDepot", Lifeform("lifeformTech13204")},
            {Lightfightercombatbonus, "Lightfightercombatbonus", Lifeform("lifeformTech13205")},
            {ProductionboostI, "ProductionboostI", Lifeform("lifeformTech13206")},
            {EspionageTechbonus, "EspionageTechbonus", Lifeform("lifeformTech13207")},
            {Recyclertech, "Recyclertech", Lifeform("lifeformTech13208")},
            {Cruisercombatbonus, "Cruisercombatbonus", Lifeform("lifeformTech13209")},
            {Recallresourcereturn, "Recallresourcereturn", Lifeform("lifeformTech13210")},
            {Energytechnology, "Energytechnology", Lifeform("lifeformTech13211")},
            {MechasBattleshipcombatbonus, "MechasBattleshipcombatbonus", Lifeform("lifeformTech13212")},
            {MechasProductionboostII, "MechasProductionboostII", Lifeform("lifeformTech13213")},
            {Battlecruisercombatbonus, "Battlecruisercombatbonus", Lifeform("lifeformTech13214")},
            {Bombercombatbonus, "Bombercombatbonus", Lifeform("lifeformTech13215")},
            {Reapercombatbonus, "Reapercombatbonus", Lifeform("lifeformTech13216")},
            {Weapontechnology, "Weapontechnology", Lifeform("lifeformTech13217")},
            {ClassGeneralbonus, "ClassGeneralbonus", Lifeform("lifeformTech13218")},

            {OstaviShipfuelreduction, "OstaviShipfuelreduction", Lifeform("lifeformTech14201")},
            {OstaviDeuteriumboostI, "OstaviDeuteriumboostI", Lifeform("lifeformTech14202")},
            {Expeditionlossreduction, "Expeditionlossreduction", Lifeform("lifeformTech14203")},
            {Expeditionshipgain, "Expeditionshipgain", Lifeform("lifeformTech14204")},
            {ExpeditionresourcesI, "ExpeditionresourcesI", Lifeform("lifeformTech14205")},
            {OstaviCivilShipCargo, "OstaviCivilShipCargo", Lifeform("lifeformTech14206")},
            {ResearchI, "ResearchI", Lifeform("lifeformTech14207")},
            {Phalanxrange, "Phalanxrange", Lifeform("lifeformTech14208")},
            {Heavyfightercombatbonus, "Heavyfightercombatbonus", Lifeform("lifeformTech14209")},
            {Expeditionspeed, "Expeditionspeed", Lifeform("lifeformTech14210")},
            {ExpeditionresourcesII, "ExpeditionresourcesII", Lifeform("lifeformTech14211")},
            {OstaviProductionboostII, "OstaviProductionboostII", Lifeform("lifeformTech14212")},
            {ResearchII, "ResearchII", Lifeform("lifeformTech14213")},
            {LargeCargobonus, "LargeCargobonus", Lifeform("lifeformTech14214")},
            {ExpeditionDarkMatter, "ExpeditionDarkMatter", Lifeform("lifeformTech14215")},
            {OstaviBattleshipcombatbonus, "OstaviBattleshipcombatbonus", Lifeform("lifeformTech14216")},
            {Shieldingtechnology, "Shieldingtechnology", Lifeform("lifeformTech14217")},
            {ClassExplorerbonus, "ClassExplorerbonus", Lifeform("lifeformTech14218")},
        });
    // Callers get a reference to the one shared table, not a copy of its 89 rows, and may keep it
    // until the program shuts down.
    return table;
}

}  // namespace zorna
