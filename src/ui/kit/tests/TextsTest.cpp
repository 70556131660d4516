#include <QtQuick/private/qquickaccessibleattached_p.h>

#include <QColor>
#include <ctime>

#include "core/formatting/Markup.h"
#include "core/localization/WordTables.h"
#include "core/values/GameColor.h"
#include "ui/kit/links/WebAddress.h"
#include "ui/kit/tests/KitTest.h"
#include "ui/kit/texts/LocalizedTextField.h"
#include "ui/kit/texts/UnifiedText.h"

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
        {1500.0, "1,500"},
        {3.5, "3.5"},
        {1e300, "1e+300"},
        {"1500.5", "1500.5"},
        {"0815", "0815"},
        {NameInText("2024"), NameInText("2024")},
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
    auto& look = static_cast<LocalizedTextField&>(
        Show("Label { textKey: 'ForbiddenError.OfficerRequired'; parameters: [1500]; pattern: '<b>{0}</b>' }"));
    EXPECT_EQ(look.Text(), "<b>You need this officer: 1,500</b>");
    EXPECT_EQ(look.textFormat(), QQuickText::StyledText);
    look.setProperty("textKey", "General.Number.Abbreviation.Thousand");
    EXPECT_EQ(look.Text(), "<b>1,500K</b>");
}

TEST_F(TextsTest, NoTextIsLongEnoughToKeepThePlayerWaiting) {
    const QString letters(10'000'000, QChar(u'ä'));
    const std::clock_t begin = std::clock();
    Label.setWidth(300);
    Label.setProperty("text", letters);
    EXPECT_GT(Label.height(), 0);
    Label.Localize("ForbiddenError.OfficerRequired", {EscapeMarkup(letters.toStdString())});
    EXPECT_TRUE(Label.text().endsWith(QStringLiteral("ää…")));
    EXPECT_GT(Label.height(), 0);
    // Without limits, laying these texts out would take hours.
    EXPECT_LT(std::clock() - begin, 30 * CLOCKS_PER_SEC);
}

TEST_F(TextsTest, LettersGetSmallerBeforeAWordBreaks) {
    Label.setWidth(100);
    const auto heightOf = [this](const char* text) {
        Label.SetText(text);
        return Label.contentHeight();
    };
    const double oneLine = heightOf("Laser");
    EXPECT_LT(heightOf("Spionagetechnik"), oneLine);
    EXPECT_GT(heightOf("Metal and crystal"), oneLine);
    // A word for which the letters would become too small to read breaks.
    EXPECT_GT(heightOf("example.org/this-is-a-very-long-address_without_any_end"), 2 * oneLine);
    EXPECT_LT(heightOf("Spionagetechnik"), oneLine);
    Label.setWidth(300);
    EXPECT_EQ(Label.contentHeight(), oneLine);
    Label.setWidth(100);
    // A label that fits its own size is left alone.
    Label.setFontSizeMode(QQuickText::HorizontalFit);
    EXPECT_EQ(heightOf("Laser"), oneLine);

    // Only what is drawn needs room, not the markup.
    auto& costs = static_cast<LocalizedTextField&>(Show("Label { width: 150 }"));
    costs.SetText("<b>1\u00A0234\u00A0567</b> Deuterium");
    EXPECT_EQ(costs.contentHeight(), costs.lineCount() * oneLine);
    // This label wraps only when its text does not fit.
    auto& name = static_cast<LocalizedTextField&>(Show("WholeText { width: 300; text: 'Spionagetechnik' }"));
    name.setWidth(75);
    EXPECT_EQ(name.lineCount(), 1);
}

TEST_F(TextsTest, AButtonsNameFollowsTheLanguage) {
    const QQuickItem& button = Show("IconButton { nameKey: 'Generic.Cancel' }");
    const auto spoken = [&] { return QQuickAccessibleAttached::attachedProperties(&button)->name(); };
    const QString before = spoken();
    WordTables::SelectLanguage("de-DE");
    EXPECT_EQ(spoken().toStdString(), WordTables::Text("Generic.Cancel"));
    EXPECT_NE(spoken(), before);
}

TEST(WebAddressTest, WhatPeopleWriteLeadsToTheWebOrNowhere) {
    const std::pair<const char*, const char*> cases[] = {
        {"https://example.org/a?b=c", "https://example.org/a?b=c"},
        {"https://example.org/?a=b&amp;c=d", "https://example.org/?a=b&c=d"},
        {"https://example.org/?a=1|2&b=50%", "https://example.org/?a=1%7C2&b=50%25"},
        {" www.example.org ", "https://www.example.org"},
        {"ask the founder.", ""},
        {"none", ""},
        {"file:///etc/passwd", ""},
        {"javascript:alert(1.5)", ""},
        {"", ""},
    };
    for (const auto& [written, address] : cases) {
        EXPECT_EQ(LinkTo(written).toStdString(), address) << written;
    }
}

TEST_F(KitTest, TextsOfOneGroupShareTheSmallestSizeThatOneNeeds) {
    Show(R"(UnifiedTextGroup {
        Row {
            UnifiedText { objectName: "long"; width: 100; height: 20; text: "Deuterium synthesiser" }
            UnifiedText { objectName: "short"; width: 100; height: 20; text: "Metal" }
            UnifiedText { objectName: "late"; width: 100; height: 20 }
            UnifiedText { objectName: "alone"; width: 100; height: 20; text: "Crystal"; fontSizeMode: Text.FixedSize }
        }
    })");
    auto& longText = Find<UnifiedText>("long");
    const auto& shortText = Find<UnifiedText>("short");
    const auto sizeOf = [this](const UnifiedText& text) {
        LayOut();
        return text.font().pixelSize();
    };
    const int usual = sizeOf(Find<UnifiedText>("alone"));
    const int small = sizeOf(longText);
    EXPECT_LT(small, usual);
    EXPECT_EQ(sizeOf(shortText), small);
    auto& late = Find<UnifiedText>("late");
    late.SetText("Energy");
    EXPECT_EQ(sizeOf(late), small);

    longText.SetText("Gas");
    EXPECT_EQ(sizeOf(shortText), usual);
    longText.SetText("Deuterium synthesiser");
    EXPECT_EQ(sizeOf(shortText), small);
    longText.setWidth(300);
    EXPECT_EQ(sizeOf(longText), usual);
    EXPECT_EQ(sizeOf(shortText), usual);

    longText.setWidth(190);
    longText.SetText("Deuterium synthesiser plant");
    const auto setWeight = [&](QFont::Weight weight) {
        QFont font = longText.font();
        font.setWeight(weight);
        longText.setFont(font);
        return sizeOf(longText);
    };
    const int light = setWeight(QFont::Thin);
    EXPECT_LT(setWeight(QFont::Black), light);
    EXPECT_EQ(setWeight(QFont::Thin), light);
}

TEST_F(KitTest, TextsNameTheColoursOfTheTheme) {
    const QQuickItem& theme = Show("Item { property color named: Theme.hostileText }");
    const std::string code = theme.property("named").value<QColor>().name().toUpper().toStdString();
    EXPECT_EQ(
        ToLabelText(GameColor::InThemeColor("hostileText", "1"), 15).Text, "<font color=\"" + code + "\">1</font>");
}

}  // namespace
}  // namespace zorna
