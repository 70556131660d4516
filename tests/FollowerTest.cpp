#include <fmt/format.h>

#include <algorithm>

#include "core/enums/PanelEnum.h"
#include "core/enums/Players.h"
#include "galaxy/screens/slot/SlotOptions.h"
#include "introduction/models/TutorialModel.h"
#include "tests/Newcomer.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/toasts/ToolTipSimple.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using practice::World;

/// A player who reads nothing and presses what is lit.
struct FollowerTest : Newcomer {
    std::string NameOfTask() { return Get<TutorialModel>().TrackedChapterAction()->value().StaticData->Name; }

    /// Presses what is lit, and says yes.
    void GoOn() {
        // A tap counts only for what the player could see before.
        PassTime(1s);
        AwaitItsEnd();
        m_pressed = nullptr;
        PressWhatIsLit(fmt::format("8-{:03}", ++m_steps));
        AwaitItsEnd();
        for (const auto* position : ShownBelow<SlotOptions>(*Client->Window().contentItem())) {
            EXPECT_LE(ShownBelow<CallToActionOverlay>(*position).size(), 1U) << "for: " << NameOfTask();
        }
        QQuickItem& screen = *Client->Window().contentItem();
        for (const auto* question : ShownBelow<GenericYesNoModal>(screen)) {
            const ButtonSimple& yes = question->YesButton();
            TapAt([&] { return yes.mapToScene(yes.boundingRect().center()).toPoint(); });
            AwaitItsEnd();
        }
        constexpr int kError = 2;
        for (const auto* toast : ShownBelow<ToolTipSimple>(screen)) {
            EXPECT_FALSE(toast->IsActive() && toast->Type() == kError)
                << "refused after step " << m_steps << " for: " << NameOfTask();
        }
    }

    int m_steps = 0;
};

TEST_F(FollowerTest, NobodyIsLedToASearchThatHeCannotPayFor) {
    const std::string chapters = "player/me/immersivePlayerIntroduction/chapters";
    const std::pair<std::string, std::string> told[] = {
        {"static/immersivePlayerIntroduction/chapters",
            R"([{"id": 1, "name": "Life", "rewards": [], "tasks": [{"id": 1, "actions": [{"id": 0, "name": "Life",
                "type": "mission_result", "missionId": 18, "resultType": "lifeform_found"}]}]}])"},
        {chapters, R"([{"id": 1, "state": "not-done", "tasksClaimable": 0, "actionTracked": true}])"},
        {chapters + "/{}/tasks", R"([{"id": 1, "state": "tracked", "actions": [{"id": 0, "state": "tracked"}]}])"},
    };
    for (const auto& [path, body] : told) {
        Server.Disturb({.Method = "GET", .Path = path, .Times = 10000, .Body = body});
    }
    BeginGuided([](World& world) { world.CurrentPlanet().Stock["metal"] = 0; });
    OpenInStillTime();
    EnterGame();
    StandStill();
    UpdateChapters();
    Get<IPanelControl>().GoTo(PanelEnum::Game_GalaxyOverview_Overview);
    AwaitItsEnd();
    EXPECT_TRUE(Lit().empty());
    Server.Visit([](World& world) { world.CurrentPlanet().Stock["metal"] = 1'000'000; });
    PassTime(1min);
    AwaitItsEnd();
    PassTime(1s);
    Await("a light", [this] { return !Lit().empty(); });
}

/// Tries the tasks one after the other, also those that the server may only ask for some day.
TEST_F(FollowerTest, ALightLeadsToEveryFlight) {
    struct Way {
        const char* Name;
        const char* Asked;
        int Mission;
        /// The ship that the task asks for; 0 where the player chooses none.
        int Ship = 0;
    };
    constexpr Way kWays[] = {
        {"attack", R"("type": "send_fleet", "missionId": 1)", practice::kAttack, 206},
        {"transport", R"("type": "send_fleet", "missionId": 3)", practice::kTransport, 202},
        {"freight", R"("type": "send_fleet", "missionId": 3, "requiresCargo": true)", practice::kTransport, 203},
        {"any mission", R"("type": "send_fleet")", practice::kTransport, 204},
        {"deployment", R"("type": "send_fleet", "missionId": 4)", practice::kDeployment, 205},
        {"defence", R"("type": "send_fleet", "missionId": 5)", practice::kHolding, 207},
        {"espionage", R"("type": "send_fleet", "missionId": 6)", practice::kEspionage},
        {"colony", R"("type": "send_fleet", "missionId": 7)", practice::kColonization, 208},
        {"debris", R"("type": "send_fleet", "missionId": 8)", practice::kRecycling, 209},
        {"moon", R"("type": "send_fleet", "missionId": 9)", practice::kMoonDestruction, 214},
        {"missiles", R"("type": "send_fleet", "missionId": 10)", practice::kMissiles},
        {"expedition", R"("type": "send_fleet", "requiredMissionId": 15)", practice::kExpedition, 215},
        {"life", R"("type": "send_fleet", "missionId": 18)", practice::kDiscovery},
        {"find", R"("type": "mission_result", "missionId": 15, "resultType": "artifacts_found")", practice::kExpedition,
            213},
    };
    std::string actions;
    for (std::size_t place = 0; place < std::size(kWays); ++place) {
        const Way& way = kWays[place];
        const std::string ships = way.Ship == 0 ? "" : fmt::format(R"({{"technologyId": {}, "amount": 1}})", way.Ship);
        actions += fmt::format(R"({}{{"id": {}, "name": "{}", {}, "requiredTechnologies": [{}]}})",
            place > 0 ? ", " : "", place, way.Name, way.Asked, ships);
    }
    const std::string chapters = "player/me/immersivePlayerIntroduction/chapters";
    const auto tell = [this](const std::string& path, const std::string& body) {
        return Server.Disturb({.Method = "GET", .Path = path, .Times = 10000, .Body = body});
    };
    tell("static/immersivePlayerIntroduction/chapters",
        R"([{"id": 1, "name": "Flights", "rewards": [], "tasks": [{"id": 1, "actions": [)" + actions + "]}]}]");
    tell(chapters, R"([{"id": 1, "state": "not-done", "tasksClaimable": 0, "actionTracked": true}])");
    BeginGuided([](World& world) {
        for (const int unit : {202, 203, 204, 208, 209, 210, 214, 503}) {
            world.CurrentPlanet().Has[unit] = 40;
        }
        world.CurrentPlanet().Stock["deuterium"] = 5'000'000;
        world.Player.Record["planetSlots"] = 30;
        world.Player.Record["fleetSlots"] = 40;
    });
    OpenInStillTime();
    EnterGame();
    StandStill();
    for (std::size_t place = 0; place < std::size(kWays) && !HasFailure(); ++place) {
        const Way& way = kWays[place];
        SCOPED_TRACE(way.Name);
        const int told = tell(chapters + "/{}/tasks",
            fmt::format(R"([{{"id": 1, "state": "tracked", "actions": [{{"id": {}, "state": "tracked"}}]}}])", place));
        UpdateChapters();
        Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
        // A flight of the same kind may be on its way home since an earlier task, so only later ones count.
        std::int64_t last = 0;
        Server.Visit([&](World& world) { last = world.Fleets.LastFlight; });
        const auto hasSetOut = [&] {
            bool isThere = false;
            Server.Visit([&](World& world) {
                isThere = std::ranges::any_of(world.Fleets.Flights, [&](const auto& flight) {
                    return flight.Id > last && flight.OwnerId == world.Player.Id() && flight.Mission == way.Mission;
                });
            });
            return isThere;
        };
        for (m_steps = 100 * static_cast<int>(place); !hasSetOut() && !HasFailure();) {
            GoOn();
            ASSERT_LT(m_steps % 100, 15);
        }
        Server.Release(told);
    }
}

}  // namespace
}  // namespace zorna
