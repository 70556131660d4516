#include "practice/game/Profiles.h"

#include <algorithm>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/Standings.h"
#include "practice/game/fleets/Ships.h"
#include "practice/game/galaxy/Faces.h"

namespace zorna::practice {
namespace {

/// The sections that a new profile shows.
const Json kSections = {"playerTitle", "completedAchievementsDisplay", "expeditionAmountDisplay", "shipsOwnedDisplay",
    "achievementPointsDisplay", "economyHighscoreDisplay", "militaryHighscoreDisplay", "militaryHighscoreBuildDisplay",
    "militaryHighscoreDestroyedDisplay", "allianceEconomyHighscoreDisplay", "lifeformHighscoreDisplay",
    "lifeformDiscoveryHighscoreDisplay"};

/// The category of the highscore that a section is about, be it the player's place in it or that of his alliance.
struct Figure {
    const char* Category;
    const char* Player;
    const char* Alliance = "";
};
constexpr Figure kFigures[] = {
    {"total", "totalHighscoreDisplay", "allianceHighscoreDisplay"},
    {"economy", "economyHighscoreDisplay", "allianceEconomyHighscoreDisplay"},
    {"research", "researchHighscoreDisplay", "allianceResearchHighscoreDisplay"},
    {"military", "militaryHighscoreDisplay", "allianceMilitaryHighscoreDisplay"},
    {"militaryBuilt", "militaryHighscoreBuildDisplay", "allianceMilitaryBuildHighscoreDisplay"},
    {"militaryDestroyed", "militaryHighscoreDestroyedDisplay", "allianceMilitaryDestroyedHighscoreDisplay"},
    {"militaryLost", "militaryHighscoreLostDisplay", "allianceMilitaryLostHighscoreDisplay"},
    {"honor", "honorHighscoreDisplay", "allianceHonorHighscoreDisplay"},
    {"honor", "honorDisplay"},
    {"lifeform", "lifeformHighscoreDisplay", "allianceLifeformHighscoreDisplay"},
    {"lifeformEco", "lifeformEconomyHighscoreDisplay", "allianceLifeformEconomyHighscoreDisplay"},
    {"lifeformTech", "LifeformTechnology", "allianceLifeformTechnologyHighscoreDisplay"},
    {"lifeformDiscovery", "lifeformDiscoveryHighscoreDisplay", "allianceLifeformDiscoveryHighscoreDisplay"},
    {"achievementLocal", "achievementPointsDisplay"},
};

std::int64_t ExpeditionsOf(const World& world, std::int64_t playerId) {
    if (const Seat* seat = world.FindSeat(playerId)) {
        const auto flights = seat->Achievements.Flights.find(kExpedition);
        return flights == seat->Achievements.Flights.end() ? 0 : flights->second;
    }
    return PointsOf(world, playerId, "lifeformDiscovery") / 10;
}

Json ContentOf(const World& world, const std::string& type, std::int64_t playerId) {
    if (type == "playerTitle") {
        return {{"value", TitleOf(world, playerId)}};
    }
    if (type == "completedAchievementsDisplay") {
        return {{"amount", PointsOf(world, playerId, "achievementLocal") / kPointsOfAnAchievement}};
    }
    if (type == "shipsOwnedDisplay") {
        return {{"amount", ShipsOwned(world, playerId)}};
    }
    if (type == "expeditionAmountDisplay") {
        return {{"amount", ExpeditionsOf(world, playerId)}};
    }
    const auto figure = std::ranges::find_if(
        kFigures, [&](const Figure& each) { return type == each.Player || type == each.Alliance; });
    if (figure == std::end(kFigures)) {
        return Json::object();
    }
    // Who has no alliance has no points with one.
    const Standing standing =
        type == figure->Player ? StandingIn(PlayersBy(world, figure->Category), playerId)
                               : StandingIn(AlliancesBy(world, figure->Category), AllianceIdOf(world, playerId));
    const std::int64_t rise = standing.RankBefore ? standing.RankBefore - standing.Rank : 0;
    return {{"points", standing.Points}, {"rank", standing.Rank},
        {"positionChange", {{"icon", rise > 0   ? "Up"
                                     : rise < 0 ? "Down"
                                                : "Stable"},
                               {"diff", std::abs(rise)}}}};
}

Json ProfileOf(const World& world, std::int64_t playerId) {
    const Json player = FaceOf(world, playerId);
    Json profile{{"id", player.at("platformUserId")}, {"playerTitleType", playerId % 2},
        {"profilePicture", PortraitOf(world, playerId)}, {"isAnimated", false},
        {"visibility", {{"profileVisibility", playerId % 5 != 0}, {"achievementsVisibility", true}}},
        {"isProfileGlobal", false}, {"activeProfileSections", playerId % 9 == 0 ? Json::array() : kSections}};
    if (const Seat* seat = world.FindSeat(playerId); seat && !seat->Profile.Saved.is_null()) {
        profile.update(seat->Profile.Saved);
    }
    profile.update({{"playerName", player.at("name")}, {"playerLang", player.at("language")},
        {"playerClassId", player.at("classId")}, {"playerRank", player.at("highscore").at("position")},
        {"alliance", player.value("alliance", Json())}, {"profileSections", Json::array()}});
    for (const std::string type : profile.at("activeProfileSections")) {
        profile["profileSections"].push_back({{"type", type}, {"content", ContentOf(world, type, playerId)}});
    }
    profile.erase("activeProfileSections");
    return profile;
}

Answer GetProfile(const Request& request, World& world) {
    const std::string& id = request.Parameter("profileId");
    for (const Neighbour& player : world.Galaxy.Players) {
        if (player.Type == "player" && PlatformIdOf(world, player.Id) == id) {
            return {200, ProfileOf(world, player.Id)};
        }
    }
    throw Refusal{409, {"UNKNOWN"}};
}

Answer PostProfile(const Request& request, World& world) {
    world.Profile.Saved = request.Content();
    world.Player.Record["profilePicture"] = world.Profile.Saved.value("profilePicture", "default");
    // The profile brings the name along, so an old profile undoes a rename.
    world.Player.Record["name"] = world.Profile.Saved.value("playerName", world.Player.Name());
    return {204};
}

Answer PostTitle(const Request& request, World& world) {
    // Without a body the player wears no title.
    const auto title = request.Body.empty() ? "" : EarnedTitle(world, request.Content().at("playerTitle"));
    if (!title) {
        throw Refusal{409, {"PLAYER_TITLE_SAVE"}};
    }
    world.Profile.Title = *title;
    return {204};
}

}  // namespace

std::string PortraitOf(const World& world, std::int64_t playerId) {
    if (const Seat* seat = world.FindSeat(playerId)) {
        return seat->Player.Record.value("profilePicture", "default");
    }
    constexpr const char* kPortraits[] = {"default", "lantern", "seedling", "caravan", "owl", "shield", "hourglass",
        "buccaneer", "archer", "comet", "corsair"};
    return kPortraits[static_cast<std::size_t>(playerId) % std::size(kPortraits)];
}

std::string TitleOf(const World& world, std::int64_t playerId) {
    if (const Seat* seat = world.FindSeat(playerId)) {
        return seat->Profile.Title;
    }
    constexpr const char* kTitles[] = {"Harbour Master", "Night Watch", "All Ears", "Rim Walker", "Scrap Baron"};
    return kTitles[static_cast<std::size_t>(playerId) % std::size(kTitles)];
}

std::vector<Endpoint> ProfileEndpoints() {
    return {
        {"GET", "player/me/userprofile", GetProfile},
        {"POST", "player/me/userprofile", PostProfile},
        {"POST", "player/me/userprofile/title", PostTitle},
    };
}

}  // namespace zorna::practice
