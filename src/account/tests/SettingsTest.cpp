#include "account/records/SettingTypes.h"
#include "account/tests/GameAccountTest.h"
#include "api/records/Language.h"
#include "core/enums/Players.h"
#include "core/enums/SpaceObjects.h"

namespace zorna {
namespace {

using enum SettingTypes;
using testing::ElementsAre;
using testing::IsEmpty;

TEST(ChangedSettingsTest, SendsOnlyWhatWasChangedAndAlwaysInTheSameOrder) {
    const ChangedSettings edits{{{EspionageProbeSystemAmount, 5}, {WarningOutlawWarning, 1}, {TutorialMode, 0},
        {HighlightMode, 1}, {EspionageProbeSystemTargetType, static_cast<int>(SpaceObjectType::PlanetAndMoon)},
        {EspionageProbeSystemPlayerStatus, static_cast<int>(ActivityState::Active)}}};
    const struct {
        std::set<SettingTypes> types;
        const char* body;
    } cases[] = {
        {{}, "{}"},
        {{MessagesEconomyMessage}, "{}"},
        {{WarningOutlawWarning, EspionageProbeSystemAmount},
            R"({"warning":{"outlawWarning":true},"espionageProbeSystem":{"amount":5}})"},
        {{EspionageProbeSystemTargetType, EspionageProbeSystemPlayerStatus},
            R"({"espionageProbeSystem":{"targetPlayerStatus":["active"],)"
            R"("targetSpaceObjectType":["planet","moon"]}})"},
        {{TutorialMode, HighlightMode, ShowPlainMoonSkinInGalaxy},
            R"({"immersivePlayerIntroduction":{"experienceLevel":"beginner","hideHighlights":false},)"
            R"("galaxy":{"showOldMoonIconInGalaxy":null}})"},
    };
    for (const auto& [types, body] : cases) {
        EXPECT_EQ(edits.GetChangedSettings(types).ToJson(), body);
    }
}

class SettingsTest : public GameAccountTest {
protected:
    void Edit(std::int64_t probes) {
        SettingsOperations.UpdateChangedSettingTypes(false, EspionageProbeAmount);
        Settings.ChangedPendingSettings.Values[EspionageProbeAmount] = probes;
    }
};

TEST_F(SettingsTest, WhatIsSavedComesBackFromTheServer) {
    EXPECT_THAT(Collect(SettingsOperations.SavePendingSettings()), IsEmpty());
    EXPECT_THAT(Sent(), IsEmpty());

    Tutorial.IsHighlightActive = false;
    Edit(8);
    SettingsOperations.UpdateChangedSettingTypes(false, WarningOutlawWarning);
    SettingsOperations.UpdateChangedSettingTypes(true, WarningOutlawWarning);
    EXPECT_TRUE(Result(SettingsOperations.SavePendingSettings()).IsSuccess());
    EXPECT_THAT(Sent(), ElementsAre("PATCH player/me/settings", "GET player/me/settings"));
    EXPECT_EQ(Settings.EspionageProbe().Value()->Amount, 8);
    EXPECT_TRUE(Settings.Warning().Value()->OutlawWarning);
    EXPECT_THAT(Settings.ChangedSettingTypes.Value(), IsEmpty());
    EXPECT_THAT(Settings.ChangedPendingSettings.Values, IsEmpty());
    EXPECT_EQ(Tutorial.ExperienceLevel.Value(), ExperienceLevel::Veteran);
    EXPECT_TRUE(Tutorial.IsHighlightActive.Value());

    Server.Visit([](practice::World& world) { world.Settings.Record.erase("immersivePlayerIntroduction"); });
    EXPECT_TRUE(Result(SettingsOperations.UpdateGameSettings()).IsSuccess());
    EXPECT_EQ(Tutorial.ExperienceLevel.Value(), ExperienceLevel::Unknown);
}

TEST_F(SettingsTest, EditsOutliveARefusalAndTheLanguage) {
    Edit(8);
    Server.Visit([](practice::World& world) { practice::OrderFleets(world, {}); });
    EXPECT_EQ(
        Result(SettingsOperations.SetVacationMode(true)).LocalizedError().Key, "LOCA_SETTINGS_VACTIONMODE_IMPOSSIBLE");
    EXPECT_TRUE(Result(SettingsOperations.SavePlayerLanguage(Language("pt-BR"))).IsSuccess());
    Server.Visit([](practice::World& world) { EXPECT_EQ(world.Player.Record["language"], "br"); });
    EXPECT_THAT(Settings.ChangedSettingTypes.Value(), ElementsAre(EspionageProbeAmount));
    EXPECT_EQ(Settings.ChangedPendingSettings.Values[EspionageProbeAmount], 8);
}

TEST_F(SettingsTest, AChangeHasEndedOnceTheModelShowsIt) {
    // This fetch begins before the change and tells the old state.
    const int held = Server.Disturb({.Path = "player/me/settings", .Hold = true});
    const auto early = SettingsOperations.UpdateGameSettings();
    EXPECT_TRUE(WaitForRequests(1));
    const auto deletion = SettingsOperations.EnableAccountDeletion();
    EXPECT_TRUE(Result(deletion).IsSuccess());
    EXPECT_TRUE(Settings.Deletion().Value()->Enabled);
    EXPECT_GT(*Settings.Deletion().Value()->Time, TimePoint());
    Server.Release(held);
    Collect(early);
    EXPECT_TRUE(Settings.Deletion().Value()->Enabled);

    EXPECT_EQ(Result(SettingsOperations.EnableAccountDeletion()).LocalizedError().Key,
        "Settings.AccountDeletion.ActiveError");
    EXPECT_TRUE(Result(SettingsOperations.DisableAccountDeletion()).IsSuccess());
    EXPECT_FALSE(Settings.Deletion().Value()->Enabled);
    EXPECT_TRUE(Result(SettingsOperations.SetVacationMode(true)).IsSuccess());
    EXPECT_TRUE(Settings.Vacation().Value()->Enabled);
    EXPECT_EQ(
        Result(SettingsOperations.SetVacationMode(false)).LocalizedError().Key, "Settings.VacationMode.CooldownError");
}

TEST_F(SettingsTest, AFailedFetchLeavesTheErrorAndWhatIsKnown) {
    const struct {
        practice::Disturbance disturbance;
        bool isRead;
        const char* stored;
    } cases[] = {
        {{.Status = 500, .ErrorTypes = {"E_BROKEN"}}, true, "E_BROKEN"},
        {{.Body = R"({"warning": 5})"}, false, "E_NO_SETTINGS"},
    };
    for (const auto& [disturbance, isRead, stored] : cases) {
        EXPECT_TRUE(Result(SettingsOperations.UpdateGameSettings()).IsSuccess());
        Server.Disturb(disturbance);
        EXPECT_EQ(Result(SettingsOperations.UpdateGameSettings()).IsSuccess(), isRead);
        EXPECT_EQ(Settings.Settings.Value()->Error().Message(), stored);
        EXPECT_TRUE(Settings.Warning().Value());
        EXPECT_TRUE(Settings.Vacation().Value());
    }
}

TEST_F(SettingsTest, TheDeviceRemembersHowThePlayerLikesIt) {
    EXPECT_TRUE(Settings.ShowLinearMenu().Value());
    EXPECT_FALSE(Preferences.Has("NavigationType"));
    Settings.ShowLinearMenu() = false;
    Settings.SendFleetGridView = true;
    SettingsModel next(Preferences);
    EXPECT_FALSE(next.ShowLinearMenu().Value());
    EXPECT_TRUE(next.SendFleetGridView.Value());
}

}  // namespace
}  // namespace zorna
