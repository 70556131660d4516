/*
 * Builds the catalogue entries for the buildings and researches of the lifeforms from two compact
 * tables. A row pairs a name in two languages with a shared effect and, for some, a unit; Add
 * turns the rows into full technologies and derives ids, shares and prerequisites from each row's
 * place. LifeformTechnologies runs Add once for buildings and once for researches and returns both
 * in one list, which AllTechnologies joins to the other kinds. The order of the rows is therefore
 * part of the data, as no id is written out.
 */
#include <fmt/format.h>

#include <algorithm>

#include "practice/game/staticdata/Technologies.h"

namespace zorna::practice {
namespace {

/// What lifeform technologies do. The first number is the percentage that each level adds, the second a unit's name.
struct Effect {
    // Both languages go through fmt with the same two arguments, so their placeholders must agree.
    // A text may use fewer than it gets: fmt ignores the rest, and kFirstHomes uses none.
    Text Does;
    // JSON text, parsed afresh for each technology. A null marks a value that the effect alone
    // does not know; Add replaces only that of technologyId, and the others stay null in the
    // technology's Effect.
    const char* InTables;  ///< members of the level tables
    // True for effects that lessen something, such as time or fuel. The share is then a cut,
    // though it is stored as a positive number.
    bool Saves = false;
};
// This effect and the next promise no percentage and hold an empty object. They suit only rows
// without a unit, as there is no first member to put the id into.
const Effect kFirstHomes{{"Homes for the planet's people.", "Häuser für die Bewohner des Planeten."}, "{}"};
const Effect kFirstFood{{"Food for the planet's people.", "Nahrung für die Bewohner des Planeten."}, "{}"};
const Effect kHomes{
    {"Gives {} % more people a home with each level.", "Gibt {} % mehr Bewohnern ein Zuhause je Stufe."},
    R"({"resourceBonus": [{"resource": "population", "percentage": null}]})"};
const Effect kFood{{"Feeds {} % more people with each level.", "Ernährt {} % mehr Bewohner je Stufe."},
    R"({"resourceBonus": [{"resource": "food", "percentage": null}]})"};
const Effect kStores{{"Protects {} % more food with each level.", "Schützt {} % mehr Nahrung je Stufe."},
    R"({"protection": [{"resource": "food", "percentage": null}]})"};
const Effect kMetal{{"Yields {} % more metal with each level.", "Bringt {} % mehr Metall je Stufe."},
    R"({"resourceBonus": [{"resource": "metal", "percentage": null}]})"};
const Effect kCrystal{{"Yields {} % more crystal with each level.", "Bringt {} % mehr Kristall je Stufe."},
    R"({"resourceBonus": [{"resource": "crystal", "percentage": null}]})"};
const Effect kDeuterium{{"Yields {} % more deuterium with each level.", "Bringt {} % mehr Deuterium je Stufe."},
    R"({"resourceBonus": [{"resource": "deuterium", "percentage": null}]})"};
const Effect kMines{{"Every mine yields {} % more with each level.", "Jede Grube bringt {} % mehr je Stufe."},
    R"({"resourceBonus": [{"resource": "metal", "percentage": null}, {"resource": "crystal", "percentage": null},
        {"resource": "deuterium", "percentage": null}]})"};
const Effect kPower{{"Yields {} % more energy with each level.", "Bringt {} % mehr Energie je Stufe."},
    R"({"resourceBonus": [{"resource": "energy", "percentage": null}]})"};
const Effect kStudy{{"Research takes {} % less time with each level.", "Forschung dauert {} % kürzer je Stufe."},
    R"({"technologyTreeBonusPercentage": null})", true};
const Effect kBuild{{"Building takes {} % less time with each level.", "Bauen dauert {} % kürzer je Stufe."},
    R"({"buildTimeReduction": null})", true};
const Effect kYard{
    {"Ships take {} % less time to build with each level.", "Schiffe brauchen {} % weniger Bauzeit je Stufe."},
    R"({"productionBuildTimeReduction": null})", true};
// The unit's name comes first here, so the placeholders are numbered. fmt refuses a string that
// mixes {} with {0}: once one is numbered, all must be. Rows with such an effect need a unit, or
// the text has no name before its colon.
const Effect kCargo{{"{1}: holds {0} % more with each level.", "{1}: fasst {0} % mehr je Stufe."},
    R"({"baseStatBoost": [{"technologyId": null, "cargo": null}]})"};
const Effect kSpeed{{"{1}: flies {0} % faster with each level.", "{1}: fliegt {0} % schneller je Stufe."},
    R"({"baseStatBoost": [{"technologyId": null, "speed": null}]})"};
const Effect kFuel{
    {"{1}: burns {0} % less deuterium with each level.", "{1}: verbrennt {0} % weniger Deuterium je Stufe."},
    R"({"shipFuelConsumptionReduction": [{"technologyId": null, "percentage": null}]})", true};
const Effect kFight{{"{1}: {0} % stronger with each level.", "{1}: {0} % stärker je Stufe."},
    R"({"baseStatBoost": [{"technologyId": null, "armor": null, "shield": null, "weapon": null}]})"};
const Effect kVoyage{
    {"Expeditions find {} % more resources with each level.", "Expeditionen finden {} % mehr Rohstoffe je Stufe."},
    R"({"expeditionResultResourcesBoostPercentage": null})"};
const Effect kRange{{"The phalanx of the moon hears {} % farther with each level.",
                        "Die Phalanx des Mondes hört {} % weiter je Stufe."},
    R"({"phalanxRangeBonusPercentage": null})"};
const Effect kSalvage{{"Saves {} % more from wrecks with each level.", "Rettet {} % mehr aus Wracks je Stufe."},
    R"({"wrackFieldRepairPercentage": null})"};

struct Entry {
    Text Name;
    // A reference, not a copy: it must name one of the constants above, which live as long as the
    // program. An Effect written inside a row would be gone once the row has been copied into the
    // vector.
    const Effect& Gives;
    // 0 stands for no unit. Otherwise it is the id that NameOf looks up among ships and defences
    // and that goes into the effect's technologyId.
    int Unit = 0;  ///< that is meant
};
using Entries = std::vector<Entry>;

/// The buildings of all lifeforms, each with its slots in order.
std::vector<Entries> BuildingEntries() {
    // The outer place gives the lifeform, 1 to 4 as in LifeformsIn, the inner one the slot. A row
    // put in the middle shifts the ids and shares of all that follow in its list, so new ones
    // belong at the end. With 12 rows each, the ids end at 112, well below the researches at 201.
    return {
        {{{"Sleeping quarters", "Schlafhäuser"}, kFirstHomes}, {{"Bio farm", "Biohof"}, kFirstFood},
            {{"Hall of technology", "Technikhalle"}, kStudy}, {{"School", "Schule"}, kStudy},
            {{"High school", "Hochschule"}, kStudy}, {{"Refinery", "Raffinerie"}, kMetal},
            {{"Food cellars", "Speisekeller"}, kStores}, {{"Mineral institute", "Mineralinstitut"}, kCrystal},
            {{"Cloud tower", "Wolkenturm"}, kHomes}, {{"Gene garden", "Gengarten"}, kFood},
            {{"House of society", "Haus der Gesellschaft"}, kBuild}, {{"World shield", "Weltenschild"}, kFight, 407}},
        {{{"Stone caves", "Steinhöhlen"}, kFirstHomes}, {{"Crystal terraces", "Kristallterrassen"}, kFirstFood},
            {{"Singing stone", "Singender Stein"}, kStudy}, {{"Circle of elders", "Kreis der Alten"}, kStudy},
            {{"Ring of embers", "Glutring"}, kPower}, {{"Deep smelter", "Tiefenschmelze"}, kMetal},
            {{"Breaking chamber", "Bruchkammer"}, kCrystal}, {{"Stone tower", "Steinturm"}, kHomes},
            {{"Crystal grinder", "Kristallschleife"}, kCrystal}, {{"Deuterium spring", "Deuteriumquelle"}, kDeuterium},
            {{"Abyssal mine", "Abgrundgrube"}, kMines}, {{"Hall of return", "Halle der Wiederkehr"}, kSalvage}},
        {{{"Factory town", "Werkstadt"}, kFirstHomes}, {{"Assembly hall", "Montagehalle"}, kFirstFood},
            {{"Test bench", "Prüfstand"}, kStudy}, {{"Thinking web", "Denknetz"}, kStudy},
            {{"Wide web", "Weitnetz"}, kStudy}, {{"Loading arms", "Ladearme"}, kCargo, 203},
            {{"Current changer", "Stromwandler"}, kPower}, {{"Line upgrade", "Bandausbau"}, kMines},
            {{"Endless belt", "Endlosband"}, kYard}, {{"Deuterium press", "Deuteriumpresse"}, kDeuterium},
            {{"Great series", "Großserie"}, kBuild}, {{"Orbital workshop", "Orbitwerkstatt"}, kSalvage}},
        {{{"Alcove", "Nische"}, kFirstHomes}, {{"Antimatter net", "Antimateriefang"}, kFirstFood},
            {{"Vortex chamber", "Wirbelkammer"}, kStudy}, {{"Temple of calm", "Tempel der Ruhe"}, kStudy},
            {{"Spire of insight", "Spitze der Einsicht"}, kStudy}, {{"Antimatter kiln", "Antimaterieofen"}, kPower},
            {{"Nursery", "Brutgarten"}, kHomes}, {{"Great alcove", "Große Nische"}, kHomes},
            {{"Living walls", "Lebende Wände"}, kFood}, {{"Hall of patterns", "Musterhalle"}, kStudy},
            {{"Gentle yard", "Sanfte Werft"}, kYard}, {{"Twin moons", "Zwillingsmonde"}, kRange}},
    };
}

std::vector<Entries> ResearchEntries() {
    return {
        {{{"Explorer's eye", "Entdeckerblick"}, kVoyage}, {{"Deeper shafts", "Tiefere Schächte"}, kMines},
            {{"Light freight", "Leichte Fracht"}, kSpeed, 202}, {{"Quiet probes", "Leise Sonden"}, kSpeed, 210},
            {{"Closer homes", "Engere Häuser"}, kHomes}, {{"Shared notes", "Geteilte Notizen"}, kStudy},
            {{"New shores", "Neue Ufer"}, kBuild}, {{"Second shift", "Zweite Schicht"}, kMines},
            {{"Swarm drill", "Schwarmübung"}, kFight, 204}, {{"Cruiser drill", "Kreuzerübung"}, kFight, 206},
            {{"Open archives", "Offene Archive"}, kStudy}, {{"New hills", "Neue Hügel"}, kBuild},
            {{"Silent probes", "Stumme Sonden"}, kSpeed, 210}, {{"Bomber drill", "Bomberübung"}, kFight, 211},
            {{"Destroyer drill", "Zerstörerübung"}, kFight, 213}, {{"Hunter's drill", "Jagdübung"}, kFight, 215},
            {{"Council of minds", "Rat der Köpfe"}, kStudy}, {{"Star charts", "Sternkarten"}, kStudy}},
        {{{"Ore song", "Erzlied"}, kMetal}, {{"Crystal song", "Kristalllied"}, kCrystal},
            {{"Water song", "Wasserlied"}, kDeuterium}, {{"Stone holds", "Steinerne Räume"}, kCargo, 202},
            {{"Song of plenty", "Lied der Fülle"}, kMines}, {{"Heart of embers", "Herz der Glut"}, kPower},
            {{"Song of all mines", "Lied aller Gruben"}, kMines}, {{"Heavy wings", "Schwere Schwingen"}, kFight, 205},
            {{"Bound plasma", "Gebundenes Plasma"}, kStudy}, {{"Ore choir", "Erzchor"}, kMetal},
            {{"Crystal choir", "Kristallchor"}, kCrystal}, {{"Water choir", "Wasserchor"}, kDeuterium},
            {{"Patient crawlers", "Geduldige Raupen"}, kMines}, {{"Deeper silos", "Tiefere Silos"}, kFight, 401},
            {{"Ember lore", "Glutkunde"}, kStudy}, {{"Standing stones", "Stehende Steine"}, kFight, 404},
            {{"Grown armour", "Gewachsener Panzer"}, kStudy}, {{"Collector's rune", "Sammlerrune"}, kMines}},
        {{{"Cold pumps", "Kalte Pumpen"}, kDeuterium}, {{"Tuned engines", "Gestimmte Triebwerke"}, kSpeed, 203},
            {{"Lean burn", "Sparbrand"}, kFuel, 203}, {{"Depot robots", "Lagerroboter"}, kFuel, 202},
            {{"Fighter firmware", "Jägersteuerung"}, kFight, 204}, {{"Shift plan", "Schichtplan"}, kMines},
            {{"Mirror probes", "Spiegelsonden"}, kSpeed, 210}, {{"Sorting arms", "Sortierarme"}, kSalvage},
            {{"Cruiser firmware", "Kreuzersteuerung"}, kFight, 206}, {{"Return valve", "Rückgabeventil"}, kFuel, 209},
            {{"Clean current", "Reiner Strom"}, kStudy},
            {{"Battleship firmware", "Schlachtschiffsteuerung"}, kFight, 207},
            {{"Night shift", "Nachtschicht"}, kMines}, {{"Hunter firmware", "Jagdsteuerung"}, kFight, 215},
            {{"Bomber firmware", "Bombersteuerung"}, kFight, 211},
            {{"Harvest firmware", "Schnittersteuerung"}, kFight, 218},
            {{"Calibrated guns", "Geeichte Geschütze"}, kStudy},
            {{"General's protocol", "Generalsprotokoll"}, kFuel, 207}},
        {{{"Gliding", "Gleiten"}, kFuel, 203}, {{"Morning dew", "Morgentau"}, kDeuterium},
            {{"Sixth sense", "Sechster Sinn"}, kVoyage}, {{"Lost and found", "Verloren und gefunden"}, kVoyage},
            {{"Far harvest", "Ferne Ernte"}, kVoyage}, {{"Folded holds", "Gefaltete Räume"}, kCargo, 202},
            {{"Clear mind", "Klarer Geist"}, kStudy}, {{"Long ears", "Lange Ohren"}, kRange},
            {{"Bright wings", "Helle Schwingen"}, kFight, 205}, {{"Swift dream", "Schneller Traum"}, kSpeed, 219},
            {{"Rich harvest", "Reiche Ernte"}, kVoyage}, {{"Quiet growth", "Stilles Wachsen"}, kMines},
            {{"Wide mind", "Weiter Geist"}, kStudy}, {{"Great holds", "Große Räume"}, kCargo, 203},
            {{"Dark glimmer", "Dunkler Schimmer"}, kVoyage}, {{"Calm giants", "Ruhige Riesen"}, kFight, 207},
            {{"Woven shields", "Gewebte Schilde"}, kStudy}, {{"Discoverer's path", "Entdeckerpfad"}, kSpeed, 219}},
    };
}

// Finds the name of a ship or defence by its id. It gathers its own list and must not ask
// AllTechnologies, which calls LifeformTechnologies while its static list is still being built;
// entering that initialisation again is undefined behaviour.
const Text& NameOf(int unit) {
    static const Technologies units = [] {
        Technologies all = Ships();
        const Technologies defences = Defences();
        all.insert(all.end(), defences.begin(), defences.end());
        return all;
    }();
    // Static, as the function returns a reference. It serves unit 0 and ids in neither list, so
    // Add can call NameOf for every row without a check.
    static const Text none;
    const auto found = std::ranges::find(units, unit, &Technology::Id);
    return found == units.end() ? none : found->Name;
}

void Add(Technologies& all, const std::vector<Entries>& lifeforms, int firstSlot, const Technology& common) {
    for (std::size_t lifeform = 0; lifeform < lifeforms.size(); ++lifeform) {
        // The third lifeform's buildings start at 10000 + 3000 + 101 = 13101, so Loading arms in
        // slot 6 get 13106. Buildings and researches keep apart as long as no list of buildings
        // has more than 100 rows.
        int id = 10000 + 1000 * static_cast<int>(lifeform + 1) + firstSlot;
        for (const auto& [name, gives, unit] : lifeforms[lifeform]) {
            // Gives 1 to 4 percent by the id alone: 13106 % 4 is 2, so Loading arms get 3. As 1000
            // is a multiple of 4, the same slot has the same share in every lifeform.
            const int share = 1 + id % 4;
            Technology technology = common;
            technology.Id = id;
            technology.QualifiedName = "lifeformTech" + std::to_string(id);
            technology.Name = name;
            // The string is picked while the program runs, so the compiler cannot check it, and
            // fmt::runtime says so; a malformed one throws here. For Loading arms the text is the
            // name of unit 203, then ": holds 3 % more with each level."
            technology.Does = {fmt::format(fmt::runtime(gives.Does.English), share, NameOf(unit).English),
                fmt::format(fmt::runtime(gives.Does.German), share, NameOf(unit).German)};
            technology.Lifeform = static_cast<int>(lifeform + 1);
            technology.Effect = Json::parse(gives.InTables);
            // Writes into the first object of the array that is the effect's first member, so
            // {"technologyId": null, "cargo": null} gets 203. Only effects of that shape may have
            // a unit. In kMines the same line would add a technologyId to the entry for metal.
            if (unit != 0) {
                technology.Effect.begin().value()[0]["technologyId"] = unit;
            }
            technology.Share = share;
            technology.Saves = gives.Saves;
            // Research needs nothing else before, as it is chosen for a slot.
            if (id % 100 > 1 && common.Type == "lfbuilding") {
                // id % 100 is the slot: 11101 gives 1 and needs nothing, 11102 gives 2 and needs
                // 11101. The buildings thus form one chain within each lifeform.
                technology.Needs = {id - 1};
            }
            all.push_back(std::move(technology));
            ++id;
        }
    }
}

}  // namespace

Technologies LifeformTechnologies() {
    Technologies all;
    // 101 and 201 are the first slots of the two ranges, and the type decides whether Add chains
    // the rows. Members not named here keep the defaults of Technology.
    Add(all, BuildingEntries(), 101, {.Page = "lfbuildings", .Type = "lfbuilding"});
    Add(all, ResearchEntries(), 201, {.Page = "lfresearch", .Type = "lfresearch"});
    return all;
}

}  // namespace zorna::practice
