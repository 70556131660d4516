/*
 * Reads and changes the player's settings, which live in the world as one JSON record and are sent
 * as that record. An ordinary change is merged block by block, while vacation and deletion have
 * handlers of their own, which refuse with 409 before they write anything. Both then carry the new
 * state over to the player's record, and vacation also to his planets, his status in the galaxy
 * and the flights.
 */
#include "practice/game/Settings.h"

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/UnixTime.h"
#include "practice/game/fleets/FleetRecords.h"

namespace zorna::practice {
namespace {

using std::chrono::days;

Answer GetSettings(const Request&, World& world) { return {200, world.Settings.Record}; }

Answer PatchSettings(const Request& request, World& world) {
    Json changes = request.Content();
    // The language belongs to the player's record and is no block of the settings. It has to leave
    // the changes here, or the loop below would look for a block of that name and throw.
    if (changes.contains("language")) {
        world.Player.Record["language"] = changes.at("language");
        changes.erase("language");
    }
    for (const auto& [block, values] : changes.items()) {
        // An unknown block makes `at` throw instead of adding one. `update` replaces just the keys
        // that were sent, so the rest of the block stays.
        world.Settings.Record.at(block).update(values);
    }
    // The amount is kept in two places, and "espionageProbe" decides: if a change sets its amount
    // to 5, the player's default becomes 5, too.
    world.Settings.Record["player"]["defaultEspionageProbeAmount"] =
        world.Settings.Record.at("espionageProbe").at("amount");
    return {204};
}

Answer PatchVacation(const Request& request, World& world) {
    Json& vacation = world.Settings.Record["vacation"];
    const bool isWanted = request.Content().at("enabled");
    if (isWanted && HasFlights(world)) {
        throw Refusal{409, {"VACATION_MODE_ACTIVATION_OWN_FLEETS"}};
    }
    // A vacation lasts two days at least. While none was begun the field is 0, so that switching
    // off is not refused then.
    if (!isWanted && vacation.at("minRuntimeUntil") > UnixTime(world.Now())) {
        throw Refusal{409, {"VACATION_MODE_COOLDOWN"}};
    }
    vacation = {{"enabled", isWanted}, {"minRuntimeUntil", isWanted ? UnixTime(world.Now() + days(2)) : 0}};
    world.Player.Record["vacationModeUntil"] = isWanted ? vacation.at("minRuntimeUntil") : Json();
    world.Planets.AreAsleep = isWanted;
    auto& status = std::ranges::find(world.Galaxy.Players, world.Player.Id(), &Neighbour::Id)->Status;
    // Removing the status first keeps it from standing there twice when vacation is enabled again
    // while it runs.
    std::erase(status, "vacation");
    if (isWanted) {
        status.emplace_back("vacation");
    }
    for (Flight& flight : world.Fleets.Flights) {
        if (isWanted && flight.Now == Leg::Leave && SideOf(world, flight) == "hostile") {
            TurnBack(world, flight);
        }
    }
    return {204};
}

Answer SetDeletion(World& world, bool isWanted) {
    Json& deletion = world.Settings.Record["deletion"];
    // Asking for the state that already holds is refused, so a second request cannot push the date
    // of deletion back.
    if (deletion.at("enabled") == isWanted) {
        throw Refusal{409, {isWanted ? "DELETION_MODE_ACTIVE" : "DELETION_MODE_INACTIVE"}};
    }
    deletion = {{"enabled", isWanted}, {"time", isWanted ? Json(UnixTime(world.Now() + days(7))) : Json()}};
    world.Player.Record["flaggedForDeletion"] = isWanted;
    return {204};
}

Answer PostDeletion(const Request&, World& world) { return SetDeletion(world, true); }
Answer DeleteDeletion(const Request&, World& world) { return SetDeletion(world, false); }

}  // namespace

Json NewSettings() {
    return {
        {"player", {{"defaultEspionageProbeAmount", 3}, {"showDiscoveryWarning", true}, {"canUseExodus", false},
                       {"planetMovesFree", 1}}},
        {"galaxy", {{"detailedActivity", true}, {"showOldMoonIconInGalaxy", false}}},
        {"espionageProbe", {{"amount", 3}}},
        {"espionageProbeSystem", {{"amount", 2}, {"targetSpaceObjectType", {"planet", "moon"}},
                                     {"targetPlayerStatus", {"inactive"}}, {"ignoreSpiedInLastMinutes", 30}}},
        {"messages", {{"economyMessagesEnabled", true}, {"auctioneerMessagesEnabled", false}}},
        {"warning", {{"discoveryWarning", true}, {"outlawWarning", true}, {"bonusCapWarning", true}}},
        {"vacation", {{"enabled", false}, {"minRuntimeUntil", 0}}},
        {"deletion", {{"enabled", false}, {"time", nullptr}}},
        {"immersivePlayerIntroduction", {{"experienceLevel", "veteran"}, {"hideHighlights", false}}},
    };
}

std::vector<Endpoint> SettingsEndpoints() {
    return {
        {"GET", "player/me/settings", GetSettings},
        {"PATCH", "player/me/settings", PatchSettings},
        {"PATCH", "player/me/settings/vacation", PatchVacation},
        {"POST", "player/me/settings/deletion", PostDeletion},
        {"DELETE", "player/me/settings/deletion", DeleteDeletion},
    };
}

}  // namespace zorna::practice
