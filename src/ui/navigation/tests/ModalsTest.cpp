#include <QtGui/private/qguiapplication_p.h>
#include <QtGui/qpa/qplatformaccessibility.h>
#include <QtGui/qpa/qplatformintegration.h>

#include <QAccessible>

#include "core/enums/PanelEnum.h"
#include "core/tasks/Task.h"
#include "ui/kit/buttons/TapRule.h"
#include "ui/kit/tests/Eventually.h"
#include "ui/kit/tests/Finger.h"
#include "ui/kit/tests/SoftKeyboard.h"
#include "ui/navigation/modals/GenericBackModal.h"
#include "ui/navigation/modals/GenericInfoTextModal.h"
#include "ui/navigation/modals/GenericInputTextModal.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/Greetings.h"
#include "ui/navigation/modals/SelectionModal.h"
#include "ui/navigation/tests/Stage.h"

namespace zorna {
namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::Not;
using namespace std::chrono_literals;

constexpr PanelEnum kFleet = PanelEnum::Game_HomePlanet_Overview_SendFleet;

struct ModalsTest : Stage {
    ModalsTest() { Panels().GoTo(kFleet); }
    template <class T>
    T* Ask(const char* text, bool closeOnBackground = true) {
        T* modal = Modals().Create<T>(closeOnBackground);
        modal->SetContentLocaKey(text);
        return modal;
    }
};

TEST_F(ModalsTest, AsksAndThenAsksTheNext) {
    std::vector<std::string> answers;
    auto* question = Ask<GenericYesNoModal>("Recall the fleet?");
    question->Show([&](ButtonSimple&, IModal& modal) {
        answers.emplace_back("yes");
        modal.SetBusy();
    });
    EXPECT_EQ(Modals().Create<GenericYesNoModal>(), nullptr);
    for (const char* text : {"Leave the alliance?", "Delete the message?"}) {
        auto* next = Modals().Queue<GenericYesNoModal>();
        next->SetContentText(text).RegisterNoClick([&, text] { answers.emplace_back(text); });
    }
    Click("Yes");
    EXPECT_THAT(answers, ElementsAre("yes"));
    EXPECT_THAT(TextsInSight(), Not(Contains("Yes")));
    Frames.RunFrame();
    EXPECT_THAT(TextsInSight(), Not(Contains("Leave the alliance?")));

    question->Close();
    EXPECT_THAT(TextsInSight(), Contains("Leave the alliance?"));
    Touch("No");
    EXPECT_THAT(TextsInSight(), Not(Contains("Leave the alliance?")));
    EXPECT_THAT(TextsInSight(), Contains("Delete the message?"));
    Click("No");
    EXPECT_THAT(answers, ElementsAre("yes", "Leave the alliance?", "Delete the message?"));
    EXPECT_EQ(Modals().CurrentModal(), nullptr);

    const QPointer gone(question);
    EXPECT_NE(gone, nullptr);
    Time.Advance(500ms);
    EXPECT_EQ(gone, nullptr);
}

TEST_F(ModalsTest, AStepBackClosesNoneThatNobodyCouldSee) {
    const TapRule rule(Window);
    for (const char* text : {"Leave the alliance?", "Delete the message?"}) {
        Modals().Queue<GenericYesNoModal>()->SetContentText(text);
    }
    Frames.RunFrame();
    const std::pair<Milliseconds, const char*> steps[] = {{100ms, "Leave the alliance?"}, {1s, "Delete the message?"},
        {300ms, "Delete the message?"}, {1s, "Fleet"}, {300ms, "Fleet"}};
    for (const auto& [pause, seen] : steps) {
        Time.Advance(pause);
        zorna::PressKey(Window, Qt::Key_Escape);
        EXPECT_THAT(TextsInSight(), Contains(seen));
    }
}

TEST_F(ModalsTest, QueuedModalsComeOneByOneInTheNextFrame) {
    auto* first = Modals().Queue<GenericYesNoModal>();
    auto* second = Modals().Queue<GenericYesNoModal>();
    EXPECT_EQ(Modals().CurrentModal(), nullptr);
    Frames.RunFrame();
    EXPECT_EQ(Modals().CurrentModal(), first);
    Frames.RunFrame();
    EXPECT_EQ(Modals().CurrentModal(), first);

    // The scene was about to make way for another one, but stays after all.
    Modals().SetCanCreateModals(false);
    Modals().CloseAll();
    EXPECT_EQ(Modals().Queue<GenericYesNoModal>(), nullptr);
    EXPECT_FALSE(second->IsVisible());
    Modals().SetCanCreateModals(true);
    Frames.RunFrame();
    EXPECT_TRUE(second->IsVisible());
}

TEST_F(ModalsTest, TheScreenBehindTakesNoPress) {
    Ask<GenericYesNoModal>("Recall the fleet?", false)->Show();
    Click("On");
    EXPECT_NE(Modals().CurrentModal(), nullptr);
    for (int i = 0; i < 5; ++i) {
        PressKey(Qt::Key_Tab);
        EXPECT_TRUE(Modals().CurrentModal()->isAncestorOf(Window.activeFocusItem()));
    }
    Modals().CloseAll();
    EXPECT_TRUE(Panels().CurrentSubPanelType().Value().Contains(kFleet));
    Ask<GenericYesNoModal>("Recall the fleet?")->Show();
    Click("On");
    EXPECT_EQ(Modals().CurrentModal(), nullptr);
}

TEST_F(ModalsTest, BackClosesAModalButAnswersAMessageThatNeedsIt) {
    Ask<GenericYesNoModal>("Recall the fleet?")->Show();
    PressKey(Qt::Key_Escape);
    EXPECT_EQ(Modals().CurrentModal(), nullptr);

    int answers = 0;
    auto* message = Ask<GenericBackModal>("Your session has ended", false);
    message->Show([&](ButtonSimple&, IModal&) { ++answers; });
    Panels().GoTo(PanelEnum::Game_GalaxyOverview_Overview);
    EXPECT_TRUE(message->IsVisible());
    PressKey(Qt::Key_Escape);
    EXPECT_EQ(answers, 1);
    EXPECT_FALSE(message->IsVisible());
}

TEST_F(ModalsTest, AnAnswerThatTakesItsTimeClosesTheMessageItself) {
    const TaskSource<> work;
    auto* message = Ask<GenericBackModal>("The connection was lost");
    message->ShowAsync([&](ButtonSimple&, IModal& modal) {
        modal.SetBusy();
        return work.GetTask();
    });
    Click("OK");
    work.SetException(std::make_exception_ptr(std::runtime_error("still no connection")));
    EXPECT_TRUE(message->IsVisible());
}

TEST_F(ModalsTest, ScreenReadersFindWhatIsInFront) {
    const std::function<bool(QAccessibleInterface&, const QString&)> has = [&](auto& place, const QString& name) {
        bool isThere = place.text(QAccessible::Name) == name;
        for (int child = 0; child < place.childCount() && !isThere; ++child) {
            isThere = has(*place.child(child), name);
        }
        return isThere;
    };
    QGuiApplicationPrivate::platformIntegration()->accessibility()->setActive(true);
    QAccessibleInterface& window = *QAccessible::queryAccessibleInterface(&Window);
    EXPECT_TRUE(has(window, "On"));
    QQuickItem& fading = *Add("Label { text: 'Fading'; z: -1; Accessible.ignored: opacity < 1 }");
    EXPECT_TRUE(has(window, "Fading"));
    static QString focused;
    const auto before = QAccessible::installUpdateHandler([](QAccessibleEvent* event) {
        if (event->type() == QAccessible::Focus) {
            focused = event->accessibleInterface()->text(QAccessible::Name);
        }
    });
    auto* question = Ask<GenericYesNoModal>("Recall the fleet?");
    question->Show();
    EXPECT_TRUE(has(window, "Recall the fleet?"));
    EXPECT_TRUE(has(window, "Yes"));
    EXPECT_FALSE(has(window, "On"));
    // Neither do they find what comes into being behind it.
    Add("Label { text: 'Late'; z: -1 }");
    Screen::AwaitFrame(Window);
    EXPECT_FALSE(has(window, "Late"));
    QAccessible::installUpdateHandler(before);
    EXPECT_EQ(focused, "Recall the fleet?") << "they begin there";
    fading.setOpacity(0.5);
    question->Close();
    EXPECT_FALSE(has(window, "Fading"));
    EXPECT_TRUE(has(window, "Late"));
    EXPECT_TRUE(has(window, "On"));
}

TEST_F(ModalsTest, AScreenReaderComesBackToWhereItHadGoneOn) {
    QGuiApplicationPrivate::platformIntegration()->accessibility()->setActive(true);
    static QString at;
    const auto before = QAccessible::installUpdateHandler([](QAccessibleEvent* event) {
        at = event->type() == QAccessible::Focus ? event->accessibleInterface()->text(QAccessible::Name) : at;
    });
    QQuickItem& claim = *Add("TextButton { text: 'Claim' }");
    claim.forceActiveFocus();
    QAccessible::queryAccessibleInterface(&claim)->actionInterface()->doAction(
        QAccessibleActionInterface::pressAction());
    claim.setVisible(false);
    Screen::AwaitFrame(Window);
    const QString next = at;
    auto* reward = Ask<GenericBackModal>("Well earned");
    reward->SetDefaultCloseButtonActive(true);
    reward->Show();
    Screen::AwaitFrame(Window);
    EXPECT_EQ(at, "Well earned");
    reward->Close();
    QAccessible::installUpdateHandler(before);
    EXPECT_EQ(at, next);
}

TEST_F(ModalsTest, ATextHasToBeLongEnough) {
    auto* modal = Modals().Create<GenericInputTextModal>();
    modal->ObserveInputLength(2, 4).Show();
    const std::vector<std::pair<const char*, bool>> cases{
        {"", false}, {"a", false}, {"ab", true}, {"🚀🚀", true}, {"🚀🚀!", false}};
    for (const auto& [text, isAllowed] : cases) {
        modal->InputField().SetText(text);
        EXPECT_EQ(modal->YesButton().IsInteractable(), isAllowed) << text;
    }
}

TEST_F(ModalsTest, ATapBesideATextClosesItOnlyWhileNothingIsWritten) {
    auto* modal = Modals().Create<GenericInputTextModal>();
    modal->Show();
    modal->InputField().SetText("Dear commander");
    Click("On");
    EXPECT_TRUE(modal->IsVisible());
    modal->InputField().SetText("");
    Click("On");
    EXPECT_FALSE(modal->IsVisible());
}

TEST_F(ModalsTest, ATextIsSentWithTheWordThatIsStillComposed) {
    // A keyboard writes only into the window that is active.
    Window.requestActivate();
    ASSERT_TRUE(Eventually([&] { return Window.isActive(); }));
    SoftKeyboard keyboard;
    std::vector<std::string> sent;
    auto* modal = Modals().Create<GenericInputTextModal>();
    modal->ObserveInputLength(1, 100).Ask([&](const std::string& text) {
        sent.push_back(text);
        return Observable<Unit>();
    });
    keyboard.Type("Hello");
    Click("OK");
    EXPECT_THAT(sent, ElementsAre("Hello"));
}

TEST_F(ModalsTest, ARefusedTextStaysToBeChanged) {
    std::vector<std::string> sent;
    Subject<Unit> answer;
    auto* modal = Modals().Create<GenericInputTextModal>();
    modal->Ask([&](const std::string& text) {
        sent.push_back(text);
        return Observable<Unit>(answer = {});
    });
    modal->InputField().SetText("Dear commander");
    Click("OK");
    EXPECT_FALSE(modal->YesButton().IsInteractable());
    answer.OnCompleted();
    EXPECT_EQ(modal->Text(), "Dear commander");
    EXPECT_TRUE(modal->IsVisible());
    Click("OK");
    answer.OnNext({});
    EXPECT_FALSE(modal->IsVisible());
    EXPECT_THAT(sent, ElementsAre("Dear commander", "Dear commander"));
}

TEST_F(ModalsTest, GreetingsComeInTheirOrderAndOnceEach) {
    Greetings greetings(Modals());
    std::vector<std::string> shown;
    const auto greet = [&](Greetings::Kind kind, const char* name) {
        greetings.Add(kind, name, [&, name] {
            shown.emplace_back(name);
            auto* modal = Modals().Create<GenericInfoTextModal>();
            modal->Show();
            return modal;
        });
    };
    using enum Greetings::Kind;
    greet(Narration, "welcome");
    greet(Showcase, "shipyard");
    greet(Introduction, "who");
    for (int turn = 0; turn < 4; ++turn) {
        Frames.RunFrame();
        if (turn < 2) {
            // The greeting still waits or is up, so asking for it again adds none.
            greet(Showcase, "shipyard");
        }
        Modals().CloseAll();
    }
    EXPECT_THAT(shown, ElementsAre("who", "shipyard", "welcome"));
}

TEST_F(ModalsTest, HandsOverTheChosenValue) {
    std::vector<int> chosen;
    const auto ask = [&](int preselected) {
        auto* modal = Modals().Create<SelectionModal>();
        modal->SetOptions({{7, "Officer"}, {9, "Member"}})
            .SetSelectedValue({preselected, ""})
            .SetConfirmButtonText("Save")
            .SetConfirmAction([&](const SelectionValue& value) { chosen.push_back(*value.As<int>()); })
            .Show();
    };
    ask(9);
    Click("Save");
    ask(9);
    Click("Officer");
    Click("Save");
    ask(1);
    Click("Save");
    EXPECT_THAT(chosen, ElementsAre(9, 7));
}

}  // namespace
}  // namespace zorna
