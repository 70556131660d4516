#pragma once

#include <cstdint>
#include <functional>
#include <string>

namespace zorna {

/// The platform's sign-in with Apple.
class IAppleSignIn {
public:
    struct Error {
        std::int64_t Code = 0;
        std::string LocalizedFailureReason;
    };

    virtual ~IAppleSignIn() = default;
    virtual bool IsCurrentPlatformSupported() const = 0;
    /// Calls one of the two, once: with the identity token, or with what went wrong.
    virtual void LogIn(std::function<void(std::string)> onSucceeded, std::function<void(const Error&)> onError) = 0;
};

}  // namespace zorna
