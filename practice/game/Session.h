#pragma once

#include <set>
#include <string>

#include "practice/http/Message.h"

namespace zorna::practice {

struct World;

/// The game session that is open from the start.
inline constexpr const char* kPracticeSession = "practice-session";

struct SessionState {
    std::set<std::string> Open{kPracticeSession};
    int Writes = 0;

    /// The token that the next write has to bring.
    std::string SecurityToken() const { return "security-" + std::to_string(Writes); }
};

/// Lets a request in that brings the app's headers, an open session and, for a write, the current security token. Gives
/// the headers of the answer: after a write, the token for the next one.
HeaderMap AdmitToGame(const HttpRequest& request, World& world);

}  // namespace zorna::practice
