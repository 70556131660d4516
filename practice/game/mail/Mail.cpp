/*
 * Puts new letters into a player's mailbox and, on first use, joins the invented past to the first
 * player's world. Tell finds the right mailbox and appends through MailState::Add, while MailOf is
 * the way to the player's own mail that brings the past in.
 */
#include "practice/game/Mail.h"

#include <algorithm>

#include "practice/World.h"
#include "practice/game/mail/Kinds.h"
#include "practice/game/mail/Past.h"

namespace zorna::practice {

namespace {

/// What the header says of a sender.
Json SenderOf(int category, const Json& from) {
    const bool isReport = category != kGeneralNews && category != kUniverseNews;
    const char* const office = isReport ? "Fleet command" : "Game administration";
    return {{"name", from.is_null() ? office : from.at("name")}, {"tag", from.is_null() ? "" : from.value("tag", "")}};
}

}  // namespace

Letter& MailState::Add(const Json& body, Moment time, const Json& from) {
    Letter letter{.Id = ++LastId,
        .Category = CategoryOf(body.at("type")),
        .Body = std::make_shared<const Json>(body),
        .Time = time};
    letter.Sender = SenderOf(letter.Category, from);
    if (body.at("type") == "eventNotify") {
        letter.Sender["eventType"] = "onboardingReward";
    }
    return Letters.emplace_back(std::move(letter));
}

void Tell(World& world, std::int64_t playerId, const Json& body, const Json& from) {
    const auto seat = world.Others.find(playerId);
    // Who is neither the current player nor has a seat in this world gets nothing, without an
    // error.
    if (playerId == world.Player.Id() || seat != world.Others.end()) {
        (seat == world.Others.end() ? world.Mail : seat->second.Mail).Add(body, world.Now(), from);
    }
}

MailState& MailOf(World& world) {
    // The exchange sets the flag whoever the player is, so the past is joined at most once to a
    // world.
    if (!std::exchange(world.Mail.HasPast, true) && world.Player.Id() == kFirstPlayer) {
        const Past& past = LastFortnight();
        // The past goes in front because letters are kept from the oldest to the newest.
        world.Mail.Letters.insert(world.Mail.Letters.begin(), past.Letters.begin(), past.Letters.end());
        world.Galaxy.Debris.insert(past.Debris.begin(), past.Debris.end());
        for (const auto& [spot, ruin] : past.Ruins) {
            // What somebody has changed there today stays.
            const auto site = world.Galaxy.Sites.find(spot);
            // A site without an entry counts as unchanged if the past began without one, too;
            // otherwise its units must equal those from before the fight.
            if (site == world.Galaxy.Sites.end() ? ruin.Before.empty() : site->second.Has == ruin.Before) {
                world.Galaxy.Sites.insert_or_assign(spot, ruin.After);
            }
        }
    }
    return world.Mail;
}

}  // namespace zorna::practice
