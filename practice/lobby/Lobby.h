#pragma once

#include <functional>
#include <map>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "practice/endpoints/Answer.h"
#include "practice/game/UnixTime.h"
#include "practice/game/staticdata/Text.h"

namespace zorna::practice {

/// A moment as the lobby writes it.
std::string AsDate(Moment moment);

/// The key of the universe that is there from the start.
inline constexpr const char* kFirstUniverse = "practice";

struct LobbyAccount {
    std::string Id;
    std::string Server;
    /// Who he is in the game, which knows all else about him; 0: he begins there when the lobby first needs to know.
    std::int64_t PlayerId = 0;
    Moment LastPlayed{};  ///< the epoch: never
    std::string BannedUntil = {};
};

struct LobbyUser {
    std::string Id;
    /// The e-mail address; empty for a guest.
    std::string Email;
    std::string Password;
    std::string Locale = "en-GB";
    bool IsBanned = false;
    /// What an authenticator app shows at this moment; empty without a second factor.
    std::string TwoFactorCode;
    /// The code that removes the second factor.
    std::string DeviceCode;
    /// The code that was mailed last.
    std::string RecoveryCode;
    /// The names by which outside services and devices know the user.
    std::set<std::string> Identities;
    std::set<std::string> Coupons;
    std::vector<LobbyAccount> Accounts;
};

struct LobbyServer {
    std::string Key;
    std::string Name = {};
    std::string Locale = "en-GB";
    int AgeInDays = 0;
    int Online = 0;
    int FleetSpeed = 1;
    bool IsOpen = true;
    bool IsPreferred = false;
    std::string Category = "balanced";
    int Players = 500;
};

/// A veteran with a second factor, a user with two accounts, a friend who plays another player, a banned user, and two
/// open servers beside a closed one.
struct LobbyState {
    LobbyState();

    LobbyUser* FindByEmail(const std::string& email);
    LobbyUser& Add(LobbyUser user);
    /// Adds a page to the lobby's news.
    void Promote(int priority, const char* category, const Text& title, const Text& text);
    void Promote(int priority, const char* category, const std::string& title, const std::string& text) {
        Promote(priority, category, Text{title, title}, Text{text, text});
    }
    std::string NewId() { return NextId(++Made); }
    /// Whoever shows the mails that the lobby sends, as they reach nobody's mailbox.
    std::function<void(const std::string& address, const std::string& text)> Mail = [](const auto&, const auto&) {};

    /// All users by their ids.
    std::map<std::string, LobbyUser> Users;
    /// The id of the user of each session.
    std::map<std::string, std::string> Sessions;
    std::vector<LobbyServer> Servers;
    Json Promotions = Json::array();
    int Made = 0;
    /// The address in front of "server/" and the key of a server.
    std::string GameServers;

private:
    static std::string NextId(int number);
};

}  // namespace zorna::practice
