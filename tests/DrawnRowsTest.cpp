#include <QTest>
#include <algorithm>

#include "core/enums/Messages.h"
#include "core/enums/PanelEnum.h"
#include "messages/models/MessageViewArguments.h"
#include "tests/ClientTest.h"
#include "ui/cells/lists/SlideRow.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {

struct DrawnRowsTest : ClientTest {
    SlideRow* FirstRow() {
        const auto rows = ShownBelow<SlideRow>(*Client->Window().contentItem());
        const auto row = std::ranges::find_if(rows, &SlideRow::IsHorizontal);
        return row == rows.end() ? nullptr : *row;
    }
    /// Each step is seen before the next.
    void Draw(int from, int to) {
        QQuickWindow& window = Client->Window();
        const int height = FirstRow()->mapToScene(FirstRow()->boundingRect().center()).toPoint().y();
        QTest::mousePress(&window, Qt::LeftButton, {}, {from, height});
        for (int step = 1; step <= 5; ++step) {
            QTest::mouseMove(&window, {from + (to - from) * step / 5, height});
            window.grabWindow();
        }
        QTest::mouseRelease(&window, Qt::LeftButton, {}, {to, height});
    }
    void DrawIn(PanelEnum screen) {
        SCOPED_TRACE(ToEnumMemberString(screen));
        Get<IPanelControl>().GoTo(screen);
        const auto awaitRow = [this] { Await("a row", [this] { return FirstRow() != nullptr; }); };
        const auto awaitSlide = [this](double slide) {
            Await("the row's rest", [&] { return FirstRow() != nullptr && FirstRow()->Slide() == slide; });
        };
        awaitRow();
        Draw(330, 60);
        awaitSlide(1);
        Draw(60, 330);
        awaitSlide(0);
        Draw(330, 60);
        awaitSlide(1);
        Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
        Client->Window().grabWindow();
        Get<IPanelControl>().GoTo(screen);
        awaitRow();
        awaitSlide(0);
        Client->Window().grabWindow();
    }
};

/// By a finger that draws them, closes them, and leaves one open behind itself.
TEST_F(DrawnRowsTest, ShowWhatCanBeDoneInEveryList) {
    Start();
    EnterGame();
    StopRefreshing();
    Get<MessageViewArguments>().CategoryType = MessageCategoryType::OwnCombatReports;
    using enum PanelEnum;
    for (const PanelEnum screen : {Game_Messages_Overview_MessageList, Game_Buddies, Game_Chat_Overview, Game_Alliance,
             Game_HomePlanet_Overview_Highscore}) {
        DrawIn(screen);
    }
}

}  // namespace
}  // namespace zorna
