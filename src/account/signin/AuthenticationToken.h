#pragma once

#include "api/requests/JsonBodies.h"
#include "core/enums/Unknown.h"

namespace zorna {

/// A provider's proof of who the player is, or why there is none. Written as JSON it is the body of a sign-in.
struct AuthenticationToken final : IJsonConvertible {
    /// `error` is shown to the player as it stands.
    static AuthenticationToken Failed(AuthType type, std::string error, bool isCancelled = false);

    AuthenticationToken() = default;
    AuthenticationToken(AuthType type, JsonObject body)
        : Type(type)
        , IsValid(true)
        , Body(std::move(body)) {}
    std::optional<std::string> ToJson() const override { return Body.ToJson(); }

    AuthType Type = kUnknown<AuthType>;
    bool IsValid = false;
    bool IsCancelled = false;
    std::string Error;
    JsonObject Body;
};

/// The attempt to sign in that is under way. A second factor sends it again.
struct Credentials {
    std::string Email;
    std::string Password;
    AuthType Type = kUnknown<AuthType>;
    AuthenticationToken Token;
};

}  // namespace zorna
