#include <fmt/format.h>

#include <algorithm>

#include "core/enums/PanelEnum.h"
#include "core/enums/Players.h"
#include "galaxy/screens/slot/SlotOptions.h"
#include "introduction/models/TutorialModel.h"
#include "practice/game/introduction/Chapters.h"
#include "tests/Newcomer.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/GenericInputTextModal.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/toasts/ToolTipSimple.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using practice::World;
using Asked = ImmersivePlayerIntroduction::ActionType;

/// A player who reads nothing: he presses what is lit, once a second, and waits while nothing is.
struct FollowerTest : Newcomer {
    const ImiAction* Task() {
        const auto& tracked = Get<TutorialModel>().TrackedChapterAction().Value();
        return tracked ? tracked->StaticData.get() : nullptr;
    }
    std::string NameOfTask() { return Task() != nullptr ? Task()->Name : "no task"; }

    /// Waits for the next light. What has to be built, born or flown takes its time, but nobody waits the whole evening
    /// for one thing.
    void AwaitLight() {
        const auto isOneLit = [this] {
            const auto lit = Lit();
            return !lit.empty() && CanBePressed(*lit.back()->parentItem());
        };
        std::chrono::seconds waited = 1s;
        for (PassInPeace(waited); !isOneLit(); waited += (waited + 1s) / 2) {
            if (waited > 3h) {
                Screen::Draw(Client->Window(), "dark");
                throw std::runtime_error("nothing is lit for: " + NameOfTask());
            }
            PassInPeace(waited);
        }
    }
    void PassInPeace(std::chrono::seconds time) {
        PassTime(time);
        m_evening += time;
        AwaitItsEnd();
    }
    void PressButtonOf(const ButtonSimple& button) {
        TapAt([&] { return button.mapToScene(button.boundingRect().center()).toPoint(); });
        AwaitItsEnd();
    }
    /// Presses what is lit, types what is asked for and says yes.
    void GoOn() {
        const Asked asked = Task() != nullptr ? Task()->Type : Asked::Unknown;
        m_pressed = nullptr;
        AwaitLight();
        for (const auto* position : ShownBelow<SlotOptions>(*Client->Window().contentItem())) {
            EXPECT_LE(ShownBelow<CallToActionOverlay>(*position).size(), 1U) << "for: " << NameOfTask();
        }
        PressWhatIsLit(fmt::format("8-{:03}", ++m_steps));
        const QQuickItem* focus = Client->Window().activeFocusItem();
        if (focus != nullptr && focus->inherits("QQuickTextInput") &&
            m_pressed->contains(m_pressed->mapFromItem(focus, focus->boundingRect().center()))) {
            TypeHere(asked == Asked::JoinAlliance         ? "Northern"
                     : asked == Asked::SendBuddyRequest   ? "Pauline"
                     : asked == Asked::CallResourceTrader ? "100"
                                                          : "Aurora");
        }
        AwaitItsEnd();
        if (asked == Asked::SelectCharacterClass && FindLabel("Shop.ButtonText.Activate") != nullptr) {
            ChooseClassInSight();
            AwaitItsEnd();
        }
        QQuickItem& screen = *Client->Window().contentItem();
        for (const auto* letter : ShownBelow<GenericInputTextModal>(screen)) {
            TypeHere("Hello");
            PressButtonOf(letter->YesButton());
        }
        for (const auto* question : ShownBelow<GenericYesNoModal>(screen)) {
            PressButtonOf(question->YesButton());
        }
        if (Sees({"Modal.Reward.Title"})) {
            Press({"Generic.Continue"});
        }
        constexpr int kError = 2;
        for (const auto* toast : ShownBelow<ToolTipSimple>(screen)) {
            EXPECT_FALSE(toast->IsActive() && toast->Type() == kError)
                << "refused after step " << m_steps << " for: " << NameOfTask();
        }
    }

    int m_steps = 0;
    std::chrono::seconds m_evening{0};
};

TEST_F(FollowerTest, TheLightAloneLeadsThroughAllChapters) {
    OpenInStillTime();
    AwaitScene(Scene::MainScene);
    PlayAnew();
    AwaitGame();
    StandStill();
    PressOnceThere({"Generic.Continue"});
    PressOnceThere({"PlayerIntroduction.Skip"});
    PressOnceThere({"Tutorial.Narration.ShowTasks"});
    AwaitText({"Tutorial.General.ClaimReward"});
    Press({"Tutorial.General.ActivateTask"});
    AwaitItsEnd();
    const auto chaptersDone = [this] {
        return OnServer([](World& world) { return world.Introduction.ClaimedChapters.size(); });
    };
    std::map<std::string, int> steps;
    while (chaptersDone() < practice::Chapters().size() && !HasFailure()) {
        ASSERT_LT(++steps[NameOfTask()], 40) << "for: " << NameOfTask();
        GoOn();
    }
    EXPECT_LT(m_evening, 5h);
}

/// A search costs the same everywhere, so the player is not led on to other systems.
TEST_F(FollowerTest, WhoCannotPayForASearchIsNotLedOn) {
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
    Await("a light", [this] { return !Lit().empty(); });
}

/// Tries the tasks one after the other, also those that the server may only ask for some day.
TEST_F(FollowerTest, ALightLeadsToEveryFlight) {
    struct Way {
        const char* Name;
        const char* Asked;
        int Mission;
    };
    constexpr Way kWays[] = {
        {"attack", R"("type": "send_fleet", "missionId": 1)", practice::kAttack},
        {"transport", R"("type": "send_fleet", "missionId": 3)", practice::kTransport},
        {"freight", R"("type": "send_fleet", "missionId": 3, "requiresCargo": true)", practice::kTransport},
        {"any ship", R"("type": "send_fleet", "requiredTechnologies": [{"technologyId": 203, "amount": 1}])",
            practice::kTransport},
        {"deployment", R"("type": "send_fleet", "missionId": 4)", practice::kDeployment},
        {"defence", R"("type": "send_fleet", "missionId": 5)", practice::kHolding},
        {"espionage", R"("type": "send_fleet", "missionId": 6)", practice::kEspionage},
        {"colony", R"("type": "send_fleet", "missionId": 7)", practice::kColonization},
        {"debris", R"("type": "send_fleet", "missionId": 8)", practice::kRecycling},
        {"moon", R"("type": "send_fleet", "missionId": 9)", practice::kMoonDestruction},
        {"missiles", R"("type": "send_fleet", "missionId": 10)", practice::kMissiles},
        {"expedition", R"("type": "send_fleet", "requiredMissionId": 15)", practice::kExpedition},
        {"life", R"("type": "send_fleet", "missionId": 18)", practice::kDiscovery},
        {"find", R"("type": "mission_result", "missionId": 15, "resultType": "artifacts_found")",
            practice::kExpedition},
    };
    std::string actions;
    for (std::size_t place = 0; place < std::size(kWays); ++place) {
        actions += fmt::format(
            R"({}{{"id": {}, "name": "{}", {}}})", place > 0 ? ", " : "", place, kWays[place].Name, kWays[place].Asked);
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
