#pragma once

#include <functional>
#include <optional>
#include <string>
#include <vector>

namespace zorna {

/// The client library of Facebook Login.
class IFacebookLogin {
public:
    struct Result {
        std::string AccessToken;
        std::string Error;
        bool IsCancelled = false;
    };
    /// Called without a result when the library gives none.
    using Answer = std::function<void(const std::optional<Result>&)>;

    virtual ~IFacebookLogin() = default;
    virtual void Initialize(std::function<void()> onDone) = 0;
    virtual bool IsInitialized() const = 0;
    virtual bool IsLoggedIn() const = 0;
    /// Reports that the app is in use.
    virtual void ActivateApp() = 0;
    virtual void LogIn(const std::vector<std::string>& permissions, Answer onAnswer) = 0;
    virtual void RefreshAccessToken(Answer onAnswer) = 0;
    virtual std::string CurrentAccessToken() const = 0;
    virtual void LogOut() = 0;
};

}  // namespace zorna
