#include "player/controllers/PlayerController.h"

#include "account/tests/GameAccountTest.h"
#include "account/tests/LobbyTest.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/streams/Combine.h"
#include "planet/models/IResourcesModel.h"
#include "player/models/IAchievementsModel.h"
#include "player/models/PlayerModel.h"
#include "shell/connectivity/INetworkProvider.h"
#include "shop/models/IItemModel.h"
#include "social/models/IAllianceModel.h"

namespace zorna {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::SizeIs;

struct TestNetwork final : INetworkProvider {
    bool IsConnected() override { return IsOnline; }
    void WaitForConnection(std::function<void()>) override {}
    bool IsOnline = true;
};

/// What the other features keep of the player.
struct TestFeatures final : IAllianceModel, IResourcesModel, IAchievementsModel, IItemModel {
    void SetHasAlliance(bool) override {}
    void SetPendingApplication(std::optional<Application> application) override { Pending = std::move(application); }
    void SetPlayerResources(const std::vector<PlayerResource>& resources) override { Resources = resources; }
    void SetPlanetsWithAchievementSkin(std::vector<Achievements::Planet> planets) override { Planets = planets; }
    void SetInventoryItems(ShopItems items) override { Items = std::move(items); }

    std::optional<Application> Pending = Application();
    std::vector<PlayerResource> Resources;
    std::vector<Achievements::Planet> Planets;
    ShopItems Items;
};

class PlayerControllerTest : public GameAccountTest {
protected:
    PlayerControllerTest() {
        GameAccount account;
        account.Id = "a";
        Users.GameAccountsResponse = GameAccounts{account};
        Users.SelectedGameAccountId = "a";
    }
    const std::string& Name() const { return Model.Name()->NameWithoutFlag(); }

    TestTexts Texts;
    TestNetwork Connection;
    TestFeatures Features;
    TestQuestions Questions;
    TestNavigation Navigation;
    UserModel Users{Configuration, Texts};
    StaticSettingsModel Rules;
    PlayerModel Model{Features, Rules};
    PlayerController Players{Tokens, Api, *Requests, Connection, Texts, Users, Model, Features, Features, Features,
        Features, SettingsOperations, Questions, Navigation};
};

TEST_F(PlayerControllerTest, RefreshesShareOneRequest) {
    Server.Visit([](practice::World& world) { world.Player.Record["spaceObjects"][2]["achievementSkin"] = "ice"; });
    const auto first = Players.UpdatePlayer();
    const auto second = Players.UpdatePlayer();
    EXPECT_TRUE(Players.UpdatePlayerAsync().IsFinished());
    EXPECT_THAT(Collect(WhenAll(first, second)), ElementsAre(std::tuple(Success(), Success())));
    EXPECT_THAT(Sent(), ElementsAre("GET player/me"));

    EXPECT_EQ(Name(), "Commander Vega");
    EXPECT_EQ(Model.PlanetCount().Value(), 2);
    EXPECT_EQ(Model.Alliance().Value()->Tag, "NL");
    EXPECT_EQ(Features.Pending, std::nullopt);
    EXPECT_THAT(Features.Resources, SizeIs(2));
    ASSERT_THAT(Features.Planets, SizeIs(1));
    EXPECT_EQ(Features.Planets[0].Image.FileName, "PlayerProfile/Image/ice");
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

TEST_F(PlayerControllerTest, AFailedFetchLeavesTheErrorInTheModel) {
    const struct {
        std::function<void()> prepare;
        const char* error;
    } cases[] = {
        {[&] { Server.Disturb({.Status = 500, .ErrorTypes = {"E_BROKEN"}}); }, "E_BROKEN"},
        {[&] { Server.Disturb({.Body = R"({"id": null})"}); }, "E_NO_PLAYER"},
        {[&] { Users.SelectedGameAccountId = ""; }, "E_NO_GAMEACCOUNT"},
        {[&] { Connection.IsOnline = false; }, "NetworkError.Text_NetworkInfo"},
    };
    for (const auto& [prepare, error] : cases) {
        Model.PlayerResponse = Player{.Id = 1};
        prepare();
        EXPECT_EQ(Result(Players.UpdatePlayer()).Error(), General::Error()) << error;
        EXPECT_EQ(Model.PlayerResponse.Value()->Error().Message(), error);
        EXPECT_EQ(Model.PlayerId().Value(), -1);
    }
}

TEST_F(PlayerControllerTest, ExpiredItemsLeaveTheInventory) {
    const auto inTwoSeconds = [&](int seconds) {
        return std::to_string(ServerDateTime::UtcNow().time_since_epoch() / std::chrono::seconds(1) + seconds);
    };
    Server.Disturb({.Body = R"([{"inventoryAmount": 1, "expirationTime": )" + inTwoSeconds(-90000000) +
                            R"(}, {"inventoryAmount": 2, "expirationTime": )" + inTwoSeconds(90000000) +
                            R"(}, {"inventoryAmount": 3}])"});
    EXPECT_THAT(Result(Players.UpdateInventoryItems()).Success(), SizeIs(2));
    EXPECT_EQ(Features.Items.at(0).InventoryAmount, 2);

    Server.Disturb({.Status = 423, .ErrorTypes = {"LOCKED"}});
    EXPECT_EQ(Result(Players.UpdateInventoryItems()).LocalizedError().Key, "Error.BuildList.Locked");
    EXPECT_THAT(Features.Items, SizeIs(2));
}

TEST_F(PlayerControllerTest, AsksAPlayerOnVacationWhereToGo) {
    Players.HandlePlayerOnVacation();
    EXPECT_THAT(Questions.Asked, ElementsAre("VACATION_MODE_DISABLE"));
    EXPECT_THAT(Navigation.Opened, ElementsAre(PanelEnum::Game_Settings_VacationMode));
}

TEST_F(PlayerControllerTest, EveryOperationEndsWhateverHappens) {
    const auto end = [](const auto& stream) { return stream.AsUnit(); };
    const std::pair<const char*, std::function<Observable<Unit>()>> operations[] = {
        {"player", [&] { return end(Players.UpdatePlayer()); }},
        {"workload", [&] { return end(Players.UpdateResourceSettings(1, 80)); }},
        {"inventory", [&] { return end(Players.UpdateInventoryItems()); }},
        {"vacation", [&] { return end(SettingsOperations.SetVacationMode(true)); }},
        {"deletion", [&] { return end(SettingsOperations.EnableAccountDeletion()); }},
        {"no deletion", [&] { return end(SettingsOperations.DisableAccountDeletion()); }},
        {"language", [&] { return end(SettingsOperations.SavePlayerLanguage(Language("de-DE"))); }},
        {"edits",
            [&] {
                SettingsOperations.UpdateChangedSettingTypes(false, SettingTypes::EspionageProbeAmount);
                return end(SettingsOperations.SavePendingSettings());
            }},
        {"settings", [&] { return end(SettingsOperations.UpdateGameSettings()); }},
    };
    for (const auto& [name, operation] : operations) {
        SCOPED_TRACE(name);
        for (const practice::Disturbance& disturbance :
            {practice::Disturbance{.Times = 100, .Status = 503}, practice::Disturbance{.Times = 100, .Cut = true}}) {
            const int disturbing = Server.Disturb(disturbance);
            EXPECT_THAT(Collect(operation()), SizeIs(1));
            Server.Release(disturbing);
        }
        if (name == std::string("settings")) {
            break;  // The one that goes on while the app pauses.
        }
        Server.ForgetRequests();
        const int held = Server.Disturb({.Hold = true});
        const auto paused = operation();
        EXPECT_TRUE(WaitForRequests(1));
        Tokens.Source.request_stop();
        EXPECT_THAT(Collect(paused), IsEmpty());
        Tokens.Source = std::stop_source();
        Server.Release(held);
    }
}

}  // namespace
}  // namespace zorna
