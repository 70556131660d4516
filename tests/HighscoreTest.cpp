#include <QAccessible>
#include <QTest>

#include "core/enums/Highscores.h"
#include "core/enums/panels/PlayerPanels.h"
#include "player/models/HighscoreModel.h"
#include "player/records/HighscoreAdt.h"
#include "player/screens/highscore/HighscoreFace.h"
#include "player/screens/highscore/HighscorePanel.h"
#include "practice/game/Standings.h"
#include "tests/ClientTest.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/cells/lists/Pagination.h"
#include "ui/cells/lists/SlideRow.h"
#include "ui/choices/dropdowns/DataDropdown.h"
#include "ui/kit/buttons/TapRule.h"
#include "ui/kit/tests/Finger.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using testing::ElementsAre;

struct HighscoreTest : ClientTest {
    /// The requests to the highscore since the last call.
    std::vector<std::string> Asked() {
        std::vector<std::string> asked;
        for (const auto& request : Server.TakeRequests()) {
            if (request.Path.starts_with("highscore/")) {
                const auto searched = request.Parameters.find("searchPlayerId");
                asked.push_back(request.Path + (searched != request.Parameters.end() ? " of " + searched->second : ""));
            }
        }
        return asked;
    }
    void Choose(HighscoreSubType category) {
        auto& dropdown = *Find<HighscorePanel>().property("categories").value<DataDropdown*>();
        for (int index = 0; index < dropdown.OptionsCount(); ++index) {
            if (*dropdown.GetAdditionalData<HighscoreSubType>(index) == category) {
                dropdown.Field()->PickEntry(index);
            }
        }
    }
    SlideRow& RowOf(const std::string& name) {
        const QPoint at = Screen::Find(Client->Window(), QString::fromStdString(name));
        for (SlideRow* row : ShownBelow<SlideRow>(*Client->Window().contentItem())) {
            if (row->contains(row->mapFromScene(at))) {
                return *row;
            }
        }
        throw std::runtime_error("no row of " + name);
    }
    void Swipe(const std::string& name) {
        auto& window = Client->Window();
        const SlideRow& row = RowOf(name);
        const QPoint from = row.mapToScene({row.width() - 40, row.height() / 2}).toPoint();
        QTest::mousePress(&window, Qt::LeftButton, {}, from);
        for (int step = 1; step <= 10; ++step) {
            QTest::mouseMove(&window, from - QPoint(20 * step, 0));
        }
        QTest::mouseRelease(&window, Qt::LeftButton, {}, from - QPoint(200, 0));
        Await("the actions", [&] { return row.Slide() == 1; });
    }
};

TEST_F(HighscoreTest, ItOpensWhereThePlayerStandsAndLeadsToTheOthers) {
    const std::string neighbour = "<b>Bold</b> &amp; <img src=x>";
    Server.Visit([&](practice::World& world) {
        const std::int64_t ahead = practice::PlayersBy(world, "total").at(126).Id;
        std::ranges::find(world.Galaxy.Players, ahead, &practice::Neighbour::Id)->Name = neighbour;
    });
    Start();
    EnterGame();
    StopRefreshing();
    Get<IPanelControl>().GoTo(Game_HomePlanet_Overview_Highscore);
    AwaitWord("Commander Vega");
    AwaitWord(neighbour);
    EXPECT_THAT(Asked(), ElementsAre("highscore/player/total of 1"));
    EXPECT_EQ(
        std::ranges::count(ShownBelow<SlideRow>(*Client->Window().contentItem()), false, &SlideRow::IsHorizontal), 1)
        << "Each row can be drawn aside but his own.";

    // The player changes his mind twice before the first answer
    const int held = Server.Disturb({.Path = "highscore/player/{}", .Hold = true});
    Choose(HighscoreSubType::GlobalTrophies);
    Press({"Search.Alliances"});
    AwaitWord("Northern Light");
    Server.Release(held);
    AwaitAnswers();
    EXPECT_TRUE(Screen::IsInSight(Client->Window(), "Northern Light"));
    EXPECT_EQ(Get<HighscoreModel>().SelectedHighScoreSubType.Value(), HighscoreSubType::Total);
    Press({"Search.Players"});
    AwaitWord(neighbour);
    AwaitAnswers();

    Swipe(neighbour);
    TapNamed("Galaxy.AddBuddy");
    AwaitText({"LOCA_NETWORK_BUDDY_REQUEST"});
    Get<ModalFactory>().CloseAll();
    const auto buttons = ShownBelow<Pressable>(RowOf(neighbour));
    const auto ignore = std::ranges::find(buttons, QString("GalaxyOverview.Ignore"),
        [](const Pressable* button) { return button->property("nameKey").toString(); });
    const auto* choice = QAccessible::queryAccessibleInterface(*ignore);
    for (const auto* around = choice->parent(); around != nullptr; around = around->parent()) {
        EXPECT_THAT(around->text(QAccessible::Name).toStdString(), testing::Not(testing::HasSubstr(neighbour)))
            << "iPhones would come to the choice before they come to the row";
    }
    TapNamed("GalaxyOverview.Ignore");
    AwaitText({"Generic.PlayerIgnored"});
    Tap("Commander Vega");
    AwaitWord("Cartographer of the Rim");
}

TEST(HighscoreFaceTest, AnAllianceKeepsItsNameBesideThatOfItsFounder) {
    HighScoreResult entry;
    entry.PlayerInfo = Highscores::Player{.Id = 5, .PlayerName = PlayerName("Elif"), .HonorScore = 20};
    entry.Alliance = AllianceDetailed{.Id = 8, .AllianceName = "Halo", .MemberCount = 3};
    const HighscoreFace face(entry, RankingType::Alliance);
    EXPECT_EQ(face.Person.Name, "Halo");
    EXPECT_EQ(face.Members, "3");
    EXPECT_EQ(face.Honor, "");
}

TEST_F(HighscoreTest, EachTapLeadsOnePageOnAlsoBeforeTheAnswer) {
    OpenInStillTime();
    EnterGame();
    StandStill();
    StopRefreshing();
    Get<IPanelControl>().GoTo(Game_HomePlanet_Overview_Highscore);
    AwaitWord("Commander Vega");
    AwaitAnswers();
    const auto& pager = Find<Pagination>();
    const int page = pager.Page();
    const auto arrows = pager.findChildren<Pressable*>();
    const auto next = std::ranges::find(
        arrows, QString("Pager.Next"), [](const Pressable* arrow) { return arrow->property("nameKey").toString(); });
    Client->Services().Get<TapRule>().SetTimeToSee(TapRule::TimeToSee);
    const int held = Server.Disturb({.Path = "highscore/player/{}", .Times = 3, .Hold = true});
    for (int tap = 0; tap < 3; ++tap) {
        Time.Advance(300ms);
        zorna::Tap(**next);
    }
    Server.Release(held);
    AwaitAnswers();
    EXPECT_EQ(pager.Page(), page + 3);
    Await("the first row of the page", [&] { return Find<LoadedList>().GetNormalizedPosition().y() == 1; });
}

}  // namespace
}  // namespace zorna
