/*
 * Finds out where a client shows something other than what the server answers. There asks the
 * server, Shown reads the client's models, and both fill a Known, which Count turns into numbers
 * with names. FindDifferences compares the two maps name by name and grants growing numbers a
 * margin worked out from their rates. The server is asked first and the models are read last,
 * since each question takes time in which the client goes on.
 */
#include "benchmarks/hours/Counters.h"

#include <fmt/format.h>

#include <algorithm>
#include <cmath>
#include <set>

#include "api/endpoints/ZornaApiService.h"
#include "api/staticdata/records/Technology.h"
#include "core/enums/Resources.h"
#include "core/enums/Technologies.h"
#include "fleet/models/FleetModel.h"
#include "messages/models/MessageModel.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "player/models/PlayerModel.h"
#include "social/models/ConversationModel.h"
#include "tests/PracticeClient.h"

namespace zorna {
namespace {

/// The client lets its amounts grow every five seconds.
constexpr double kSecondsApart = 12;
/// By then it knows of the ships and defences that were built meanwhile.
constexpr double kSecondsBetweenRefreshes = 65;

// One shape for both sides, so that the same Count names their numbers alike.
struct Known {
    Player Self;
    std::int64_t Currency = 0;
    std::vector<Resource> Resources;
    BuildList Queues;
    FleetGroups Fleets;
    PlanetTechnologies Technologies;
    std::int64_t UnreadMessages = 0;
    DirectConversationStatistics Conversations;
};

Counters Count(const Known& known) {
    Counters counters{{"planet", known.Self.CurrentPlanetId}, {"planets", known.Self.SpaceObjects.size()},
        {"currency", known.Currency}, {"unread messages", known.UnreadMessages}};
    for (const Resource& each : known.Resources) {
        counters[ToEnumMemberString(each.Type)] = each.Amount;
    }
    for (const BuildListEntry* each : known.Queues.All()) {
        // What is under way counts as 1 under its own id, so an order that one side lacks shows up
        // as 0 against 1.
        counters[fmt::format("order {}", each->ListId)] = 1;
    }
    for (const FleetGroup& each : known.Fleets) {
        counters[fmt::format("fleet {}", each.FleetId())] = 1;
    }
    for (const PlanetTechnologyPtr& each : known.Technologies) {
        // Level and Amount share one counter. FindDifferences stores the margin for units in
        // production under the same name, so the two texts must stay alike.
        counters[fmt::format("technology {}", each->TechnologyId())] = static_cast<double>(each->Level + each->Amount);
    }
    for (const DirectConversationStatistic& each : known.Conversations) {
        // Starts from 0 at the first conversation. Without any, the name is missing, which the
        // comparison also takes as 0.
        counters["unread lines"] += static_cast<double>(each.Unread);
    }
    return counters;
}

// Reads only what the models hold and asks the server nothing. Where the player or the queues have
// no value yet, an empty one stands in, so that a gap shows as a difference.
Known Shown(PracticeClient& client) {
    const auto& resources = client.Get<ResourcesModel>();
    Known known{.Self = client.Get<PlayerModel>().Player().Value().value_or(Player()),
        .Currency = resources.GetDarkMatterAmount(),
        .Queues = client.Get<PlanetModel>().BuildList.Value().value_or(BuildList()),
        .Fleets = client.Get<FleetModel>().Grouped().Value(),
        .Technologies = client.Get<TechnologyModel>().Technologies().Value(),
        .UnreadMessages = client.Get<MessageModel>().GetUnreadMessages(),
        .Conversations = client.Get<ConversationModel>().DirectConversationStatistics().Value()};
    for (const auto& resource : resources.Resources()) {
        if (resource.Value()) {
            known.Resources.push_back(*resource.Value());
        }
    }
    return known;
}

template <class T>
T Ask(PracticeClient& client, const ApiTask& answer) {
    // The result may be read only once the task is finished.
    client.Await("the server's answer", [&] { return answer.IsFinished(); });
    return answer.Result()->GetOrThrow<T>();
}

Known There(PracticeClient& client) {
    auto& api = client.Get<ZornaApiService>();
    // Initialisers in braces are evaluated in order, so each question waits for its answer before
    // the next is sent.
    Known known{.Self = Ask<Player>(client, api.GetUserAsync({})),
        .Resources = Ask<SpaceObject>(client, api.GetCurrentPlanetAsync({})).Resources,
        .Queues = Ask<BuildList>(client, api.GetBuildListsAsync({})),
        .Fleets = Grouped(Ask<FleetOperations>(client, api.GetFleetOperationsAsync({}))),
        .Conversations = Ask<DirectConversationStatistics>(client, api.GetPlayerConversationStats({}))};
    known.Currency = GetDarkMatterAmount(known.Self.Resources);
    std::vector<PlanetTechnologyPtr> technologies;
    // Needs the player from above, whose current planet is the one asked about.
    for (auto& each : Ask<std::vector<PlanetTechnology>>(
             client, api.GetSpaceObjectTechnologies(known.Self.CurrentPlanetId, "", "", {}))) {
        technologies.push_back(std::make_shared<const PlanetTechnology>(std::move(each)));
    }
    known.Technologies = technologies;
    // A model of its own counts the unread messages by the same code as the client's, without
    // touching what the client shows.
    MessageModel messages(client.Get<MessageViewArguments>());
    messages.Set(Ask<std::vector<MessageCategory>>(client, api.GetMessageCategories({})));
    known.UnreadMessages = messages.GetUnreadMessages();
    return known;
}

bool IsResearch(const PlanetTechnologyPtr& technology) { return technology->Types == BuildTypes::Research; }

}  // namespace

std::map<std::string, std::string> FindDifferences(PracticeClient& client) {
    const Known there = There(client);
    Known shown = Shown(client);
    // Moons list no research. A screen that asks for one learns all the same what the player knows.
    if (std::ranges::none_of(there.Technologies, IsResearch)) {
        std::erase_if(shown.Technologies, IsResearch);
    }
    Counters growth;
    for (const Resource& each : there.Resources) {
        // Production and consumption are divided by 3600 to get the change in a second, while the
        // rate of Growth is added as it is. A surplus of 3,600 without Growth allows (1 + 0) * 12
        // + 1 = 13. The absolute value keeps the margin positive when more is consumed than
        // produced.
        const double born = each.Growth ? each.Growth->Rate : 0;
        growth[ToEnumMemberString(each.Type)] =
            (std::abs(each.Production - each.Consumption) / 3600 + born) * kSecondsApart + 1;
    }
    for (const BuildListEntry* each : there.Queues.All()) {
        // Allows for the units finished between two refreshes: at 10 seconds each that is 65 / 10
        // + 1 = 7.5. The test for more than 0 also guards the division.
        if (each->IsUnitOrder() && each->Technology && each->SecondsPerUnit > 0) {
            growth[fmt::format("technology {}", each->Technology->Id)] =
                kSecondsBetweenRefreshes / static_cast<double>(each->SecondsPerUnit) + 1;
        }
    }
    const Counters right = Count(there);
    const Counters seen = Count(shown);
    std::map<std::string, std::string> differences;
    const auto compare = [&](const std::string& name) {
        // A name that one side lacks counts as 0, so a fleet that only the server knows gives
        // "fleet 7 0, not 1".
        const double is = seen.contains(name) ? seen.at(name) : 0;
        const double should = right.contains(name) ? right.at(name) : 0;
        // A name without a margin gets 0 from the map, so such numbers must match exactly.
        if (std::abs(is - should) > growth[name]) {
            differences[name] = fmt::format("{} {:.0f}, not {:.0f}", name, is, should);
        }
    };
    // Both maps are walked, since either may hold names that the other lacks. A name in both is
    // compared twice, with the same result.
    for (const auto& counters : {right, seen}) {
        for (const auto& [name, value] : counters) {
            compare(name);
        }
    }
    return differences;
}

}  // namespace zorna
