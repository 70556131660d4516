#include "player/models/PlayerModel.h"

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "alliance/models/AllianceModel.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/enums/Players.h"
#include "core/json/Json.h"
#include "core/json/Record.h"
#include "core/storage/DiskCache.h"
#include "core/tests/RecordingReports.h"
#include "core/time/ManualClock.h"
#include "core/time/ServerDateTime.h"
#include "player/models/BuildListSpaceObjectConverter.h"
#include "player/records/PlayerErrors.h"
#include "practice/tests/TestFolder.h"

namespace zorna {

struct PlaceOfWork {
    std::shared_ptr<const Player::SpaceObject> Planet;
};
template <>
const RecordTable& Wire<PlaceOfWork>() {
    static const RecordTable table =
        TableFor<PlaceOfWork>({{"planetId", &PlaceOfWork::Planet, BuildListSpaceObjectConverter()}});
    return table;
}

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

Player Read(const std::string& json) { return FromJson<Player>(json).value(); }

TEST(PlayerTest, ReadsWhatTheServerLeavesOut) {
    const Player player = Read(R"({"id": 5, "name": "Nova", "language": "DE", "alliance": null, "planetSlots": null,
        "rankId": "rank_bandit1", "status": ["honorable-target", "odd"], "nameChangeCooldown": 90})");
    EXPECT_EQ(player.Name, PlayerName("Nova", "de"));
    EXPECT_FALSE(player.Alliance);
    EXPECT_EQ(player.RankId, HPRankType::BanditLord);
    EXPECT_THAT(player.Status, ElementsAre(OccupierStatusType::HonorableTarget, OccupierStatusType::Unknown));
    EXPECT_EQ(player.NameChangeCooldown, TimePoint(std::chrono::seconds(90)));
    EXPECT_EQ(Read("{}").RankId, HPRankType::Unknown);
    EXPECT_FALSE(FromJson<Player>(R"({"id": null})"));
}

TEST(PlayerTest, AMoonCountsAsItsPlanet) {
    const practice::TestFolder folder;
    DiskCache cache(folder.Path.string());
    Player player = Read(R"({"currentSpaceObjectId": 4, "homeSpaceObjectId": 1, "spaceObjects": [
        {"id": 3, "type": "planet", "siblingSpaceObjects": [{"id": 4, "type": "moon"}]}, {"id": 1, "type": "planet"},
        {"id": 4, "type": "moon", "siblingSpaceObjects": [{"id": 3, "type": "planet"}]}]})");
    EXPECT_EQ(player.HomePlanet(), &player.SpaceObjects[1]);
    EXPECT_THAT(player.SortedPlanets(), ElementsAre(&player.SpaceObjects[1], &player.SpaceObjects[0]));
    EXPECT_EQ(player.CurrentPlanetIndex(), 1);
    player.CurrentPlanetId = 1;
    EXPECT_EQ(player.CurrentPlanetIndex(), 0);
    EXPECT_TRUE(player.SpaceObjects[0].ContainsMoonId(4));
    EXPECT_FALSE(player.SpaceObjects[0].ContainsMoonId(0));
    EXPECT_TRUE(player.SpaceObjects[1].ContainsMoonId(0));
}

struct PlayerModelTest : testing::Test {
    ManualClock Time;
    ServerDateTime ServerTime;
    AllianceModel Alliance;
    StaticSettingsModel Rules;
    PlayerModel Model{Alliance, Rules};
};

TEST_F(PlayerModelTest, OnlyWhatChangedTellsItsFollowers) {
    std::vector<std::string> told;
    Lifetime lifetime;
    const auto follow = [&](const char* name, const auto& property) {
        property.Subscribe([&told, name](const auto&) { told.emplace_back(name); }).AddTo(lifetime);
    };
    follow("player", Model.Player());
    follow("name", Model.Name());
    follow("planets", Model.PlanetCount());
    EXPECT_EQ(Model.Name()->NameWithoutFlag(), "Player");
    EXPECT_EQ(Model.PlayerId().Value(), -1);

    const auto afterwards = [&](auto change) {
        told.clear();
        change();
        return told;
    };
    Player player = Read(R"({"id": 5, "name": "Nova", "alliance": {"id": 7}, "spaceObjects": [{"id": 1}]})");
    EXPECT_THAT(afterwards([&] { Model.PlayerResponse = player; }), ElementsAre("planets", "player", "name"));
    player.ProfilePicture = "captain";
    EXPECT_THAT(afterwards([&] { Model.PlayerResponse = player; }), IsEmpty());
    EXPECT_THAT(afterwards([&] { Model.Rename(PlayerName("Vega")); }), ElementsAre("name"));
    EXPECT_EQ(Model.Player().Value()->Name.NameWithoutFlag(), "Vega");
    EXPECT_TRUE(Model.IsBelongingToAlliance(7));

    Model.PlayerResponse = General::Error("E_NO_PLAYER");
    EXPECT_EQ(Model.PlayerId().Value(), -1);
    EXPECT_FALSE(Model.HasAlliance());
    EXPECT_TRUE(Alliance.HasAlliance.Value());
}

TEST_F(PlayerModelTest, ProtectionEndsAtTheServersScore) {
    const auto isProtected = [this](const char* highscore) {
        Model.PlayerResponse = Read(highscore);
        return Model.IsNewbieProtected().Value();
    };
    EXPECT_FALSE(isProtected(R"({"highscore": {"score": 4999}})"));
    StaticSettings rules;
    rules.Player.NewbieProtectionMaxScore = 5000;
    Rules.Settings = rules;
    EXPECT_TRUE(Model.IsNewbieProtected().Value());
    EXPECT_FALSE(isProtected(R"({"highscore": {"score": 5000}})"));
    EXPECT_FALSE(isProtected("{}"));
}

TEST_F(PlayerModelTest, AnIdNamesOneOfThePlayersPlanets) {
    RecordingReports reports;
    const auto planetOf = [](const char* json) { return FromJson<PlaceOfWork>(json).value().Planet; };
    EXPECT_EQ(planetOf(R"({"planetId": 3})"), nullptr);
    EXPECT_THAT(reports.reports, IsEmpty()) << "nobody knows the planets yet";
    Model.PlayerResponse = Read(R"({"spaceObjects": [{"id": 1}, {"id": 3, "name": "Aurelia"}]})");
    EXPECT_EQ(planetOf(R"({"planetId": 3})")->Name, "Aurelia");
    EXPECT_EQ(planetOf(R"({"planetId": 4})"), nullptr);
    EXPECT_EQ(reports.reports.size(), 1);
}

TEST(PlayerErrorTest, TheRuleThatWasBrokenDecides) {
    const auto keyOf = [](const char* body) {
        return FromJson<PlayerError::GameplayError>(body).value().LocalizedError().Key;
    };
    EXPECT_EQ(keyOf(R"({"errorTypes": ["SERVICE_ERROR", "NAME_ALREADY_USED"]})"), "LOCA_NAME_ALREADY_USED");
    EXPECT_EQ(keyOf(R"({"errorTypes": ["SERVICE_ERROR"]})"), "LOCA_UNKNOWN_ERROR");
}

}  // namespace
}  // namespace zorna
