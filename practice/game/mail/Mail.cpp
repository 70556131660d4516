#include "practice/game/Mail.h"

#include <algorithm>

#include "practice/World.h"
#include "practice/game/mail/Kinds.h"
#include "practice/game/mail/Past.h"

namespace zorna::practice {

Letter& MailState::Add(const Json& body, Moment time) {
    Letter letter{.Id = ++LastId,
        .Category = CategoryOf(body.at("type")),
        .Body = std::make_shared<const Json>(body),
        .Time = time};
    letter.Sender = {{"name", "Fleet command"}, {"tag", ""}};
    if (body.at("type") == "eventNotify") {
        letter.Sender["eventType"] = "onboardingReward";
    }
    return Letters.emplace_back(std::move(letter));
}

void Tell(World& world, std::int64_t playerId, const Json& body) {
    const auto seat = world.Others.find(playerId);
    if (playerId == world.Player.Id() || seat != world.Others.end()) {
        (seat == world.Others.end() ? world.Mail : seat->second.Mail).Add(body, world.Now());
    }
}

MailState& MailOf(World& world) {
    if (!std::exchange(world.Mail.HasPast, true) && world.Player.Id() == kFirstPlayer) {
        auto& letters = world.Mail.Letters;
        const std::vector<Letter> past = PastLetters();
        letters.insert(letters.begin(), past.begin(), past.end());
        world.Galaxy.Debris.insert(PastDebris().begin(), PastDebris().end());
    }
    return world.Mail;
}

}  // namespace zorna::practice
