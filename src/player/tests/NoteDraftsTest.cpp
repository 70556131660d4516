#include <gtest/gtest.h>

#include "alliance/models/AllianceModel.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/time/ManualClock.h"
#include "player/models/NoteDrafts.h"
#include "player/models/PlayerModel.h"
#include "player/models/TextDrafts.h"
#include "practice/tests/TestFolder.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

TEST(NoteDraftsTest, TheDiskHasWhatIsTypedWithinASecondAndBeforeAPause) {
    const practice::TestFolder folder;
    ManualClock time;
    ApplicationEvent device;
    DiskCache disk(folder.Path.string());
    AllianceModel alliance;
    const StaticSettingsModel rules;
    PlayerModel player(alliance, rules);
    const auto signIn = [&](std::int64_t id, const char* account) {
        player.PlayerResponse = zorna::Player{.Id = id, .PlatformAccountId = account, .HomePlanetId = 1};
    };
    const auto stored = [&] {
        return disk.LoadFromCache("Notes", "nova").value_or("").find("Moon") != std::string::npos;
    };
    signIn(1, "nova");
    NoteDrafts drafts(player);
    drafts.Keep({.Text = "M"});
    time.Advance(600ms);
    drafts.Keep({.Text = "Moon"});
    EXPECT_FALSE(stored()) << "not with every key";
    time.Advance(600ms);
    EXPECT_TRUE(stored()) << "also while the player goes on typing";

    drafts.Forget(Note::NotStored);
    device.SetFocus(false);
    EXPECT_FALSE(stored());
    drafts.Keep({.Text = "Moon"});
    signIn(2, "castor");
    EXPECT_TRUE(drafts.All().empty());
    EXPECT_TRUE(stored());
}

TEST(TextDraftsTest, NobodyIsOfferedALetterAgainThatIsOnItsWay) {
    const practice::TestFolder folder;
    const ManualClock time;
    const DiskCache disk(folder.Path.string());
    AllianceModel alliance;
    const StaticSettingsModel rules;
    PlayerModel player(alliance, rules);
    player.PlayerResponse = zorna::Player{.Id = 1, .PlatformAccountId = "nova", .HomePlanetId = 1};
    for (const bool isRefused : {false, true}) {
        TextDrafts drafts(player);
        drafts.Keep("letter", "Attack at nine");
        const Subject<Unit> sending;
        drafts.Send("letter", sending);
        EXPECT_EQ(TextDrafts(player).Find("letter"), "") << "the app was ended meanwhile";
        if (!isRefused) {
            sending.OnNext({});
        }
        sending.OnCompleted();
        EXPECT_EQ(drafts.Find("letter"), isRefused ? "Attack at nine" : "");
    }
}

}  // namespace
}  // namespace zorna
