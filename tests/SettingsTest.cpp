#include "account/controllers/SettingsController.h"
#include "account/models/SettingsModel.h"
#include "account/screens/settings/GameDeleteAccountSettings.h"
#include "account/screens/settings/GameDeveloperOptions.h"
#include "account/screens/settings/GameDisplaySettings.h"
#include "account/screens/settings/GameGameSettings.h"
#include "account/screens/settings/GameVacationModeSettings.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/enums/panels/AccountPanels.h"
#include "core/enums/panels/AlliancePanels.h"
#include "core/formatting/Dates.h"
#include "core/time/ApplicationEvent.h"
#include "planet/models/ResourcesModel.h"
#include "player/models/PlayerModel.h"
#include "tests/ClientTest.h"
#include "ui/inputs/amounts/AmountInput.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/kit/buttons/ButtonSimple.h"
#include "ui/kit/buttons/ToggleButton.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/scenes/DebugConsole.h"
#include "ui/navigation/scenes/DebugOverlay.h"

namespace zorna {
namespace {

using testing::ElementsAre;

struct SettingsTest : ClientTest {
    SettingsTest() {
        Start();
        EnterGame();
        StopRefreshing();
        Open(Game_Settings);
    }
    void Open(PanelEnum panel) { Get<IPanelControl>().GoTo(panel); }
    /// Presses a button and says yes to its question.
    void Decide(const char* buttonKey) {
        Press({buttonKey});
        Press({"Generic.Yes"});
    }
    /// A part of the settings as the server keeps it.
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

    // A change that was refused stays on the screen, to be saved again.
    Server.Disturb({.Method = "PATCH", .Status = 409, .ErrorTypes = {"SERVICE_ERROR"}});
    probes.TextValue().SetValue("9");
    Press({"Settings.WarnBonusCap"});
    Press({"Settings.WarnOutlaw"});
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
    EXPECT_EQ(Stored("warning").at("outlawWarning"), false);
    EXPECT_EQ(Stored("warning").at("bonusCapWarning"), false);

    // Changes that were not saved are dropped when the player leaves.
    Press({"Settings.WarnOutlaw"});
    Get<IPanelControl>().GoBack();
    Writes();
    Press({"Settings.Category.Game"});
    AwaitText({"Settings.WarnOutlaw"});
    EXPECT_FALSE(Sees({"General.Save"}));
    EXPECT_THAT(Writes(), ElementsAre());
}

TEST_F(SettingsTest, EverySwitchIsSavedAlsoWhenTheAnswerIsLost) {
    const auto stored = [this] {
        practice::Json all;
        Server.Visit([&](practice::World& world) { all = world.Settings.Record.flatten(); });
        return all;
    };
    const practice::Json before = stored();
    Get<StaticSettingsModel>().Settings.Change(
        [](auto& rules) { return rules->Features.IsImmersivePlayerIntroductionActive = true; });
    Press({"Settings.Category.Game"});
    AwaitText({"Settings.ShowWhereToTap"});
    const auto switches = Find<GameGameSettings>().findChildren<ToggleButton*>();
    for (ToggleButton* each : switches) {
        each->Click();
    }
    Server.Disturb({.Method = "PATCH", .Cut = true});
    Press({"General.Save"});
    AwaitText({"LOCA_SETTINGS_SAVED"});
    for (const ToggleButton* each : switches) {
        const std::string place = "/" + each->objectName().replace('.', '/').toStdString();
        EXPECT_NE(stored().at(place), before.value(place, practice::Json())) << place;
    }
}

TEST_F(SettingsTest, WhoLeavesTheDisplayAtOnceHasChangedIt) {
    const int held = Server.Disturb({.Method = "PATCH", .Path = "player/me/settings", .Hold = true});
    Press({"Generic.Display"});
    Press({"Settings.PlainMoons"});
    Get<IPanelControl>().GoBack();
    AwaitRequest("PATCH player/me/settings");
    // A player who comes back before the answer sees his choice, and what he sets elsewhere is still to be saved after
    // it.
    Press({"Generic.Display"});
    EXPECT_TRUE(Find<GameDisplaySettings>().property("plainMoons").value<ToggleButton*>()->IsGoingOn());
    Get<IPanelControl>().GoBack();
    Press({"Settings.Category.Game"});
    Press({"Settings.WarnOutlaw"});
    Server.Release(held);
    const auto& galaxy = Get<SettingsModel>().Galaxy();
    Await("the change", [&] { return galaxy.Value()->ShowPlainMoonIconInGalaxy == true; });
    // The same holds for settings that the player has saved himself.
    const int saving = Server.Disturb({.Method = "PATCH", .Path = "player/me/settings", .Hold = true});
    Press({"General.Save"});
    Get<IPanelControl>().GoBack();
    Press({"Settings.Category.Game"});
    EXPECT_FALSE(Find<GameGameSettings>().findChild<ToggleButton*>("warning.outlawWarning")->IsGoingOn());
    Server.Release(saving);
    AwaitText({"LOCA_SETTINGS_SAVED"});
    EXPECT_EQ(Stored("warning").at("outlawWarning"), false);
}

TEST_F(SettingsTest, WhoPutsThePhoneAwayHasChangedTheDisplay) {
    Press({"Generic.Display"});
    Press({"Settings.PlainMoons"});
    Client->Services().Get<ApplicationEvent>().SetFocus(false);
    AwaitRequest("PATCH player/me/settings");
    EXPECT_TRUE(Find<GameDisplaySettings>().IsEnabledInHierarchy());
}

TEST_F(SettingsTest, WhatIsSetHoldsForTheWholeGameAtOnce) {
    // The clock is held, so that no refresh comes because it is time.
    OpenWithHeldClock();
    EnterGame();
    Open(Game_Settings_Game);
    AwaitText({"Settings.WarnOutlaw"});
    Find<AmountInput>().TextValue().SetValue("9");
    Press({"General.Save"});
    Await("the probes of a tap",
        [this] { return Get<PlayerModel>().Player().Value()->Settings.DefaultEspionageProbeAmount == 9; });
    EXPECT_TRUE(Result(Get<SettingsController>().SetVacationMode(true)).IsSuccess());
    Await("mines that rest", [this] { return Get<ResourcesModel>().Metal().Value()->Production == 0; });
}

TEST_F(SettingsTest, APlayerGoesOnVacationWhenHisFleetsAreHome) {
    Press({"Settings.Category.Vacation"});
    Server.Disturb({.Method = "PATCH", .Status = 409, .ErrorTypes = {"VACATION_MODE_ACTIVATION_OWN_FLEETS"}});
    Decide("Settings.VacationMode.Begin");
    AwaitText({"LOCA_SETTINGS_VACTIONMODE_IMPOSSIBLE"});
    EXPECT_TRUE(Sees({"Settings.VacationMode.Begin"}));

    Await("the end of the question", [this] { return !Sees({"Generic.Yes"}); });
    Decide("Settings.VacationMode.Begin");
    AwaitText({"Settings.VacationMode.Sleep"});
    AwaitText({"Settings.VacationMode.Activated"});
    EXPECT_EQ(Stored("vacation").at("enabled"), true);
    EXPECT_FALSE(
        Find<GameVacationModeSettings>().property("deactivateButton").value<ButtonSimple*>()->IsInteractable());

    // The two days that a vacation lasts at least are over.
    Server.Visit([](practice::World& world) { world.Settings.Record["vacation"]["minRuntimeUntil"] = 0; });
    Result(Get<SettingsController>().UpdateGameSettings());
    Decide("Settings.VacationMode.End");
    AwaitText({"Settings.VacationMode.TakeYourTime"});
    EXPECT_EQ(Stored("vacation").at("enabled"), false);
}

TEST_F(SettingsTest, AReminderLeadsToTheWayBackFromTheDeletion) {
    Press({"Settings.Category.DeleteGameAccount"});
    // The button is pressed by its own place, as the title says the same.
    AwaitText({"Settings.AccountDeletion.Days"});
    Find<GameDeleteAccountSettings>().OnDeleteButtonClick();
    Press({"Generic.Yes"});
    AwaitText({"Settings.AccountDeletion.StillTime"});
    EXPECT_EQ(Stored("deletion").at("enabled"), true);

    ClientTest::Open();
    EnterGame();
    const practice::Json time = Stored("deletion").at("time");
    const Localizable reminder(
        "Settings.AccountDeletion.DeletionReminder", {ToShortDateStringWithCulture(GetDateTime(time))});
    AwaitText(reminder);
    // The reminder stays when a link leads to another screen.
    Open(Game_Alliance);
    EXPECT_TRUE(Sees(reminder));
    Press({"Generic.Yes"});
    Decide("Settings.AccountDeletion.Keep");
    AwaitText({"Settings.AccountDeletion.Days"});
    EXPECT_EQ(Stored("deletion").at("enabled"), false);
}

TEST_F(SettingsTest, DevelopersOpenTheLogAndCloseItThere) {
    Open(Game_Settings_Developer_Options);
    const auto& log = *Find<GameDeveloperOptions>().property("debugConsole").value<ToggleButton*>();
    Press({"Settings.Developer.Screen"});
    Press({"Settings.Developer.Log"});
    const auto& all = *Client->Window().contentItem();
    Await("the log", [&] { return !ShownBelow<DebugConsole>(all).empty() && !ShownBelow<DebugOverlay>(all).empty(); });
    Open(Game_Settings_Server);
    EXPECT_EQ(Find<DebugOverlay>().property("screen"), "Game_Settings_Server");
    TapNamed("Generic.Close");
    EXPECT_TRUE(ShownBelow<DebugConsole>(all).empty());
    EXPECT_FALSE(log.IsGoingOn());
}

}  // namespace
}  // namespace zorna
