#pragma once

#include <map>
#include <string>

#include "practice/http/Message.h"

namespace zorna::practice {

struct World;

/// The game session that is open from the start.
inline constexpr const char* kPracticeSession = "practice-session";
/// That of a second account, a friend of the first.
inline constexpr const char* kFriendsSession = "friends-session";
/// That of a third one, who knows nobody and is in no alliance.
inline constexpr const char* kStrangersSession = "strangers-session";

inline constexpr std::int64_t kFirstPlayer = 1;
inline constexpr std::int64_t kFriend = 101;
inline constexpr std::int64_t kStranger = 116;

struct SessionState {
    /// Who plays in each.
    std::map<std::string, std::int64_t> Open{
        {kPracticeSession, kFirstPlayer}, {kFriendsSession, kFriend}, {kStrangersSession, kStranger}};
    /// By player.
    std::map<std::int64_t, int> Writes;
    /// No write uses up its token.
    bool KeepsTokens = false;

    /// The token that a player's next write has to bring.
    std::string SecurityToken(std::int64_t playerId = kFirstPlayer) const;
    /// The first player in front of the lobby's door and for unknown sessions.
    std::int64_t PlayerOf(const HttpRequest& request) const;
};

/// Lets a request in that brings the app's headers, an open session and, for a write, the current security token. Gives
/// the headers of the answer: after a write, the token for the next one.
HeaderMap AdmitToGame(const HttpRequest& request, World& world);

}  // namespace zorna::practice
