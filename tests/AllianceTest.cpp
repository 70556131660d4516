#include <algorithm>

#include "alliance/controllers/AllianceController.h"
#include "alliance/models/AllianceModel.h"
#include "alliance/screens/overview/AllianceOverview.h"
#include "core/formatting/Markup.h"
#include "practice/game/alliance/Permissions.h"
#include "tests/ClientTest.h"
#include "ui/choices/dropdowns/DropdownPanel.h"
#include "ui/inputs/fields/InputField.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/BaseModalWindow.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using practice::World;
using testing::ElementsAre;

constexpr const char* kNova = "nova@example.org";
constexpr const char* kCastor = "castor@example.org";

struct AllianceTest : ClientTest {
    void Enter(const char* player = kNova) {
        OpenWithHeldClock();
        EnterGame(player);
        StopRefreshing();
        Get<IPanelControl>().GoTo(PanelEnum::Game_Alliance);
    }
    /// The pages behind the headline.
    std::vector<std::string> Pages() {
        std::vector<std::string> pages;
        for (const DropdownOption& option :
            Find<DropdownPanel>().property("dropdown").value<Dropdown*>()->GetOptionData()) {
            pages.push_back(option.Text);
        }
        return pages;
    }
    void Turn(const std::string& from, const std::string& to) {
        Tap(from);
        Tap(to);
    }
    void Write(const std::string& field, const QString& text) {
        Tap(field);
        Screen::Type(Client->Window(), text);
    }
    /// Until its window has gone. A button that is busy shows no word.
    void Save() {
        Tap("Save");
        Await(
            "the window to close", [this] { return ShownBelow<ModalWindow>(*Client->Window().contentItem()).empty(); });
    }
    void AwaitHome() {
        Await("the home world", [this] {
            return Get<IPanelControl>().CurrentSubPanelType()->Contains(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
        });
    }
};

TEST_F(AllianceTest, IsFoundedJoinedHandedOverAndLeftByTaps) {
    Server.Visit([](World& world) { world.Player.Record["alliance"] = nullptr; });
    Enter();
    Turn("Search", "New alliance");
    Write("Name", "Nova Concord");
    Write("Tag", "CONC");
    Tap("Found the alliance");
    AwaitWord("Founder");

    Enter(kCastor);
    Find<InputField>().Activate();
    Screen::Type(Client->Window(), "concord");
    TapNamed("Generic.Search");
    Tap("Apply");
    AwaitText({"General.SendTo", {NameInText("Nova Concord")}});
    Screen::Type(Client->Window(), "May I join?");
    Tap("Send");
    AwaitText({"Alliance.Application.Apply.Success"});

    Enter();
    AwaitWord("Founder");
    Await("the application", [this] { return Pages().size() == 5; });
    Turn("Overview", "Applications");
    AwaitWord("May I join?");
    Tap("Accept");
    Await("the new member", [this] { return Get<AllianceModel>().Members->value().Success().size() == 2; });
    Turn("Overview", "Management");
    Tap("Ranks");
    Tap("New rank");
    Write("Name of the rank", "Herald");
    Tap("Write to all");
    Tap("Right hand");
    Save();
    AwaitWord("Herald");
    Turn("Management", "Overview");
    Tap("Newcomer");
    Tap("Herald");
    Save();
    AwaitWord("Herald");

    Enter(kCastor);
    AwaitWord("Herald");
    EXPECT_THAT(Pages(), ElementsAre("Overview", "Write to all"));

    Enter();
    AwaitWord("Founder");
    EXPECT_FALSE(Sees({"Alliance.Leave"}));
    Turn("Overview", "Management");
    Tap("Hand over");
    Tap("Castor Vega");
    Tap("Save");
    AwaitHome();
    Get<IPanelControl>().GoTo(PanelEnum::Game_Alliance);
    Tap("Leave the alliance");
    Tap("Yes");
    AwaitHome();
    Server.Visit([](World& world) {
        EXPECT_TRUE(world.Player.Record.at("alliance").is_null());
        const auto alliance = practice::AllianceIdOf(world, practice::kStranger);
        EXPECT_EQ(practice::HouseOf(world, alliance).Of(practice::kStranger).Flag, "Founder");
    });
}

TEST_F(AllianceTest, ARankOpensThePagesThatItAllowsAlsoWhileOneStandsOpen) {
    const std::vector<std::pair<std::vector<std::string>, std::vector<std::string>>> cases{
        {practice::AllPermissions(), {"Overview", "Applications", "Write to all", "Classes", "Management"}},
        {{"seeApplications", "classSelection"}, {"Overview", "Applications", "Classes"}},
        {{"manageAlliance"}, {"Overview", "Management"}},
        {{"seeMemberList", "kickMember"}, {"Overview"}},
        {{}, {"Overview"}},
    };
    Enter();
    for (const auto& [permissions, pages] : cases) {
        Server.Visit([&](World& world) { world.Alliances.Houses.at(7).Rank(3).Permissions = permissions; });
        Result(Get<AllianceController>().UpdatePlayerRank());
        Await("the pages", [&] { return Pages() == pages; });
        const bool seesMembers = std::ranges::count(permissions, "seeMemberList") > 0;
        Await("the members", [&] { return Find<AllianceOverview>().property("hasMembers").toBool() == seesMembers; });
    }
    Server.Visit([&](World& world) { world.Alliances.Houses.at(7).Rank(3).Permissions = {"manageAlliance"}; });
    Result(Get<AllianceController>().UpdatePlayerRank());
    Turn("Overview", "Management");
    AwaitText({"Alliance.Management.Open"});
    Server.Visit([&](World& world) { world.Alliances.Houses.at(7).Rank(3).Permissions = {}; });
    // The refusal tells that the rank is another one now.
    Tap("Texts");
    Find<InputField>().Activate();
    Screen::Type(Client->Window(), "Hello. ");
    Tap("Save");
    AwaitText({"Alliance.SubPanel.Overview"});
    EXPECT_THAT(Pages(), ElementsAre("Overview"));
}

TEST_F(AllianceTest, AClassIsOpenAgainWhenItsTimeIsUp) {
    OpenInStillTime();
    Server.Visit([](World& world) {
        world.Alliances.Houses.at(7).Rank(3).Permissions = practice::AllPermissions();
        world.Alliances.Houses.at(7).ClassLockedUntil = world.Now() + 1min;
    });
    EnterGame();
    StopRefreshing();
    const auto isLocked = [this] {
        return !Get<AllianceModel>().Classes->value().Success().front().Actions.back().NotPossibleReasons.empty();
    };
    Result(Get<AllianceController>().UpdateAllianceClasses());
    ASSERT_TRUE(isLocked());
    Sent();
    PassTime(61s);
    Await("the classes to open", [&] { return !isLocked(); });
    PassTime(10min);
    EXPECT_EQ(std::ranges::count(Sent(), "GET player/me/alliance/classes"), 1);
}

}  // namespace
}  // namespace zorna
