#pragma once

#include <map>
#include <string>

#include "practice/http/Message.h"

namespace zorna::practice {

struct World;

/// The game session that is open from the start.
inline constexpr const char* kPracticeSession = "practice-session";
/// The session of a second account, a friend of the first.
inline constexpr const char* kFriendsSession = "friends-session";
/// The session of a third account, who knows nobody and is in no alliance.
inline constexpr const char* kStrangersSession = "strangers-session";

inline constexpr std::int64_t kFirstPlayer = 1;
inline constexpr std::int64_t kFriend = 101;
inline constexpr std::int64_t kStranger = 116;

struct SessionState {
    /// The player of each open session.
    std::map<std::string, std::int64_t> Open{
        {kPracticeSession, kFirstPlayer}, {kFriendsSession, kFriend}, {kStrangersSession, kStranger}};
    /// How many writes each player has sent, as his token changes with each.
    std::map<std::int64_t, int> Writes;
    /// A write does not use up its token.
    bool KeepsTokens = false;

    /// The token that a player's next write has to bring.
    std::string SecurityToken(std::int64_t playerId = kFirstPlayer) const;
    /// The player who sends a request; the first one for the lobby and for unknown sessions.
    std::int64_t PlayerOf(const HttpRequest& request) const;
};

/// Lets a request in that brings the app's headers, an open session and, for a write, the current security token. Gives
/// the headers of the answer: after a write, the token for the next one.
HeaderMap AdmitToGame(const HttpRequest& request, World& world);

}  // namespace zorna::practice
