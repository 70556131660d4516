/*
 * Fills the mailbox with letters that no simulated event produces. The fixed ones are written in
 * kNews, one JSON object a line with short forms for times, players and places, which InFull and
 * SenderOf replace by what the world holds. TellOldNews reads them line by line, dates them back
 * from now and adds them; then it derives further letters from the honour, the alliance members,
 * the applications and the buddy requests that the world has at this moment. The letters are not
 * added in order of time, so whoever calls this has to sort them.
 */
#include "practice/game/mail/OldNews.h"

#include <array>
#include <cmath>
#include <sstream>

#include "practice/World.h"
#include "practice/game/galaxy/Faces.h"
#include "practice/game/mail/Reports.h"

namespace zorna::practice {
namespace {

using std::chrono::seconds;

// One letter a line: how many days ago it came, from which player or alliance, and what it says. Players stand there as
// their ids and places as their coordinates, so that they look as the galaxy shows them. Whatever is told here is still
// true: who has left is gone, and who was turned down has stayed away.
constexpr const char* kNews = R"~(
{"ago": 1049.439, "type": "welcome"}
{"ago": 1048.332, "type": "eventNotify", "localizedSubject": "A gift is waiting", "mobileLocalizedText": "Sign in on seven days and choose what you like."}
{"ago": 1040.284, "from": "PYRE", "type": "allianceApplicationAccepted", "reason": "You will regret it."}
{"ago": 1032.152, "from": "PYRE", "type": "allianceMembershipFinished", "player": 114}
{"ago": 1029.334, "type": "achievementItemReceived", "title": "Captain", "achievementName": "Captain", "itemType": "avatar", "achievementPoints": 0, "localizedText": "It waits in your profile.", "rewardId": "captain", "animated": false}
{"ago": 1003.170, "from": {"name": "First Light", "tag": "FIRST"}, "type": "allianceDissolved", "reason": "It was a good time.", "player": 113}
{"ago": 989.974, "from": "NOVA", "type": "allianceApplicationRejected", "reason": "We take nobody, but we wish you luck."}
{"ago": 975.581, "from": "LUX", "type": "allianceApplicationAccepted", "reason": "Welcome aboard!"}
{"ago": 969.151, "type": "buddyRequestAccepted", "player": 101}
{"ago": 939.416, "type": "achievementUnlocked", "title": "Buccaneer", "achievementName": "Win 10 battles", "achievementType": "rewardAvatar", "achievementPoints": 20, "localizedText": "The dust of old battles drifts through the galaxy, and with it those who look for more.", "rewardId": "buccaneer", "animated": false}
{"ago": 654.189, "type": "buddyRequestAccepted", "player": 102}
{"ago": 609.898, "from": "LUX", "type": "allianceLeadershipTransfer", "oldLeader": 102, "newLeader": 101}
{"ago": 479.578, "from": "LUX", "type": "allianceMemberKicked", "player": 111}
{"ago": 401.778, "type": "buddyRequestAccepted", "player": 103}
{"ago": 376.511, "type": "buddyRequestAccepted", "player": 104}
{"ago": 349.483, "type": "buddyDeleted", "player": 114}
{"ago": 332.988, "type": "fleetDestroy", "destroyed": "Fleet", "destructionChance": [{"type": "Moon", "chance": 10}, {"type": "Fleet", "chance": 5}], "spaceObject": [4, 221, 5, "moon"], "sourceSpaceObject": [4, 221, 7]}
{"ago": 259.805, "type": "playerFlaggedOutlaw", "duration": 432000, "scoreRatio": 6}
{"ago": 230.748, "type": "honorTitleLost", "newRankId": "rank_bandit3"}
{"ago": 203.175, "type": "planetMoveSuccess", "spaceObject": [4, 223, 9], "oldCoordinates": [3, 150, 9], "newCoordinates": [4, 223, 9]}
{"ago": 202.311, "type": "planetMoveError", "spaceObject": [4, 221, 4], "oldCoordinates": [4, 221, 4], "newCoordinates": [4, 221, 3], "localizedReason": "Fleets were under way."}
{"ago": 149.856, "type": "auctionOutbid", "item": {"id": "metal-10"}}
{"ago": 148.283, "type": "auctionWon", "item": {"id": "metal-30"}}
{"ago": 119.981, "type": "eventSpaceObjectEspionageReport", "spaceObject": [4, 223, 14]}
{"ago": 119.900, "type": "fleetEventItemPlanet", "result": "success", "items": [{"id": "building-10"}], "spaceObject": [4, 223, 14]}
{"ago": 119.500, "type": "fleetEventItemPlanet", "result": "alreadyTaken", "items": [], "spaceObject": [4, 223, 14]}
{"ago": 119.200, "type": "fleetRecycleDarkMatter", "resources": [{"resource": "darkMatter", "amount": 540, "recycled": 240}], "spaceObject": [4, 223, 1, "debris"]}
{"ago": 97.998, "type": "adminServerMessage", "subject": "Small improvements", "text": "Merchants now say what they pay before you sell. Thank you for all your questions!"}
{"ago": 87.444, "type": "buddyRequestRejected", "player": 105}
{"ago": 70.886, "type": "buffExpiring", "buff": {"type": "officer", "id": "5"}}
{"ago": 63.216, "type": "admin", "subject": "Thank you", "text": "Your report helped us to find a fault. [b]Well done![/b]"}
{"ago": 42.811, "from": "LUX", "type": "allianceMemberLeft", "player": 109}
{"ago": 25.806, "type": "fleetRecover", "ships": [{"technologyId": 204, "amount": 31}, {"technologyId": 206, "amount": 9}], "sourceSpaceObject": [4, 221, 4], "spaceObject": [4, 221, 7]}
{"ago": 21.116, "type": "repairDockShipsDelivered", "spaceObject": [2, 108, 6], "totalNumberOfShipsDelivered": 41}
{"ago": 19.825, "type": "combatCancelled", "reason": "CombatReport.Cancelled.Truce"}
{"ago": 18.454, "type": "fleetCrushedReport", "spaceObject": [4, 221, 2]}
{"ago": 17.384, "type": "fleetTargetMissing", "coordinates": [4, 221, 3]}
{"ago": 16.124, "type": "buildListBuildingFailed", "action": "Upgrade", "technologyId": 1, "level": 24, "spaceObject": [4, 221, 7], "reasons": [{"type": "MISSING_RESOURCES", "missingResources": [{"name": "metal"}, {"name": "crystal"}]}]}
{"ago": 15.765, "type": "buildListLifeformBuildingFailed", "action": "Upgrade", "technologyId": 13103, "level": 12, "spaceObject": [4, 221, 7], "reasons": [{"type": "BUILDING_IS_BUSY", "technologyId": 13102}]}
{"ago": 15.206, "type": "buildListResearchFailed", "action": "Upgrade", "technologyId": 109, "level": 12, "reasons": [{"type": "CONSTRUCTION_IN_PROGRESS", "technologyId": 31}]}
{"ago": 14.663, "type": "buildListLifeformResearchFailed", "action": "Upgrade", "technologyId": 13201, "level": 7, "reasons": [{"type": "MISSING_RESOURCES", "missingResources": [{"name": "deuterium"}]}]}
{"ago": 13.425, "from": 101, "type": "allianceBroadcast", "text": "Tonight at nine: [b]all recyclers[/b] to 4:221."}
{"ago": 12.616, "from": 102, "type": "allianceBroadcast", "text": "Thank you to everybody who lent me ships for the big transport. They are on their way back to you."}
{"ago": 11.541, "from": 480, "type": "allianceBroadcast", "text": "Whoever needs deuterium for the weekend: write to me before Friday."}
{"ago": 10.396, "from": 101, "type": "unionFleetInvite", "union": {"name": "Light over Pyre", "arrivesIn": 3.5, "spaceObject": [4, 221, 2]}}
{"ago": 10.115, "from": 101, "type": "allianceBroadcast", "text": "Teodora is awake and waits for us. We turn back, no heroes please."}
{"ago": 8.855, "from": 460, "type": "allianceBroadcast", "text": "If you go on holiday, tell us, and do not forget vacation mode."}
{"ago": 7.676, "from": 280, "type": "allianceBroadcast", "text": "My expeditions bring more ships than metal these days. Yours, too?"}
{"ago": 6.428, "from": 102, "type": "unionFleetInvite", "union": {"name": "Cutlass at last", "arrivesIn": 2.25, "spaceObject": [4, 222, 10]}}
{"ago": 6.373, "from": 102, "type": "allianceBroadcast", "text": "Red Jack has sent his fleet away. No strike today, I am sorry."}
{"ago": 4.206, "from": 480, "type": "allianceBroadcast", "text": "I give three metal for two crystal, members only."}
{"ago": 3.361, "from": 102, "type": "allianceBroadcast", "text": "I keep watch until midnight. Sleep well!"}
{"ago": 2.487, "from": 101, "type": "allianceBroadcast", "text": "Probes from Pyre in three of our systems. Keep your resources in flight tonight."}
{"ago": 1.607, "from": 101, "type": "allianceBroadcast", "text": "We have a new face among us. Say hello, and show where the debris is!"}
{"ago": 1.35, "from": 280, "type": "allianceBroadcast", "text": "My recyclers are free on the weekend. Who has work for them?"}
{"ago": 0.62, "type": "adminServerMessage", "subject": "Maintenance next week", "text": "The universe rests for twenty minutes on Tuesday morning. Fleets arrive afterwards."}
{"ago": 0.457, "from": 101, "type": "allianceBroadcast", "text": "Quiet night, nothing lost. Thank you all!"}
{"ago": 0.03, "type": "buffExpiring", "buff": {"type": "item", "id": "metal-10"}, "spaceObject": [4, 223, 9]}
)~";

/// Sets places and people into the words of a letter.
Json InFull(World& world, const std::string& member, const Json& value, Moment time) {
    // Only objects are entered. Arrays such as "reasons", "items" and "ships" come back as they
    // are, so a short form inside an array would stay unreplaced.
    if (value.is_object()) {
        // Starts as an object so that an empty one does not turn into null.
        Json full = Json::object();
        for (const auto& [inner, each] : value.items()) {
            // The key is renamed, but the old name goes down with the value, because the test for
            // "arrivesIn" below has to recognise it.
            full[inner == "arrivesIn" ? "arrivalTime" : inner] = InFull(world, inner, each, time);
        }
        return full;
    }
    if (member == "arrivesIn") {
        // Hours after the letter's own time, not after now: 3.5 becomes 12600 seconds, so a union
        // that was announced ten days ago has long arrived.
        return UnixTime(time + seconds(std::llround(value.get<double>() * 3600)));
    }
    // These members hold a player's id and become the face that the galaxy shows today. Another
    // member with an id in it has to be added here, or the bare number reaches the client.
    if (member == "player" || member == "oldLeader" || member == "newLeader") {
        return FaceOf(world, value.get<std::int64_t>());
    }
    // The first letter is left out of the comparison so that "spaceObject" and "sourceSpaceObject"
    // both fit, and likewise "coordinates" and "oldCoordinates" below.
    const bool isSpot = member.ends_with("paceObject");
    if (!isSpot && !member.ends_with("oordinates")) {
        return value;
    }
    // A place is written as galaxy, system and position. A space object may name its type as a
    // fourth element, as in [4, 221, 5, "moon"], and is a planet without it.
    const Place place{value.at(0), value.at(1), value.at(2)};
    return isSpot ? ReportedPlace(world, {place, value.size() > 3 ? value.at(3).get<std::string>() : "planet"})
                  : Json(place);
}

// Turns the short form of a sender into a face: a text is the tag of an alliance, a number the id
// of a player. Null and whole objects pass through; for null, Add then names an office of the
// game.
Json SenderOf(const World& world, const Json& from) {
    if (from.is_string()) {
        // The tag must be that of an alliance in the galaxy, because the result of the search is
        // used directly. An alliance that has been dissolved, such as FIRST, is therefore written
        // out in kNews as an object with name and tag.
        return FaceOf(*std::ranges::find(world.Galaxy.Alliances, from.get<std::string>(), &Alliance::Tag));
    }
    return from.is_number() ? FaceOf(world, from.get<std::int64_t>()) : from;
}

}  // namespace

void TellOldNews(World& world) {
    // Taken once, so that the letters keep their distances from each other however long the loop
    // runs.
    const Moment today = DeviceTime();
    std::istringstream lines(kNews);
    for (std::string line; std::getline(lines, line);) {
        // The raw text begins with a line break, so its first line is empty and would not parse.
        if (line.empty()) {
            continue;
        }
        Json letter = Json::parse(line);
        // Days become whole seconds: 0.03 is 2592 seconds, a little over 43 minutes ago.
        const Moment time = today - seconds(std::llround(letter.at("ago").get<double>() * 24 * 60 * 60));
        const Json from = SenderOf(world, letter.value("from", Json()));
        // Both members are directions for this function and no part of the message, so they go
        // once they have been used.
        letter.erase("ago");
        letter.erase("from");
        // The outermost object is no member of anything, hence the empty name.
        world.Mail.Add(InFull(world, "", letter, time), time, from);
    }
    // Nobody has earned honour since, so this is what the player has.
    world.Mail.Add({{"type", "honorTitleNew"}, {"newRankId", world.Player.Record.at("rankId")},
                       {"newScore", world.Player.Record.at("resources").at(1).at("amount")}},
        today - std::chrono::hours(17));

    // From here on the letters follow the state of the world instead of a text. The player has to
    // belong to an alliance, since the one that is found is dereferenced at once.
    const std::int64_t own = AllianceIdOf(world, world.Player.Id());
    const Json alliance = FaceOf(*world.Galaxy.FindAlliance(own));
    for (const auto& [member, joined] : HouseOf(world, own).Joined) {
        // The player needs no news of his own joining. The others' letters carry the moment at
        // which each of them joined, however long ago that was.
        if (member != world.Player.Id()) {
            world.Mail.Add({{"type", "allianceMemberJoined"}, {"player", FaceOf(world, member)}}, joined, alliance);
        }
    }
    // An application that is still open has its letter at the time it was made, with the alliance
    // as the sender, so that the mail agrees with the list of applications.
    for (const AllianceApplication& open : world.Alliances.Applications) {
        world.Mail.Add(NewsOf(world, open), open.Time, alliance);
    }
    for (const BuddyRequest& open : world.Social.Requests) {
        // Requests that the player has sent himself are in the same list but are no news to him.
        if (open.To == world.Player.Id()) {
            world.Mail.Add({{"type", "buddyRequestNew"}, {"player", FaceOf(world, open.From)}}, open.Time);
        }
    }
}

}  // namespace zorna::practice
