#include <QAccessible>
#include <QTest>

#include "core/enums/Messages.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/panels/AlliancePanels.h"
#include "core/enums/panels/MessagesPanels.h"
#include "core/enums/panels/PlayerPanels.h"
#include "core/enums/panels/SocialPanels.h"
#include "messages/models/MessageViewArguments.h"
#include "tests/ClientTest.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/cells/lists/SlideRow.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {

struct DrawnRowsTest : ClientTest {
    static int Height(const SlideRow& row) { return row.mapToScene(row.boundingRect().center()).toPoint().y(); }
    /// The first row in sight, below the header and the filters of the list.
    SlideRow* FirstRow() {
        constexpr int kListBegins = 200;
        SlideRow* first = nullptr;
        for (SlideRow* row : ShownBelow<SlideRow>(*Client->Window().contentItem())) {
            const bool isInList = row->IsHorizontal() && Height(*row) > kListBegins;
            first = isInList && (first == nullptr || Height(*row) < Height(*first)) ? row : first;
        }
        return first;
    }
    /// What a finger finds that explores the screen with a screen reader.
    QAccessible::Role FindAsReadersDo(QPoint place) {
        const QPoint at = Client->Window().mapToGlobal(place);
        QAccessibleInterface* found = QAccessible::queryAccessibleInterface(&Client->Window());
        while (QAccessibleInterface* inside = found->childAt(at.x(), at.y())) {
            found = inside;
        }
        return found->role();
    }
    /// Draws a row aside with a finger. Each step is seen before the next.
    void Draw(int from, int to) {
        QQuickWindow& window = Client->Window();
        const int height = Height(*FirstRow());
        QTest::mousePress(&window, Qt::LeftButton, {}, {from, height});
        for (int step = 1; step <= 5; ++step) {
            QTest::mouseMove(&window, {from + (to - from) * step / 5, height});
            window.grabWindow();
        }
        QTest::mouseRelease(&window, Qt::LeftButton, {}, {to, height});
    }
    void DrawIn(PanelEnum screen) {
        SCOPED_TRACE(ToEnumMemberString(screen));
        const auto open = [&] {
            Get<IPanelControl>().GoTo(screen);
            if (screen == Game_Chat_Overview) {
                AwaitAnswers();
                Tap("Contacts");
            }
            // Waits until the list has loaded, as rows that come later would stand above.
            const auto isLoading = [this] {
                return std::ranges::any_of(
                    ShownBelow<LoadedList>(*Client->Window().contentItem()), &LoadedList::IsLoading);
            };
            Await("all rows", [&] { return !isLoading() && FirstRow() != nullptr; });
        };
        const auto awaitSlide = [this](double slide) {
            Await("the row's rest", [&] { return FirstRow() != nullptr && FirstRow()->Slide() == slide; });
        };
        open();
        if (screen == Game_Chat_Overview) {
            EXPECT_EQ(FindAsReadersDo({195, Height(*FirstRow())}), QAccessible::ListItem) << "who stands there";
        }
        Draw(330, 60);
        awaitSlide(1);
        Draw(60, 330);
        awaitSlide(0);
        Draw(330, 60);
        awaitSlide(1);
        Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
        Client->Window().grabWindow();
        open();
        awaitSlide(0);
        Client->Window().grabWindow();
    }
};

/// A finger draws the rows aside, closes them, and leaves one open behind itself.
TEST_F(DrawnRowsTest, ShowWhatCanBeDoneInEveryList) {
    Start();
    EnterGame();
    StopRefreshing();
    Get<MessageViewArguments>().CategoryType = MessageCategoryType::OwnCombatReports;
    for (const PanelEnum screen : {Game_Messages_Overview_MessageList, Game_Buddies, Game_Chat_Overview, Game_Alliance,
             Game_HomePlanet_Overview_Highscore}) {
        DrawIn(screen);
    }
}

}  // namespace
}  // namespace zorna
