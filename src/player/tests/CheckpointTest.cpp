#include <gtest/gtest.h>

#include "alliance/models/AllianceModel.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/enums/panels/TechnologiesPanels.h"
#include "core/logging/Logger.h"
#include "core/storage/DiskCache.h"
#include "core/time/ManualClock.h"
#include "player/controllers/CheckpointController.h"
#include "player/models/PlayerModel.h"
#include "practice/tests/TestFolder.h"

namespace zorna {
namespace {

struct CheckpointTest : testing::Test {
    void SignIn(std::int64_t id) {
        Player player;
        player.Id = id;
        player.PlatformAccountId = std::to_string(id);
        Model.PlayerResponse = player;
    }

    const practice::TestFolder Folder;
    ManualClock Time;
    DiskCache Cache{Folder.Path.string()};
    Logger Log;
    AllianceModel Alliance;
    StaticSettingsModel Rules;
    PlayerModel Model{Alliance, Rules};
};

TEST_F(CheckpointTest, EachPlayerHasBeenElsewhere) {
    constexpr PanelEnum kDetail = Game_HomePlanet_Technology_Detail;
    {
        CheckpointController visits(Model, Cache, Log);
        visits.AddPanelCheckpoint(kDetail, "1");
        EXPECT_FALSE(visits.PageVisited(kDetail, "1")) << "nobody is there yet";
        SignIn(7);
        visits.AddPanelCheckpoint(kDetail, "1");
        visits.AddPanelCheckpoint(kDetail, "1");
        visits.AddPanelCheckpoint(kDetail);
        EXPECT_FALSE(visits.PageVisited(kDetail, "2"));
        EXPECT_FALSE(visits.PageVisited(kDetail, ""));
    }
    EXPECT_EQ(Cache.LoadFromCache("Settings/UI/Checkpoints", "8F14E45FCEEA167A5A36DEDD4BEA2543.bin"),
        R"([{"Key":63,"Value":"1"},{"Key":63,"Value":null}])");
    CheckpointController visits(Model, Cache, Log);
    EXPECT_TRUE(visits.PageVisited(kDetail, "1"));
    SignIn(8);
    EXPECT_FALSE(visits.PageVisited(kDetail));
    SignIn(7);
    EXPECT_TRUE(visits.PageVisited(kDetail));
}

}  // namespace
}  // namespace zorna
