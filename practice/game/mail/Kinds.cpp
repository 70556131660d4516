/*
 * Sorts messages into the categories of the mail by the text of their type, once for the receiver
 * and once for those with whom a report is shared.
 */
#include "practice/game/mail/Kinds.h"

#include <map>
#include <vector>

namespace zorna::practice {

int CategoryOf(const std::string& type) {
    // The first beginning that fits wins, so a longer one stands before the shorter one that it
    // starts with: with "alliance" ahead of "allianceBroadcast", broadcasts would land in 14
    // instead of 10.
    static const std::vector<std::pair<const char*, int>> beginnings{
        {"allianceBroadcast", 10},
        {"alliance", 14},
        {"buddy", 14},
        {"unionFleetInvite", 14},
        {"espionage", 20},
        {"eventSpaceObjectEspionage", 20},
        {"combat", 21},
        {"fleetCrushed", 21},
        {"missileAttack", 21},
        {"expedition", 22},
        {"discoverLifeform", 22},
        {"fleetTransport", 23},
        {"fleetHold", 23},
        {"fleet", 24},
        {"tacticalRetreat", 24},
        {"buildList", 3},
        {"auction", 3},
        {"colonisation", 3},
        {"planetMove", 3},
        {"repairDock", 3},
        {"welcome", kUniverseNews},
        {"honorTitle", kUniverseNews},
    };
    for (const auto& [beginning, category] : beginnings) {
        if (type.starts_with(beginning)) {
            return category;
        }
    }
    return kGeneralNews;
}

int SharedCategoryOf(const std::string& type) {
    static const std::map<std::string, int> categories{
        {"espionageReport", 11}, {"combatReport", 12}, {"expeditionReport", 13}};
    // The whole type has to match here: "combatCancelled" is in category 21 above but gives 0.
    const auto found = categories.find(type);
    return found == categories.end() ? 0 : found->second;
}

}  // namespace zorna::practice
