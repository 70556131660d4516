#include "practice/game/Profiles.h"

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/galaxy/Faces.h"

namespace zorna::practice {
namespace {

constexpr std::int64_t kTrophies = 9340;

/// The sections that a new profile shows.
const Json kSections = {"playerTitle", "completedAchievementsDisplay", "expeditionAmountDisplay", "shipsOwnedDisplay",
    "achievementPointsDisplay", "economyHighscoreDisplay", "militaryHighscoreDisplay", "militaryHighscoreBuildDisplay",
    "militaryHighscoreDestroyedDisplay", "allianceEconomyHighscoreDisplay", "lifeformHighscoreDisplay",
    "lifeformDiscoveryHighscoreDisplay"};

Json SectionOf(const std::string& type, const std::string& title, const Neighbour& player) {
    if (type == "playerTitle") {
        return {{"type", type}, {"content", {{"value", title}}}};
    }
    if (player.Score == 0) {
        return {{"type", type}, {"content", {{"points", 0}, {"rank", player.HighscorePosition}, {"amount", 0}}}};
    }
    // The figures of other players. Everybody has his own, and always the same.
    const auto figure = static_cast<std::int64_t>(std::hash<std::string>()(type) % 90000) + kTrophies * player.Id;
    constexpr const char* kTendencies[] = {"Up", "Down", "Stable"};
    return {{"type", type},
        {"content", {{"points", figure}, {"rank", 1 + figure % 4000}, {"amount", figure % 700},
                        {"positionChange", {{"icon", kTendencies[figure % 3]}, {"diff", figure % 40}}}}}};
}

Json ProfileOf(const World& world, const Json& player, const std::string& id, const ProfileState& state) {
    const std::int64_t playerId = player.at("id");
    Json profile{{"id", id}, {"playerTitleType", playerId % 2}, {"profilePicture", PortraitOf(world, playerId)},
        {"isAnimated", false},
        {"visibility", {{"profileVisibility", playerId % 5 != 0}, {"achievementsVisibility", true}}},
        {"isProfileGlobal", false}, {"activeProfileSections", playerId % 9 == 0 ? Json::array() : kSections}};
    if (!state.Saved.is_null()) {
        profile.update(state.Saved);
    }
    profile.update({{"playerName", player.at("name")}, {"playerLang", player.at("language")},
        {"playerClassId", player.at("classId")}, {"playerRank", player.at("highscore").at("position")},
        {"alliance", player.value("alliance", Json())}, {"profileSections", Json::array()}});
    for (const std::string type : profile.at("activeProfileSections")) {
        profile["profileSections"].push_back(SectionOf(type, state.Title, *world.Galaxy.FindPlayer(playerId)));
    }
    profile.erase("activeProfileSections");
    return profile;
}

Answer GetProfile(const Request& request, World& world) {
    const std::string id = request.Parameter("profileId");
    if (world.Player.Record.at("platformUserId").get<std::string>() == id) {
        return {200, ProfileOf(world, world.Player.Record, id, world.Profile)};
    }
    for (const Neighbour& player : world.Galaxy.Players) {
        const Json face = FaceOf(world, player.Id);
        if (player.Type == "player" && face.at("platformUserId").get<std::string>() == id) {
            const auto seat = world.Others.find(player.Id);
            const ProfileState nobodys{.Title = "Harbour Master"};
            return {200, ProfileOf(world, face, id, seat != world.Others.end() ? seat->second.Profile : nobodys)};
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
    const auto seat = world.Others.find(playerId);
    if (playerId == world.Player.Id() || seat != world.Others.end()) {
        const Json& self = (seat != world.Others.end() ? seat->second : world).Player.Record;
        return self.value("profilePicture", "default");
    }
    constexpr const char* kPortraits[] = {"default", "lantern", "seedling", "caravan", "owl", "shield", "hourglass",
        "buccaneer", "archer", "comet", "corsair"};
    return kPortraits[static_cast<std::size_t>(playerId) % std::size(kPortraits)];
}

std::vector<Endpoint> ProfileEndpoints() {
    return {
        {"GET", "player/me/userprofile", GetProfile},
        {"POST", "player/me/userprofile", PostProfile},
        {"POST", "player/me/userprofile/title", PostTitle},
    };
}

}  // namespace zorna::practice
