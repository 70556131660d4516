#include "core/enums/PanelEnum.h"
#include "core/enums/Technologies.h"
#include "core/enums/panels/LifeformsPanels.h"
#include "core/enums/panels/PlanetPanels.h"
#include "core/enums/panels/PlayerPanels.h"
#include "lifeforms/controllers/LifeformController.h"
#include "lifeforms/models/LifeformsModel.h"
#include "lifeforms/records/LifeformResponses.h"
#include "lifeforms/screens/evolution/Techtree.h"
#include "lifeforms/screens/overview/LifeformPage.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "planet/screens/construction/actions/BuildButton.h"
#include "planet/screens/construction/actions/TearDownButtonStateManager.h"
#include "planet/screens/home/world/RunningBuilds.h"
#include "practice/endpoints/Example.h"
#include "practice/game/Fleets.h"
#include "practice/game/Planets.h"
#include "tests/ClientTest.h"
#include "ui/kit/buttons/WaitableButton.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

constexpr std::int64_t kColony = 7;
constexpr std::int64_t kHallOfTechnology = 11103;

struct LifeformsTest : ClientTest {
    void SayYes(const Localizable& question) {
        AwaitText(question);
        Press({"Generic.Yes"});
        // A busy button has no text, but its question still lies over the rest.
        Await("the answer", [this] { return !Get<ModalFactory>().IsAnyOfTypeShown<GenericYesNoModal>(); });
    }
    /// Presses the green button, once it is sure what it offers.
    void Order() {
        const auto find = [this] { return ShownBelow<BuildButton>(*Client->Window().contentItem()); };
        Await("an offer", [&] { return !find().empty() && find().front()->IsInteractable(); });
        find().front()->Click();
    }
    const LifeformResearchTierSlot* FirstSlot() {
        const auto& answer = Get<LifeformsModel>().LifeFormResearchTiers.Value();
        const auto* tier = IsSuccess(answer) ? zorna::Find(answer->Success(), LifeformTierTypes::TierOne) : nullptr;
        return tier != nullptr ? tier->FindSlot(1) : nullptr;
    }
    /// Lets time pass on the server until the player sees what has come of it.
    void LetYearsPass(const std::function<bool()>& hasHappened) {
        Server.Visit([](practice::World& world) { world.Planets.SetSpeed(20000); });
        Await("better times", [&] {
            Get<PlanetController>().UpdateCurrentPlanet();
            Get<PlanetController>().UpdateBuildList();
            return hasHappened();
        });
        Server.Visit([](practice::World& world) { world.Planets.SetSpeed(1); });
        AwaitAnswers();
    }
    std::size_t Researching() { return Get<PlanetModel>().LifeformResearch()->size(); }
};

TEST_F(LifeformsTest, SettlersBuildAHallAndChooseWhatTheyResearch) {
    // Humans have lived on this colony before and left buildings.
    Server.Visit([](practice::World& world) {
        world.Player.Record["currentSpaceObjectId"] = kColony;
        practice::Planet& colony = world.Planets.Find(kColony);
        colony.Has.insert({{11101, 21}, {11102, 22}, {31, 3}});
        colony.Stock = {{"metal", 90000}, {"crystal", 90000}, {"deuterium", 90000}, {"population", 25000}};
    });
    Start();
    EnterGame();
    StopRefreshing();
    Get<IPanelControl>().GoTo(Game_HomePlanet_Overview_Lifeforms);
    AwaitWord("Humans");
    ShownBelow<WaitableButton>(Find<LifeformPage>()).front()->Click();
    SayYes({"LifeformOverview.Modal.ActivateLifeform", {"Humans"}});

    AwaitText({"BuildButton.ActionUpgrade"});
    Get<IPanelControl>().GoTo(Game_HomePlanet_Overview_Lifeforms_Techtree);
    AwaitText({"Lifeforms.Info.NoResearchBuildingBuilt", {"Hall of technology"}});
    Press({"Evolution.ShowBuilding"});
    Await("the hall", [this] {
        const auto& shown = Get<TechnologyModel>().SelectedPlanetaryTechnology.Value();
        return shown && shown->TechnologyId() == kHallOfTechnology && shown->Upgrade;
    });
    Order();
    Await("the order", [this] { return !Get<PlanetModel>().LifeformBuilding()->empty(); });
    LetYearsPass([this] { return Get<TechnologyModel>().CurrentTechLevelForPlanet(kHallOfTechnology) == 1; });

    Server.Visit([](practice::World& world) { world.Planets.Find(kColony).Stock["population"] = 25000; });
    Result(Get<PlanetController>().UpdateCurrentPlanet());
    Get<IPanelControl>().GoTo(Game_HomePlanet_Overview_Lifeforms_Techtree);
    Await("the tree", [this] { return FirstSlot() != nullptr; });
    Find<Techtree>().PressSlot(1, 1);
    AwaitText({"Lifeforms.Techtree.NotEnoughPopulation", {"30,000", std::int64_t{1}}});
    LetYearsPass([this] { return Sees({"Evolution.Choose"}); });
    Press({"Evolution.Choose"});
    SayYes({"Research.SelectTechnologyConfirmation", {"Explorer's eye"}});

    Order();
    Await("the research", [this] { return Researching() == 1; });
    TapNamed("Generic.Cancel");
    SayYes({"Generic.Yes"});
    Await("its end", [this] { return Researching() == 0; });

    TapNamed("Evolution.ChooseAnew");
    AwaitText({"Lifeforms.Techtree.ResetFree"});
    Press({"Lifeforms.Techtree.ResetFree"});
    SayYes({"Lifeforms.Techtree.Reset.Confirmation", {std::int64_t{1}}});
    AwaitText({"Evolution.Choose"});
    EXPECT_FALSE(FirstSlot()->Technology);
    TapNamed("Evolution.ChooseAnew");
    AwaitText({"Lifeforms.Techtree.Restore"});
    // When the time for taking the reset back is over, there is only the new choice.
    const auto restorableFor = [this](std::chrono::hours time) {
        Server.Visit([time](practice::World& world) {
            world.Planets.Find(kColony).Tree.Tiers.at(1).RestorableUntil = world.Now() + time;
        });
        Result(Get<LifeformController>().GetLifeFormResearchTiers());
    };
    restorableFor(std::chrono::hours(-1));
    AwaitText({"Evolution.Choose"});
    restorableFor(std::chrono::hours(1));
    TapNamed("Evolution.ChooseAnew");
    AwaitText({"Lifeforms.Techtree.Restore"});
    Press({"Lifeforms.Techtree.Restore"});
    SayYes({"Lifeforms.Techtree.Restore.Confirmation"});
    Await("the old choice", [this] { return FirstSlot()->Technology && !Sees({"Lifeforms.Techtree.Restore"}); });
}

TEST_F(LifeformsTest, WhereNobodyHasEverLivedTheWayLeadsToTheChoice) {
    Server.Visit([](practice::World& world) { world.Player.Record["currentSpaceObjectId"] = kColony; });
    Start();
    EnterGame();
    StopRefreshing();
    for (const auto page :
        {Game_HomePlanet_Overview_Lifeforms_Techtree, Game_HomePlanet_Overview_Lifeforms_ResourceConstruction}) {
        Get<IPanelControl>().GoTo(page);
        AwaitWord("Humans");
        Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
        AwaitText({"Widgets.Add"});
    }
    for (const auto& request : Server.TakeRequests()) {
        EXPECT_FALSE(practice::LineOf(request).ends_with("type=lfbuilding")) << "nobody sees that page";
    }
}

TEST_F(LifeformsTest, WhatPeopleHaveLearnedHelpsAtOnce) {
    constexpr std::int64_t kLaserTechnology = 120;
    constexpr int kCleanCurrent = 13211;
    OpenInStillTime();
    EnterGame();
    StopRefreshing();
    Server.Visit([](practice::World& world) {
        practice::Planet& planet = world.CurrentPlanet();
        planet.Tree.Tiers[2].Chosen[5] = kCleanCurrent;
        practice::Order& next = planet.Queues["lifeformResearch"].front();
        next.Technology = kCleanCurrent;
        next.Work.Amount = 5;
    });
    Result(Get<PlanetController>().UpdateBuildList());
    const auto timeOfLasers = [this] { return TimeOfResearch(kLaserTechnology); };
    const std::int64_t before = timeOfLasers();
    Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
    PassTime(std::chrono::minutes(5));
    Await("its end", [this] { return Researching() == 0; });
    EXPECT_LT(timeOfLasers(), before * 0.9);
}

TEST_F(LifeformsTest, WhatIsUnderWayLeadsToItsSlotEachTime) {
    Start();
    EnterGame();
    StopRefreshing();
    const std::string name = Get<PlanetModel>().LifeformResearch()->front().Technology->Name;
    for (const auto aside : {Game_HomePlanet_Overview_Shipyard, Game_HomePlanet_Overview_Research}) {
        Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
        Await("the rings", [this] { return !ShownBelow<RunningBuilds>(*Client->Window().contentItem()).empty(); });
        const BuildListEntries& running = Get<PlanetModel>().InProgressTechnologies().Value();
        const auto research = std::ranges::find(running, BuildTypes::LifeformResearch, &BuildListEntry::Types);
        Find<RunningBuilds>().Open(static_cast<int>(research - running.begin()));
        AwaitWord(name);
        AwaitText({"BuildButton.ActionInstantFinish"});
        EXPECT_TRUE(ShownBelow<TearDownButtonStateManager>(Find<Techtree>()).front()->property("canCancel").toBool());
        Get<IPanelControl>().GoTo(aside);
    }
}

TEST_F(LifeformsTest, NoStepBackLeadsIntoAScreenThatCannotStay) {
    constexpr std::int64_t kMoon = 2;
    Start();
    EnterGame();
    StopRefreshing();
    const auto isAt = [this](PanelEnum panel) { return Get<IPanelControl>().CurrentSubPanelType()->Contains(panel); };
    for (const auto& [panel, place] : {std::pair(Game_HomePlanet_Overview_Lifeforms_Techtree, kColony),
             {Game_HomePlanet_Overview_Lifeforms_ResourceConstruction, kMoon}}) {
        Result(Get<PlanetController>().ChangeToPlanet(1));
        Get<IPanelControl>().GoTo(panel);
        AwaitAnswers();
        Get<PlanetController>().ChangeToPlanet(place);
        Await("the lifeforms", [&] { return isAt(Game_HomePlanet_Overview_Lifeforms); });
        AwaitAnswers();
        Get<IPanelControl>().GoBack();
        EXPECT_TRUE(isAt(PanelEnum::Game_HomePlanet_Overview_HomeWorld));
        AwaitAnswers();
        EXPECT_TRUE(isAt(PanelEnum::Game_HomePlanet_Overview_HomeWorld));
    }
}

TEST_F(LifeformsTest, TheAlarmLeadsToAttackersAlsoWhereNobodyHasSettled) {
    Start();
    Server.Visit(
        [](practice::World& world) { practice::OrderFleets(world, {.Side = "hostile", .PlanetId = kColony}); });
    EnterGame();
    StopRefreshing();
    auto& panels = Get<IPanelControl>();
    const std::int64_t home = Get<PlanetModel>().CurrentSpaceObjectId();
    for (const bool isPatient : {false, true}) {
        Result(Get<PlanetController>().ChangeToPlanet(home));
        panels.GoTo(Game_HomePlanet_Overview_Lifeforms_ResourceConstruction);
        AwaitAnswers();
        const int held = Server.Disturb({.Method = "PATCH", .Path = "player/me", .Hold = true});
        TapNamed("GameHeader.UnderAttack");
        AwaitRequest("player/me");
        if (!isPatient) {
            panels.GoTo(Game_Notes);
        }
        Server.Release(held);
        Await("the colony", [this] { return Get<PlanetModel>().CurrentSpaceObjectId() == kColony; });
        AwaitAnswers();
        // Who has gone on to something else is left in peace.
        EXPECT_EQ(Sees({"Fleets.Send"}), isPatient);
        EXPECT_EQ(panels.CurrentSubPanelType()->Contains(Game_Notes), !isPatient);
    }
}

TEST_F(LifeformsTest, ATreeThatWasRefusedOrEmptyIsAskedForAgain) {
    const std::string path = "player/me/spaceObject/current/lifeform/research/tiers";
    Start();
    EnterGame();
    StopRefreshing();
    for (const practice::Disturbance& fault : {practice::Disturbance{.Path = path, .Empty = true},
             practice::Disturbance{.Path = path, .Status = 409, .ErrorTypes = {"SERVICE_ERROR"}}}) {
        Server.Disturb(fault);
        Get<IPanelControl>().GoTo(Game_HomePlanet_Overview_Lifeforms_Techtree);
        Await("the failure", [this] { return Find<Techtree>().property("failed").toBool(); });
        Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
    }
    Get<IPanelControl>().GoTo(Game_HomePlanet_Overview_Lifeforms_Techtree);
    AwaitWord("Cold pumps");
}

TEST_F(LifeformsTest, NobodyPaysMoreForAResetThanHeHasAgreedTo) {
    Start();
    EnterGame();
    StopRefreshing();
    const auto money = [this] {
        std::int64_t held = 0;
        Server.Visit([&](practice::World& world) { held = world.Player.DarkMatter(); });
        return held;
    };
    const std::int64_t before = money();
    auto& lifeforms = Get<LifeformController>();
    EXPECT_EQ(Result(lifeforms.ResetTechTree(LifeformTierTypes::TierOne, 3000)).LocalizedError().Key,
        "Error.BuildList.PriceChanged");
    EXPECT_EQ(money(), before);
    EXPECT_TRUE(Result(lifeforms.ResetTechTree(LifeformTierTypes::TierOne, 4000)).IsSuccess());
    EXPECT_EQ(money(), before - 4000);
}

TEST_F(LifeformsTest, NothingIsLeftOfThePlanetBefore) {
    constexpr std::int64_t kKestrel = 3;
    Start();
    EnterGame();
    StopRefreshing();
    Get<IPanelControl>().GoTo(Game_HomePlanet_Overview_Lifeforms_Techtree);
    AwaitWord("Cold pumps");
    const int held =
        Server.Disturb({.Path = "player/me/spaceObject/current/lifeform/research/tiers", .Times = 2, .Hold = true});
    Find<Techtree>().Load();
    Get<LifeformController>().ResetTechTree(LifeformTierTypes::TierOne, 4000);
    Await("the slow answers", [this] { return Server.Waiting() == 2; });
    Get<PlanetController>().ChangeToPlanet(kKestrel);
    AwaitWord("Ore song");
    Server.Release(held);
    AwaitText({"CLIENT_OTHER_PLANET"});
    AwaitAnswers();
    EXPECT_TRUE(Screen::IsInSight(Client->Window(), "Ore song"));
    EXPECT_FALSE(Screen::IsInSight(Client->Window(), "Cold pumps"));
    // This slot needs more people than live on the planet.
    Find<Techtree>().PressSlot(1, 5);
    AwaitText({"Lifeforms.Techtree.NotEnoughPopulation", {"600,000", std::int64_t{1}}});
    // When people have left, the player still sees what he has chosen.
    Server.Visit([](practice::World& world) { world.Planets.Find(kKestrel).Stock["population"] = 1000; });
    Result(Get<PlanetController>().UpdateCurrentPlanet());
    Find<Techtree>().PressSlot(1, 2);
    AwaitWord("Crystal song");

    // The player goes back to his home planet on another device.
    Server.Visit([](practice::World& world) { world.Player.Record["currentSpaceObjectId"] = 1; });
    Get<PlanetController>().UpdateCurrentPlanet();
    AwaitWord("Cold pumps");
}

}  // namespace
}  // namespace zorna
