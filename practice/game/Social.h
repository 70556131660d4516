#pragma once

#include <map>
#include <set>
#include <string>
#include <vector>

#include "practice/game/UnixTime.h"

namespace zorna::practice {

struct World;

struct BuddyRequest {
    std::int64_t Id = 0;
    std::int64_t From = 0;
    std::int64_t To = 0;
    std::string Text = {};
    Moment Time = {};
    bool IsRead = false;
};

struct ChatMessage {
    std::int64_t Id = 0;
    std::int64_t From = 0;
    std::string Text = {};
    Moment Time = {};
};

/// A text as the game's servers send what players write: some characters become references.
std::string AsSent(std::string written);

/// A conversation: of two players the ids, the smaller first; of an alliance its id behind a 0.
using Conversation = std::pair<std::int64_t, std::int64_t>;
Conversation Between(std::int64_t one, std::int64_t other);
inline Conversation OfAlliance(std::int64_t id) { return {0, id}; }

/// All buddies and conversations. Every account sees the same ones, so that two can meet in them.
struct SocialState {
    SocialState();

    std::set<Conversation> Buddies;
    std::vector<BuddyRequest> Requests;
    /// Pairs of players, of whom the first ignores the second.
    std::set<std::pair<std::int64_t, std::int64_t>> Ignored;
    std::map<Conversation, std::vector<ChatMessage>> Chats;
    /// The last message that a player has read of each conversation.
    std::map<std::pair<std::int64_t, Conversation>, std::int64_t> ReadUntil;
    /// When each player was last heard of.
    std::map<std::int64_t, Moment> LastSeen;
    std::int64_t LastId = 100;

    bool AreBuddies(std::int64_t one, std::int64_t other) const { return Buddies.contains(Between(one, other)); }
    ChatMessage& Write(const Conversation& where, std::int64_t from, const std::string& text, Moment time);
    void See(std::int64_t playerId, Moment time);
};

/// Lets another player ask the player to be his buddy.
void AskToBeBuddies(World& world, std::int64_t playerId, const std::string& text);

}  // namespace zorna::practice
