#include <algorithm>

#include "core/enums/PanelEnum.h"
#include "galaxy/controllers/SystemBrowser.h"
#include "galaxy/screens/slot/SlotOptions.h"
#include "messages/screens/list/MessageFace.h"
#include "messages/screens/list/MessageList.h"
#include "planet/screens/construction/tiles/ConstructionItem.h"
#include "practice/game/Fleets.h"
#include "practice/game/Mail.h"
#include "practice/game/Planets.h"
#include "practice/game/Social.h"
#include "tests/SlowServer.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/tests/Screen.h"
#include "ui/widgets/WidgetController.h"

namespace zorna {
namespace {

constexpr int kMetalMine = 1;
constexpr int kCrystalMine = 2;
constexpr std::int64_t kFriend = 101;

struct SlowServerTest : SlowServer {
    void Begin(const std::function<void(practice::World&)>& prepare) {
        OpenInStillTime();
        Server.Visit(prepare);
        EnterGame();
        StandStill();
        AwaitAnswers();
        SlowDown();
    }
    void WaitForText(const Localizable& text) {
        Wait(text.Key, [&] { return Sees(text); });
    }
    void WaitForWord(const std::string& text) {
        Wait(text, [&] { return Screen::IsInSight(Client->Window(), QString::fromStdString(text)); });
    }
    void TapTile(std::int64_t technology) {
        const auto tiles = ShownBelow<ConstructionItem>(*Client->Window().contentItem());
        const auto tile = std::ranges::find(tiles, technology, &ConstructionItem::TechnologyId);
        TapAt([&] { return (*tile)->mapToScene((*tile)->boundingRect().center()).toPoint(); });
    }
    /// A part of the world as the server has it.
    template <class T>
    T Has(const std::function<T(practice::World&)>& look) {
        T found;
        Server.Visit([&](practice::World& world) { found = look(world); });
        return found;
    }
};

TEST_F(SlowServerTest, HasWhatThePlayerHasChosenLast) {
    Begin([](practice::World& world) { practice::TakeOver(world, kFriend); });
    const WidgetCacheKey save{WidgetId::FleetSave, 1};
    Get<WidgetController>().SaveWidgetConfiguration(save,
        R"({"toLocation":"{\"galaxy\":4,\"system\":221,\"position\":4}","toLocationType":"Planet",)"
        R"("mission":"Deployment","fleetSpeed":"100"})");
    Get<WidgetController>().AddWidgetForSpaceObject(save);

    Press({"BottomPanel.Resources"});
    WaitForText({"BuildListDetail.Level", {std::int64_t{24}}});
    TapTile(kCrystalMine);
    WaitForText({"BuildButton.ActionUpgrade"});
    Press({"BuildButton.ActionUpgrade"});
    TapTile(kMetalMine);
    for (const char* workload : {"100%", "60%", "60%", "100%"}) {
        WaitForWord(workload);
        Tap(workload);
    }

    Get<IPanelControl>().GoTo(PanelEnum::Game_GalaxyOverview_Overview);
    for (const char* way : {"Amount.More", "Amount.More", "Amount.Less"}) {
        TapNamed(way);
    }
    WaitForWord("Red Jack");
    Tap("Red Jack");
    WaitForWord("Profile");
    Find<SlotOptions>().ChoosePart(0);
    Press({"Galaxy.Spy"});

    Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
    Press({"Widget.FleetSave.Name"});

    TapNamed("GameHeader.Messages");
    for (const char* step : {"Fleets", "Battle reports"}) {
        WaitForWord(step);
        Tap(step);
    }
    Wait("the reports", [this] {
        const auto lists = ShownBelow<MessageList>(*Client->Window().contentItem());
        return !lists.empty() && lists.front()->MessageAt(0) != nullptr;
    });
    const std::string newest = MessageFace(*Find<MessageList>().MessageAt(0)).Topic.toStdString();
    WaitForWord(newest);
    Tap(newest);
    WaitForText({"AttackerReport.Details.Fleets"});
    TapNamed("Messages.Share");
    WaitForText({"ShareReport.Recipient.None"});
    Press({"ShareReport.Recipient.None"});
    Tap("Marchetti");
    Press({"Generic.Done"});
    Press({"General.Send"});

    const auto shared = [](const practice::World& world) {
        return std::ranges::any_of(world.Others.at(kFriend).Mail.Letters,
            [](const practice::Letter& letter) { return !letter.SharedBy.is_null(); });
    };
    Wait("the server to have it all",
        [&] { return Has<bool>([&](auto& world) { return shared(world) && world.Fleets.Flights.size() > 1; }); });
    Server.Visit([](practice::World& world) {
        const practice::Planet& home = world.Planets.Find(1);
        const practice::Queue& buildings = home.Queues.at("construction");
        EXPECT_EQ(std::ranges::count(buildings, kCrystalMine, &practice::Order::Technology), 1);
        EXPECT_EQ(home.Workloads, (std::map<int, int>{{kMetalMine, 100}}));
        std::map<int, practice::Spot> flights;
        for (const practice::Flight& flight : world.Fleets.Flights) {
            flights[flight.Mission] = flight.To;
        }
        EXPECT_EQ(flights, (std::map<int, practice::Spot>{{practice::kEspionage, {{4, 222, 10}, "planet"}},
                               {practice::kDeployment, {{4, 221, 4}, "planet"}}}));
    });
}

}  // namespace
}  // namespace zorna
