#include <openssl/evp.h>

#include <algorithm>
#include <cctype>

#include "practice/World.h"
#include "practice/lobby/Endpoints.h"

namespace zorna::practice {
namespace {

bool IsStrong(const std::string& password) {
    const auto has = [&](int (*test)(int)) { return std::ranges::any_of(password, test); };
    return password.size() >= 10 && has(std::isupper) && has(std::islower) && has(std::isdigit);
}

/// The user whom a sign-in speaks of. Devices and outside identities that are new become guests.
LobbyUser& Identify(const Json& proof, LobbyState& lobby) {
    const std::string provider = proof.value("provider", "");
    if (provider == "credentials") {
        LobbyUser* user = lobby.FindByEmail(proof.value("email", ""));
        if (user == nullptr || user->Password != proof.value("password", "")) {
            throw Refusal{401, {"INVALID_CREDENTIALS"}};
        }
        return *user;
    }
    std::string identity;
    for (const char* member : {"deviceId", "idToken", "accessToken", "identityToken"}) {
        identity += proof.value(member, "");
    }
    if (identity.empty()) {
        throw Refusal{400, {"INPUT_VALIDATION_FAILURE"}};
    }
    if (identity == "expired") {
        throw Refusal{401, {provider == "google" ? "GOOGLE_ID_TOKEN_EXPIRED" : "INVALID_FACEBOOK_ACCESS_TOKEN"}};
    }
    const auto known = std::ranges::find_if(
        lobby.Users, [&](const auto& entry) { return entry.second.Identities.contains(identity); });
    return known != lobby.Users.end() ? known->second
                                      : lobby.Add({.Locale = proof.value("locale", "en-GB"), .Identities = {identity}});
}

Answer PostSession(const Request& request, World& world) {
    LobbyUser& user = Identify(request.Content(), world.Lobby);
    if (user.IsBanned) {
        throw Refusal{403, {"USER_BANNED"}};
    }
    CheckSecondFactor(request, user, world.Lobby);
    const std::string session = "lobby-session-" + world.Lobby.NewId();
    world.Lobby.Sessions[session] = user.Id;
    return {.Status = 201, .Headers = {{"wm-session", session}}};
}

Answer DeleteSession(const Request& request, World& world) {
    UserOf(request, world);
    world.Lobby.Sessions.erase(request.Header("wm-session"));
    return {204};
}

Answer PostUser(const Request& request, World& world) {
    const Json account = request.Content();
    if (account.at("email").get<std::string>().find('@') == std::string::npos ||
        !IsStrong(account.at("password").get<std::string>())) {
        throw Refusal{400, {"INPUT_VALIDATION_FAILURE"}};
    }
    if (world.Lobby.FindByEmail(account.at("email")) != nullptr) {
        throw Refusal{409, {"USER_EXISTS"}};
    }
    Welcome(world.Lobby.Add(
                {.Email = account.at("email"), .Password = account.at("password"), .Locale = account.at("locale")}),
        world.Lobby);
    return {204};
}

Answer PostPasswordForgotten(const Request& request, World& world) {
    request.Parameter("locale");
    // The answer is the same for unknown addresses, as nobody may learn who has an account here.
    if (LobbyUser* user = world.Lobby.FindByEmail(request.Captures[0])) {
        user->RecoveryCode = "112233";
        world.Lobby.Mail(user->Email, "Enter " + user->RecoveryCode + " to choose a new password.");
    }
    return {204};
}

LobbyUser& RecoveringUser(const Request& request, World& world) {
    LobbyUser* user = world.Lobby.FindByEmail(request.Captures[0]);
    if (user == nullptr || user->RecoveryCode.empty() || user->RecoveryCode != request.Captures[1]) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}};
    }
    return *user;
}

Answer GetRecoveryCode(const Request& request, World& world) {
    RecoveringUser(request, world);
    return {204};
}

Answer PostNewPassword(const Request& request, World& world) {
    LobbyUser& user = RecoveringUser(request, world);
    const std::string password = request.Content().at("newPassword");
    if (!IsStrong(password)) {
        throw Refusal{409, {"PASSWORD_INVALID"}};
    }
    user.Password = password;
    user.RecoveryCode.clear();
    // Whoever knew the old password is signed out.
    std::erase_if(world.Lobby.Sessions, [&](const auto& session) { return session.second == user.Id; });
    return {204};
}

std::string BasicAuthenticationOf(const LobbyUser& user) {
    const std::string both = user.Email + ":" + user.Password;
    std::string text(4 * ((both.size() + 2) / 3) + 1, '\0');
    const auto* bytes = reinterpret_cast<const unsigned char*>(both.data());
    text.resize(EVP_EncodeBlock(reinterpret_cast<unsigned char*>(text.data()), bytes, static_cast<int>(both.size())));
    return "Basic " + text;
}

/// The player has no session here: e-mail address and password travel in a header of their own.
Answer DeleteTwoFactorDevice(const Request& request, World& world) {
    for (auto& [id, user] : world.Lobby.Users) {
        if (!user.DeviceCode.empty() && user.DeviceCode == request.Captures[0] &&
            request.Header("Authorization") == BasicAuthenticationOf(user)) {
            user.TwoFactorCode.clear();
            user.DeviceCode.clear();
            return {204};
        }
    }
    throw Refusal{404, {"RESOURCE_NOT_FOUND"}};
}

}  // namespace

void CheckSecondFactor(const Request& request, const LobbyUser& user, const LobbyState& lobby) {
    const std::string code = request.Header("wm-2fa-code");
    if (!user.TwoFactorCode.empty() && code != user.TwoFactorCode) {
        lobby.Mail(user.Email, "To sign in, enter " + user.TwoFactorCode +
                                   ", which your authenticator app would show. The recovery code " + user.DeviceCode +
                                   " removes the second factor.");
        throw Refusal{409, {code.empty() ? "OTP_REQUIRED" : "OTP_INVALID"}};
    }
}

void Welcome(const LobbyUser& user, const LobbyState& lobby) {
    lobby.Mail(user.Email, "Welcome! In practice your address counts as confirmed, so there is nothing to do.");
}

std::vector<Endpoint> SignInEndpoints() {
    return {
        {"POST", "sessions", PostSession},
        {"DELETE", "session/current", DeleteSession},
        {"POST", "users", PostUser},
        {"POST", "user/{}/password", PostPasswordForgotten},
        {"GET", "user/{}/password/{}", GetRecoveryCode},
        {"POST", "user/{}/password/{}", PostNewPassword},
        {"DELETE", "user/me/devices/{}", DeleteTwoFactorDevice},
    };
}

}  // namespace zorna::practice
