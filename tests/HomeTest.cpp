#include <QTest>

#include "core/localization/ILocalizationProvider.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "planet/models/PlanetModel.h"
#include "player/models/PlayerModel.h"
#include "tests/ClientTest.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/panels/BaseHeader.h"
#include "ui/navigation/panels/ShownBelow.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

/// The player at home, and nothing that refreshes by itself.
struct HomeTest : ClientTest {
    HomeTest() {
        Start();
        SignIn();
        Play();
        AwaitGame();
        Client->Services().Get<SignalBus>().Fire(StopBackgroundTasks());
        Await("the planet", [this] { return !Header().empty() && Sees({"Widgets.Add"}); });
    }
    /// Presses what stands there in no language.
    void Tap(const std::string& text) { Screen::Click(Client->Window(), QString::fromStdString(text)); }
    /// Presses a button that shows only a sign.
    void TapNamed(const char* key) {
        const auto name = QString::fromStdString(ILocalizationProvider::Current().LocalizeKey(key));
        for (auto* button : ShownBelow<Pressable>(*Client->Window().contentItem())) {
            if (button->property("name") == name) {
                QTest::mouseClick(&Client->Window(), Qt::LeftButton, {},
                    button->mapToScene(button->boundingRect().center()).toPoint());
                return;
            }
        }
        ADD_FAILURE() << "no button is called " << key;
    }
    std::string Header() { return Get<IPanelControl>().Header()->TitleTextField()->Text(); }
    void AwaitHeader(const std::string& name) {
        Await("the planet " + name, [&] { return Header() == name; });
    }
    std::vector<Player::SpaceObject> Planets() {
        std::vector<Player::SpaceObject> planets;
        for (const auto* planet : Get<PlayerModel>().Player().Value()->SortedPlanets()) {
            planets.push_back(*planet);
        }
        return planets;
    }
};

TEST_F(HomeTest, APlanetIsRenamedAndGivenUp) {
    const std::string before = Header();
    TapNamed("HomeWorld.More");
    Press({"HomeWorld.PlanetSettings"});
    AwaitText({"PlanetSettings.Rename"});
    Press({"PlanetSettings.Rename"});
    EXPECT_TRUE(Sees({"PlanetRename.SameName"}));

    Tap(before);
    Press({"PlanetSettings.Name"});
    QTest::keyClick(&Client->Window(), Qt::Key_End);
    QTest::keyClick(&Client->Window(), Qt::Key_X);
    Server.Disturb({.Method = "PATCH", .Path = "player/me/spaceObject/current", .Status = 409, .ErrorTypes = {"NO"}});
    Press({"PlanetSettings.Rename"});
    AwaitRequest("PATCH player/me/spaceObject/current");
    Await("the button", [&] { return Sees({"PlanetSettings.Rename"}); });
    EXPECT_EQ(Header(), before);
    Press({"PlanetSettings.Rename"});
    AwaitHeader(before + "x");

    Press({"PlanetSettings.GiveUp"});
    Press({"Generic.Yes"});
    Await("another planet", [&] { return Header() != before + "x"; });
}

}  // namespace
}  // namespace zorna
