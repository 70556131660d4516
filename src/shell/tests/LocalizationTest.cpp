#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "core/formatting/Culture.h"
#include "core/localization/FontController.h"
#include "core/localization/WordTables.h"
#include "core/storage/MemoryPreferences.h"
#include "shell/localization/LocalizationProvider.h"

namespace zorna {
namespace {

struct LocalizationTest : testing::Test {
    ~LocalizationTest() override { WordTables::SelectLanguage("en-GB"); }

    MemoryPreferences Preferences{{{"DisplayLanguage", "de-DE"}}};
    FontController Fonts;
    LocalizationProvider Texts{Preferences, Fonts};
};

TEST_F(LocalizationTest, TakesOverTheStoredLanguageEachTimeItIsLoaded) {
    EXPECT_EQ(Texts.LocalizeKey("Generic.Yes"), "");
    EXPECT_EQ(Texts.GetDisplayLanguage(), "en-GB");

    EXPECT_TRUE(Texts.InitializeAsync().IsFinished());
    EXPECT_EQ(Texts.LocalizeKey("Generic.Yes"), "Ja");
    EXPECT_EQ(Texts.GetDisplayLanguage(), "de-DE");
    EXPECT_EQ(Culture::Current(), "de-DE");
    Texts.UpdateDisplayLanguage("de-DE");
    EXPECT_TRUE(Texts.IsLoaded());

    Preferences.Set("DisplayLanguage", "en-GB");
    Texts.UpdateDisplayLanguage("en-GB");
    EXPECT_FALSE(Texts.IsLoaded());
    EXPECT_EQ(Texts.GetDisplayLanguage(), "en-GB");
    EXPECT_EQ(Texts.LocalizeKey("Generic.Yes"), "");

    EXPECT_TRUE(Texts.InitializeAsync().IsFinished());
    EXPECT_EQ(Texts.LocalizeKey("Generic.Yes"), "Yes");
}

}  // namespace
}  // namespace zorna
