#pragma once

#include <algorithm>

#include "account/models/UserModel.h"
#include "account/tests/GameAccountTest.h"
#include "account/tests/LobbyTest.h"
#include "fleet/models/FleetModel.h"
#include "planet/controllers/PlanetController.h"
#include "planet/tests/PlanetModels.h"
#include "player/controllers/PlayerController.h"
#include "practice/endpoints/Example.h"

namespace zorna {

/// The planets of a game account against the practice server.
class PlanetControllerTest : public GameAccountTest, protected PlanetModels {
protected:
    PlanetControllerTest() {
        GameAccount account;
        account.Id = "a";
        Users.GameAccountsResponse = GameAccounts{account};
        Users.SelectedGameAccountId = "a";
        Know({1, 36, 44, 124, 202, 502, 503});
    }
    /// Gives the models the planet, its technologies and its queues.
    void Arrive() {
        EXPECT_TRUE(Result(Players.UpdatePlayer()).IsSuccess());
        EXPECT_TRUE(Result(Planets.UpdateTechnologies()).IsSuccess());
        EXPECT_TRUE(Result(Planets.UpdateBuildList()).IsSuccess());
        Sent();
    }
    /// Lets the server answer the next request of this path so.
    int Answer(const char* path, std::string body, int status = 200) {
        return Server.Disturb({.Path = path, .Status = status, .Body = std::move(body)});
    }
    static std::string In(Milliseconds time) {
        return std::to_string((ServerDateTime::UtcNow() + time).time_since_epoch() / std::chrono::seconds(1));
    }
    /// Like `Sent`, with the queries.
    std::vector<std::string> SentWithQueries() {
        std::vector<std::string> lines;
        std::ranges::transform(Server.TakeRequests(), std::back_inserter(lines), practice::LineOf);
        return lines;
    }
    /// Whether any queue holds the entry that only these tests know.
    bool IsQueueOfBefore() const {
        const auto& lists = Planet.BuildList.Value();
        return lists && std::ranges::any_of(lists->All(), [](const auto* entry) { return entry->ListId == 9001; });
    }
    /// Lets all that is under way end.
    void Settle() {
        while (Requests->Count() > 0) {
            QEventLoop loop;
            QTimer::singleShot(1, &loop, &QEventLoop::quit);
            loop.exec();
        }
    }

    TestTexts Texts;
    TestNetwork Connection;
    TestQuestions Questions;
    TestNavigation Navigation;
    UserModel Users{Configuration, Texts};
    PlayerController Players{Tokens, Api, Api, Api, *Requests, Connection, Texts, Users, Player, Features.Alliance,
        Resources, Features.Achievements, Features.Items, SettingsOperations, Questions, Navigation};
    FleetModel Fleets{Signals};
    PlanetController Planets{
        Tokens, Connection, Users, Api, Api, Api, Api, Players, Technologies, Planet, Resources, Fleets, *Requests};
};

}  // namespace zorna
