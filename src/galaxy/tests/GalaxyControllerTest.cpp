#include "galaxy/controllers/GalaxyController.h"

#include "core/enums/Galaxy.h"
#include "core/enums/Technologies.h"
#include "core/enums/Units.h"
#include "galaxy/controllers/GalaxyResponses.h"
#include "galaxy/controllers/SearchController.h"
#include "galaxy/records/SearchResults.h"
#include "galaxy/tests/GalaxyTest.h"

namespace zorna {
namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;
using testing::SizeIs;
using testing::StartsWith;

struct GalaxyControllerTest : GalaxyTest {
    template <class R>
    std::string ErrorOf(const Observable<R>& operation) {
        const R result = Result(operation);
        return result.IsSuccess() ? "" : result.LocalizedError().Key;
    }
};

TEST_F(GalaxyControllerTest, ASystemKnowsWhereItIs) {
    EXPECT_EQ(ErrorOf(Galaxy.UpdateGalaxyView({4, 221})), "");
    const GalaxyView view = *Model.Galaxy().Value();
    EXPECT_TRUE(view.IsOf({4, 221}));
    ASSERT_THAT(view.Positions, SizeIs(16));
    EXPECT_EQ(view.Positions[1].SpaceObjects.at(1).Coordinates, (Coordinate{4, 221, 2}));
    EXPECT_TRUE(Galaxy.IsOccupiedByCurrentPlayer(*view.Find(7)));
    EXPECT_FALSE(Galaxy.IsOccupiedByCurrentPlayer(*view.Find(3)));

    Answer(kSystem, R"({"actions": ["SpySystem"], "positions": []})");
    Result(Galaxy.UpdateGalaxyView({4, 222}));
    using enum SystemActionType;
    EXPECT_THAT(Model.Galaxy().Value()->PossibleActions, ElementsAre(SpySystem, DiscoverSystem));

    Answer(kSystem, R"({"errorTypes": ["MISSING_RESOURCES"]})", 409);
    EXPECT_EQ(ErrorOf(Galaxy.UpdateGalaxyView({4, 223})), "MISSING_RESOURCES");
    EXPECT_FALSE(Model.Galaxy().Value());
    Sent();
    EXPECT_EQ(ErrorOf(Galaxy.UpdateGalaxyView({0, 1})), "E_INVALID_SYSTEM_COORDINATES");
    EXPECT_THAT(Sent(), IsEmpty());
}

TEST_F(GalaxyControllerTest, APlanetMovesAndStays) {
    const Coordinate target{4, 221, 3};
    const auto move = [this](const Coordinate& to, bool isAsShown = true) {
        return ErrorOf(Galaxy.RelocateCurrentPlanet(to, [isAsShown](const auto&) { return isAsShown; }));
    };
    EXPECT_EQ(move({4, 221, 2}), "GalaxyOverview.APIError.POSITION_INHABITED");
    EXPECT_EQ(move(target, false), "Error.BuildList.PriceChanged");
    Server.Visit([](practice::World& world) { world.Settings.Record["player"]["planetMovesFree"] = 0; });
    const std::int64_t owned = Resources.GetDarkMatterAmount();
    EXPECT_EQ(move(target), "");
    EXPECT_LT(Resources.GetDarkMatterAmount(), owned);
    const auto moving = [this] { return Planet.CurrentSpaceObject().Value()->Relocation; };
    ASSERT_TRUE(moving());
    EXPECT_EQ(moving()->TargetCoordinates, target);
    EXPECT_TRUE(Model.Galaxy().Value()->Find(3)->Relocation);
    EXPECT_THAT(Sent(), Contains("GET player/me/settings"));

    EXPECT_EQ(ErrorOf(Galaxy.CancelPlanetRelocation(*moving()->SpaceObjectId, target)), "");
    EXPECT_FALSE(moving());
    EXPECT_FALSE(Model.Galaxy().Value()->Find(3)->Relocation);
    EXPECT_EQ(ErrorOf(Galaxy.CancelPlanetRelocation(1, target)), "Error.ResourceNotFound");

    // The player calls it off on another planet, and goes to the moon.
    EXPECT_EQ(move(target), "");
    Result(Planets.ChangeToPlanet(3));
    EXPECT_EQ(ErrorOf(Galaxy.CancelPlanetRelocation(1, target)), "");
    Result(Planets.ChangeToPlanet(Player.GetSpaceObject(1)->GetMoonId()));
    EXPECT_FALSE(moving());
}

/// The player has paid his last deuterium to look at the target, and the answers to his orders are lost.
TEST_F(GalaxyControllerTest, AMoveElsewhereIsPaidForWithOneLookAndSoIsItsEnd) {
    const Coordinate target{4, 222, 3};
    const auto looks = [this] {
        return std::ranges::count_if(Sent(), [](const auto& line) { return line.starts_with("POST galaxy/"); });
    };
    Server.Disturb(
        {.Method = "POST", .Path = kSystem, .Times = 99, .Status = 409, .ErrorTypes = {"MISSING_RESOURCES"}});
    for (const char* path : {"player/me/spaceObject/current/relocation", "player/me/spaceObject/{}/relocation"}) {
        Server.Disturb({.Path = path, .Body = "broken off", .Cut = true});
    }
    looks();
    EXPECT_EQ(ErrorOf(Galaxy.RelocateCurrentPlanet(target, [](const auto&) { return true; })), "");
    EXPECT_EQ(looks(), 1);
    EXPECT_EQ(ErrorOf(Galaxy.CancelPlanetRelocation(Planet.CurrentSpaceObjectId(), target)), "");
    EXPECT_EQ(looks(), 1);

    Answer("player/me/spaceObject/current/relocation", R"({"errorTypes": ["POSITION_INHABITED"]})", 409);
    ErrorOf(Galaxy.RelocateCurrentPlanet(target, [](const auto&) { return true; }));
    const auto sent = Sent();
    EXPECT_THAT(sent, Contains("GET player/me/spaceObject/current"));
    EXPECT_THAT(sent, Not(Contains(StartsWith("POST galaxy/"))));
}

TEST_F(GalaxyControllerTest, ScansTellWhatIsUnderWay) {
    EXPECT_EQ(ErrorOf(Galaxy.FetchPlanetPhalanx({4, 221, 9})), "Galaxy.GameplayError.TechnologyRequired");
    const char* seen = R"([{"timestamp": 60, "operation": "Hostile", "missionId": 3, "totalUnitCount": null, "fleets":
        [{"fleetSpeed": 12000, "sourceSpaceObject": {"name": "Vega"}, "ships": [{"technologyId": 202, "amount": 4}]}],
        "spaceObject": {"name": "Haven"}}])";
    for (const bool isWholeSystem : {false, true}) {
        Answer(isWholeSystem ? "galaxy/{}/system/{}/phalanx" : "galaxy/{}/system/{}/position/{}/spaceObject/{}/phalanx",
            seen);
        const auto scan =
            Result(isWholeSystem ? Galaxy.FetchSystemPhalanx({4, 221}) : Galaxy.FetchPlanetPhalanx({4, 221, 9}));
        ASSERT_THAT(scan.Success(), SizeIs(1));
        EXPECT_EQ(scan.Success()[0].MissionType, MissionTypes::Transport);
        EXPECT_EQ(scan.Success()[0].Fleets.at(0).Source.Name, "Vega");
        EXPECT_EQ(scan.Success()[0].Target.Name, "Haven");
    }
}

TEST_F(GalaxyControllerTest, MissilesAreOnlyAskedForWhereThereAreSome) {
    const Coordinate target{4, 221, 9};
    Has(502, 0, 1, R"("type": "missile", "amount": 4)");
    Has(503, 0, 1, R"("type": "missile", "amount": 0)");
    Sent();
    EXPECT_EQ(ErrorOf(Galaxy.CheckMissileAttack(target)), "GalaxyOverview.Error.MissilesMissing");
    EXPECT_THAT(Sent(), IsEmpty());
    Has(503, 0, 1, R"("type": "missile", "amount": 2)");
    for (const int status : {200, 201}) {
        Answer("galaxy/{}/system/{}/position/{}/spaceObject/{}/missileAttack", R"({"flightDuration": 90})", status);
        EXPECT_EQ(Result(Galaxy.CheckMissileAttack(target)).Success().FlightDuration, 90);
    }
}

TEST_F(GalaxyControllerTest, AnExpeditionNeedsShipsThatFly) {
    Technologies.Clear();
    Catalogue.StaticTechnologies = SharedRecords<Static::Technology>{
        std::make_shared<const Static::Technology>(
            Static::Technology{.Id = 212, .SubTypes = {TechnologySubType::Stationary}}),
        std::make_shared<const Static::Technology>(Static::Technology{.Id = 202})};
    Has(212, 0, 1, R"("type": "ship", "amount": 9)");
    EXPECT_FALSE(Galaxy.HasMovableShips());
    Has(202, 0, 1, R"("type": "ship", "amount": 1)");
    EXPECT_TRUE(Galaxy.HasMovableShips());
}

TEST_F(GalaxyControllerTest, TheUniverseIsSearched) {
    SearchController searches(Tokens, Api);
    const auto players = Result(searches.SearchPlayer("march & co", 100));
    EXPECT_THAT(players.Success(), IsEmpty());
    EXPECT_THAT(SentWithQueries(), ElementsAre(HasSubstr("player?search=march%20%26%20co&page=1&limit=100")));
    const auto found = Result(searches.SearchPlayer("march", 1)).Success().at(0);
    EXPECT_EQ(found.Player.Name.NameWithoutFlag(), "Marchetti");
    EXPECT_TRUE(found.SpaceObject);
    const auto alliances = Result(searches.SearchAlliance("halo", 100)).Success();
    EXPECT_EQ(alliances.Results.at(0).Tag, "HALO");
    EXPECT_GT(alliances.Results.at(0).MemberCount, 0);
    const auto planets = Result(searches.SearchPlanet("haven", 7)).Success();
    ASSERT_THAT(planets, SizeIs(7));
    EXPECT_EQ(planets[0].SpaceObject.Owner.Type, PlayerType::Player);
}

}  // namespace
}  // namespace zorna
