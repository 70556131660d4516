#include "account/models/UserModel.h"

#include <gtest/gtest.h>

#include "core/configuration/IConfigurationProvider.h"
#include "core/json/Json.h"
#include "core/json/TimeForms.h"
#include "core/tests/TestTexts.h"
#include "core/time/ManualClock.h"
#include "core/time/ServerDateTime.h"

namespace zorna {
namespace {

using std::chrono::days;

struct Environment final : IConfigurationProvider {
    const Configuration* Config() const override { return &Current; }
    Configuration Current{.ZornaBaseUrl = "https://game/"};
};

class UserModelTest : public testing::Test {
protected:
    AccountGroup Server(std::string key, std::string locale, int age = 10) const {
        return {.Group = std::move(key),
            .AccountCreation = true,
            .Locale = std::move(locale),
            .StartDate = Time.UtcNow() - days(age),
            .Preferred = true};
    }
    static GameAccount Account(std::string id, std::string server, int lastPlayed = 0) {
        GameAccount account;
        account.Id = std::move(id);
        account.AccountGroup = std::move(server);
        account.LastPlayed = TimePoint() + days(lastPlayed);
        return account;
    }
    static std::string KeyOf(const AccountGroup* server) { return server != nullptr ? server->Group : "none"; }

    ManualClock Time;
    ServerDateTime ServerTime;
    Environment Configuration;
    TestTexts Texts{"de-DE"};
    UserModel Model{Configuration, Texts};
};

TEST(LobbyRecordsTest, SayWhatTheLobbyMeans) {
    ManualClock time(*FromJson<TimePoint>(R"("2026-12-23T10:00:00Z")"));
    ServerDateTime serverTime;
    const auto account = [](const std::string& json) { return FromJson<GameAccount>(json).value(); };
    EXPECT_FALSE(account(R"({"bannedUntil": null, "lastPlayed": null, "details": null})").IsBanned());
    EXPECT_FALSE(account(R"({"bannedUntil": "2026-12-23T18:00:00Z"})").IsBanned())
        << "a ban ends when its last day begins";
    EXPECT_TRUE(account(R"({"bannedUntil": "2026-12-24T00:30:00Z"})").IsBanned());
    const char* rank = R"({"details": [{"title": "myAccounts.rank", "value": "1280"}]})";
    EXPECT_EQ(account(rank).Rank(), 1280);

    const AccountGroup server = FromJson<AccountGroup>(R"({"accountCreation": true, "locale": "de-DE",
        "startDate": "2026-12-21T22:00:00Z", "endDate": null, "api": {"baseUri": "https://de1"}})")
                                    .value();
    EXPECT_TRUE(server.AccountCreationAllowed());
    EXPECT_EQ(server.Age(), 1);
    EXPECT_EQ(server.Language(), "DE");
    EXPECT_EQ(server.BaseUrl(), "https://de1/");
    AccountGroup closed = server;
    closed.Settings = ServerSettings{.ServerCategory = "Graveyard"};
    EXPECT_FALSE(closed.AccountCreationAllowed());
}

TEST(LobbyRecordsTest, WhatOneServerOrAccountHasOddCostsNothingElse) {
    const auto servers = FromJson<AccountGroups>(R"([{"accountGroup": "A", "players": {"total": null, "online": 7},
        "settings": {"economySpeed": 1.5, "aks": "x2", "serverCategory": "speed"}, "endDate": ""},
        {"accountGroup": "B"}])");
    ASSERT_TRUE(servers && servers->size() == 2);
    EXPECT_EQ(servers->front().OnlinePlayerCount(), 7);
    EXPECT_EQ(servers->front().ServerCategory(), "speed");
    const auto accounts = FromJson<GameAccounts>(R"([{"bannedUntil": "", "lastPlayed": "never", "id": "1"}])");
    ASSERT_TRUE(accounts && accounts->size() == 1);
    EXPECT_EQ(accounts->front().Id, "1");
}

TEST_F(UserModelTest, TheAddressFollowsTheSelectedAccount) {
    AccountGroup announced = Server("EN1", "en-GB");
    announced.GameApi = AccountGroup::Api{"https://en1/"};
    Model.LobbyAccountGroupResponse = AccountGroups{announced, Server("DE2", "de-DE")};
    Model.GameAccountsResponse = GameAccounts{Account("a", "en1"), Account("b", "DE2")};
    Model.SelectedGameAccountId = "a";
    EXPECT_EQ(Model.BaseUrl().Value(), "https://en1/");
    Model.LobbyAccountGroupResponse = General::Error("E_BROKEN");
    Model.GameAccountsResponse = GameAccounts{Account("a", "en1"), Account("b", "DE2"), Account("c", "DE2")};
    EXPECT_EQ(Model.BaseUrl().Value(), "https://en1/") << "the game goes on where it is";
    Model.SelectedGameAccountId = "b";
    EXPECT_EQ(Model.BaseUrl().Value(), "https://game/server/DE2/");
    Model.Clear();
    EXPECT_EQ(Model.BaseUrl().Value(), "https://game/server/DE2/");
    EXPECT_FALSE(Model.SelectedAccount().Value());
}

TEST_F(UserModelTest, AServerStaysOpenToAPlayerWhoseAccountThereIsBanned) {
    GameAccount banned = Account("b", "B");
    banned.BannedUntil = Time.UtcNow() + days(3);
    Model.GameAccountsResponse = GameAccounts{Account("a", "A"), banned};
    Model.LobbyAccountGroupResponse = AccountGroups{Server("A", "de-DE"), Server("B", "de-DE"), Server("C", "de-DE")};
    const AccountGroups& available = *Model.AvailableServers().Value();
    ASSERT_EQ(available.size(), 2U);
    EXPECT_EQ(available[0].Group + available[1].Group, "BC");
    EXPECT_EQ(KeyOf(Model.PreferredServer("de-DE")), "C");
}

TEST_F(UserModelTest, WhatOpensOrEndsAtAKnownTimeIsToldThen) {
    GameAccount banned = Account("b", "B");
    banned.BannedUntil = Time.UtcNow() + days(2);
    AccountGroup closing = Server("C", "de-DE");
    closing.EndDate = Time.UtcNow() + days(3);
    Model.GameAccountsResponse = GameAccounts{banned};
    Model.LobbyAccountGroupResponse = AccountGroups{Server("A", "de-DE", -1), Server("B", "de-DE"), closing};
    std::string open;
    Model.AvailableServers()
        .Subscribe([&](const auto& servers) {
            open.clear();
            for (const AccountGroup& server : *servers) {
                open += server.Group;
            }
        })
        .UntilItEnds();
    for (const char* expected : {"BC", "ABC", "AC", "A"}) {
        EXPECT_EQ(open, expected);
        Time.Advance(days(1) + std::chrono::seconds(1));
    }
}

TEST_F(UserModelTest, ThePreferredServerSpeaksThePlayersLanguage) {
    Model.GameAccountsResponse = GameAccounts();
    Model.LobbyAccountGroupResponse = AccountGroups{
        Server("EN", "en-GB"), Server("OLD", "de-DE", 20), Server("NEW", "de-DE", 5), Server("FR", "fr-FR")};
    EXPECT_EQ(KeyOf(Model.PreferredServer("de-AT")), "NEW");
    EXPECT_EQ(KeyOf(Model.PreferredServer("pl-PL")), "EN");
    EXPECT_EQ(KeyOf(Model.GetLastSignedInServer()), "NEW");
    Model.LobbyAccountGroupResponse = AccountGroups{Server("FR", "fr-FR")};
    EXPECT_EQ(KeyOf(Model.PreferredServer("de-AT")), "none");
    EXPECT_EQ(KeyOf(Model.GetLastSignedInServer()), "FR");
}

TEST_F(UserModelTest, TheLastPlayedAccountIsOffered) {
    Model.LobbyAccountGroupResponse = AccountGroups{Server("A", "de-DE"), Server("B", "en-GB")};
    Model.GameAccountsResponse = GameAccounts{Account("1", "A", 1), Account("2", "B", 3), Account("3", "A", 2)};
    EXPECT_EQ(Model.GetLastSignInAccount()->Id, "2");
    EXPECT_EQ(KeyOf(Model.GetLastSignedInServer()), "B");
    EXPECT_EQ(Model.GetGameAccount(1)->Id, "3");
    EXPECT_EQ(Model.GetGameAccount(3), nullptr);
    Model.LobbyAccountGroupResponse = AccountGroups{Server("A", "de-DE"), Server("C", "de-DE", 1)};
    EXPECT_EQ(KeyOf(Model.GetLastSignedInServer()), "A") << "no new account because a server is not listed today";
    Model.LobbyAccountGroupResponse = AccountGroups{Server("C", "de-DE")};
    EXPECT_EQ(KeyOf(Model.GetLastSignedInServer()), "C");
}

}  // namespace
}  // namespace zorna
