#include "practice/game/mail/Kinds.h"

#include <map>
#include <sstream>
#include <vector>

namespace zorna::practice {

int CategoryOf(const std::string& type) {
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
        {"welcome", 5},
        {"honorTitle", 5},
    };
    for (const auto& [beginning, category] : beginnings) {
        if (type.starts_with(beginning)) {
            return category;
        }
    }
    constexpr int kGeneralNews = 4;
    return kGeneralNews;
}

int SharedCategoryOf(const std::string& type) {
    static const std::map<std::string, int> categories{
        {"espionageReport", 11}, {"combatReport", 12}, {"expeditionReport", 13}};
    const auto found = categories.find(type);
    return found == categories.end() ? 0 : found->second;
}

const std::vector<Json>& OldNews() {
    static const std::vector<Json> news = [] {
        std::istringstream lines(R"~(
{"type": "welcome"}
{"type": "admin", "subject": "Thank you", "text": "Your report helped us to find a fault. [b]Well done![/b]"}
{"type": "adminServerMessage", "subject": "Maintenance on Tuesday", "text": "The universe rests from 08:00 to 08:20. Fleets arrive afterwards."}
{"type": "eventNotify", "localizedSubject": "A gift is waiting", "mobileLocalizedText": "Sign in on seven days and choose what you like."}
{"type": "buffExpiring", "buff": {"type": "officer", "id": "2"}}
{"type": "buffExpiring", "buff": {"type": "item", "id": "metal-10"}, "spaceObject": {"name": "Thule", "type": "planet", "coordinates": {"galaxy": 4, "system": 223, "position": 9}}}
{"type": "playerFlaggedOutlaw", "duration": 432000, "scoreRatio": 5}
{"type": "achievementUnlocked", "title": "First steps", "achievementName": "A hundred flights", "achievementType": "rewardAvatar", "achievementPoints": 20, "localizedText": "You have sent a hundred fleets.", "rewardId": "captain", "animated": false}
{"type": "achievementItemReceived", "title": "A new face", "achievementName": "Collector", "itemType": "avatar", "achievementPoints": 0, "localizedText": "It waits in your profile.", "rewardId": "captain", "animated": false}
{"type": "honorTitleNew", "newRankId": "rank_starlord3", "newScore": 320}
{"type": "honorTitleLost", "newRankId": "rank_starlord3"}
{"type": "auctionOutbid", "item": {"id": "metal-10"}}
{"type": "auctionWon", "item": {"id": "metal-10"}}
{"type": "planetMoveSuccess", "spaceObject": {"name": "Thule", "type": "planet", "coordinates": {"galaxy": 4, "system": 223, "position": 9}}, "oldCoordinates": {"galaxy": 3, "system": 150, "position": 9}, "newCoordinates": {"galaxy": 4, "system": 223, "position": 9}}
{"type": "planetMoveError", "spaceObject": {"name": "Kestrel", "type": "planet", "coordinates": {"galaxy": 4, "system": 221, "position": 4}}, "oldCoordinates": {"galaxy": 4, "system": 221, "position": 4}, "newCoordinates": {"galaxy": 4, "system": 221, "position": 3}, "localizedReason": "Fleets were under way."}
{"type": "repairDockShipsDelivered", "spaceObject": {"name": "New Harbour", "type": "planet", "coordinates": {"galaxy": 2, "system": 108, "position": 6}}, "totalNumberOfShipsDelivered": 41}
{"type": "buildListBuildingFailed", "action": "Upgrade", "technologyId": 1, "level": 24, "spaceObject": {"name": "Aurelia", "type": "planet", "coordinates": {"galaxy": 4, "system": 221, "position": 7}}, "reasons": [{"type": "MISSING_RESOURCES", "missingResources": [{"name": "metal"}, {"name": "crystal"}]}]}
{"type": "buildListLifeformBuildingFailed", "action": "Upgrade", "technologyId": 13103, "level": 12, "spaceObject": {"name": "Aurelia", "type": "planet", "coordinates": {"galaxy": 4, "system": 221, "position": 7}}, "reasons": [{"type": "BUILDING_IS_BUSY", "technologyId": 13102}]}
{"type": "buildListResearchFailed", "action": "Upgrade", "technologyId": 109, "level": 12, "reasons": [{"type": "CONSTRUCTION_IN_PROGRESS", "technologyId": 31}]}
{"type": "buildListLifeformResearchFailed", "action": "Upgrade", "technologyId": 13201, "level": 7, "reasons": [{"type": "VACATION_MODE"}]}
{"type": "eventSpaceObjectEspionageReport", "spaceObject": {"name": "Birthday planet", "type": "planet", "coordinates": {"galaxy": 4, "system": 223, "position": 14}}}
{"type": "fleetCrushedReport", "spaceObject": {"name": "Pyre", "type": "planet", "coordinates": {"galaxy": 4, "system": 221, "position": 2}}}
{"type": "fleetEventItemPlanet", "result": "success", "items": [{"id": "metal-10"}], "spaceObject": {"name": "Birthday planet", "type": "planet", "coordinates": {"galaxy": 4, "system": 223, "position": 14}}}
{"type": "fleetEventItemPlanet", "result": "alreadyTaken", "items": [], "spaceObject": {"name": "Birthday planet", "type": "planet", "coordinates": {"galaxy": 4, "system": 223, "position": 14}}}
{"type": "fleetRecycleDarkMatter", "resources": [{"resource": "darkMatter", "amount": 300, "recycled": 240}], "spaceObject": {"name": "", "type": "debris", "coordinates": {"galaxy": 4, "system": 223, "position": 1}}}
{"type": "fleetRecover", "ships": [{"technologyId": 204, "amount": 38}, {"technologyId": 206, "amount": 12}], "sourceSpaceObject": {"name": "Kestrel", "type": "planet", "coordinates": {"galaxy": 4, "system": 221, "position": 4}}, "spaceObject": {"name": "Aurelia", "type": "planet", "coordinates": {"galaxy": 4, "system": 221, "position": 7}}}
{"type": "combatCancelled", "reason": "CombatReport.Cancelled.Truce"}
{"type": "fleetTargetMissing", "coordinates": {"galaxy": 4, "system": 221, "position": 3}}
{"type": "tacticalRetreatAttacker", "spaceObject": {"name": "Norrsken", "type": "planet", "coordinates": {"galaxy": 4, "system": 221, "position": 9}}}
{"type": "allianceBroadcast", "text": "Tonight at nine: [b]all recyclers[/b] to 4:221."}
{"type": "allianceApplicationAccepted", "reason": "Welcome aboard!"}
{"type": "allianceApplicationRejected", "reason": "We are full, try again in spring."}
{"type": "allianceLeadershipTransfer", "oldLeader": {"id": 102, "name": "Pauline", "language": "fr", "type": "player"}, "newLeader": {"id": 101, "name": "Marchetti", "language": "it", "type": "player"}}
{"type": "allianceMemberLeft", "player": {"id": 113, "name": "Old Tobin", "language": "en", "type": "player"}}
{"type": "allianceMemberJoined", "player": {"id": 102, "name": "Pauline", "language": "fr", "type": "player"}}
{"type": "allianceNewApplication", "applicationId": 4, "reason": "I bring [i]ninety[/i] recyclers.", "player": {"id": 108, "name": "Linnea", "language": "sv", "type": "player"}}
{"type": "allianceDissolved", "reason": "It was a good time.", "player": {"id": 105, "name": "Teodora", "language": "es", "type": "player"}}
{"type": "allianceMemberKicked", "player": {"id": 111, "name": "Count Vex", "language": "de", "type": "player"}}
{"type": "allianceMembershipFinished", "player": {"id": 114, "name": "Red Jack", "language": "en", "type": "player"}}
{"type": "unionFleetInvite", "union": {"arrivalTime": 1766700000, "name": "Strike", "spaceObject": {"coordinates": {"galaxy": 4, "system": 221, "position": 2}, "owner": {"id": 105, "name": "Teodora", "language": "es"}}}}
{"type": "buddyRequestNew", "player": {"id": 108, "name": "Linnea", "language": "sv", "type": "player"}}
{"type": "buddyRequestAccepted", "player": {"id": 101, "name": "Marchetti", "language": "it", "type": "player"}}
{"type": "buddyRequestRejected", "player": {"id": 105, "name": "Teodora", "language": "es", "type": "player"}}
{"type": "buddyDeleted", "player": {"id": 114, "name": "Red Jack", "language": "en", "type": "player"}}
)~");
        std::vector<Json> read;
        for (std::string line; std::getline(lines, line);) {
            if (!line.empty()) {
                read.push_back(Json::parse(line));
            }
        }
        return read;
    }();
    return news;
}

}  // namespace zorna::practice
