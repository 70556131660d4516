#include "practice/game/staticdata/Sets.h"
#include "practice/game/staticdata/Text.h"

namespace zorna::practice {
namespace {

struct Named {
    int Id;
    Text Name;
};

Json Listed(const std::vector<Named>& all, const std::string& locale, const char* idKey) {
    Json listed = Json::array();
    for (const auto& [id, name] : all) {
        listed.push_back({{idKey, id}, {"name", name.In(locale)}});
    }
    return listed;
}

}  // namespace

Json DefaultSettings() {
    return {
        {"general", {{"darkMatterBonus", 8000}, {"speedfactor", 4}, {"speedfactorResearch", 6}}},
        {"galaxy", {{"maxGalaxy", 6}, {"maxSystem", 300}, {"maxPosition", 15}}},
        {"features", {{"allianceClass", true}, {"characterClass", true}, {"unionFleets", true}, {"wreckfield", true},
                         {"lifeform", {{"enabled", true}, {"artifacts", true}}}, {"immersivePlayerIntroduction", false},
                         {"allowLiveLanguageChange", true}, {"multiPurchaseEnabled", true}}},
        {"alliance", {{"name", {{"minLength", 3}, {"maxLength", 30}}}, {"tag", {{"minLength", 3}, {"maxLength", 8}}}}},
        {"player", {{"newbieProtectionMaxScore", 40000}, {"newbieOutlawTimeInDays", 5}}},
        {"debris",
            {{"debrisVisibleThreshold", 250}, {"debrisDefense", 10}, {"debrisFleet", 40}, {"debrisDeuterium", true}}},
        {"fleets", {{"fleetSpeedHolding", 1}, {"fleetSpeedPeace", 3}, {"fleetSpeedWar", 2}, {"ignoreEmpty", true},
                       {"ignoreInactive", false}, {"maxNumberOfAttackingFleets", 12},
                       {"maxNumberOfAttackingPlayers", 4}, {"maxNumberOfDefendingFleets", 12},
                       {"maxNumberOfDefendingPlayers", 4}, {"deuteriumSave", 2}, {"planetFieldBonus", 20}}},
    };
}

Json MissionsIn(const std::string& locale) {
    static const std::vector<Named> all{
        {1, {"Attack", "Angriff"}},
        {2, {"Joint attack", "Verbandsangriff"}},
        {3, {"Transport", "Transport"}},
        {4, {"Deployment", "Stationierung"}},
        {5, {"Hold position", "Halten"}},
        {6, {"Espionage", "Spionage"}},
        {7, {"Colonisation", "Kolonisierung"}},
        {8, {"Harvest debris", "Trümmer abbauen"}},
        {9, {"Destroy moon", "Mond zerstören"}},
        {10, {"Missile attack", "Raketenangriff"}},
        {15, {"Expedition", "Expedition"}},
        {16, {"Trading fleet", "Handelsflotte"}},
        {17, {"Harvest", "Ernte"}},
        {18, {"Search for lifeforms", "Suche nach Lebensformen"}},
    };
    return Listed(all, locale, "Id");
}

Json NpcsIn(const std::string& locale) {
    static const std::vector<Named> all{
        {90001, {"Drifters", "Treibende"}},
        {90002, {"Rust raiders", "Rosträuber"}},
        {90003, {"The silent ones", "Die Stummen"}},
        {90004, {"Wandering merchants", "Wanderhändler"}},
    };
    return Listed(all, locale, "id");
}

Json MessageCategoriesIn(const std::string& locale) {
    struct Category {
        int Id;
        const char* QualifiedName;
        Text Name;
    };
    static const std::vector<Category> all{
        {1, "communication", {"Communication", "Austausch"}},
        {2, "fleet", {"Fleets", "Flotten"}},
        {3, "economyNews", {"Economy", "Wirtschaft"}},
        {4, "generalNews", {"Game", "Spiel"}},
        {5, "universeNews", {"Universe", "Universum"}},
        {6, "favourites", {"Favourites", "Favoriten"}},
        {10, "messages", {"Messages", "Nachrichten"}},
        {11, "sharedEspionageReports", {"Shared spy reports", "Geteilte Spionageberichte"}},
        {12, "sharedBattleReports", {"Shared battle reports", "Geteilte Kampfberichte"}},
        {13, "sharedExpeditionReports", {"Shared expeditions", "Geteilte Expeditionen"}},
        {14, "receivedInformations", {"Notices", "Hinweise"}},
        {20, "ownEspionageReports", {"Spy reports", "Spionageberichte"}},
        {21, "ownCombatReports", {"Battle reports", "Kampfberichte"}},
        {22, "ownExpeditionReports", {"Expeditions", "Expeditionen"}},
        {23, "ownTransportAndUnionReports", {"Transports and unions", "Transporte und Verbände"}},
        {24, "ownMiscFleetReports", {"Other fleets", "Übrige Flotten"}},
        {25, "trashedFleetSubgroupReports", {"Bin", "Papierkorb"}},
    };
    Json listed = Json::array();
    for (const auto& [id, qualifiedName, name] : all) {
        listed.push_back({{"id", id}, {"qualifiedName", qualifiedName}, {"name", name.In(locale)}});
    }
    return listed;
}

}  // namespace zorna::practice
