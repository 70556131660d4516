#include "account/screens/settings/GameGameSettings.h"
#include "tests/ClientTest.h"
#include "ui/inputs/amounts/AmountInput.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {

using testing::ElementsAre;

struct SettingsTest : ClientTest {
    SettingsTest() {
        Start();
        EnterGame();
        StopRefreshing();
        Open(PanelEnum::Game_Settings);
    }
    void Open(PanelEnum panel) { Get<IPanelControl>().GoTo(panel); }
    /// What the server keeps of a block.
    practice::Json Stored(const char* block) {
        practice::Json stored;
        Server.Visit([&](practice::World& world) { stored = world.Settings.Record.at(block); });
        return stored;
    }
    std::vector<std::string> Writes() {
        std::vector<std::string> writes = Sent();
        std::erase_if(writes, [](const std::string& line) { return line.starts_with("GET"); });
        return writes;
    }
};

TEST_F(SettingsTest, OnlyWhatIsChangedAndSavedReachesTheServer) {
    Press({"Settings.Category.Game"});
    AwaitText({"Settings.WarnOutlaw"});
    EXPECT_FALSE(Sees({"General.Save"}));
    auto& probes = Find<AmountInput>();
    probes.TextValue().SetValue("7");
    Press({"Settings.WarnOutlaw"});
    Press({"Settings.Discard"});
    Await("no change", [this] { return !Sees({"General.Save"}); });
    EXPECT_EQ(probes.Value(), 3);

    // What is refused stays to be saved again.
    Server.Disturb({.Method = "PATCH", .Status = 409, .ErrorTypes = {"SERVICE_ERROR"}});
    probes.TextValue().SetValue("9");
    Press({"Settings.WarnBonusCap"});
    Writes();
    Press({"General.Save"});
    AwaitText({"LOCA_UNKNOWN_ERROR"});
    EXPECT_EQ(probes.Value(), 9);
    Await("the button", [this] { return Sees({"General.Save"}); });
    Time.Advance(std::chrono::seconds(3));
    Press({"General.Save"});
    AwaitText({"LOCA_SETTINGS_SAVED"});
    EXPECT_FALSE(Sees({"General.Save"}));
    EXPECT_EQ(Stored("espionageProbe").at("amount"), 9);
    EXPECT_EQ(Stored("warning"),
        (practice::Json{{"discoveryWarning", true}, {"outlawWarning", true}, {"bonusCapWarning", false}}));

    // Who leaves discards.
    Press({"Settings.WarnOutlaw"});
    Get<IPanelControl>().GoBack();
    Writes();
    Press({"Settings.Category.Game"});
    AwaitText({"Settings.WarnOutlaw"});
    EXPECT_FALSE(Sees({"General.Save"}));
    EXPECT_THAT(Writes(), ElementsAre());
}

TEST_F(SettingsTest, WhoLeavesTheDisplayAtOnceHasChangedIt) {
    Press({"Generic.Display"});
    Press({"Settings.PlainMoons"});
    Get<IPanelControl>().GoBack();
    AwaitRequest("PATCH player/me/settings");
    Await("the change", [this] { return Stored("galaxy").at("showOldMoonIconInGalaxy") == true; });
}

}  // namespace
}  // namespace zorna
