#pragma once

#include "account/signin/services/IAppleSignIn.h"
#include "account/signin/services/IFacebookLogin.h"
#include "account/signin/services/IGoogleSignIn.h"

namespace zorna {

/// What stands in for the services on a platform without them: each says so at once.

class UnsupportedGoogleSignIn final : public IGoogleSignIn {
public:
    bool IsCurrentPlatformSupported() const override { return false; }
    void SignIn(const std::string&, Answer, Answer onError) override { onError("Unsupported platform"); }
    void SignOut() override {}
};

class UnsupportedFacebookLogin final : public IFacebookLogin {
public:
    void Initialize(std::function<void()> onDone) override { onDone(); }
    bool IsInitialized() const override { return false; }
    bool IsLoggedIn() const override { return false; }
    void ActivateApp() override {}
    void LogIn(const std::vector<std::string>&, Answer onAnswer) override { onAnswer({}); }
    void RefreshAccessToken(Answer onAnswer) override { onAnswer({}); }
    std::string CurrentAccessToken() const override { return {}; }
    void LogOut() override {}
};

class UnsupportedAppleSignIn final : public IAppleSignIn {
public:
    bool IsCurrentPlatformSupported() const override { return false; }
    void LogIn(std::function<void(std::string)>, std::function<void(const Error&)> onError) override {
        onError({.Code = 1003});
    }
};

}  // namespace zorna
