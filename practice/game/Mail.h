#pragma once

#include <memory>
#include <vector>

#include "practice/endpoints/Answer.h"
#include "practice/game/UnixTime.h"

namespace zorna::practice {

struct World;

struct Letter {
    std::int64_t Id = 0;
    int Category = 0;
    std::shared_ptr<const Json> Body = {};
    Moment Time{};
    Moment ReadTime{};   ///< the epoch: unread
    Json Sender = {};    ///< as the header names it
    Json SharedBy = {};  ///< null: the player's own
    bool IsTrashed = false;
    bool IsFavourite = false;

    bool IsRead() const { return ReadTime != Moment(); }
};

struct MailState {
    /// All letters, the oldest first.
    std::vector<Letter> Letters;
    std::int64_t LastId = 10000;
    /// Whether the letters of the past are there. They are written when somebody first asks for them.
    bool HasPast = false;

    /// Adds a letter from a player or an alliance; without one, it is from the fleet command or the game's makers.
    Letter& Add(const Json& body, Moment time, const Json& from = {});
};

/// Sends a player a report of what has happened. One who has no account here reads nothing. The body is as it travels,
/// and so is the player or alliance that writes.
void Tell(World& world, std::int64_t playerId, const Json& body, const Json& from = {});

/// The mail of the player, with all that came before today.
MailState& MailOf(World& world);

}  // namespace zorna::practice
