#include "account/controllers/GameController.h"

#include "account/models/GameModel.h"
#include "account/tests/LobbyTest.h"
#include "core/time/ApplicationEvent.h"

namespace zorna {
namespace {

using testing::ElementsAre;

struct GameControllerTest : LobbyTest {
    SuccessOrError<> Write() { return Result(Game.SubmitFeedback("More planets", "idea")); }

    ApplicationEvent Events;
    GameModel Model;
    GameController Game{Tokens, Api, Texts, App->Users, Model, Installation, Events};
};

TEST_F(GameControllerTest, EachReturnToTheAppFetchesTheTokenOfTheNextWrite) {
    EXPECT_FALSE(Write().IsSuccess());
    Sent();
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

TEST_F(GameControllerTest, AnAttackBlockMayBeginWhileOnePlays) {
    const GameVersion known = Await(Game.GetGameVersionAsync({})).Success();
    Server.Visit([](practice::World& world) {
        world.System.AttackBlock = true;
        world.System.StaticDataHash = "practice-2";
    });
    Await(Game.UpdateAttackBlockAsync({}));
    EXPECT_TRUE(Model.GameVersion.Value()->IsAttackBlockActive);
    EXPECT_EQ(Model.GameVersion.Value()->StaticDataHash, known.StaticDataHash) << "what is loaded stays in force";
}

}  // namespace
}  // namespace zorna
