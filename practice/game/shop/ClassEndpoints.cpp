/*
 * Lists the character classes with what the player can do about each, and changes the class. Both
 * handlers work on the same shop state: the count of free changes, the price, and the moment until
 * which changes are locked. The list reports an obstacle as a reason next to the action, while the
 * change itself refuses. The class is kept as classId in the player's record, where 0 stands for
 * none.
 */
#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/planets/Prices.h"

namespace zorna::practice {
namespace {

using namespace std::chrono_literals;

constexpr int kClasses[] = {1, 2, 3};

bool IsFree(const World& world) { return world.Shop.FreeClasses > 0; }

// The order of the cases is the order of preference: a free change comes before an item, and an
// item before dark matter. A price therefore appears only when neither of the others is there.
Json ActionFor(World& world, int classId) {
    Json action{{"notPossibleReasons", Json::array()}};
    const std::string item = "class-" + std::to_string(classId);
    if (world.Player.Record.at("classId") == classId) {
        action["type"] = "Deactivate";
    } else if (IsFree(world)) {
        action["type"] = "FreeActivation";
    } else if (world.Shop.Inventory[item] > 0) {
        action["type"] = "ItemActivation";
        action["items"] = {{{"id", item}}};
    } else {
        action["type"] = "Activate";
        action["costs"] = {{{"resource", "darkMatter"}, {"amount", world.Shop.PriceOfAClass}}};
        if (world.Player.DarkMatter() < world.Shop.PriceOfAClass) {
            action["notPossibleReasons"].push_back({{"reason", "NotEnoughResources"}});
        }
    }
    if (world.Shop.ClassLockedUntil > world.Now()) {
        action["notPossibleReasons"].push_back(
            {{"reason", "classActivationCooldown"}, {"cooldown", UnixTime(world.Shop.ClassLockedUntil)}});
    }
    return action;
}

Answer GetClasses(const Request&, World& world) {
    Json classes = Json::array();
    for (const int id : kClasses) {
        classes.push_back({{"id", id}, {"actions", {ActionFor(world, id)}}});
    }
    return {200, classes};
}

Answer PatchClass(const Request& request, World& world) {
    const Json wanted = request.Content().at("id");
    // A null id gives up the class and becomes 0, which skips both the free change and the payment
    // below.
    const int id = wanted.is_null() ? 0 : std::stoi(wanted.get<std::string>());
    if (world.Shop.ClassLockedUntil > world.Now()) {
        throw Refusal{409, {"CLASS_ACTIVATION_COOLDOWN"}};
    }
    // Just the free change starts the 24-hour lock; a paid one leaves the lock as it was.
    if (id != 0 && IsFree(world)) {
        --world.Shop.FreeClasses;
        world.Shop.ClassLockedUntil = world.Now() + std::chrono::duration_cast<std::chrono::seconds>(24h);
    } else if (id != 0) {
        PayInDarkMatter(world, world.Shop.PriceOfAClass);
    }
    world.Player.Record["classId"] = id;
    return {204};
}

}  // namespace

std::vector<Endpoint> ClassEndpoints() {
    return {
        {"GET", "player/me/characterClasses", GetClasses},
        {"PATCH", "player/me/characterClass", PatchClass},
    };
}

}  // namespace zorna::practice
