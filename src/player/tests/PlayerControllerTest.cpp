#include "player/controllers/PlayerController.h"

#include "account/tests/GameAccountTest.h"
#include "account/tests/LobbyTest.h"
#include "core/enums/panels/AccountPanels.h"
#include "core/streams/Combine.h"
#include "planet/tests/PlanetModels.h"

namespace zorna {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

class PlayerControllerTest : public GameAccountTest, protected PlanetModels {
protected:
    PlayerControllerTest() {
        GameAccount account;
        account.Id = "a";
        Users.GameAccountsResponse = GameAccounts{account};
        Users.SelectedGameAccountId = "a";
        Catalogue.Items = {std::make_shared<Static::Item>(Static::Item{.Id = "drill"})};
    }
    const std::string& Name() const { return Model.Name()->NameWithoutFlag(); }

    TestTexts Texts;
    TestNetwork Connection;
    TestQuestions Questions;
    TestNavigation Navigation;
    UserModel Users{Configuration, Texts};
    PlayerModel& Model = Player;
    PlayerController Players{Tokens, Api, Api, Api, *Requests, Connection, Texts, Users, Model, Features.Alliance,
        Resources, Features.Achievements, Features.Items, SettingsOperations, Questions, Navigation};
};

TEST_F(PlayerControllerTest, RefreshesShareOneRequest) {
    Server.Visit([](practice::World& world) { world.Planets.Find(3).Record["achievementSkin"] = "ice"; });
    Features.Alliance.PendingApplication = Application();
    const auto first = Players.UpdatePlayer();
    const auto second = Players.UpdatePlayer();
    // The start of the game waits for the player's record, whoever has asked for it.
    const Task<> start = Players.UpdatePlayerAsync();
    EXPECT_FALSE(start.IsFinished());
    EXPECT_THAT(Collect(WhenAll(first, second)), ElementsAre(std::tuple(Success(), Success())));
    Await(start);
    EXPECT_THAT(Sent(), ElementsAre("GET player/me"));

    EXPECT_EQ(Name(), "Commander Vega");
    EXPECT_EQ(Model.PlanetCount().Value(), 6);
    EXPECT_EQ(Model.Alliance().Value()->Tag, "LUX");
    EXPECT_EQ(Features.Alliance.PendingApplication.Value(), std::nullopt);
    EXPECT_TRUE(Resources.DarkMatter().Value());
    EXPECT_TRUE(Resources.HonorScore().Value());
    const auto& won = Features.Achievements.PlanetsWithAchievementSkin.Value();
    ASSERT_THAT(won, SizeIs(1));
    EXPECT_EQ(won[0].Image.FileName, "PlayerProfile/Image/ice");
}

TEST_F(PlayerControllerTest, TheServerLearnsThePlayersLanguage) {
    Server.Visit([](practice::World& world) { world.Player.Record["language"] = "fr"; });
    Await(Players.UpdatePlayerAsync());
    EXPECT_EQ(Model.Name()->Language().GetIsoCode(), "fr-FR");
    Collect(
        Model.Name().Filter([](const PlayerName& name) { return name.Language().GetIsoCode() == "en-GB"; }).Take(1));
    Server.Visit([](practice::World& world) { EXPECT_EQ(world.Player.Record["language"], "en"); });

    Sent();
    Await(Players.UpdatePlayerAsync());
    EXPECT_THAT(Sent(), ElementsAre("GET player/me"));
}

TEST_F(PlayerControllerTest, ARefusedLanguageIsToldOnce) {
    Server.Visit([](practice::World& world) { world.Player.Record["language"] = "fr"; });
    Server.Disturb({.Method = "PATCH", .Status = 400});
    Await(Players.UpdatePlayerAsync());
    // Writes go to the server one after the other, so the language has been refused when this one is done.
    EXPECT_TRUE(Result(SettingsOperations.EnableAccountDeletion()).IsSuccess());
    Sent();
    Await(Players.UpdatePlayerAsync());
    EXPECT_THAT(Sent(), ElementsAre("GET player/me"));
}

TEST_F(PlayerControllerTest, AFailedFetchLeavesTheErrorInTheModel) {
    const struct {
        std::function<void()> prepare;
        const char* error;
    } cases[] = {
        {[&] { Server.Disturb({.Status = 500, .ErrorTypes = {"E_BROKEN"}}); }, "E_BROKEN"},
        {[&] { Server.Disturb({.Body = R"({"id": null})"}); }, "E_NO_PLAYER"},
        {[&] { Users.SelectedGameAccountId = ""; }, "E_NO_GAMEACCOUNT"},
    };
    for (const auto& [prepare, error] : cases) {
        Model.PlayerResponse = std::nullopt;
        prepare();
        EXPECT_EQ(Result(Players.UpdatePlayer()).Error(), General::Error()) << error;
        EXPECT_EQ(Model.PlayerResponse.Value()->Error().Message(), error);
    }
}

TEST_F(PlayerControllerTest, WhoseRefreshFailsIsStillSomebody) {
    Connection.IsOnline = false;
    EXPECT_FALSE(Result(Players.UpdatePlayer()).IsSuccess());
    EXPECT_EQ(Model.PlayerResponse.Value()->Error().Message(), "NetworkError.Text_NetworkInfo");
    Model.PlayerResponse = zorna::Player{.Id = 1};
    EXPECT_FALSE(Result(Players.UpdatePlayer()).IsSuccess());
    Connection.IsOnline = true;
    Server.Disturb({.Status = 404});
    EXPECT_FALSE(Result(Players.UpdatePlayer()).IsSuccess());
    EXPECT_EQ(Model.PlayerId().Value(), 1);
}

TEST_F(PlayerControllerTest, ExpiredItemsLeaveTheInventory) {
    const auto inTwoSeconds = [&](int seconds) {
        return std::to_string(ServerDateTime::UtcNow().time_since_epoch() / std::chrono::seconds(1) + seconds);
    };
    Server.Disturb({.Body = R"([{"id": "drill", "inventoryAmount": 1, "expirationTime": )" + inTwoSeconds(-90000000) +
                            R"(}, {"id": "drill", "inventoryAmount": 2, "expirationTime": )" + inTwoSeconds(90000000) +
                            R"(}, {"id": "drill", "inventoryAmount": 3}])"});
    EXPECT_THAT(Result(Players.UpdateInventoryItems()).Success(), SizeIs(2));
    EXPECT_EQ(Features.Items.InventoryItems()->at(0).InventoryAmount, 2);

    Server.Disturb({.Status = 423, .ErrorTypes = {"LOCKED"}});
    EXPECT_EQ(Result(Players.UpdateInventoryItems()).LocalizedError().Key, "Error.BuildList.Locked");
    EXPECT_THAT(Features.Items.InventoryItems().Value(), SizeIs(2));
}

TEST_F(PlayerControllerTest, ALateInventoryTakesNothingAway) {
    const int held = Server.Disturb({.Path = "player/me/inventory/items", .Body = "[]", .Hold = true});
    const auto late = Players.UpdateInventoryItems();
    EXPECT_TRUE(WaitForRequests(1));
    Server.Disturb({.Body = R"([{"id": "drill", "inventoryAmount": 3}])"});
    EXPECT_TRUE(Result(Players.UpdateInventoryItems()).IsSuccess());
    Server.Release(held);
    Collect(late);
    EXPECT_THAT(Features.Items.InventoryItems().Value(), SizeIs(1));
}

TEST_F(PlayerControllerTest, AsksAPlayerOnVacationWhereToGo) {
    Players.HandlePlayerOnVacation();
    EXPECT_THAT(Questions.Asked, ElementsAre("VACATION_MODE_DISABLE"));
    EXPECT_THAT(Navigation.Opened, ElementsAre(Game_Settings_VacationMode));
}

}  // namespace
}  // namespace zorna
