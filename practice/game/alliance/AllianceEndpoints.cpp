/*
 * Answers the requests about alliances: reading, founding, changing, leaving and dissolving them,
 * handing over the lead, writing to members and choosing a class. AllianceEndpoints ties each
 * method and path to a handler, which takes the request and the world and either returns an Answer
 * or throws a Refusal with a status and a reason. Handlers for the player's own alliance that do
 * real work begin with RequireAlliance or RequirePermission, whose result refers to the live
 * alliance and its house, so writing through it changes the world. Moves between alliances go
 * through MoveTo and Dissolve, which keep the different records of membership in step.
 */
#include <algorithm>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/Standings.h"
#include "practice/game/alliance/Permissions.h"
#include "practice/game/galaxy/Faces.h"
#include "practice/game/planets/Prices.h"

namespace zorna::practice {
namespace {

using std::chrono::days;

// The answer is laid in layers, and a later layer wins where keys are the same: first the face
// with its members, then the stored texts, then the rank and the application settings. PatchOwn
// may put arbitrary keys into About, and the last layer keeps those from replacing ownRankId or
// creationTime.
Answer GetOwn(const Request&, World& world) {
    const OwnAlliance own = RequireAlliance(world);
    Json about = FaceWithMembers(world, own.Named);
    about.update(own.House.About);
    for (const char* text : {"internalText", "externalText"}) {
        about[text] = AsSent(about.value(text, ""));
    }
    about.update({{"ownRankId", own.Rank.Id}, {"creationTime", UnixTime(own.House.Founded)},
        {"applicationInformation",
            {{"applicationText", AsSent(own.House.ApplicationText)}, {"openForApplication", own.House.IsOpen}}}});
    return {200, about};
}

// HouseOf makes the house of an alliance that nobody has asked about yet, so even this reading
// request can add to the world. An alliance without an externalUrl sends null.
Answer GetOther(const Request& request, World& world) {
    const Alliance* alliance = world.Galaxy.FindAlliance(std::stoll(request.Captures[0]));
    if (!alliance) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "alliance"}}};
    }
    Json about = FaceWithMembers(world, *alliance);
    about.update({{"externalUrl", HouseOf(world, alliance->Id).About.value("externalUrl", Json())},
        {"highscore", ToJson(StandingIn(AlliancesBy(world, "total"), alliance->Id))}});
    return {200, about};
}

// The comparison is exact, so names that differ only in upper and lower case count as different.
// The alliance with the id self is passed over, so that it may send its own name again; a new
// alliance passes 0 and is compared with all.
void RequireFree(const World& world, const Json& content, std::int64_t self) {
    for (const Alliance& each : world.Galaxy.Alliances) {
        if (each.Id != self && content.value("name", "") == each.Name) {
            throw Refusal{409, {"ALLIANCE_WITH_NAME_EXISTS"}};
        }
        if (each.Id != self && content.value("tag", "") == each.Tag) {
            throw Refusal{409, {"ALLIANCE_WITH_TAG_EXISTS"}};
        }
    }
}

/// Changes a name of the alliance, which then stays the same for a week.
void Change(World& world, std::string& text, const Json& wanted, Moment& lockedUntil, const char* cooldown) {
    // A lock that ends at this very moment no longer holds. Name and tag each bring their own
    // lock, so changing one leaves the other free.
    if (lockedUntil > world.Now()) {
        throw Refusal{409, {cooldown}};
    }
    // The assignment throws if the value is no text, and since the lock is set afterwards, such a
    // request does not use up the week.
    text = wanted;
    lockedUntil = world.Now() + days(7);
}

Answer PatchOwn(const Request& request, World& world) {
    const OwnAlliance own = RequirePermission(world, "manageAlliance");
    const Json wanted = request.Content();
    // This looks at name and tag together before the loop writes anything, so a name that is taken
    // leaves the alliance as it was.
    RequireFree(world, wanted, own.Id);
    for (const auto& [key, value] : wanted.items()) {
        if (key == "name") {
            Change(world, own.Named.Name, value, own.House.NameLockedUntil, "ALLIANCE_NAME_CHANGE_COOLDOWN");
        } else if (key == "tag") {
            Change(world, own.Named.Tag, value, own.House.TagLockedUntil, "ALLIANCE_TAG_CHANGE_COOLDOWN");
        } else if (key == "language") {
            own.Named.Language = value;
        } else if (key == "openForApplications") {
            own.House.IsOpen = value;
        } else if (key == "applicationText") {
            own.House.ApplicationText = value;
        } else {
            // Whatever has no field of its own is kept under its key, and GetOwn sends it back
            // from there.
            own.House.About[key] = value;
        }
    }
    // Members whom a person plays carry a copy of the alliance's face in their record, which would
    // otherwise still show the old name or tag.
    ShowAlliance(world, own.Id);
    return {204};
}

Answer DeleteOwn(const Request&, World& world) {
    const OwnAlliance own = RequirePermission(world, "dissolveAlliance");
    // The members must hear of it before Dissolve runs: afterwards nobody belongs to the alliance
    // any more, and own.Named would refer to an entry that has been erased.
    for (const std::int64_t member : MembersOf(world, own.Id)) {
        if (member != world.Player.Id()) {
            Tell(world, member, {{"type", "allianceDissolved"}, {"player", FaceOf(world, world.Player.Id())}},
                FaceOf(own.Named));
        }
    }
    Dissolve(world, own.Id);
    return {204};
}

Answer PostAlliance(const Request& request, World& world) {
    const Json wanted = request.Content();
    const std::int64_t self = world.Player.Id();
    if (AllianceIdOf(world, self)) {
        throw Refusal{409, {"PLAYER_IN_ALLIANCE"}};
    }
    // An application that is still open blocks founding; the player has to be free of it first.
    if (std::ranges::count(world.Alliances.Applications, self, &AllianceApplication::PlayerId)) {
        throw Refusal{409, {"PLAYER_APPLIED_TO_ALLIANCE"}};
    }
    RequireFree(world, wanted, 0);
    if (world.Alliances.LeftUntil[self] > world.Now()) {
        throw Refusal{409, {"ACTIVE_ALLIANCE_COOLDOWN"}};
    }
    // Alliances, applications and the visits in LetPeopleComeAndGo draw from this one counter, so
    // their new numbers never meet.
    const std::int64_t id = ++world.Alliances.LastId;
    world.Galaxy.Alliances.push_back({id, wanted.at("name"), wanted.at("tag")});
    // HouseOf gives the new house its first ranks, but also an invented founding date in the
    // manner of older alliances, so the date is set anew. About has to be a JSON object, because
    // GetOther calls value() on it, which throws for other types.
    AllianceHouse& house = HouseOf(world, id);
    house.Founded = world.Now();
    house.About = Json::object();
    house.FreeClasses = 1;
    MoveTo(world, self, id);
    // The house was made while it had no members, so HouseOf could choose no founder. Without this
    // line the player would count as a newcomer in his own alliance.
    house.RankOf[self] = house.Flagged("Founder").Id;
    return {201};
}

Answer PostLeave(const Request&, World& world) {
    const OwnAlliance own = RequireAlliance(world);
    if (own.Rank.Flag == "Founder") {
        throw Refusal{409, {"ALLIANCE_FOUNDER_CAN_NOT_LEAVE"}};
    }
    // Once he has moved out, MembersOf no longer lists him, so only those who stay get the
    // message. PostAlliance refuses him for the five minutes that LeftUntil sets here.
    MoveTo(world, world.Player.Id(), 0);
    world.Alliances.LeftUntil[world.Player.Id()] = world.Now() + std::chrono::minutes(5);
    for (const std::int64_t member : MembersOf(world, own.Id)) {
        Tell(world, member, {{"type", "allianceMemberLeft"}, {"player", FaceOf(world, world.Player.Id())}},
            FaceOf(own.Named));
    }
    return {204};
}

/// Makes a member the founder, and gives the old founder that member's rank.
Answer PostFounderTransfer(const Request& request, World& world) {
    // Whoever may not dissolve the alliance may not hand it over, either.
    const OwnAlliance own = RequirePermission(world, "dissolveAlliance");
    const std::int64_t next = request.Content().at("playerId");
    // A player who does not exist has the alliance 0 and is refused here as well.
    if (AllianceIdOf(world, next) != own.Id) {
        throw Refusal{409, {"ALLIANCE_TARGET_PLAYER_NOT_IN_ALLIANCE"}};
    }
    if (own.Rank.Flag != "Founder" || !own.House.Of(next).Allows("rightHand")) {
        throw Refusal{409, {"ALLIANCE_TARGET_INSUFFICIENT_PERMISSIONS"}};
    }
    // The two ranks are swapped, and the order matters: the new leader's old rank must be read
    // before it is overwritten. With ranks 1 and 3 the old founder gets 3 and then the new one
    // gets 1; the other way round, both would end up with 1.
    const std::int64_t founder = own.Rank.Id;
    own.House.RankOf[world.Player.Id()] = own.House.Of(next).Id;
    own.House.RankOf[next] = founder;
    for (const std::int64_t member : MembersOf(world, own.Id)) {
        Tell(world, member,
            {{"type", "allianceLeadershipTransfer"}, {"oldLeader", FaceOf(world, world.Player.Id())},
                {"newLeader", FaceOf(world, next)}},
            FaceOf(own.Named));
    }
    return {204};
}

/// No screen asks for these two.
Answer GetEligibleMembers(const Request&, World&) { return {200, Json::array()}; }
Answer PostFounderClaim(const Request&, World&) { return {204}; }

// Goes through the members and not through the list of ranks, so nobody gets the text twice when a
// rank is named twice. Members without a rank of their own are reached through the newcomers'
// rank, and the sender gets a copy if his own rank is named.
Answer PostMessage(const Request& request, World& world) {
    const OwnAlliance own = RequirePermission(world, "writeBroadcastMessage");
    const Json content = request.Content();
    for (const std::int64_t member : MembersOf(world, own.Id)) {
        const std::int64_t rank = own.House.Of(member).Id;
        const auto isMeant = [&](const Json& to) { return to.value("rankId", std::int64_t{0}) == rank; };
        if (std::ranges::any_of(content.at("to"), isMeant)) {
            Tell(world, member, {{"type", "allianceBroadcast"}, {"text", content.at("text")}},
                FaceOf(world, world.Player.Id()));
        }
    }
    return {204};
}

// The class in use can only be switched off, even while a free choice is left. A running cooldown
// does not change the type or the price, it only adds a reason why the action is not possible now.
Json ActionFor(const World& world, const OwnAlliance& own, int classId) {
    Json action{{"notPossibleReasons", Json::array()}};
    if (own.Named.ClassId == classId) {
        action["type"] = "Deactivate";
    } else if (own.House.FreeClasses > 0) {
        action["type"] = "FreeActivation";
    } else {
        action["type"] = "Activate";
        action["costs"] = {{{"resource", "darkMatter"}, {"amount", world.Alliances.PriceOfAClass}}};
    }
    if (own.House.ClassLockedUntil > world.Now()) {
        action["notPossibleReasons"].push_back(
            {{"reason", "classActivationCooldown"}, {"cooldown", UnixTime(own.House.ClassLockedUntil)}});
    }
    return action;
}

Answer GetClasses(const Request&, World& world) {
    const OwnAlliance own = RequirePermission(world, "classSelection");
    Json classes = Json::array();
    for (const int id : {1, 2, 3}) {
        classes.push_back({{"id", id}, {"actions", {ActionFor(world, own, id)}}});
    }
    return {200, classes};
}

Answer PatchClass(const Request& request, World& world) {
    const OwnAlliance own = RequirePermission(world, "classSelection");
    const Json wanted = request.Content().at("id");
    // The id arrives as text, such as "2", and null stands for having no class, which is 0 from
    // here on.
    const int id = wanted.is_null() ? 0 : std::stoi(wanted.get<std::string>());
    // Asked before the payment, so that a refused change costs neither the free choice nor dark
    // matter.
    if (own.House.ClassLockedUntil > world.Now()) {
        throw Refusal{409, {"CLASS_ACTIVATION_COOLDOWN"}};
    }
    // A free choice is used up before anything is paid. Giving up a class costs nothing, yet it
    // starts the one-day lock below like any other change.
    if (id != 0 && own.House.FreeClasses > 0) {
        --own.House.FreeClasses;
    } else if (id != 0) {
        PayInDarkMatter(world, world.Alliances.PriceOfAClass);
    }
    own.Named.ClassId = id;
    own.House.ClassLockedUntil = world.Now() + days(1);
    ShowAlliance(world, own.Id);
    return {204};
}

}  // namespace

// A path may appear several times with different methods, as player/me/alliance does. The part
// written as {} reaches the handler as Captures[0].
std::vector<Endpoint> AllianceEndpoints() {
    return {
        {"GET", "player/me/alliance", GetOwn},
        {"GET", "alliance/{}", GetOther},
        {"PATCH", "player/me/alliance", PatchOwn},
        {"DELETE", "player/me/alliance", DeleteOwn},
        {"POST", "alliances", PostAlliance},
        {"POST", "player/me/alliance/leave", PostLeave},
        {"POST", "player/me/alliance/founderTransfer", PostFounderTransfer},
        {"GET", "player/me/alliance/founderTransfer/eligibleMembers", GetEligibleMembers},
        {"POST", "player/me/alliance/founderClaim", PostFounderClaim},
        {"POST", "player/me/alliance/messages", PostMessage},
        {"GET", "player/me/alliance/classes", GetClasses},
        {"PATCH", "player/me/alliance/class", PatchClass},
    };
}

}  // namespace zorna::practice
