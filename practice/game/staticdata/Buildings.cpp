/*
 * Builds the table of all buildings, with names and descriptions in English and German. Each row
 * is filled by position, and what the rows have in common, their type, is added in a loop
 * afterwards. Every call makes a new table that belongs to the caller.
 */
#include "practice/game/staticdata/Technologies.h"

namespace zorna::practice {

// A row holds the id, the key, the name, the description, a list of numbers, the group and, where
// needed, the places. Within the list, 14, 15, 21 and 41 are the ids of other rows: the shipyard
// names 14, the robotics factory, and the missile silo names 21, the shipyard. Whoever changes one
// of these ids has to change the lists that name it, as nothing here checks them.
Technologies Buildings() {
    // For rows that name both places. A row that ends before this field, such as the metal mine,
    // keeps the default of Technology.
    const std::vector<std::string> everywhere{"planet", "moon"};
    const std::vector<std::string> moon{"moon"};
    // Values are matched to fields by their order alone. The empty braces between the group and
    // the places stand for a field that no building sets; without them the places would land in
    // that field.
    Technologies buildings{
        {1, "metalMine", {"Metal mine", "Metallgrube"},
            {"Brings up metal, of which everything else is made.", "Fördert Metall, aus dem alles andere besteht."}, {},
            "Supplies"},
        {2, "crystalMine", {"Crystal mine", "Kristallgrube"},
            {"Breaks crystal for circuits and optics.", "Bricht Kristall für Schaltkreise und Linsen."}, {},
            "Supplies"},
        {3, "deuteriumSynthesizer", {"Deuterium synthesizer", "Deuteriumwerk"},
            {"Draws the fuel of all ships out of sea water.", "Gewinnt den Treibstoff aller Schiffe aus Meerwasser."},
            {}, "Supplies"},
        {4, "solarPlant", {"Solar plant", "Sonnenfeld"},
            {"Turns daylight into the power that the mines need.", "Macht aus Tageslicht den Strom für die Gruben."},
            {}, "Supplies"},
        {12, "fusionPlant", {"Fusion plant", "Fusionsofen"},
            {"Burns deuterium when the sun is not enough.", "Verbrennt Deuterium, wenn die Sonne nicht reicht."}, {113},
            "Supplies"},
        {14, "roboticsFactory", {"Robotics factory", "Roboterwerkstatt"},
            {"Its helpers shorten every building site.", "Ihre Helfer verkürzen jede Baustelle."}, {}, "Facilities", {},
            everywhere},
        {15, "naniteFactory", {"Nanite factory", "Nanitenschmiede"},
            {"Machines as small as dust halve the time of all work.",
                "Maschinen, klein wie Staub, halbieren die Zeit jeder Arbeit."},
            {14, 108}, "Facilities"},
        {21, "shipyard", {"Shipyard", "Werft"},
            {"Builds ships and everything that defends a planet.", "Baut Schiffe und alles, was Planeten verteidigt."},
            {14}, "Facilities", {}, everywhere},
        {22, "metalStorage", {"Metal storage", "Metallhalle"},
            {"Keeps more metal before the mine has to stop.", "Fasst mehr Metall, ehe die Grube stillsteht."}, {},
            "Supplies", {}, everywhere},
        {23, "crystalStorage", {"Crystal storage", "Kristallkammer"},
            {"Keeps more crystal, dry and in the dark.", "Fasst mehr Kristall, trocken und dunkel."}, {}, "Supplies",
            {}, everywhere},
        {24, "deuteriumStorage", {"Deuterium storage", "Deuteriumkessel"},
            {"Keeps more deuterium under pressure.", "Fasst mehr Deuterium unter Druck."}, {}, "Supplies", {},
            everywhere},
        {31, "researchLaboratory", {"Research laboratory", "Forschungshaus"},
            {"Here every new technology begins.", "Hier beginnt jede neue Technik."}, {}, "Facilities"},
        {33, "terraformer", {"Terraformer", "Landformer"},
            {"Makes dead ground ready to be built on.", "Macht totes Land bebaubar."}, {15}, "Facilities"},
        {34, "allianceDepot", {"Alliance depot", "Bündnislager"},
            {"Refuels friends who hold their ships in your orbit.", "Betankt Freunde, die in deinem Orbit wachen."}, {},
            "Facilities"},
        {36, "repairDock", {"Repair dock", "Reparaturdock"},
            {"Floats above the planet and mends ships lost in battle.",
                "Schwebt über dem Planeten und flickt Schiffe nach der Schlacht."},
            {21}, "Facilities"},
        {41, "moonbase", {"Moonbase", "Mondsiedlung"},
            {"Air, warmth and room to build on a moon.", "Luft, Wärme und Bauplatz auf dem Mond."}, {}, "Facilities",
            {}, moon},
        {42, "sensorPhalanx", {"Sensor phalanx", "Sensorphalanx"},
            {"Hears fleets that move in the systems around.", "Hört Flotten in den Systemen ringsum."}, {41},
            "Facilities", {}, moon},
        {43, "jumpGate", {"Jump gate", "Sprungtor"},
            {"Sends a fleet to another gate in no time.", "Schickt eine Flotte ohne Flugzeit zu einem anderen Tor."},
            {41, 114}, "Facilities", {}, moon},
        {44, "missileSilo", {"Missile silo", "Raketenschacht"},
            {"Stores missiles, ready to launch.", "Lagert startbereite Raketen."}, {21}, "Facilities"},
    };
    // Goes by reference, as a copy would lose the change. A row added above gets its type here and
    // need not name it.
    for (Technology& building : buildings) {
        building.Type = "building";
    }
    return buildings;
}

}  // namespace zorna::practice
