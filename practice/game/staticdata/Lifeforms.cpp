#include <fmt/format.h>

#include "practice/game/staticdata/Technologies.h"

namespace zorna::practice {
namespace {

/// What lifeform technologies do. The number is the share that each level adds.
struct Effect {
    Text Does;
    const char* InTables;  ///< members of the level tables
};
const Effect kHomes{{"Gives {} % more people a home.", "Gibt {} % mehr Bewohnern ein Zuhause."},
    R"({"storageCapacityBonus": [{"resource": "population", "amount": null}]})"};
const Effect kFood{{"Feeds {} % more people.", "Ernährt {} % mehr Bewohner."},
    R"({"resourceBonus": [{"resource": "food", "percentage": null}]})"};
const Effect kStores{{"Protects {} % more food.", "Schützt {} % mehr Nahrung."},
    R"({"protection": [{"resource": "food", "percentage": null}]})"};
const Effect kMetal{{"Yields {} % more metal.", "Bringt {} % mehr Metall."},
    R"({"resourceBonus": [{"resource": "metal", "percentage": null}]})"};
const Effect kCrystal{{"Yields {} % more crystal.", "Bringt {} % mehr Kristall."},
    R"({"resourceBonus": [{"resource": "crystal", "percentage": null}]})"};
const Effect kDeuterium{{"Yields {} % more deuterium.", "Bringt {} % mehr Deuterium."},
    R"({"resourceBonus": [{"resource": "deuterium", "percentage": null}]})"};
const Effect kMines{{"Every mine yields {} % more.", "Jede Grube bringt {} % mehr."},
    R"({"resourceBonus": [{"resource": "metal", "percentage": null}, {"resource": "crystal", "percentage": null},
        {"resource": "deuterium", "percentage": null}]})"};
const Effect kPower{{"Yields {} % more energy.", "Bringt {} % mehr Energie."},
    R"({"resourceBonus": [{"resource": "energy", "percentage": null}]})"};
const Effect kStudy{
    {"Research takes {} % less time.", "Forschung dauert {} % kürzer."}, R"({"technologyTreeBonusPercentage": null})"};
const Effect kBuild{{"Building takes {} % less time.", "Bauen dauert {} % kürzer."}, R"({"buildTimeReduction": null})"};
const Effect kYard{
    {"Ships are built {} % faster.", "Schiffe entstehen {} % schneller."}, R"({"productionBuildTimeReduction": null})"};
const Effect kCargo{{"Cargo ships hold {} % more.", "Frachter fassen {} % mehr."},
    R"({"baseStatBoost": [{"technologyId": 203, "cargo": null}]})"};
const Effect kSpeed{{"Ships fly {} % faster.", "Schiffe fliegen {} % schneller."},
    R"({"baseStatBoost": [{"technologyId": 203, "speed": null}]})"};
const Effect kFuel{{"Ships burn {} % less deuterium.", "Schiffe verbrennen {} % weniger Deuterium."},
    R"({"shipFuelConsumptionReduction": [{"technologyId": 203, "percentage": null}]})"};
const Effect kSpies{
    {"Probes see {} % more.", "Sonden sehen {} % mehr."}, R"({"expeditionFlightSpeedBonusPercentage": null})"};
const Effect kFight{{"These ships fight {} % better.", "Diese Schiffe kämpfen {} % besser."},
    R"({"baseStatBoost": [{"technologyId": 206, "armor": null, "shield": null, "weapon": null}]})"};
const Effect kGuard{{"Defences hold {} % longer.", "Verteidigungen halten {} % länger."},
    R"({"baseStatBoost": [{"technologyId": 404, "armor": null, "shield": null}]})"};
const Effect kVoyage{{"Expeditions bring home {} % more.", "Expeditionen bringen {} % mehr heim."},
    R"({"expeditionResultResourcesBoostPercentage": null})"};
const Effect kSafe{{"Expeditions lose {} % fewer ships.", "Expeditionen verlieren {} % weniger Schiffe."},
    R"({"expeditionFleetLostReductionPercentage": null})"};
const Effect kRange{
    {"Hears {} % farther into space.", "Hört {} % weiter ins All."}, R"({"phalanxRangeBonusPercentage": null})"};
const Effect kClass{{"The gifts of your class grow by {} %.", "Die Gaben deiner Klasse wachsen um {} %."},
    R"({"characterClassBonus": [{"characterClassId": 1, "percentage": null}]})"};
const Effect kSalvage{
    {"Saves {} % more from wrecks.", "Rettet {} % mehr aus Wracks."}, R"({"wrackFieldRepairPercentage": null})"};

struct Entry {
    Text Name;
    const Effect& Gives;
};
using Entries = std::vector<Entry>;

/// The buildings of all lifeforms, each with its slots in order.
std::vector<Entries> BuildingEntries() {
    return {
        {{{"Sleeping quarters", "Schlafhäuser"}, kHomes}, {{"Bio farm", "Biohof"}, kFood},
            {{"Hall of technology", "Technikhalle"}, kStudy}, {{"School", "Schule"}, kStudy},
            {{"High school", "Hochschule"}, kStudy}, {{"Refinery", "Raffinerie"}, kMetal},
            {{"Food cellars", "Speisekeller"}, kStores}, {{"Mineral institute", "Mineralinstitut"}, kCrystal},
            {{"Cloud tower", "Wolkenturm"}, kHomes}, {{"Gene garden", "Gengarten"}, kFood},
            {{"House of society", "Haus der Gesellschaft"}, kClass}, {{"World shield", "Weltenschild"}, kGuard}},
        {{{"Stone caves", "Steinhöhlen"}, kHomes}, {{"Crystal terraces", "Kristallterrassen"}, kFood},
            {{"Singing stone", "Singender Stein"}, kStudy}, {{"Circle of elders", "Kreis der Alten"}, kStudy},
            {{"Ring of embers", "Glutring"}, kPower}, {{"Deep smelter", "Tiefenschmelze"}, kMetal},
            {{"Breaking chamber", "Bruchkammer"}, kCrystal}, {{"Stone tower", "Steinturm"}, kHomes},
            {{"Crystal grinder", "Kristallschleife"}, kCrystal}, {{"Deuterium spring", "Deuteriumquelle"}, kDeuterium},
            {{"Abyssal mine", "Abgrundgrube"}, kMines}, {{"Hall of return", "Halle der Wiederkehr"}, kSalvage}},
        {{{"Factory town", "Werkstadt"}, kHomes}, {{"Assembly hall", "Montagehalle"}, kFood},
            {{"Test bench", "Prüfstand"}, kStudy}, {{"Thinking web", "Denknetz"}, kStudy},
            {{"Wide web", "Weitnetz"}, kStudy}, {{"Loading arms", "Ladearme"}, kCargo},
            {{"Current changer", "Stromwandler"}, kPower}, {{"Line upgrade", "Bandausbau"}, kMines},
            {{"Endless belt", "Endlosband"}, kYard}, {{"Deuterium press", "Deuteriumpresse"}, kDeuterium},
            {{"Great series", "Großserie"}, kBuild}, {{"Orbital workshop", "Orbitwerkstatt"}, kSalvage}},
        {{{"Alcove", "Nische"}, kHomes}, {{"Antimatter net", "Antimateriefang"}, kFood},
            {{"Vortex chamber", "Wirbelkammer"}, kStudy}, {{"Temple of calm", "Tempel der Ruhe"}, kStudy},
            {{"Spire of insight", "Spitze der Einsicht"}, kClass}, {{"Antimatter kiln", "Antimaterieofen"}, kPower},
            {{"Nursery", "Brutgarten"}, kHomes}, {{"Great alcove", "Große Nische"}, kHomes},
            {{"Living walls", "Lebende Wände"}, kFood}, {{"Hall of patterns", "Musterhalle"}, kStudy},
            {{"Gentle yard", "Sanfte Werft"}, kYard}, {{"Twin moons", "Zwillingsmonde"}, kRange}},
    };
}

std::vector<Entries> ResearchEntries() {
    return {
        {{{"Explorer's eye", "Entdeckerblick"}, kVoyage}, {{"Deeper shafts", "Tiefere Schächte"}, kMines},
            {{"Light freight", "Leichte Fracht"}, kSpeed}, {{"Quiet probes", "Leise Sonden"}, kSpies},
            {{"Closer homes", "Engere Häuser"}, kHomes}, {{"Shared notes", "Geteilte Notizen"}, kStudy},
            {{"New shores", "Neue Ufer"}, kBuild}, {{"Second shift", "Zweite Schicht"}, kMines},
            {{"Swarm drill", "Schwarmübung"}, kFight}, {{"Cruiser drill", "Kreuzerübung"}, kFight},
            {{"Open archives", "Offene Archive"}, kStudy}, {{"New hills", "Neue Hügel"}, kBuild},
            {{"Silent probes", "Stumme Sonden"}, kSpies}, {{"Bomber drill", "Bomberübung"}, kFight},
            {{"Destroyer drill", "Zerstörerübung"}, kFight}, {{"Hunter's drill", "Jagdübung"}, kFight},
            {{"Council of minds", "Rat der Köpfe"}, kStudy}, {{"Star charts", "Sternkarten"}, kStudy}},
        {{{"Ore song", "Erzlied"}, kMetal}, {{"Crystal song", "Kristalllied"}, kCrystal},
            {{"Water song", "Wasserlied"}, kDeuterium}, {{"Stone holds", "Steinerne Räume"}, kCargo},
            {{"Song of plenty", "Lied der Fülle"}, kMines}, {{"Heart of embers", "Herz der Glut"}, kPower},
            {{"Song of all mines", "Lied aller Gruben"}, kMines}, {{"Heavy wings", "Schwere Schwingen"}, kFight},
            {{"Bound plasma", "Gebundenes Plasma"}, kStudy}, {{"Ore choir", "Erzchor"}, kMetal},
            {{"Crystal choir", "Kristallchor"}, kCrystal}, {{"Water choir", "Wasserchor"}, kDeuterium},
            {{"Patient crawlers", "Geduldige Raupen"}, kMines}, {{"Deeper silos", "Tiefere Silos"}, kGuard},
            {{"Ember lore", "Glutkunde"}, kStudy}, {{"Standing stones", "Stehende Steine"}, kGuard},
            {{"Grown armour", "Gewachsener Panzer"}, kStudy}, {{"Collector's rune", "Sammlerrune"}, kClass}},
        {{{"Cold pumps", "Kalte Pumpen"}, kDeuterium}, {{"Tuned engines", "Gestimmte Triebwerke"}, kSpeed},
            {{"Lean burn", "Sparbrand"}, kFuel}, {{"Depot robots", "Lagerroboter"}, kFuel},
            {{"Fighter firmware", "Jägersteuerung"}, kFight}, {{"Shift plan", "Schichtplan"}, kMines},
            {{"Mirror probes", "Spiegelsonden"}, kSpies}, {{"Sorting arms", "Sortierarme"}, kSalvage},
            {{"Cruiser firmware", "Kreuzersteuerung"}, kFight}, {{"Return valve", "Rückgabeventil"}, kFuel},
            {{"Clean current", "Reiner Strom"}, kStudy}, {{"Battleship firmware", "Schlachtschiffsteuerung"}, kFight},
            {{"Night shift", "Nachtschicht"}, kMines}, {{"Hunter firmware", "Jagdsteuerung"}, kFight},
            {{"Bomber firmware", "Bombersteuerung"}, kFight}, {{"Harvest firmware", "Schnittersteuerung"}, kFight},
            {{"Calibrated guns", "Geeichte Geschütze"}, kStudy}, {{"General's protocol", "Generalsprotokoll"}, kClass}},
        {{{"Gliding", "Gleiten"}, kFuel}, {{"Morning dew", "Morgentau"}, kDeuterium},
            {{"Sixth sense", "Sechster Sinn"}, kSafe}, {{"Lost and found", "Verloren und gefunden"}, kVoyage},
            {{"Far harvest", "Ferne Ernte"}, kVoyage}, {{"Folded holds", "Gefaltete Räume"}, kCargo},
            {{"Clear mind", "Klarer Geist"}, kStudy}, {{"Long ears", "Lange Ohren"}, kRange},
            {{"Bright wings", "Helle Schwingen"}, kFight}, {{"Swift dream", "Schneller Traum"}, kSpeed},
            {{"Rich harvest", "Reiche Ernte"}, kVoyage}, {{"Quiet growth", "Stilles Wachsen"}, kMines},
            {{"Wide mind", "Weiter Geist"}, kStudy}, {{"Great holds", "Große Räume"}, kCargo},
            {{"Dark glimmer", "Dunkler Schimmer"}, kVoyage}, {{"Calm giants", "Ruhige Riesen"}, kFight},
            {{"Woven shields", "Gewebte Schilde"}, kStudy}, {{"Discoverer's path", "Entdeckerpfad"}, kClass}},
    };
}

void Add(Technologies& all, const std::vector<Entries>& lifeforms, int firstSlot, const Technology& common) {
    for (std::size_t lifeform = 0; lifeform < lifeforms.size(); ++lifeform) {
        int id = 10000 + 1000 * static_cast<int>(lifeform + 1) + firstSlot;
        for (const auto& [name, gives] : lifeforms[lifeform]) {
            const int share = 1 + id % 4;
            Technology technology = common;
            technology.Id = id;
            technology.QualifiedName = "lifeformTech" + std::to_string(id);
            technology.Name = name;
            technology.Does = {fmt::format(fmt::runtime(gives.Does.English), share),
                fmt::format(fmt::runtime(gives.Does.German), share)};
            technology.Lifeform = static_cast<int>(lifeform + 1);
            technology.Effect = Json::parse(gives.InTables);
            technology.Share = share;
            // Research needs nothing else before, as it is chosen for a slot.
            if (id % 100 > 1 && common.Type == "lfbuilding") {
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
    Add(all, BuildingEntries(), 101, {.Page = "lfbuildings", .Type = "lfbuilding"});
    Add(all, ResearchEntries(), 201, {.Page = "lfresearch", .Type = "lfresearch"});
    return all;
}

}  // namespace zorna::practice
