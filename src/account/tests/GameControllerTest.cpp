#include "account/controllers/GameController.h"

#include "account/models/GameModel.h"
#include "account/tests/LobbyTest.h"
#include "account/tests/StaticSets.h"
#include "api/staticdata/StaticData.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/time/ApplicationEvent.h"

namespace zorna {
namespace {

using testing::ElementsAre;

struct GameControllerTest : LobbyTest {
    SuccessOrError<> Write() { return Result(Game.SubmitFeedback("More planets", "idea")); }

    ApplicationEvent Events;
    GameModel Model;
    StaticSettingsModel Rules;
    StaticData Catalogue{Network};
    StaticSets Sets{Api, Texts, App->Model, Model, Folder.Path / "sets", Rules, Catalogue};
    GameController Game{Tokens, Api, Texts, App->Users, Model, Installation, Sets.Controller, Events};
};

TEST_F(GameControllerTest, EachReturnToTheAppFetchesTheTokenOfTheNextWrite) {
    Events.SetFocus(false);
    Events.SetFocus(true);
    ASSERT_TRUE(WaitForRequests(1));
    EXPECT_THAT(Sent(), ElementsAre("GET token"));
    EXPECT_TRUE(Await(Game.GetApiSecurityTokenAsync({})).IsSuccess());
    EXPECT_TRUE(Write().IsSuccess());
    Server.Disturb({.Path = "token", .Body = ""});
    EXPECT_EQ(Await(Game.GetApiSecurityTokenAsync({})).Error().Message(), "E_CONVERSION");
    EXPECT_TRUE(Write().IsSuccess()) << "the token from before still holds";
}

TEST_F(GameControllerTest, AsksForTheVersionUntilItIsKnown) {
    Server.Disturb({.Path = "version", .Status = 404});
    EXPECT_FALSE(Await(Game.GetGameVersionAsync({})).IsSuccess());
    EXPECT_EQ(Await(Game.GetGameVersionAsync({})).Success().StaticDataHash, "practice-1");
    EXPECT_EQ(Await(Game.GetGameVersionAsync({})).Success(), *Model.GameVersion.Value());
    EXPECT_THAT(Sent(), ElementsAre("GET version", "GET version"));
}

TEST_F(GameControllerTest, AnAttackBlockAndNewStaticDataMayComeWhileOnePlays) {
    Await(Game.GetGameVersionAsync({}));
    Server.Visit([](practice::World& world) { world.System.AttackBlock = true; });
    Await(Game.UpdateGameVersionAsync({}));
    EXPECT_TRUE(Model.GameVersion.Value()->IsAttackBlockActive);
    EXPECT_TRUE(Catalogue.Items->empty()) << "the same hash";

    Server.Visit([](practice::World& world) { world.System.StaticDataHash = "practice-2"; });
    Server.Disturb({.Path = "static/items", .Status = 500});
    Await(Game.UpdateGameVersionAsync({}));
    EXPECT_TRUE(Catalogue.Items->empty());
    Await(Game.UpdateGameVersionAsync({}));
    EXPECT_FALSE(Catalogue.Items->empty()) << "what has failed is loaded the next time";
    Sent();
    Await(Game.UpdateGameVersionAsync({}));
    EXPECT_THAT(Sent(), ElementsAre("GET version"));

    const auto known = Model.GameVersion.Value();
    Server.Disturb({.Path = "version", .Body = "{}"});
    Await(Game.UpdateGameVersionAsync({}));
    EXPECT_EQ(Model.GameVersion.Value(), known) << "an answer that lacks everything turns nothing off";
}

}  // namespace
}  // namespace zorna
