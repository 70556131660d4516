#include "core/localization/WordTables.h"
#include "ui/kit/tests/KitTest.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {
namespace {

struct TextsTest : KitTest {
    LocalizedTextField& Label = static_cast<LocalizedTextField&>(Show("Label {}"));
};

TEST_F(TextsTest, FollowsTheLanguageUntilItShowsALiteralText) {
    Label.Localize("ForbiddenError.OfficerRequired", {1500});
    EXPECT_EQ(Label.Text(), "You need this officer: 1,500");
    WordTables::SelectLanguage("de-DE");
    EXPECT_EQ(Label.Text(), "Dafür brauchst du diesen Offizier: 1.500");

    Label.ClearText();
    EXPECT_EQ(Label.Text(), "");
    Label.setVisible(false);
    Label.setVisible(true);
    EXPECT_EQ(Label.Text(), "Dafür brauchst du diesen Offizier: 1.500");

    Label.SetTextWithCulture(1'234'567);
    WordTables::SelectLanguage("en-GB");
    EXPECT_EQ(Label.Text(), "1.234.567");
    Label.SetText(1'234'567);
    EXPECT_EQ(Label.Text(), "1234567");
    Label.Localize("");
    EXPECT_EQ(Label.Text(), "");
}

TEST_F(TextsTest, GroupsWhatIsANumberOnly) {
    const std::pair<TextParameter, std::string> cases[] = {
        {1'234'567, "1,234,567"},
        {"1234567", "1,234,567"},
        {"-1500", "-1,500"},
        {"0", "0"},
        {3.5, "3.5"},
        {"1500.5", "1500.5"},
        {"0815", "0815"},
        {"+1500", "+1500"},
        {" 1500", " 1500"},
        {"12345678901234567890", "12345678901234567890"},
    };
    for (const auto& [parameter, shown] : cases) {
        Label.Localize("General.Number.Abbreviation.Thousand", {parameter});
        EXPECT_EQ(Label.Text(), shown + "K");
    }
}

TEST_F(TextsTest, ALookGivesTheKeyAndWhatFillsIt) {
    const auto& look = static_cast<LocalizedTextField&>(
        Show("Label { textKey: 'ForbiddenError.OfficerRequired'; parameters: [1500]; pattern: '<b>{0}</b>' }"));
    EXPECT_EQ(look.Text(), "<b>You need this officer: 1,500</b>");
    EXPECT_EQ(look.textFormat(), QQuickText::StyledText);
}

}  // namespace
}  // namespace zorna
