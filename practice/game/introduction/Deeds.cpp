#include <algorithm>

#include "practice/World.h"
#include "practice/endpoints/Endpoint.h"
#include "practice/game/introduction/Progress.h"

namespace zorna::practice {
namespace {

/// What a request has asked for, and what the introduction does.
struct Attempt {
    const Json& Details;
    const Json& Content;
    const std::vector<std::string>& Captures;

    bool Has(const char* member, const char* inContent) const {
        return !Details.contains(member) || Content.value(inContent, Json()) == Details.at(member);
    }
};

bool IsBuilding(const Attempt& attempt) {
    // Levels are not counted here, but when they are there, whoever has ordered them.
    return !attempt.Details.contains("level") && attempt.Has("technologyId", "technologyId") &&
           attempt.Content.value("amount", 1) >= attempt.Details.value("amount", 1);
}
bool IsTearingDown(const Attempt& attempt) {
    return attempt.Content.value("action", "") == "demolish" && attempt.Has("technologyId", "technologyId");
}
bool IsThrottling(const Attempt& attempt) {
    return attempt.Captures.at(0) == std::to_string(attempt.Details.value("technologyId", 0));
}
bool IsRenaming(const Attempt& attempt) { return attempt.Content.contains("name"); }
bool IsChoosing(const Attempt& attempt) { return !attempt.Content.value("id", Json()).is_null(); }
bool IsFillingSlot(const Attempt& attempt) {
    return attempt.Captures.at(1) == std::to_string(attempt.Details.value("slot", 0));
}
bool IsPayingWithArtifacts(const Attempt& attempt) { return attempt.Content.value("option", "") == "artifacts"; }
bool IsSending(const Attempt& attempt) {
    const Json ships = attempt.Content.value("ships", Json::array());
    const bool hasShips =
        std::ranges::all_of(attempt.Details.value("requiredTechnologies", Json::array()), [&](const Json& needed) {
            return std::ranges::any_of(ships, [&](const Json& ship) {
                return ship.at("technologyId") == needed.at("technologyId") && ship.at("amount") >= needed.at("amount");
            });
        });
    const bool hasCargo = !attempt.Content.value("cargo", Json::array()).empty();
    return hasShips && attempt.Has("missionId", "missionId") &&
           (hasCargo || !attempt.Details.value("requiresCargo", false));
}

struct Sign {
    const char* Type;
    const char* Method;
    const char* Path;
    bool (*IsMeant)(const Attempt&) = nullptr;
};

constexpr Sign kSigns[] = {
    {"build_technology", "POST", "player/me/spaceObject/current/buildLists", IsBuilding},
    {"demolish_technology", "POST", "player/me/spaceObject/current/buildLists", IsTearingDown},
    {"modify_resource_settings", "PATCH", "player/me/spaceObject/current/technology/{}/workload", IsThrottling},
    {"rename_space_object", "PATCH", "player/me/spaceObject/current", IsRenaming},
    {"select_character_class", "PATCH", "player/me/characterClass", IsChoosing},
    {"select_lifeform", "PATCH", "player/me/spaceObject/current/lifeform", IsChoosing},
    {"fill_lifeform_tech_slot", "POST", "player/me/spaceObject/current/lifeform/research/tier/{}/slot/{}",
        IsFillingSlot},
    {"artifact_purchase", "POST", "player/me/spaceObject/current/lifeform/research/tier/{}/slot/{}",
        IsPayingWithArtifacts},
    {"send_fleet", "POST", "player/me/fleets", IsSending},
    {"recall_fleet", "POST", "player/me/fleet/{}/recall"},
    {"send_buddy_request", "POST", "player/me/buddyRequests"},
    {"join_alliance", "POST", "alliance/{}/applications"},
    {"join_alliance", "POST", "alliances"},
    // Calling this merchant counts only once the player has traded, be it at his exchange or at his market.
    {"call_resource_trader", "POST", "player/me/spaceObject/current/resources/exchange/trade"},
    {"call_resource_trader", "POST", "player/me/shop/resource/package/{}/buy"},
};

bool IsWhereItCounts(const World& world, const ChapterAction& action) {
    const std::string target = action.Details.value("spaceObjectTarget", "any");
    const bool isHome = world.Player.Record.at("currentSpaceObjectId") == world.Player.Record.at("homeSpaceObjectId");
    return target == "any" || (target == "homeplanet") == isHome;
}

template <class F>
void FinishThose(World& world, F isDone) {
    ForEachAction([&](const ChapterAction& action) {
        if (StateOf(world, action) != "done" && IsWhereItCounts(world, action) && isDone(action)) {
            Finish(world, action);
        }
    });
}

}  // namespace

void NoticeDeed(World& world, const Request& request) {
    if (world.Introduction.IsOver) {
        return;
    }
    const Json content = request.Body.empty() ? Json::object() : request.Content();
    for (const Sign& sign : kSigns) {
        const auto captures = request.Method == sign.Method ? MatchPath(sign.Path, request.Path) : std::nullopt;
        if (captures) {
            FinishThose(world, [&](const ChapterAction& action) {
                return action.Type == sign.Type &&
                       (sign.IsMeant == nullptr || sign.IsMeant({action.Details, content, *captures}));
            });
        }
    }
    LookAround(world);
}

void NoticeFind(World& world, const std::string& found) {
    FinishThose(world, [&](const ChapterAction& action) {
        const std::string wanted = action.Details.value("resultType", "");
        return action.Type == "mission_result" &&
               std::ranges::equal(wanted, found, {}, [](char letter) { return std::toupper(letter); });
    });
}

}  // namespace zorna::practice
