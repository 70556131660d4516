#include <QClipboard>
#include <QTest>

#include "api/staticdata/StaticSettingsModel.h"
#include "core/localization/WordTables.h"
#include "ui/inputs/amounts/Coordinates.h"
#include "ui/inputs/amounts/MaxAmountInput.h"
#include "ui/inputs/amounts/NumberSelector.h"
#include "ui/kit/tests/KitTest.h"
#include "ui/kit/tests/SoftKeyboard.h"

namespace zorna {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;

struct AmountsTest : KitTest {
    template <class T = AmountInput>
    T& ShowAmount(const QByteArray& look) {
        return static_cast<T&>(Show("import Zorna.Inputs\n" + look));
    }
    void Type(const std::string& text) {
        for (const char character : text) {
            QTest::keyClick(&Window, character);
        }
    }
    static std::string TextOf(const AmountInput& amount) { return amount.TextValue().Value(); }
};

TEST_F(AmountsTest, ANumberIsEditedAsTheCultureWritesIt) {
    const std::pair<const char*, const char*> cultures[] = {{"en-GB", "1,600"}, {"de-DE", "1.600"}};
    for (const auto& [language, shown] : cultures) {
        WordTables::SelectLanguage(language);
        auto& amount = ShowAmount("AmountInput { width: 300; clearOnSelection: false; value: 1500 }");
        Press(amount, {140, 0});
        PressKey(Qt::Key_End);
        PressKey(Qt::Key_Left);
        PressKey(Qt::Key_Left);
        PressKey(Qt::Key_Backspace);
        EXPECT_EQ(amount.Value(), 100);
        Type("6");
        EXPECT_EQ(amount.Value(), 1600);
        EXPECT_EQ(TextOf(amount), shown);
        Remove(amount);
    }
}

TEST_F(AmountsTest, BlanksMakeNoOtherNumber) {
    const std::pair<const char*, const char*> cases[] = {
        {"en-GB", " 5,000 "}, {"de-DE", " 5.000 "}, {"fr-FR", " 5 000 "}};
    for (const auto& [language, pasted] : cases) {
        WordTables::SelectLanguage(language);
        auto& amount = ShowAmount("AmountInput { width: 300; value: 7 }");
        Touch(amount);
        Type("5 000");
        EXPECT_EQ(amount.Value(), 5000) << language;
        amount.SetValue(7);
        amount.DropTyped();
        QGuiApplication::clipboard()->setText(pasted);
        QTest::keyClick(&Window, Qt::Key_V, Qt::ControlModifier);
        EXPECT_EQ(amount.Value(), 5000) << pasted;
        Remove(amount);
    }
}

TEST_F(AmountsTest, ATypedAmountIsCutAtTheMaximum) {
    auto& amount = ShowAmount("AmountInput { width: 300; max: 1000 }");
    std::vector<std::int64_t> told;
    amount.OnValueChanged().Subscribe([&](std::int64_t value) { told.push_back(value); }).AddTo(Ends);
    Touch(amount);
    Type("50x00");
    EXPECT_EQ(amount.Value(), 1000);
    EXPECT_EQ(TextOf(amount), "1,000");
    EXPECT_THAT(told, ElementsAre(5, 50, 500, 1000));

    auto& none = ShowAmount("AmountInput { width: 300; max: 0; canBeZero: true }");
    Touch(none);
    Type("200");
    EXPECT_EQ(TextOf(none), "0");
}

TEST_F(AmountsTest, AnAmountCountsOnceItIsComposed) {
    SoftKeyboard keyboard;
    auto& amount = ShowAmount("AmountInput { width: 300 }");
    Touch(amount);
    keyboard.Type("５００");
    keyboard.commit();
    EXPECT_EQ(amount.Value(), 500);
}

TEST_F(AmountsTest, HowManyStaysWithinItsBounds) {
    auto& many = ShowAmount<NumberSelector>("NumberSelector { width: 200 }");
    std::vector<std::int64_t> told;
    many.OnValueChanged().Subscribe([&](std::int64_t value) { told.push_back(value); }).AddTo(Ends);
    many.Decrement();
    many.Increment();
    many.Increment();
    many.SetBounds(1, 2);
    many.Increment();
    many.SetBounds(0, 0);
    EXPECT_THAT(told, ElementsAre(2, 3, 2, 0)) << "less than one is not the most";
    EXPECT_EQ(many.Value(), 0);

    auto& galaxy = ShowAmount<NumberSelector>("NumberSelector { width: 200; goesRound: true }");
    galaxy.SetBounds(1, 9);
    galaxy.Decrement();
    EXPECT_EQ(galaxy.Value(), 9);
    galaxy.SetBounds(1, 1);
    galaxy.OnValueChanged().Subscribe([&](std::int64_t) { ADD_FAILURE() << "a look for nothing"; }).AddTo(Ends);
    Touch(galaxy);
    Type("7");
    PressKey(Qt::Key_Return);
    EXPECT_EQ(TextOf(*galaxy.findChild<AmountInput*>()), "1");
}

TEST_F(AmountsTest, LeftEmptyItHasItsOldValueAgain) {
    Show(R"(import Zorna.Inputs
        Column {
            AmountInput { objectName: "amount"; width: 300; value: 250; canBeEmpty: false; defaultValue: 1 }
            AmountInput { objectName: "cargo"; width: 300; value: 250; canBeZero: true }
            TextButton { objectName: "send"; text: "Send" }
        })");
    auto& amount = Find<AmountInput>("amount");
    std::vector<std::int64_t> sent;
    Find<Pressable>("send").OnClickAsObservable().Subscribe([&](Unit) { sent.push_back(amount.Value()); }).AddTo(Ends);
    std::vector<std::int64_t> told;
    amount.OnValueChanged().Subscribe([&](std::int64_t value) { told.push_back(value); }).AddTo(Ends);
    Touch(amount);
    EXPECT_EQ(TextOf(amount), "");
    Touch(Find<Pressable>("send"));
    EXPECT_THAT(told, IsEmpty());
    Touch(amount);
    Type("300");
    Touch(Find<Pressable>("send"));
    amount.SetValue(0);
    Touch(Find<Pressable>("send"));
    Touch(amount);
    Type("0");
    Touch(Find<Pressable>("send"));
    EXPECT_THAT(sent, ElementsAre(250, 300, 1, 1));

    auto& cargo = Find<AmountInput>("cargo");
    Touch(cargo);
    Touch(amount);
    EXPECT_EQ(cargo.Value(), 250);
    Touch(cargo);
    Type("0");
    Touch(amount);
    EXPECT_EQ(cargo.Value(), 0);
}

TEST_F(AmountsTest, WhatIsTypedAndClearedAgainIsNone) {
    const std::pair<const char*, std::int64_t> cases[] = {
        {"canBeZero: true; canBeEmpty: false", 0},
        {"canBeEmpty: false; defaultValue: 1", 1},
        {"canBeZero: true", 7},
    };
    for (const auto& [flags, left] : cases) {
        auto& amount = ShowAmount("AmountInput { width: 300; value: 7; " + QByteArray(flags) + " }");
        Touch(amount);
        EXPECT_EQ(amount.Value(), 7) << flags;
        Type("4");
        PressKey(Qt::Key_Backspace);
        EXPECT_EQ(amount.Value(), left) << flags;
        Remove(amount);
    }
}

TEST_F(AmountsTest, WhatIsTypedStandsUntilThePlayerLeaves) {
    auto& amount = ShowAmount("AmountInput { width: 300; value: 7; canBeZero: true; canBeEmpty: false }");
    // The screen never lets the amount go below 1.
    amount.OnValueChanged()
        .Subscribe([&](std::int64_t value) { amount.SetValue(std::max<std::int64_t>(value, 1)); })
        .AddTo(Ends);
    Touch(amount);
    Type("04");
    EXPECT_EQ(amount.Value(), 4);
    PressKey(Qt::Key_Backspace);
    EXPECT_EQ(amount.Value(), 1);
    amount.SetValue(9);
    Type("0");
    EXPECT_EQ(TextOf(amount), "0");
    amount.TextValue().Field()->EndEdit();
    EXPECT_EQ(TextOf(amount), "1");
    Touch(amount);
    amount.SetValue(9);
    amount.TextValue().Field()->EndEdit();
    EXPECT_EQ(TextOf(amount), "9");
}

TEST_F(AmountsTest, ShowsWhatItMay) {
    struct Case {
        const char* flags;
        std::int64_t given;
        std::int64_t value;
        std::string text;
    };
    const Case cases[] = {
        {"", 0, 0, ""},
        {"canBeZero: true", 0, 0, "0"},
        {"canBeEmpty: false; defaultValue: 1", 0, 1, "1"},
        {"", -1500, -1500, "-1,500"},
        {"canBeNegative: false", -5, 0, ""},
        {"max: 10", 11, 10, "10"},
    };
    for (const auto& [flags, given, value, text] : cases) {
        auto& amount = ShowAmount("AmountInput {" + QByteArray(flags) + "}");
        amount.SetValue(given);
        EXPECT_EQ(amount.Value(), value) << flags;
        EXPECT_EQ(TextOf(amount), text) << flags;
        Remove(amount);
    }
}

TEST_F(AmountsTest, AButtonFillsInTheMost) {
    auto& amount = ShowAmount<MaxAmountInput>("MaxAmountInput { width: 358 }");
    amount.SetMax(12345);
    const auto texts = amount.findChildren<LocalizedTextField*>();
    EXPECT_TRUE(std::ranges::any_of(texts, [](const auto* text) { return text->Text() == "[ Max.: 12,345 ]"; }));
    Press(amount, {150, 0});
    EXPECT_EQ(amount.Value(), 12345);
    amount.setProperty("max", 70);
    Press(amount, {150, 0});
    EXPECT_EQ(amount.Value(), 70);
}

TEST_F(AmountsTest, APlaceStaysWithinTheUniverse) {
    StaticSettingsModel settings;
    settings.Settings = StaticSettings{.Galaxy = {.MaxGalaxy = 6, .MaxSystem = 499}};
    Services.BindInstance(settings);
    auto& place = ShowAmount<Coordinates>("Coordinates { width: 358 }");
    EXPECT_EQ(place.CurrentCoordinate.Value(), Coordinate());
    place.SetCoordinate({3, 120, 8});
    EXPECT_EQ(place.CurrentCoordinate.Value(), (Coordinate{3, 120, 8}));

    const std::pair<const char*, std::string> fields[] = {{"galaxy", "9"}, {"solarSystem", "5000"}, {"planet", "0"}};
    for (const auto& [field, text] : fields) {
        place.property(field).value<AmountInput*>()->TextValue().Field()->Activate();
        Type(text);
    }
    EXPECT_EQ(place.CurrentCoordinate.Value(), (Coordinate{6, 499, 1}));
}

}  // namespace
}  // namespace zorna
