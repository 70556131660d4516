#pragma once

#include <functional>
#include <string>

namespace zorna {

/// The platform's sign-in with Google.
class IGoogleSignIn {
public:
    using Answer = std::function<void(std::string)>;

    virtual ~IGoogleSignIn() = default;
    virtual bool IsCurrentPlatformSupported() const = 0;
    /// Calls one of the two, once: with an ID token, or with what went wrong.
    virtual void SignIn(const std::string& webClientId, Answer onSucceeded, Answer onError) = 0;
    virtual void SignOut() = 0;
};

}  // namespace zorna
