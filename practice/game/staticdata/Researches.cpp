/*
 * Lists the researches that belong to no lifeform, with their texts, prerequisites and group, and
 * hands them out by value for AllTechnologies to join to the rest. The table holds what differs
 * from row to row; a loop then sets the type and page that all have in common. A row names only
 * its direct prerequisites, so longer chains arise by following the ids from row to row.
 */
#include "practice/game/staticdata/Technologies.h"

namespace zorna::practice {

Technologies Researches() {
    // One list for each group, copied into its rows, so that a group has a single spelling
    // throughout. ToJson sends these lists as subTypes.
    const std::vector<std::string> basic{"Basic"};
    const std::vector<std::string> advanced{"Advanced"};
    const std::vector<std::string> drive{"Drive"};
    const std::vector<std::string> combat{"Combat"};
    // The list of numbers in a row holds the ids it needs, and their order counts: Prerequisites
    // takes the level from the place. 31 comes first in every row and gets NeededLevel(0); a
    // research after it gets NeededLevel(1). The longest chain runs from 199 to 122, 121, 120 and
    // 113, each naming only the next.
    Technologies researches{
        {113, "energyTechnology", {"Energy technology", "Energielehre"},
            {"The ground on which most other research stands.", "Der Grund, auf dem fast alle Forschung steht."}, {31},
            {}, basic},
        {120, "laserTechnology", {"Laser technology", "Lasertechnik"},
            {"Bundles light until it cuts steel.", "Bündelt Licht, bis es Stahl schneidet."}, {31, 113}, {}, basic},
        {121, "ionTechnology", {"Ion technology", "Ionentechnik"},
            {"Charged rays that blind electronics.", "Geladene Strahlen, die Elektronik blenden."}, {31, 120}, {},
            basic},
        {114, "hyperspaceTechnology", {"Hyperspace technology", "Hyperraumlehre"},
            {"Finds ways that are shorter than straight ones.", "Findet Wege, die kürzer sind als gerade."}, {31, 113},
            {}, basic},
        {122, "plasmaTechnology", {"Plasma technology", "Plasmatechnik"},
            {"Tames matter that is as hot as a star.", "Zähmt Materie, heiß wie ein Stern."}, {31, 121}, {}, basic},
        {106, "espionageTechnology", {"Espionage technology", "Spionagetechnik"},
            {"See more of others and show less of yourself.", "Sieh mehr von anderen und zeige weniger von dir."}, {31},
            {}, advanced},
        {108, "computerTechnology", {"Computer technology", "Rechentechnik"},
            {"Each level lets one more fleet be under way.", "Jede Stufe lässt eine Flotte mehr unterwegs sein."}, {31},
            {}, advanced},
        {124, "astrophysicsTechnology", {"Astrophysics", "Astrophysik"},
            {"Opens far worlds to settlers and expeditions.", "Öffnet ferne Welten für Siedler und Expeditionen."},
            {31, 106}, {}, advanced},
        {123, "researchNetworkTechnology", {"Research network", "Forschungsverbund"},
            {"Lets the laboratories of several planets work as one.",
                "Lässt die Forschungshäuser mehrerer Planeten gemeinsam arbeiten."},
            {31, 108}, {}, advanced},
        {199, "gravitonTechnology", {"Graviton technology", "Gravitonenlehre"},
            {"Commands gravity, for one moment of unheard-of power.",
                "Gebietet der Schwerkraft, für einen Augenblick ungeheurer Kraft."},
            {31, 122}, {}, advanced},
        {115, "combustionDriveTechnology", {"Combustion drive", "Brennantrieb"},
            {"The oldest way into space, and still the cheapest.",
                "Der älteste Weg ins All und noch immer der billigste."},
            {31}, {}, drive},
        {117, "impulseDriveTechnology", {"Impulse drive", "Impulsantrieb"},
            {"Steady thrust for ships of middle size.", "Stetiger Schub für mittelgroße Schiffe."}, {31, 115}, {},
            drive},
        {118, "hyperspaceDriveTechnology", {"Hyperspace drive", "Hyperraumantrieb"},
            {"Carries the largest ships across the galaxy.", "Trägt die größten Schiffe durch die Galaxie."}, {31, 114},
            {}, drive},
        {109, "weaponsTechnology", {"Weapons technology", "Waffenlehre"},
            {"Every gun hits harder.", "Jedes Geschütz trifft härter."}, {31}, {}, combat},
        {110, "shieldingTechnology", {"Shielding technology", "Schildlehre"},
            {"Every shield holds longer.", "Jeder Schild hält länger."}, {31, 113}, {}, combat},
        {111, "armorTechnology", {"Armour technology", "Panzerlehre"},
            {"Every hull bears more.", "Jeder Rumpf erträgt mehr."}, {31}, {}, combat},
    };
    // Goes by reference, as changes to a copy would be lost. The type must be spelled just like
    // the key in the texts of Story, which throws for an unknown one. The page is a separate
    // string, with a capital letter, and goes out as the only item of buildPages.
    for (Technology& research : researches) {
        research.Type = "research";
        research.Page = "Research";
    }
    return researches;
}

}  // namespace zorna::practice
