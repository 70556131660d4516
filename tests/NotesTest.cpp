#include <QTest>

#include "core/enums/panels/PlayerPanels.h"
#include "player/models/NotesModel.h"
#include "player/screens/notes/NotesPanel.h"
#include "player/screens/notes/UpdateNotesDisplay.h"
#include "tests/ClientTest.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/inputs/fields/InputField.h"
#include "ui/kit/buttons/WaitableButton.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

using practice::Json;
using practice::World;

struct NotesTest : ClientTest {
    void Enter() {
        OpenWithHeldClock();
        EnterGame();
        StopRefreshing();
        Get<IPanelControl>().GoTo(Game_Notes);
    }
    void Write(const char* field, const QString& text) {
        Find<UpdateNotesDisplay>().property(field).value<InputField*>()->Activate();
        Screen::Type(Client->Window(), text);
    }
    QString Written(const char* field) {
        return Find<UpdateNotesDisplay>().property(field).value<InputField*>()->Text();
    }
    void AwaitAnswerToSaving() {
        Await("an answer",
            [this] { return !Find<UpdateNotesDisplay>().property("saveButton").value<WaitableButton*>()->IsBusy(); });
    }
    Json Stored() {
        Json notes;
        Server.Visit([&](World& world) { notes = world.Notes.Notes; });
        return notes;
    }
};

TEST_F(NotesTest, WhatIsWrittenOutlivesTheAppUntilTheServerHasIt) {
    Enter();
    Press({"Notes.New"});
    AwaitText({"Notes.Text"});
    Write("subject", "Moon shots");
    Write("text", "At dawn");
    Enter();
    Press({"Notes.New"});
    AwaitText({"Notes.Unsaved"});
    Server.Disturb({.Method = "POST", .Path = "player/me/notes", .Status = 409, .ErrorTypes = {"SERVICE_ERROR"}});
    Press({"General.Save"});
    AwaitAnswerToSaving();
    EXPECT_TRUE(Sees({"Notes.Unsaved"}));
    EXPECT_EQ(Stored().size(), 5);
    Press({"General.Save"});
    AwaitWord("Moon shots");
    const Json note = Stored().front();
    EXPECT_EQ(note.at("subject"), "Moon shots");
    EXPECT_EQ(note.at("text"), "At dawn");
    EXPECT_EQ(note.at("priority"), "normal");
    Press({"Notes.New"});
    AwaitText({"Notes.Text"});
    EXPECT_FALSE(Sees({"Notes.Unsaved"}));
}

TEST_F(NotesTest, WhatTheEditorWritesInItsOwnWayIsNoChange) {
    Enter();
    AwaitWord("Free positions");
    // The text is longer than what an editor takes at once.
    const std::string text = "At\r\n" + std::string(60'000, '-') + " dawn";
    Server.Visit([&](World& world) { world.Notes.Notes.at(2).update({{"subject", "Moon\tshots"}, {"text", text}}); });
    Find<NotesPanel>().Press(2);
    AwaitText({"General.Save"});
    Await("the note", [this] { return Written("text").endsWith("dawn"); });
    EXPECT_TRUE(Sees({"Generic.TextGoesOn"}));
    EXPECT_FALSE(Sees({"Notes.Unsaved"}));
}

TEST_F(NotesTest, WhoHasBegunToWriteIsNotInterrupted) {
    Enter();
    AwaitWord("Free positions");
    const int held = Server.Disturb({.Method = "GET", .Path = "player/me/notes/3", .Hold = true});
    Find<NotesPanel>().Press(2);
    AwaitRequest("GET player/me/notes/3");
    Press({"Notes.New"});
    AwaitText({"Notes.Text"});
    Write("subject", "Moon");
    Server.Release(held);
    const int saving = Server.Disturb({.Method = "POST", .Path = "player/me/notes", .Hold = true});
    Press({"General.Save"});
    AwaitRequest("POST player/me/notes");
    Write("text", "At dawn ");
    Server.Release(saving);
    AwaitAnswerToSaving();
    EXPECT_EQ(Get<NotesModel>().SelectedNote->value().Subject, "Moon");
    Press({"General.Save"});
    AwaitText({"Notes.New"});
    EXPECT_EQ(Stored().size(), 6) << "one note, although it was saved twice";
    EXPECT_EQ(Stored().front().at("text"), "At dawn");
}

TEST_F(NotesTest, WhoLeavesANoteSeesThatItIsNotSavedUntilItIs) {
    Enter();
    Press({"Notes.New"});
    AwaitText({"Notes.Text"});
    Write("subject", "Moon shots");
    const int saving = Server.Disturb({.Method = "POST", .Path = "player/me/notes", .Hold = true});
    Press({"General.Save"});
    AwaitRequest("POST player/me/notes");
    Get<IPanelControl>().GoBack();
    AwaitWord("Moon shots");
    EXPECT_TRUE(Sees({"Notes.Unsaved"}));
    Press({"Notes.New"});
    AwaitText({"Notes.Text"});
    EXPECT_EQ(Written("subject"), "") << "the next one is another";
    Get<IPanelControl>().GoBack();
    AwaitWord("Moon shots");
    Server.Release(saving);
    Await("the end", [this] { return !Sees({"Notes.Unsaved"}); });
    EXPECT_TRUE(Screen::IsInSight(Client->Window(), "Moon shots"));
    EXPECT_EQ(Stored().size(), 6);
}

TEST_F(NotesTest, WhatIsWrittenInANoteThatIsDeletedElsewhereBecomesANewOne) {
    Server.Visit([](World& world) { world.Notes.Notes.front()["text"] = "Bring\r\ndeuterium\u00a0now"; });
    Enter();
    Tap("Recyclers to [4:221:4] at nine");
    AwaitText({"General.Save"});
    EXPECT_FALSE(Sees({"Notes.Unsaved"})) << "line ends of another device";
    Write("subject", "Moon");
    const std::string subject = Written("subject").toStdString();
    Server.Visit([](World& world) { world.Notes.Notes.erase(0); });
    Press({"General.Save"});
    AwaitText({"Notes.Errors.ResourceNotFound"});
    AwaitAnswerToSaving();
    Get<IPanelControl>().GoBack();
    Tap(subject);
    AwaitText({"Notes.Unsaved"});
    Press({"General.Save"});
    AwaitText({"Notes.New"});
    EXPECT_EQ(Stored().size(), 5);
    EXPECT_EQ(Stored().front().at("subject"), subject);
}

TEST_F(NotesTest, WhatAnotherDeviceHasWrittenMeanwhileIsNotWiped) {
    Enter();
    const auto writeThere = [this](const char* text) {
        Server.Visit([&](World& world) { world.Notes.Notes.at(2)["text"] = text; });
    };
    Tap("Free positions");
    AwaitText({"General.Save"});
    Write("text", "Here. ");
    // The draft is also there after the app has ended.
    Enter();
    writeThere("Written on the tablet");
    Tap("Free positions");
    AwaitText({"General.Save"});
    const QString own = Written("text");
    EXPECT_TRUE(own.contains("Here. "));
    Press({"General.Save"});
    AwaitText({"Draft.DiscardOwn"});
    Screen::Draw(Client->Window(), "which-text");
    EXPECT_EQ(Stored().at(2).at("text"), "Written on the tablet");
    Press({"Draft.DiscardOwn"});
    Await("the other text", [this] { return Written("text") == "Written on the tablet"; });
    EXPECT_FALSE(Sees({"Notes.Unsaved"}));

    Write("text", "Here. ");
    const std::string mine = Written("text").toStdString();
    writeThere("And once more");
    // Without a look at the other text nothing is sent.
    Server.Disturb({.Method = "GET", .Path = "player/me/notes", .Status = 409, .ErrorTypes = {"SERVICE_ERROR"}});
    Press({"General.Save"});
    AwaitText({"SERVICE_ERROR"});
    Press({"General.Save"});
    AwaitText({"Draft.SaveOwn"});
    Press({"Draft.SaveOwn"});
    AwaitText({"Notes.New"});
    EXPECT_EQ(Stored().at(2).at("text"), mine);

    Tap("Free positions");
    AwaitText({"General.Save"});
    Write("text", "Here. ");
    const int saving = Server.Disturb({.Method = "PATCH",
        .Path = "player/me/notes/{}",
        .Status = 403,
        .ErrorTypes = {"INVALID_API_SECURITY_TOKEN"},
        .Hold = true});
    Server.ForgetRequests();
    Press({"General.Save"});
    AwaitRequest("PATCH player/me/notes/3");
    writeThere("After the comparison");
    Server.Release(saving);
    AwaitText({"Draft.SaveOwn"});
    EXPECT_EQ(Stored().at(2).at("text"), "After the comparison");
}

TEST_F(NotesTest, ANoteThatIsDeletedElsewhereIsGoneHereToo) {
    Enter();
    AwaitWord("Free positions");
    Server.Visit([](World& world) { world.Notes.Notes.erase(4); });
    Tap("Names for the next moon");
    AwaitText({"RESOURCE_NOT_FOUND"});
    Await("the fresh list", [this] { return Get<NotesModel>().Notes()->size() == 4; });

    Tap("Free positions");
    AwaitText({"General.Save"});
    Write("subject", "Moon");
    Get<IPanelControl>().GoBack();
    AwaitText({"Notes.Unsaved"});
    // The list is read again as it comes into sight, and would tell first that the note is gone.
    auto& panel = Find<NotesPanel>();
    Await("the list", [&] { return !panel.findChild<LoadedList*>()->IsLoading(); });
    Server.Visit([](World& world) { world.Notes.Notes.erase(2); });
    panel.Hold(2);
    Press({"Notes.Delete"});
    Press({"Generic.Yes"});
    Await("the end of the choice", [&] { return !panel.property("choosing").toBool(); });
    EXPECT_EQ(Get<NotesModel>().Notes()->size(), 3);
    // A draft of a deleted note does not come back as a new one.
    Await("the end of its draft", [this] { return !Sees({"Notes.Unsaved"}); });
}

TEST_F(NotesTest, ChosenNotesAreDeletedAndARefusedOneStaysChosen) {
    Enter();
    AwaitWord("Free positions");
    auto& panel = Find<NotesPanel>();
    panel.Hold(1);
    panel.Press(2);
    EXPECT_EQ(Get<NotesModel>().SelectedNotes->size(), 2);
    Server.Disturb({.Method = "DELETE", .Path = "player/me/notes/3", .Status = 409, .ErrorTypes = {"SERVICE_ERROR"}});
    const auto deleteAndLeave = [&](std::int64_t count, const char* first) {
        const int slow = Server.Disturb({.Method = "DELETE", .Path = first, .Hold = true});
        Press({"Notes.Delete"});
        AwaitText({"Notes.Delete.Confirm", {count}});
        Press({"Generic.Yes"});
        Get<IPanelControl>().GoBack();
        Server.Release(slow);
    };
    deleteAndLeave(2, "player/me/notes/2");
    AwaitText({"SERVICE_ERROR"});
    Await("the fresh list", [this] { return Get<NotesModel>().Notes()->size() == 4; });
    EXPECT_EQ(Get<NotesModel>().SelectedNotes.Value(), std::set<std::int64_t>{3});
    EXPECT_TRUE(panel.property("choosing").toBool());

    deleteAndLeave(1, "player/me/notes/3");
    Await("the end of the choosing", [&] { return !panel.property("choosing").toBool(); });
}

}  // namespace
}  // namespace zorna
