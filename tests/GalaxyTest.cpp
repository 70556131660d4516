#include <algorithm>
#include <set>

#include "account/controllers/SettingsController.h"
#include "account/models/UserModel.h"
#include "core/enums/App.h"
#include "core/enums/Classes.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/Galaxy.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/panels/ShopPanels.h"
#include "core/enums/panels/SocialPanels.h"
#include "core/formatting/Markup.h"
#include "fleet/controllers/FleetController.h"
#include "fleet/controllers/FleetResponses.h"
#include "fleet/models/FleetModel.h"
#include "fleet/models/FleetPresetsModel.h"
#include "galaxy/controllers/SystemBrowser.h"
#include "galaxy/models/GalaxyModel.h"
#include "galaxy/screens/actions/GalaxyMissions.h"
#include "galaxy/screens/actions/RelocationHelper.h"
#include "galaxy/screens/dialogs/PhalanxModal.h"
#include "galaxy/screens/slot/SlotOptions.h"
#include "galaxy/screens/slot/SlotPages.h"
#include "galaxy/screens/system/GalaxyPanel.h"
#include "galaxy/screens/system/SlotFace.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "player/controllers/PlayerController.h"
#include "practice/game/Fleets.h"
#include "practice/game/Galaxy.h"
#include "practice/game/Perks.h"
#include "practice/game/Social.h"
#include "social/models/BuddiesModel.h"
#include "tests/ClientTest.h"
#include "ui/cells/places/IGalaxyWindow.h"
#include "ui/inputs/amounts/MaxAmountInput.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using testing::ElementsAre;

constexpr const char* kSystem = "galaxy/{}/system/{}";

/// The player looks at the solar system of the home planet, 4:221.
struct GalaxyJourney : ClientTest {
    void Begin(const std::function<void(practice::World&)>& prepare = {}) {
        if (prepare) {
            Server.Visit(prepare);
        }
        Start();
        SignIn();
        Enter();
    }
    void Enter() {
        Play();
        AwaitGame();
        StopRefreshing();
        StandStill();
        Sent();
        Get<IPanelControl>().GoTo(PanelEnum::Game_GalaxyOverview_Overview);
        AwaitWord("Teodora");
    }
    void Choose(const char* key) {
        AwaitText({key});
        Press({key});
    }
    /// Opens a position's part, as a tap on its row does.
    void Choose(int position, int part) {
        Find<GalaxyPanel>().Choose(position - 1, part);
        Await("the sheet", [this] { return Find<GalaxyPanel>().property("openRow").toInt() >= 0; });
    }
    SystemBrowser& Browser() { return Get<SystemBrowser>(); }
    std::vector<std::string> SystemsAskedFor() {
        std::vector<std::string> systems;
        for (const std::string& line : Sent()) {
            if (line.starts_with("POST galaxy/")) {
                systems.push_back(line.substr(line.rfind('/') + 1));
            }
        }
        return systems;
    }
    std::vector<practice::Flight> Flights() {
        std::vector<practice::Flight> flights;
        Server.Visit([&](practice::World& world) { flights = world.Fleets.Flights; });
        return flights;
    }
};

TEST_F(GalaxyJourney, EachSystemIsAskedForOnceAndTheFilterStays) {
    Begin();
    EXPECT_THAT(SystemsAskedFor(), ElementsAre("221"));
    Browser().GoTo({4, 222});
    Await("the next system", [this] { return Browser().HasArrived(); });
    Browser().GoTo({4, 221});
    EXPECT_TRUE(Browser().HasArrived());
    AwaitWord("Teodora");
    AwaitRequest("/system/221");
    EXPECT_THAT(SystemsAskedFor(), ElementsAre("222", "221"));

    Choose("Galaxy.Filter");
    Choose("Galaxy.Filter.Inactive");
    EXPECT_TRUE(Get<GalaxyModel>().Hides(GalaxyModel::HideOptions::Inactive));
    Open();
    AwaitScene(Scene::MainScene);
    Await("the accounts", [this] { return Get<UserModel>().AvailableServers().Value().has_value(); });
    Enter();
    EXPECT_TRUE(Get<GalaxyModel>().Hides(GalaxyModel::HideOptions::Inactive));
}

TEST_F(GalaxyJourney, WhoSetsOutArrivesOrHearsWhyNot) {
    Begin();
    EXPECT_TRUE(Result(Browser().Refresh()).IsSuccess());
    const int refusal =
        Server.Disturb({.Path = kSystem, .Times = 100, .Status = 409, .ErrorTypes = {"FEATURE_DISABLED"}});
    EXPECT_FALSE(Result(Browser().Refresh()).IsSuccess());
    Browser().GoTo({4, 222});
    Await("the way back", [this] { return Browser().HasArrived(); });
    EXPECT_EQ(Browser().Place().Value(), (Coordinate{4, 221}));
    Server.Release(refusal);

    const int price =
        Server.Disturb({.Path = kSystem, .Times = 100, .Status = 409, .ErrorTypes = {"MISSING_RESOURCES"}});
    const std::function<void()> looks[] = {[this] { Browser().Refresh(); }, [this] { Browser().GoTo({4, 222}); }};
    for (const auto& look : looks) {
        look();
        AwaitText({"GalaxyOverview.Error.MissingResources", {std::int64_t{10}}});
        Get<IPanelControl>().GoBack();
    }
    Server.Release(price);

    LookAwayDuring(kSystem, [this] { Browser().GoTo({4, 222}); });
    Await("the next system", [this] { return Browser().HasArrived(); });
    EXPECT_EQ(Browser().Place().Value(), (Coordinate{4, 222}));
}

TEST_F(GalaxyJourney, IsThereAgainWhenAVacationEndsElsewhere) {
    const auto vacation = [this](bool isOn) {
        Server.Visit([isOn](practice::World& world) { world.Settings.Record["vacation"]["enabled"] = isOn; });
        Result(Get<SettingsController>().UpdateGameSettings());
    };
    Begin();
    Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
    Browser().GoTo({4, 222});
    vacation(true);
    Get<IPanelControl>().GoTo(PanelEnum::Game_GalaxyOverview_Overview);
    AwaitText({"GalaxyOverview.Error.PlayerOnVacation"});
    vacation(false);
    Await("the system", [this] { return Browser().HasArrived(); });

    // Nothing else that the settings tell of a vacation leads to a look, which has its price.
    Sent();
    Server.Visit([](practice::World& world) { world.Settings.Record["vacation"]["minRuntimeUntil"] = 1; });
    Result(Get<SettingsController>().UpdateGameSettings());
    AwaitAnswers();
    EXPECT_THAT(SystemsAskedFor(), testing::IsEmpty());
}

TEST_F(GalaxyJourney, WithoutAProbeNobodyIsAskedToSpy) {
    const auto keep = [this](int probes) {
        Server.Visit([probes](practice::World& world) { world.CurrentPlanet().Has[210] = probes; });
    };
    keep(0);
    Begin();
    Choose(2, 0);
    AwaitText({"GalaxyOverview.Error.EspionageProbeMissing"});
    Screen::Draw(Client->Window(), "no-probe");
    keep(1);
    Results(Get<PlanetController>().UpdateTechnologies());
    Await("the probe", [this] { return !Sees({"GalaxyOverview.Error.EspionageProbeMissing"}); });
}

TEST_F(GalaxyJourney, OneTapSpiesHarvestsAndFires) {
    Begin();
    Choose(2, 0);
    Choose("Galaxy.Spy");
    AwaitText({"GalaxyOverview.Info.EspionageMissionSent"});
    Choose(5, 2);
    Choose("Galaxy.Harvest");
    Await("the recyclers", [this] { return Flights().size() == 2; });
    Choose(2, 0);
    Choose("Galaxy.Missiles");
    AwaitText({"MissileAttack.PrimaryTarget"});
    Find<MaxAmountInput>().SetValue(3);
    Tap("Gauss cannon");
    Choose("MissileAttack.Fire");
    Await("the missiles", [this] { return Flights().size() == 3; });
    const auto flights = Flights();
    EXPECT_EQ(flights[0].Mission, practice::kEspionage);
    EXPECT_EQ(flights[1].To, (practice::Spot{{4, 221, 5}, "debris"}));
    EXPECT_EQ(flights[2].PrimaryTarget, 404);

    // A fleet that flies home is awaited there, no longer where it has been.
    FleetOperation fleet{.FleetId = 1, .OperationCompletionTime = Clock::Current().UtcNow() + 1h, .OwnFleet = true};
    fleet.Operation = FleetOperation::OperationType::Return;
    fleet.Start.Coordinates = {4, 221, 7};
    fleet.Target.Coordinates = {4, 221, 2};
    fleet.Start.Type = fleet.Target.Type = SpaceObjectType::Planet;
    Get<FleetModel>().FleetOperationsResponse = FleetOperations{fleet};
    const QVariantList places = Find<GalaxyPanel>().property("slots").toList();
    EXPECT_TRUE(places.at(6).value<SlotFace>().IsPlanetAwaited);
    EXPECT_FALSE(places.at(1).value<SlotFace>().IsPlanetAwaited);
}

TEST_F(GalaxyJourney, SearchesWhoseAnswerIsLostAreOnTheirWay) {
    Begin();
    Server.Disturb({.Method = "POST", .Path = "player/me/fleets", .Status = 500, .Does = true});
    Get<GalaxyMissions>().DiscoverSystem(*Browser().Shown().Value());
    AwaitText({"Lifeforms.DiscoveryMissionStarted"});
    EXPECT_FALSE(Flights().empty());
}

TEST_F(GalaxyJourney, APhalanxScansOnce) {
    Begin([](practice::World& world) {
        world.Player.Record["currentSpaceObjectId"] = 2;
        world.Planets.Find(2).Stock["deuterium"] = 50000;
    });
    Choose(9, 0);
    Choose("Galaxy.Phalanx.Short");
    AwaitText({"Galaxy.Phalanx"});
    Await("what it sees", [this] { return !Find<PhalanxModal>().property("fleets").toList().isEmpty(); });
    Screen::Draw(Client->Window(), "phalanx");
    const auto sent = Sent();
    EXPECT_EQ(std::ranges::count_if(sent, [](const auto& line) { return line.ends_with("/phalanx"); }), 1);
}

TEST_F(GalaxyJourney, APlanetIsOnItsWayUntilThatIsCancelled) {
    Begin();
    const auto relocation = [this] { return Get<PlanetModel>().CurrentSpaceObject().Value()->Relocation; };
    Choose(3, -1);
    Choose("Galaxy.MoveHere");
    AwaitText({"Relocation.Confirmation.FreeWithTarget", {std::string("[4:221:3]"), NameInText("Aurelia")}});
    Choose("Generic.Yes");
    Await("the move", [&] { return relocation() && Get<ModalFactory>().CurrentModal() == nullptr; });
    Choose(3, -1);
    Choose("Galaxy.CancelMove");
    AwaitText({"Relocation.Cancel"});
    const auto isShown = [this] {
        return Find<GalaxyPanel>().property("slots").toList().at(2).value<SlotFace>().IsMoving;
    };
    EXPECT_TRUE(isShown());
    // The galaxy answers before the planet does.
    Server.Disturb({.Method = "GET", .Path = "player/me/spaceObject/current", .Delay = 300ms});
    Choose("Generic.Yes");
    Await("its end", [&] { return !relocation() && !isShown(); });
}

TEST_F(GalaxyJourney, AFreeMoveThatWasUsedElsewhereCostsNothingUnasked) {
    Begin();
    Choose(3, -1);
    Choose("Galaxy.MoveHere");
    AwaitText({"Relocation.Confirmation.FreeWithTarget", {std::string("[4:221:3]"), NameInText("Aurelia")}});
    Server.Visit([](practice::World& world) { world.Settings.Record["player"]["planetMovesFree"] = 0; });
    Choose("Generic.Yes");
    AwaitText({"Error.BuildList.PriceChanged"});
    EXPECT_FALSE(Get<PlanetModel>().CurrentSpaceObject().Value()->Relocation);
    Choose(3, -1);
    Choose("Galaxy.MoveHere");
    AwaitText({"Generic.Pay", {"2,400 DZ"}});
}

TEST_F(GalaxyJourney, WhoCannotPayForAMoveHearsWhatIsMissing) {
    Begin([](practice::World& world) {
        world.Settings.Record["player"]["planetMovesFree"] = 0;
        world.Player.PayDarkMatter(world.Player.DarkMatter() - 400);
        world.CurrentPlanet().Stock["deuterium"] = 100;
    });
    Choose(3, -1);
    Choose("Galaxy.MoveHere");
    AwaitText({"Relocation.Error.Missing", {"2,000", Localize(ResourceType::DarkMatter)}});
    Server.Visit([](practice::World& world) { world.Player.FindDarkMatter(5000); });
    Result(Get<PlayerController>().UpdatePlayer());
    // They pay only for what is sold for them.
    SystemObject dear = *Browser().Shown().Value()->Find(3);
    dear.SlotActions = {{PositionActionType::RelocatePlanet, {{ResourceType::Deuterium, 5000, 4900}},
        {{.Reason = NotPossibleReasonType::NotEnoughResources}}}};
    Get<RelocationHelper>().Move(dear);
    AwaitText({"Relocation.Error.Missing", {"4,900", Localize(ResourceType::Deuterium)}});
    Choose("Galaxy.MoveHere");
    AwaitText({"Generic.Pay", {"2,400 DZ"}});
    Press({"Generic.Pay", {"2,400 DZ"}});
    Await("the move", [this] { return Get<PlanetModel>().CurrentSpaceObject().Value()->Relocation.has_value(); });
}

TEST_F(GalaxyJourney, APresetSetsOffOnce) {
    Begin([](practice::World& world) {
        world.Planets.Officers = {{practice::kAdmiral, world.Now() + 24h}};
        world.Plans.Templates["expedition"] = practice::Json::array({{{"id", 7}, {"name", "Long haul"},
            {"ships", {{{"technologyId", 202}, {"amount", 5}}}}, {"expeditionTime", 1}}});
    });
    Choose(16, -1);
    TapNamed("FleetPreset.Header");
    AwaitText({"FleetPresets.New"});
    AwaitWord("Long haul");
    LetPass(2min);
    Get<IPanelControl>().GoBack();
    AwaitText({"Galaxy.ChooseShips"});
    Choose("FleetPresets.None");
    Tap("Long haul");
    Await("the choice", [this] { return Get<FleetPresetsModel>().SelectedFleetPreset.Value().has_value(); });
    Screen::Draw(Client->Window(), "expedition");
    // On a slow line, a change is saved only when the player is back here.
    FleetTemplate changed = *Get<FleetPresetsModel>().SelectedFleetPreset.Value();
    changed.Ships = {{202, 3}};
    changed.Name += " ";
    Result(Get<FleetController>().PostFleetTemplate(changed));
    const int held =
        Server.Disturb({.Path = "galaxy/{}/system/{}/position/{}/spaceObject/{}/checkTarget", .Hold = true});
    Sent();
    Choose("Galaxy.SendExpedition");
    AwaitRequest("/checkTarget");
    // The player looks at the row again, where the button waits for him.
    Choose(16, -1);
    auto& options = Find<SlotOptions>();
    options.PressNext();
    Server.Release(held);
    Await("the end", [&] { return !options.property("busy").toBool(); });
    const auto sent = Sent();
    EXPECT_EQ(std::ranges::count_if(sent, [](const auto& line) { return line.ends_with("/checkTarget"); }), 1);
    ASSERT_EQ(Flights().size(), 1U);
    EXPECT_EQ(Flights()[0].Mission, practice::kExpedition);
    EXPECT_EQ(Flights()[0].Ships.at(202), 3);

    const auto chosen = [this] { return Get<FleetPresetsModel>().SelectedFleetPreset.Value().has_value(); };
    Choose(2, -1);
    EXPECT_FALSE(chosen());
    Result(Get<FleetController>().GetFleetTemplates(FleetPresetType::Expedition));
    Choose(16, -1);
    EXPECT_TRUE(chosen()) << "the server has dropped the blank behind its name";
    Tap("Long haul");
    Choose("FleetPresets.None");
    Choose(2, -1);
    Choose(16, -1);
    EXPECT_FALSE(chosen());

    // Only a player who comes back from the presets finds deep space open, not one who follows a link or comes by the
    // menu.
    const auto isOpen = [this] { return Find<GalaxyPanel>().property("openRow").toInt() >= 0; };
    TapNamed("FleetPreset.Header");
    AwaitText({"FleetPresets.New"});
    IGalaxyWindow::Current().Show({4, 221, 2});
    AwaitWord("Teodora");
    EXPECT_FALSE(isOpen());
    Choose(16, -1);
    TapNamed("FleetPreset.Header");
    AwaitText({"FleetPresets.New"});
    Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
    Get<IPanelControl>().GoTo(PanelEnum::Game_GalaxyOverview_Overview);
    Screen::AwaitFrame(Client->Window());
    EXPECT_FALSE(isOpen());
}

TEST_F(GalaxyJourney, ALateAnswerLeadsNobodyAway) {
    Begin();
    const auto shows = [this](PanelEnum panel) { return Get<IPanelControl>().CurrentSubPanelType()->Contains(panel); };
    Choose(2, 0);
    const int check =
        Server.Disturb({.Path = "galaxy/{}/system/{}/position/{}/spaceObject/{}/missileAttack", .Hold = true});
    Choose("Galaxy.Missiles");
    AwaitRequest("/missileAttack");
    Choose(7, 1);
    Server.Release(check);
    Choose("Galaxy.ToMoon");
    bool isDisturbed = false;
    Await("the moon", [&] {
        isDisturbed = isDisturbed || Get<ModalFactory>().CurrentModal() != nullptr;
        return shows(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
    });
    EXPECT_FALSE(isDisturbed);

    Get<IPanelControl>().GoTo(PanelEnum::Game_GalaxyOverview_Overview);
    Choose(7, 0);
    const int change = Server.Disturb({.Method = "PATCH", .Path = "player/me", .Hold = true});
    Choose("Galaxy.ToPlanet");
    AwaitRequest("PATCH player/me");
    Get<IPanelControl>().GoTo(Game_Chat_Overview);
    Server.Release(change);
    Await("the planet", [this] { return !Get<PlanetModel>().IsSwitchingPlanets.Value(); });
    EXPECT_EQ(Get<PlanetModel>().CurrentSpaceObject().Value()->Type, SpaceObjectType::Planet);
    EXPECT_TRUE(shows(Game_Chat_Overview));
}

TEST_F(GalaxyJourney, TabsStayUnderTheFinger) {
    Begin();
    const auto* card = Find<GalaxyPanel>().property("sheet").value<QObject*>()->property("card").value<QQuickItem*>();
    for (const int position : {2, 5, 7, 11, 16}) {
        Choose(position, -1);
        auto& options = Find<SlotOptions>();
        std::set<qreal> heights;
        for (int part = 0; part < options.property("parts").toList().size(); ++part) {
            options.ChoosePart(part);
            Screen::Draw(Client->Window(), "tab-" + std::to_string(position) + "-" + std::to_string(part));
            heights.insert(card->height());
        }
        EXPECT_THAT(heights, testing::SizeIs(1)) << position;
    }
}

TEST_F(GalaxyJourney, ButtonsOutliveARefresh) {
    Begin([](practice::World& world) { world.Social.Ignored.clear(); });
    Choose(2, 3);
    AwaitText({"Galaxy.AddBuddy"});
    AwaitAnswers();
    auto& options = Find<SlotOptions>();
    const auto before = ShownBelow<Pressable>(options);
    EXPECT_FALSE(before.empty());
    SystemObject later = *Browser().Shown().Value()->Find(2);
    for (SpaceObject& world : later.SpaceObjects) {
        world.Activity = {SpaceObjectActivityType::IdleTime, 59};
    }
    options.Refresh(later);
    Screen::Draw(Client->Window(), "refreshed");
    EXPECT_EQ(ShownBelow<Pressable>(options), before);
    // A player's page stays open below his profile.
    Choose("Galaxy.Profile");
    Await("the profile", [this] { return Get<ModalFactory>().CurrentModal() != nullptr; });
    EXPECT_GE(Find<GalaxyPanel>().property("openRow").toInt(), 0);
}

TEST_F(GalaxyJourney, WhatIsRefusedLeavesTheRestInSight) {
    Begin();
    Choose("Galaxy.WholeSystem");
    Choose("Galaxy.System.Espionage");
    AwaitText({"Galaxy.Error.AllianceClassRequired", {Localize(AllianceClass::Warrior)}});
    EXPECT_TRUE(Sees({"Galaxy.System.Espionage"}));

    Server.Visit([](practice::World& world) { world.Player.Record["alliance"]["classId"] = practice::kWarriors; });
    Result(Get<PlayerController>().UpdatePlayer());
    Result(Browser().Refresh());
    const int held = Server.Disturb({.Path = "player/me/fleets", .Hold = true});
    Choose("Galaxy.System.Espionage");
    AwaitRequest("player/me/fleets");
    Press({"Galaxy.Filter"});
    AwaitText({"Galaxy.Filter.Inactive"});
    Server.Release(held);
    AwaitText({"GalaxyOverview.Info.SpySystemSent"});
    EXPECT_TRUE(Sees({"Galaxy.Filter.Inactive"})) << "the player has gone on to the filter";
}

TEST_F(GalaxyJourney, NobodyIsTakenForAStranger) {
    const int broken = Server.Disturb({.Method = "GET", .Path = "player/me/buddies", .Times = 100, .Status = 500});
    Begin([](practice::World& world) {
        world.Social.Buddies.clear();
        world.Social.Ignored.clear();
    });
    Choose(11, 3);
    AwaitText({"Galaxy.WriteMessage"});
    Await("the failure", [this] { return Get<BuddiesModel>().BuddiesResponse.Value().has_value(); });
    EXPECT_FALSE(Sees({"Galaxy.AddBuddy"}));
    Server.Release(broken);
    Choose(2, 3);
    AwaitText({"Galaxy.AddBuddy"});
}

TEST_F(GalaxyJourney, PagesSayWhatStandsInTheWay) {
    Begin();
    const auto at = [this](std::int64_t position) { return *Browser().Shown().Value()->Find(position); };
    const auto& pages = Get<SlotPages>();
    SystemObject space = at(16);
    space.SlotActions = {{PositionActionType::Colonize},
        {PositionActionType::Expedition, {}, {{.Reason = NotPossibleReasonType::FleetLimit}}}};
    const SlotPage expedition = pages.Of(space, SlotPart::Space);
    EXPECT_EQ(expedition.Commands.size(), 1U);
    EXPECT_FALSE(expedition.Next->IsOff) << "a fleet may have come home since";

    SystemObject debris = at(5);
    debris.Occupier->OccupierStatus = {OccupierStatusType::Inactive, OccupierStatusType::Strong};
    EXPECT_EQ(pages.Of(debris, SlotPart::Player).Notice, "Strong, Inactive");
    debris.Occupier->OccupierStatus = {OccupierStatusType::Admin};
    EXPECT_THAT(pages.PartsOf(debris), ElementsAre(SlotPart::Player, SlotPart::Debris));

    SystemObject reserved = at(3);
    reserved.SlotActions = {{PositionActionType::Colonize, {}, {{.Reason = NotPossibleReasonType::FleetLimit}}},
        {PositionActionType::RelocatePlanet, {},
            {{.Reason = NotPossibleReasonType::Cooldown}, {.Reason = NotPossibleReasonType::PositionAlreadyReserved}}}};
    EXPECT_EQ(pages.Of(reserved, SlotPart::Free).Notice, Localize(NotPossibleReasonType::PositionAlreadyReserved));

    // Pirates have no page, as there is nothing to tell of them. The player himself has one like all others, though
    // there is little to do.
    SystemObject pirates = at(2);
    pirates.Occupier->OccupierType = OccupierType::Npc;
    EXPECT_THAT(pages.PartsOf(pirates), testing::Not(testing::Contains(SlotPart::Player)));
    EXPECT_FALSE(pages.Of(at(7), SlotPart::Player).Next);

    SystemObject moon = at(2);
    const auto offered = [&] { return pages.Of(moon, SlotPart::Moon).Commands.size(); };
    moon.Occupier->OccupierStatus = {};
    EXPECT_EQ(offered(), 4U);
    moon.Occupier->OccupierStatus = {OccupierStatusType::Outlaw};
    EXPECT_EQ(offered(), 3U) << "everything but its destruction";

    SystemObject target = at(3);
    target.Relocation = {.State = RelocationStateType::Pending,
        .ExecutionTime = Clock::Current().UtcNow() + 1h,
        .TargetCoordinates = target.Coordinate,
        .ExecBlockingReasons = {{.Reason = RelocateBlockingReasonType::ActiveFleets}}};
    EXPECT_EQ(pages.Of(target, SlotPart::Free).Notice, "Fleets that are still under way hold the move back.");

    // The resources for a search may have come since the player has looked at the system.
    const auto search = [](std::int64_t metal) {
        return SystemAction{PositionActionType::Discover, {{ResourceType::Metal, metal}},
            {{.Reason = NotPossibleReasonType::MissingResources}}};
    };
    EXPECT_FALSE(Get<GalaxyMissions>().ObstacleTo(search(1), true));
    EXPECT_TRUE(Get<GalaxyMissions>().ObstacleTo(search(1'000'000'000'000), true));

    // The officer who sends presets can be hired from the page of deep space.
    Choose(16, -1);
    AwaitText({"Galaxy.AdmiralSends", {NameInText("Admiral")}});
    Screen::Draw(Client->Window(), "deep-space");
    Choose("Generic.Action.Hire");
    AwaitText({"BottomPanel.Officers"});
    // He finds that page open again, also when he has been in the store for more Dide Zizara.
    Get<IPanelControl>().GoTo(Game_HomePlanet_Overview_DarkMatterStore);
    Press({"Generic.Close"});
    AwaitText({"Shop.TopDeals"});
    Get<IPanelControl>().GoBack();
    AwaitText({"BottomPanel.Officers"});
    Get<IPanelControl>().GoBack();
    AwaitText({"Galaxy.AdmiralSends", {NameInText("Admiral")}});
}

TEST_F(GalaxyJourney, NamesStayWhatTheyAre) {
    const std::string name = "<b>Ünal</b> \u05d0\u05d1 &amp; 🚀";
    Begin([&](practice::World& world) {
        for (practice::Neighbour& each : world.Galaxy.Players) {
            each.Name = each.Name == "Ravenna" ? name : each.Name;
        }
        world.Galaxy.Sites.at({{4, 221, 5}}).Name = name;
    });
    AwaitWord(name);
    Choose(5, 0);
    Await("the planet's name", [&] { return std::ranges::count(Screen::TextsInSight(Client->Window()), name) == 2; });
}

}  // namespace
}  // namespace zorna
