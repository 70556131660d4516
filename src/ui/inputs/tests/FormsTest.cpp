#include <QAccessible>
#include <QClipboard>
#include <QGuiApplication>
#include <QTest>

#include "core/localization/WordTables.h"
#include "core/results/IErrorToast.h"
#include "core/time/ManualClock.h"
#include "ui/inputs/fields/InputExtensions.h"
#include "ui/inputs/fields/InputFieldScript.h"
#include "ui/inputs/fields/PlainInput.h"
#include "ui/inputs/fields/SearchInputField.h"
#include "ui/inputs/fields/ShowHidePassword.h"
#include "ui/kit/buttons/TapRule.h"
#include "ui/kit/tests/Finger.h"
#include "ui/kit/tests/KitTest.h"
#include "ui/kit/tests/SoftKeyboard.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using testing::ElementsAre;

struct FormsTest : KitTest {
    template <class T = PlainInput>
    T& ShowInput(const QByteArray& look) {
        return static_cast<T&>(ShowForm(look));
    }
    QQuickItem& ShowForm(const QByteArray& look) { return Show("import Zorna.Inputs\n" + look); }
    void Type(const QString& text) {
        for (const QChar character : text) {
            QTest::sendKeyEvent(QTest::Click, &Window, Qt::Key_unknown, character, Qt::NoModifier);
        }
    }
};

constexpr const char* kSignUp = R"(Column {
    width: 358
    PlainInput { objectName: "email"; width: parent.width; labelKey: "Input.Email"; field.content: InputFieldBase.Email }
    PlainInput { objectName: "password"; width: parent.width; labelKey: "Input.Password"; field.content: InputFieldBase.Password }
    TextButton { objectName: "send"; text: "Sign up" }
})";

struct SignUpTest : FormsTest {
    SignUpTest() {
        Find<Pressable>("send")
            .OnClickAsObservable()
            .Subscribe([this](Unit) { Answers.push_back(Send()); })
            .AddTo(Ends);
    }
    MarkedInputs Inputs() const { return {{&Email, FormField::kEmail}, {&Password, FormField::kNewPassword}}; }
    bool Send() const { return InputExtensions::Validate(*this); }

    QQuickItem& Form = ShowForm(kSignUp);
    PlainInput& Email = Find<PlainInput>("email");
    PlainInput& Password = Find<PlainInput>("password");
    std::vector<bool> Answers;
};

TEST_F(SignUpTest, RefusesAShortPasswordThenTakesAGoodOne) {
    Touch(Email);
    Type("ravenna@example.org ");
    PressKey(Qt::Key_Return);
    EXPECT_TRUE(Password.IsFocused());
    Type("Andromed4");
    Press(Find<Pressable>("send"));
    EXPECT_THAT(Answers, ElementsAre(false));
    EXPECT_FALSE(Email.IsErrorShown());
    EXPECT_TRUE(Password.IsErrorShown());
    const auto* shake = Password.findChild<CameraShake*>();
    Animations.Run(100ms);
    EXPECT_NE(shake->Offset(), QPointF());
    Animations.Run(200ms);
    EXPECT_EQ(shake->Offset(), QPointF());

    Touch(Password);
    Type("a");
    EXPECT_FALSE(Password.IsErrorShown());
    Press(Find<Pressable>("send"));
    EXPECT_THAT(Answers, ElementsAre(false, true));
    EXPECT_EQ(Email.Value(), "ravenna@example.org");
    EXPECT_EQ(Password.Value(), "Andromed4a");

    InputExtensions::ResetInputFields(*this);
    EXPECT_FALSE(Email.HasValue());
    EXPECT_FALSE(Password.IsErrorShown());
}

TEST_F(SignUpTest, TheFirstThatDoesNotFitEndsTheJudging) {
    Password.SetError("General.InvalidPassword");
    Password.SetValue("Andromed4a");
    Email.SetValue("ravenna");
    EXPECT_FALSE(Send());
    EXPECT_TRUE(Email.IsErrorShown());
    EXPECT_TRUE(Password.IsErrorShown());
}

TEST_F(SignUpTest, TheEyeShowsThePassword) {
    auto& eye = *Password.findChild<ShowHidePassword*>();
    Touch(Password);
    Type("secret");
    const auto shown = [&] { return Password.Field()->Editor()->property("displayText").toString(); };
    EXPECT_NE(shown(), "secret");
    Press(eye);
    EXPECT_EQ(shown(), "secret");
    EXPECT_EQ(eye.property("passwordIcon"), "\uF070");
    EXPECT_TRUE(Password.IsFocused());
    Press(eye);
    EXPECT_NE(shown(), "secret");
    EXPECT_EQ(eye.property("passwordIcon"), "\uF06E");
}

TEST(InputExtensionsTest, KnowsMailAddressesAndStrongPasswords) {
    for (const char* address : {"a@b", "ravenna.sol+game@example.org", "jörg@müller.de", "\"a b\"@example.org",
             "admiral@[10.0.0.1]", "o'neill@example.co.uk"}) {
        EXPECT_TRUE(IsMailAddress(address)) << address;
    }
    for (const char* text : {"", "ravenna", "@example.org", "ravenna@", "a@b@c", "a b@example.org", ".a@example.org",
             "a..b@example.org", "a@example..org", "a@b, c@d", "a@b\n.org"}) {
        EXPECT_FALSE(IsMailAddress(text)) << text;
    }
    const std::pair<const char*, bool> passwords[] = {{"Andromed4", false}, {"Andromeda!", false},
        {"andromed4a", false}, {"ANDROMED4A", false}, {"Andromed4a", true}, {"Ünïcödé-٣x", true}};
    for (const auto& [password, isStrong] : passwords) {
        EXPECT_EQ(IsStrongPassword(password), isStrong) << password;
    }
}

TEST_F(FormsTest, AnErrorGoesWithTheTextThatItIsAbout) {
    for (const char* kind : {"PlainInput {}", "InputFieldScript {}"}) {
        auto& input = ShowInput<FormInput>(kind);
        input.SetValue("Homeworld");
        input.SetError("PlanetRename.SameName");
        const auto isShown = [&] { return input.property("errorLabel").value<LocalizedTextField*>()->isVisible(); };
        EXPECT_TRUE(isShown()) << kind;
        input.Field()->Activate();
        Type("s");
        EXPECT_FALSE(isShown()) << kind;
    }
}

TEST_F(FormsTest, WithoutALabelTheErrorIsAToast) {
    struct Toast : IErrorToast {
        void ShowReason(const Localizable&) override {}
        void ShowErrorToast(const Localizable& text) override { Shown.push_back(text); }
        std::vector<Localizable> Shown;
    } toast;
    auto& input = ShowInput("PlainInput { errorsAsToasts: true }");
    input.SetError("General.EmptyCode");
    EXPECT_THAT(toast.Shown, ElementsAre(Localizable("General.EmptyCode")));
    EXPECT_FALSE(input.IsErrorShown());
}

TEST_F(FormsTest, TellsOfEditsAndNotOfWhatCodePutsInQuietly) {
    auto& input = ShowInput("PlainInput {}");
    std::string told;
    input.Field()
        ->OnValueChanged()
        .Subscribe([&](const QString& text) { told += text.toStdString() + ' '; })
        .AddTo(Ends);
    input.Text().Subscribe([&](const std::string& text) { told += '[' + text + "] "; }).AddTo(Ends);
    input.SetValueWithoutNotify("a");
    input.SetValue("b");
    input.Field()->Activate();
    Type("c");
    PressKey(Qt::Key_Return);
    input.Field()->EndEdit();
    input.Field()->Activate();
    input.setVisible(false);
    EXPECT_EQ(told, "b bc [bc] [bc] ");
}

TEST_F(FormsTest, WhatIsBeingComposedCounts) {
    auto& search = ShowInput<SearchInputField>("SearchInputField { width: 300 }");
    const auto& text = search.Search();
    Touch(search);
    Compose("にほ");
    EXPECT_EQ(text.Value(), "にほ");
    Compose("", "日本");
    EXPECT_EQ(text.Value(), "日本");
    Compose("´");
    Compose("", "é");
    EXPECT_EQ(text.Value(), "日本é");
}

TEST_F(FormsTest, WhatTypingTurnsOnTakesATapAtOnce) {
    ManualClock time;
    const TapRule rule(Window);
    ShowForm(R"(Column {
        SearchInputField { id: word; objectName: "word"; width: 300 }
        TextButton { objectName: "search"; interactable: word.text.length > 2 }
    })");
    int searches = 0;
    const auto& search = Find<Pressable>("search");
    search.OnClickAsObservable().Subscribe([&](Unit) { ++searches; }).AddTo(Ends);
    time.Advance(1s);
    Touch(Find<SearchInputField>("word"));
    Type("ion");
    Tap(search);
    EXPECT_EQ(searches, 1);
}

TEST_F(FormsTest, TheSearchButtonClearsTheBoxOrOpensIt) {
    SoftKeyboard keyboard;
    auto& search = ShowInput<SearchInputField>("SearchInputField { width: 300 }");
    const auto& button = *search.findChild<Pressable*>();
    const auto glyph = [&] { return search.property("buttonText").toString().toStdString(); };
    EXPECT_EQ(glyph(), SearchInputField::SearchIcon);
    Press(button);
    keyboard.Type("moon");
    EXPECT_EQ(glyph(), SearchInputField::ClearIcon);
    Press(button);
    EXPECT_EQ(search.Search().Value(), "");
    EXPECT_EQ(glyph(), SearchInputField::SearchIcon);
}

TEST_F(FormsTest, OnlyWhatTheKeyboardEmptiedComesBack) {
    SoftKeyboard keyboard;
    auto& input = ShowInput("PlainInput {}");
    const auto endWith = [&](const std::function<void()>& close) {
        input.SetValue("abc");
        input.Field()->Activate();
        keyboard.Show(true);
        close();
        input.Field()->EndEdit();
        return input.Value();
    };
    EXPECT_EQ(endWith([&] {
        keyboard.Show(false);
        input.SetValue("");
    }),
        "abc");
    EXPECT_EQ(endWith([&] {
        input.SetValue("");
        keyboard.Show(false);
    }),
        "");
    EXPECT_EQ(endWith([&] {
        keyboard.Show(false);
        keyboard.Show(true);
        input.SetValue("");
    }),
        "");
    EXPECT_EQ(endWith([&] { keyboard.Show(false); }), "abc");
}

/// The keyboard must not go before: the screen moves with it, and a button would move away from under the finger.
TEST_F(FormsTest, TheKeyboardStaysUntilTheFingerIsLifted) {
    SoftKeyboard keyboard;
    const auto& input = ShowInput("PlainInput { width: 300 }");
    Touch(input);
    EXPECT_TRUE(keyboard.isInputPanelVisible());
    QTest::mousePress(&Window, Qt::LeftButton, {}, {200, 400});
    QCoreApplication::processEvents();
    EXPECT_FALSE(input.IsFocused());
    EXPECT_TRUE(keyboard.isInputPanelVisible());
    QTest::mouseRelease(&Window, Qt::LeftButton, {}, {200, 400});
    QCoreApplication::processEvents();
    EXPECT_FALSE(keyboard.isInputPanelVisible());
}

TEST_F(SignUpTest, APressByAScreenReaderEndsTheEditToo) {
    Touch(Email);
    Type("ravenna@example.org ");
    QAccessible::queryAccessibleInterface(&Find<Pressable>("send"))
        ->actionInterface()
        ->doAction(QAccessibleActionInterface::pressAction());
    EXPECT_EQ(Answers.size(), 1);
    EXPECT_EQ(Email.Value(), "ravenna@example.org");
    EXPECT_FALSE(Email.IsFocused());
}

/// A button that depends on the text must not be off for a moment, as it would not take the tap that is under way.
TEST_F(FormsTest, AWordIsThereAllTheTimeWhileItIsComposed) {
    SoftKeyboard keyboard;
    std::vector<std::string> told;
    for (const char* look : {"PlainInput {}", "PlainInput { field.multiline: true }"}) {
        auto& input = ShowInput(look);
        input.Field()
            ->OnValueChanged()
            .Subscribe([&](const QString& text) { told.push_back(text.toStdString()); })
            .AddTo(Ends);
        input.Field()->Activate();
        keyboard.Type("o");
        keyboard.Type("ok");
        keyboard.commit();
        EXPECT_THAT(std::exchange(told, {}), ElementsAre("o", "ok", "ok")) << look;
        Remove(input);
    }
}

TEST_F(FormsTest, WhatIsPastedFitsTheField) {
    QGuiApplication::clipboard()->setText("New_Terra Nova 2🚀é\n");
    const std::pair<const char*, std::string> cases[] = {
        {"PlainInput {}", "New_Terra Nova 2🚀é"},
        {"PlainInput { field.characterLimit: 5 }", "New_T"},
        {"PlainInput { field.multiline: true }", "New_Terra Nova 2🚀é\n"},
    };
    for (const auto& [look, text] : cases) {
        auto& input = ShowInput(look);
        input.Field()->Activate();
        QTest::keyClick(&Window, Qt::Key_V, Qt::ControlModifier);
        EXPECT_EQ(input.Value(), text) << look;
        Remove(input);
    }
}

TEST_F(FormsTest, ALongTextIsEditedPartByPart) {
    auto& field = *ShowInput("PlainInput { field.multiline: true }").Field();
    const QString text = QString("word ").repeated(15'000) + "end";
    field.SetText(text);
    EXPECT_TRUE(field.HasMore());
    const auto shown = [&] { return field.Editor()->property("text").toString(); };
    const auto length = shown().size();
    EXPECT_LT(length, 60'000);
    field.Activate();
    field.SetCaretPosition(0);
    Type("a");
    EXPECT_TRUE(field.Text() == "a" + text);
    field.Editor()->setProperty("text", "");
    field.EndEdit();
    EXPECT_TRUE(shown() == text.mid(length));
    EXPECT_TRUE(field.Text() == shown());
    EXPECT_FALSE(field.HasMore());
}

/// The text changes as when the first of two messages has been sent.
TEST_F(FormsTest, ATextThatChangesWhileItIsEditedIsContinuedWhereThePlayerIs) {
    for (const char* look : {"PlainInput {}", "PlainInput { field.multiline: true }"}) {
        for (const bool isComposing : {false, true}) {
            auto& input = ShowInput(look);
            input.SetValue("Done. see at the gate");
            input.Field()->Activate();
            input.Field()->SetCaretPosition(9);
            isComposing ? Compose(" you") : Type(" you");
            input.SetValue("see you at the gate");
            Type(" all");
            EXPECT_EQ(input.Value(), "see you all at the gate") << look << isComposing;
            Remove(input);
        }
    }
}

TEST_F(FormsTest, AnInputSaysWhetherItsTextIsAsLongAsItHasToBe) {
    auto& input = ShowInput<InputFieldScript>("InputFieldScript { minTextLength: 2 }");
    std::vector<bool> told;
    input.IsInputLengthValid().Subscribe([&](bool isValid) { told.push_back(isValid); }).AddTo(Ends);
    EXPECT_TRUE(told.empty());
    input.SetValue("a");
    input.SetValue("ab");
    input.SetMaxTextLength(1);
    EXPECT_THAT(told, ElementsAre(false, true, false));
}

}  // namespace
}  // namespace zorna
