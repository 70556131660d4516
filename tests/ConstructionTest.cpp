#include <QTest>
#include <cmath>

#include "api/staticdata/records/Technology.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/RefusalReasons.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Technologies.h"
#include "core/enums/panels/PlanetPanels.h"
#include "core/enums/panels/TechnologiesPanels.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Markup.h"
#include "core/time/ServerDateTime.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/BuildListCost.h"
#include "planet/records/PlanetTechnology.h"
#include "planet/screens/construction/BuildMenuFooter.h"
#include "planet/screens/construction/ConstructionManager.h"
#include "planet/screens/construction/ResourceConstructionPanel.h"
#include "planet/screens/construction/actions/BuildButton.h"
#include "planet/screens/construction/dialogs/DemolishBuildingModal.h"
#include "planet/screens/construction/queues/ProgressBubble.h"
#include "planet/screens/construction/queues/TotalBuildTimeDisplay.h"
#include "planet/screens/construction/technology/WorkloadDisplay.h"
#include "planet/screens/construction/tiles/ConstructionItem.h"
#include "player/models/PlayerModel.h"
#include "practice/game/Planets.h"
#include "practice/game/UnixTime.h"
#include "tests/ClientTest.h"
#include "tests/QuickFinger.h"
#include "tests/StrictLog.h"
#include "ui/choices/dropdowns/LocalizedDropdown.h"
#include "ui/frame/panels/GameScenePanelControl.h"
#include "ui/inputs/amounts/MaxAmountInput.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/components/TransformExtensions.h"
#include "ui/kit/tests/Finger.h"
#include "ui/layouts/GridViewItem.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/panels/MakeView.h"
#include "ui/navigation/panels/ShownBelow.h"
#include "ui/navigation/tests/Screen.h"
#include "ui/prices/PriceFace.h"
#include "ui/scrolling/ScrollRectExtensions.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr std::int64_t kMetalMine = 1;
constexpr std::int64_t kCrystalMine = 2;
constexpr std::int64_t kSolarSatellite = 212;
constexpr std::int64_t kLaserTechnology = 120;

struct ConstructionTest : ClientTest {
    ConstructionTest() {
        Start();
        EnterGame();
        StopRefreshing();
    }
};

TEST_F(ConstructionTest, TheFirstPageIsMadeWhileThePlayerRestsAtHome) {
    Await("the page, out of sight", [this] {
        const auto pages = TransformExtensions::GetComponentsInRealChildren<ResourceConstructionPanel>(
            *Client->Window().contentItem(), true);
        return pages.size() == 1 && !pages[0]->isVisible();
    });
}

TEST_F(ConstructionTest, AQuestionClosesHoweverItsCommandEnds) {
    const auto astrophysics = Get<TechnologyModel>().GetStaticTechnology(124);
    BuildListEntry entry{.BuildType = {BuildTypes::Research}, .Technology = astrophysics, .ListId = 7, .Level = 3};
    const practice::Disturbance ends[] = {
        {.Times = 0}, {.Status = 409, .ErrorTypes = {"QUEUE_FULL"}}, {.Status = 200, .Body = "?"}, {.Cut = true}};
    StrictLog::Expect("an answer could not be read");
    for (practice::Disturbance end : ends) {
        ++entry.Level;
        Get<PlanetModel>().BuildList = BuildList{.Research = {entry}};
        Get<ConstructionManager>().ShowCancelBuildListEntryDialog({.Technology = astrophysics}, BuildPage::Research);
        AwaitText({"DeleteBuildListEntryModal.MessageResearch", {astrophysics->Name, entry.Level, ""}});
        end.Path = "player/me/spaceObject/current/buildList/{}/{}";
        Server.Disturb(end);
        Press({"Generic.Yes"});
        Await("the end of the question", [this] { return !Get<ModalFactory>().IsAnyOfTypeShown<GenericYesNoModal>(); });
    }
    // All resources that were to be bought have come in meanwhile.
    Get<ConstructionManager>().ShowPurchaseTechnologyDialog({.Possible = true}, {.Technology = astrophysics}, {});
    EXPECT_FALSE(Get<ModalFactory>().IsAnyOfTypeShown<GenericYesNoModal>());
}

TEST_F(ConstructionTest, AQuestionSpeaksOfTheQueueAsItIs) {
    const auto isAsked = [this] { return Get<ModalFactory>().IsAnyOfTypeShown<GenericYesNoModal>(); };
    auto& queues = Get<PlanetModel>().BuildList;
    const PlanetTechnology research{.Technology = Get<TechnologyModel>().GetStaticTechnology(124)};
    const auto accelerate = [&] {
        Get<ConstructionManager>().ShowAccelerateDialog(research, BuildPage::Research, true);
    };
    queues = BuildList();
    accelerate();
    Get<ConstructionManager>().ShowCancelBuildListEntryDialog(research, BuildPage::Research);
    EXPECT_FALSE(isAsked()) << "nothing is there";

    // From here on the server does not tell of the queues any more.
    Server.Disturb({.Path = "player/me/spaceObject/current/buildLists", .Times = 100, .Hold = true});
    const TimePoint now = ServerDateTime::UtcNow();
    BuildListEntry entry{.BuildType = {BuildTypes::Research},
        .Technology = research.Technology,
        .ListId = 7,
        .State = BuildListState::InProgress,
        .StartTime = now,
        .EndTime = now + 2h,
        .Accelerate = Accelerate(),
        .Level = 3};
    for (const std::int64_t price : {750, 800}) {
        entry.Accelerate->DarkMatterCost = price;
        queues = BuildList{.Research = {entry}};
        if (!isAsked()) {
            accelerate();
        }
        AwaitText({"AccelerateBuildListEntryModal.MessageResearch",
            {std::int64_t{50}, FormatTimeSpan(1h), PriceInWords({ResourceType::DarkMatter, price})}});
    }
    queues = BuildList();
    EXPECT_FALSE(isAsked()) << "it was called off";
    queues = BuildList{.Research = {entry}};
    accelerate();
    queues.Change([](auto& all) {
        all->Research.front().Accelerate.reset();
        return true;
    });
    EXPECT_FALSE(isAsked()) << "it is offered no more";

    entry.Accelerate->DarkMatterCost = 9'000'000'000;
    queues = BuildList{.Research = {entry}};
    accelerate();
    AwaitText({"Technology.Purchase.Impossible", {research.Technology->Name}});
    Get<ModalFactory>().CloseAll();
    entry.Accelerate->DarkMatterCost = 800;

    entry.EndTime = ServerDateTime::UtcNow() + 100ms;
    queues = BuildList{.Research = {entry}};
    accelerate();
    EXPECT_TRUE(isAsked());
    Await("the research to be done", [&] { return !isAsked(); });
}

TEST_F(ConstructionTest, WhatIsBoughtOrTornDownIsWhatThePlayerHasSeen) {
    const auto isAsked = [this] { return Get<ModalFactory>().IsAnyOfTypeShown<GenericYesNoModal>(); };
    const auto& construction = Get<ConstructionManager>();
    AwaitAnswers();
    PlanetTechnology mine = *Get<TechnologyModel>().GetPlanetaryTechnology(kMetalMine);
    const auto tell = [&](int levels, std::optional<BuildOption> upgrade, std::optional<DemolishOption> demolish) {
        mine.Level += levels;
        mine.Upgrade = std::move(upgrade);
        mine.Demolish = std::move(demolish);
        Get<TechnologyModel>().Replace({mine});
    };
    const auto price = [&](std::int64_t amount) {
        return Localizable("PurchaseBuildListEntryModal.Message",
            {mine.Technology->Name, PriceInWords({ResourceType::DarkMatter, amount})});
    };
    tell(0, BuildOption{.DarkMatterCost = 95}, {});
    construction.ShowPurchaseTechnologyDialog({.Possible = true, .DarkMatterCost = 90}, mine, {});
    AwaitText(price(90));
    // A brief record leaves the options out, and the last price stays.
    tell(0, {}, {});
    EXPECT_TRUE(Sees(price(90)));
    tell(0, BuildOption{.DarkMatterCost = 80}, {});
    AwaitText(price(80));
    tell(1, BuildOption{.DarkMatterCost = 200}, {});
    EXPECT_FALSE(isAsked()) << "that level is there";

    construction.ShowPurchaseTechnologyDialog({.Possible = false, .DarkMatterCost = 1'000'000'000}, mine, {});
    AwaitText({"Technology.Purchase.Impossible", {mine.Technology->Name}});
    Get<ModalFactory>().CloseAll();
    construction.ShowPurchaseTechnologyDialog({.Possible = false}, mine, {});
    AwaitText({"Reason.NotNow"});
    Get<ModalFactory>().CloseAll();

    tell(0, {}, DemolishOption{.Possible = true, .Duration = 60});
    construction.ShowDemolishBuildingDialog(mine);
    AwaitWord(FormatTimeSpan(60s));
    tell(0, {}, DemolishOption{.Possible = true, .Duration = 90});
    AwaitWord(FormatTimeSpan(90s));
    tell(-1, {}, {});
    EXPECT_FALSE(Get<ModalFactory>().IsAnyOfTypeShown<DemolishBuildingModal>()) << "that level is gone";
}

TEST_F(ConstructionTest, ATapASecondOrdersEachTimeAndASecondQuickOneNothing) {
    OpenInStillTime();
    QuickFinger(*this, Time).Enter();
    Get<IPanelControl>().GoTo(Game_HomePlanet_Overview_Shipyard);
    const auto isFree = [this] { return Find<BuildButton>().IsInteractable(); };
    const std::pair<Milliseconds, int> taps[] = {{1s, 1}, {400ms, 0}, {1s, 1}, {500ms, 1}};
    for (const auto& [pause, orders] : taps) {
        Await("the button", isFree);
        Time.Advance(pause);
        Sent();
        zorna::Tap(Find<BuildButton>());
        Await("the answer", isFree);
        EXPECT_EQ(std::ranges::count(Sent(), "POST player/me/spaceObject/current/buildLists"), orders);
    }
}

/// The player is on the building screen.
struct BuildingTest : ClientTest {
    BuildingTest() {
        Start();
        EnterGame();
    }
    void Open(PanelEnum page) { Get<IPanelControl>().GoTo(page); }
    /// Presses the tile of a technology.
    void Choose(std::int64_t technology) {
        for (const auto* tile : ShownBelow<ConstructionItem>(*Client->Window().contentItem())) {
            if (tile->TechnologyId() == technology) {
                ShownBelow<Pressable>(*tile).front()->Click();
            }
        }
    }
    /// The home planet is about to move.
    void BeginMove() {
        Server.Visit([](practice::World& world) {
            practice::Planet& planet = world.Planets.Find(1);
            planet.Relocation = {{"state", "pending"}, {"executionTime", practice::UnixTime(world.Now() + 1h)},
                {"targetCoordinates", {{"galaxy", 4}, {"system", 221}, {"position", 3}}},
                {"executionBlockingReasons", practice::Json::array()}, {"spaceObjectId", planet.Id}};
        });
        Result(Get<PlanetController>().UpdateCurrentPlanet());
    }
    double Metal() { return Get<ResourcesModel>().Metal()->value().Amount; }
    /// Chooses a workload from the list that opens, whatever is being done meanwhile.
    void ChooseWorkload(std::int64_t percent) {
        Await("the workload", [this] {
            const auto shown = ShownBelow<WorkloadDisplay>(*Client->Window().contentItem());
            return !shown.empty() && shown.front()->property("hasWorkload").toBool();
        });
        auto& dropdown = *Find<WorkloadDisplay>().property("dropdown").value<LocalizedDropdown*>();
        const auto option = std::ranges::find_if(dropdown.Options(),
            [percent](const DropdownOption& each) { return *each.GetData<std::int64_t>() == percent; });
        dropdown.PickEntry(static_cast<int>(option - dropdown.Options().begin()));
    }
    void AwaitWorkload(int percent) {
        Await("the server to have it", [&] {
            int now = 100;
            Server.Visit([&](practice::World& world) {
                const auto& workloads = world.Planets.Find(1).Workloads;
                const auto found = workloads.find(kMetalMine);
                now = found != workloads.end() ? found->second : now;
            });
            return now == percent;
        });
    }
};

TEST_F(BuildingTest, AMineGrowsWithoutATouch) {
    Press({"BottomPanel.Resources"});
    AwaitText({"BuildListDetail.Level", {std::int64_t{24}}});
    Choose(kCrystalMine);
    AwaitText({"BuildButton.ActionUpgrade"});
    const double before = Metal();
    Press({"BuildButton.ActionUpgrade"});
    Await("the price", [&] { return Metal() < before - 300000; });
    EXPECT_EQ(Get<PlanetModel>().Construction()->size(), 4);

    Server.Visit([](practice::World& world) { world.Planets.SetSpeed(20000); });
    Get<PlanetController>().UpdateBuildList();
    AwaitText({"BuildListDetail.Level", {std::int64_t{22}}});
}

TEST_F(BuildingTest, TheServerHasTheWorkloadThatWasChosenLast) {
    const double before = Get<ResourcesModel>().Metal()->value().Production;
    Press({"BottomPanel.Resources"});
    AwaitText({"BuildListDetail.Level", {std::int64_t{24}}});
    for (const int percent : {60, 100, 50, 100}) {
        ChooseWorkload(percent);
        AwaitWorkload(percent);
    }
    // The player changes his mind before the answer, and leaves the screen.
    const int held = Server.Disturb({.Method = "PATCH", .Hold = true});
    for (const int percent : {30, 100, 80}) {
        ChooseWorkload(percent);
    }
    Open(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
    Server.Release(held);
    AwaitWorkload(80);
    Await("less metal", [&] {
        const double now = Get<ResourcesModel>().Metal()->value().Production;
        return now < before * 0.95 && now > before * 0.5;
    });
}

TEST_F(BuildingTest, AKnownPriceCanBeOrderedUntilItsLevelIsTaken) {
    Press({"BottomPanel.Resources"});
    AwaitText({"BuildListDetail.Level", {std::int64_t{24}}});
    Choose(kCrystalMine);
    Await("an offer", [this] { return Find<BuildButton>().IsInteractable(); });
    EXPECT_EQ(Find<BuildButton>().GetState(), BuildButtonState::UpgradeEnabled);
    StopRefreshing();
    AwaitAnswers();
    Open(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
    Server.Visit([](practice::World& world) { world.Planets.Find(1).Stock["metal"] = 0; });
    const int held = Server.Disturb({.Path = "player/me/spaceObject/{}/technology/{}", .Hold = true});
    Open(Game_HomePlanet_Overview_ResourceConstruction);
    Await("the question", [this] { return Server.Waiting() == 1; });
    EXPECT_TRUE(Find<BuildButton>().IsInteractable()) << "nobody waits for what he sees";
    Server.Release(held);
    Await("the answer", [this] { return Find<BuildButton>().GetState() == BuildButtonState::BuyWithDarkMatter; });

    Server.Visit([](practice::World& world) { world.Planets.Find(1).Stock["metal"] = 1e9; });
    Result(Get<PlanetController>().UpdateCurrentPlanet());
    Await("an offer", [this] { return Find<BuildButton>().GetState() == BuildButtonState::UpgradeEnabled; });
    AwaitAnswers();
    const int failing = Server.Disturb({.Path = "player/me/spaceObject/{}/technology/{}", .Times = 99, .Status = 500});
    Press({"BuildButton.ActionUpgrade"});
    Await("the order", [this] { return !Find<BuildButton>().IsBusy(); });
    EXPECT_FALSE(Find<BuildButton>().IsInteractable()) << "the next level has another price";
    EXPECT_FALSE(Sees({"BuildButton.ActionUpgrade"})) << "dots say that it waits";
    Server.Release(failing);
    Await("its price", [this] { return Find<BuildButton>().IsInteractable(); });
}

TEST_F(BuildingTest, SatellitesStandAmongTheSupplies) {
    Open(Game_HomePlanet_Overview_Shipyard);
    AwaitText({"BuildButton.ActionBuild"});
    StopRefreshing();
    const auto building = [this](BuildType type, std::int64_t technology) {
        const TimePoint now = ServerDateTime::UtcNow();
        return BuildListEntry{.BuildType = type,
            .Technology = Get<TechnologyModel>().GetStaticTechnology(technology),
            .ListId = technology,
            .State = BuildListState::InProgress,
            .StartTime = now,
            .EndTime = now + 1h,
            .SecondsPerUnit = 3600,
            .Amount = 1};
    };
    Get<PlanetModel>().BuildList = BuildList{.Construction = {building({BuildTypes::Building}, kMetalMine)},
        .Production = {building({BuildTypes::Ship, ShipyardType::PrimaryShipyard}, kSolarSatellite)}};
    const QQuickItem* queues = MakeView("BuildListOverview", *Find<ResourceConstructionPanel>().parentItem());
    for (auto* queue : TransformExtensions::GetComponentsInRealChildren<ProgressBubble>(*queues)) {
        if (queue->isVisible() && queue->property("build").value<BuildFace>().Sprite.contains("atellite")) {
            queue->OnQueuePressed();
        }
    }
    Await("the supplies", [this] {
        const auto shown = Get<TechnologyModel>().SelectedPlanetaryTechnology.Value();
        return Get<TechnologyModel>().CurrentBuildPage.Value() == BuildPage::Supplies && shown &&
               shown->TechnologyId() == kSolarSatellite;
    });
    for (const auto* tile : ShownBelow<ConstructionItem>(*Client->Window().contentItem())) {
        const bool isBuilt = tile->TechnologyId() == kSolarSatellite || tile->TechnologyId() == kMetalMine;
        EXPECT_EQ(tile->property("build").value<BuildFace>().Progress >= 0, isBuilt) << tile->TechnologyId();
    }
    Get<TechnologyModel>().SelectedShipyard = ShipyardType::MechaShipyard;
    for (const auto* tile : ShownBelow<ConstructionItem>(*Client->Window().contentItem())) {
        EXPECT_EQ(tile->property("otherShipyard").toInt(), tile->TechnologyId() == kSolarSatellite ? 1 : 0);
    }
}

TEST_F(BuildingTest, TenShipsAreOrderedAtOnce) {
    // There is enough for thirty.
    Server.Visit([](practice::World& world) {
        auto& stock = world.Planets.Find(1).Stock;
        stock["metal"] = stock["crystal"] = 60'000;
    });
    Result(Get<PlanetController>().UpdateCurrentPlanet());
    Open(Game_HomePlanet_Overview_Shipyard);
    AwaitText({"BuildButton.ActionBuild"});
    const auto& amount = Find<MaxAmountInput>().property("amountInput").value<AmountInput*>()->TextValue();
    const auto type = [&] {
        amount.Field()->EndEdit();
        amount.Field()->Activate();
        Screen::Type(Client->Window(), "10");
    };
    type();
    const int held = Server.Disturb({.Method = "POST", .Hold = true});
    Press({"BuildButton.ActionBuild"});
    // The player types the same once more before the answer.
    type();
    Server.Release(held);
    Await("the order", [this] {
        const auto& queues = Get<PlanetModel>().BuildList.Value();
        return queues && std::ranges::any_of(queues->All(), [](const BuildListEntry* entry) {
            return entry->IsUnitOrder() && entry->Amount == 10 && entry->Technology->Id == 202;
        });
    });
    EXPECT_EQ(amount.Value(), "10");
    EXPECT_EQ(Find<MaxAmountInput>().Value(), 10) << "the player would read 10 and order something else";
    amount.Field()->EndEdit();
    auto& queues = Get<PlanetModel>().BuildList;
    BuildList later = *queues.Value();
    --later.Construction.front().Accelerate->DarkMatterCost;
    queues = later;
    EXPECT_EQ(Find<MaxAmountInput>().Value(), 10) << "only a price has fallen";
    queues = BuildList();
    EXPECT_EQ(Find<MaxAmountInput>().Value(), 1);
}

TEST_F(BuildingTest, AQuestionLeavesTheOrderAsItWas) {
    BeginMove();
    Open(Game_HomePlanet_Overview_Shipyard);
    AwaitText({"BuildButton.ActionBuild"});
    Find<MaxAmountInput>().SetValue(2);
    Press({"BuildButton.ActionBuild"});
    AwaitText({"Relocation.BuildUpgradeWarning"});
    // Something in the queue is ready before the player answers.
    Get<PlanetModel>().BuildList = BuildList();
    EXPECT_EQ(Find<MaxAmountInput>().Value(), 1);
    Press({"Generic.Yes"});
    Await("the order", [this] {
        const auto& queues = Get<PlanetModel>().BuildList.Value();
        return queues && std::ranges::any_of(queues->All(), [](const BuildListEntry* entry) {
            return entry->IsUnitOrder() && entry->Amount == 2;
        });
    });
}

TEST_F(BuildingTest, ResearchBeginsWithTwoTaps) {
    Server.Visit([](practice::World& world) { world.Planets.Research.clear(); });
    Get<PlanetController>().UpdateBuildList();
    Open(Game_HomePlanet_Overview_Research);
    AwaitText({"BuildButton.ActionResearch"});
    Choose(kLaserTechnology);
    Await("its details", [this] {
        const auto shown = Get<TechnologyModel>().SelectedPlanetaryTechnology.Value();
        return shown && shown->Technology->Id == kLaserTechnology && shown->Upgrade;
    });
    // The button is pressed directly, as the menu has an entry of the same name.
    Find<BuildButton>().Click();
    Await("the order", [this] {
        const auto& queues = Get<PlanetModel>().BuildList.Value();
        return queues && std::ranges::any_of(queues->Research, [](const BuildListEntry& entry) {
            return entry.Technology->Id == kLaserTechnology;
        });
    });
}

TEST_F(BuildingTest, OnlyPlanetsDoResearch) {
    Open(Game_HomePlanet_Overview_Research);
    const std::int64_t planet = Get<PlanetModel>().CurrentSpaceObjectId();
    const auto places = Get<PlayerModel>().SpaceObjects().Value();
    Get<PlanetController>().ChangeToPlanet(
        std::ranges::find(places, SpaceObjectType::Moon, &Player::SpaceObject::Type)->Id);
    AwaitText({"BuildMenu.Empty.Title"});
    EXPECT_FALSE(Find<ResourceConstructionPanel>().property("hasFailed").toBool());
    Get<PlanetController>().ChangeToPlanet(planet);
    Await("its research", [&] {
        const auto shown = Get<TechnologyModel>().SelectedPlanetaryTechnology.Value();
        return shown && shown->PlanetId == planet && !Sees({"BuildMenu.Empty.Title"});
    });
}

TEST_F(BuildingTest, WhatStopsAMoveIsAskedAboutAlsoOnTheMoon) {
    const std::int64_t moon = Get<PlayerModel>().GetSpaceObject(1)->GetMoonId();
    Server.Visit([moon](practice::World& world) { world.Planets.Find(moon).Fields += 10; });
    BeginMove();
    Get<PlanetController>().ChangeToPlanet(moon);
    Open(Game_HomePlanet_Overview_FacilityConstruction);
    Await("its button", [&] {
        const auto shown = Get<TechnologyModel>().SelectedPlanetaryTechnology.Value();
        return shown && shown->PlanetId == moon && Find<BuildButton>().IsInteractable();
    });
    Find<BuildButton>().Click();
    AwaitText({"Relocation.BuildUpgradeWarning"});
}

TEST_F(BuildingTest, TheButtonIsFreeAgainHoweverItsOrderEnds) {
    Open(Game_HomePlanet_Overview_ResourceConstruction);
    AwaitText({"BuildListDetail.Level", {std::int64_t{24}}});
    Choose(kCrystalMine);
    AwaitText({"BuildButton.ActionUpgrade"});
    const practice::Disturbance ends[] = {
        {.Status = 409, .ErrorTypes = {"QUEUE_FULL"}}, {.Status = 201, .Body = "?"}, {.Cut = true}};
    StrictLog::Expect("an answer could not be read");
    for (practice::Disturbance end : ends) {
        end.Method = "POST";
        end.Path = "player/me/spaceObject/current/buildLists";
        Server.Disturb(end);
        Press({"BuildButton.ActionUpgrade"});
        EXPECT_TRUE(Find<BuildButton>().IsBusy());
        // The button is free only when the details of the next level are there, too.
        Await("the button", [this] { return Find<BuildButton>().IsInteractable(); });
    }
}

TEST_F(BuildingTest, ABuildingIsTornDownOnceAskedFor) {
    Open(Game_HomePlanet_Overview_FacilityConstruction);
    AwaitText({"BuildListDetail.Level", {std::int64_t{10}}});
    const auto isAsked = [this] { return Get<ModalFactory>().IsAnyOfTypeShown<DemolishBuildingModal>(); };
    for (const bool isRefused : {true, false}) {
        Await("the details", [this] {
            const auto shown = Get<TechnologyModel>().SelectedPlanetaryTechnology.Value();
            return shown && shown->CanDemolish();
        });
        Get<ConstructionManager>().ShowDemolishBuildingDialog(
            *Get<TechnologyModel>().SelectedPlanetaryTechnology.Value());
        // Resources that come in or are spent meanwhile change the answers.
        for (const std::int64_t stock : {0, 1'000'000'000}) {
            Get<ResourcesModel>().SetResources(
                std::vector<ResourceAmount>{{ResourceType::Metal, stock}, {ResourceType::Crystal, stock}});
            AwaitText({stock == 0 ? "Generic.Close" : "DemolishBuildingModal.Yes"});
        }
        if (isRefused) {
            Server.Disturb({.Method = "POST", .Status = 409, .ErrorTypes = {"BUILDING_IS_BUSY"}});
        }
        Press({"DemolishBuildingModal.Yes"});
        Await("the end of the question", [&] { return !isAsked(); });
    }
    Await("the order", [this] {
        return std::ranges::any_of(Get<PlanetModel>().Construction().Value(),
            [](const BuildListEntry& entry) { return entry.Mode == BuildMode::Demolish; });
    });
}

TEST_F(BuildingTest, ARefusalSaysWhy) {
    constexpr std::int64_t kSilo = 44;
    Result(Get<PlanetController>().GetCurrentSpaceObjectTechnology(kSilo));
    Get<ConstructionManager>().ShowDemolishBuildingDialog(*Get<TechnologyModel>().GetPlanetaryTechnology(kSilo));
    AwaitText({"NotDemolishableMissileSiloOccupied"});
}

TEST_F(BuildingTest, EveryQueueLeadsToItsPage) {
    Open(Game_HomePlanet_Overview_Defenses);
    QQuickItem* overview = MakeView("BuildListOverview", *Find<ResourceConstructionPanel>().parentItem());
    const std::string plasma = Get<TechnologyModel>().GetStaticTechnology(122)->Name;
    Await("the queues", [&] { return Screen::IsInSight(Client->Window(), QString::fromStdString(plasma)); });
    Screen::Draw(Client->Window(), "queues");
    EXPECT_EQ(TransformExtensions::GetComponentsInRealChildren<ProgressBubble>(*overview).size(), 6);
    Screen::Click(Client->Window(), QString::fromStdString(plasma));
    overview->setVisible(false);
    AwaitText({"BuildButton.ActionInstantFinish"});
    EXPECT_EQ(Get<TechnologyModel>().CurrentBuildPage.Value(), BuildPage::Research);
}

TEST_F(BuildingTest, BackClosesFirstWhatStandsOpen) {
    // The clock is held, so that nothing is asked again because a busy machine is slow.
    OpenWithHeldClock();
    EnterGame();
    Sent();
    Open(Game_HomePlanet_Overview_Shipyard);
    AwaitText({"LOCA_TECHINFO_ATTACKPOWER"});
    EXPECT_EQ(std::ranges::count_if(Sent(), [](const std::string& line) { return line.ends_with("/bonuses"); }), 1);
    const auto stepBack = [this] { QTest::keyClick(&Client->Window(), Qt::Key_Escape); };
    Press({"LOCA_TECHINFO_ATTACKPOWER"});
    EXPECT_TRUE(Sees({"UnitStats.Base"}));
    stepBack();
    EXPECT_FALSE(Sees({"UnitStats.Base"}));
    Find<TotalBuildTimeDisplay>().ToggleBuildQueuePopover();
    stepBack();
    EXPECT_TRUE(Find<TotalBuildTimeDisplay>().CanNavigateBack());
    EXPECT_EQ(Get<TechnologyModel>().CurrentBuildPage.Value(), BuildPage::Shipyard);
    EXPECT_TRUE(Sees({"LOCA_TECHINFO_ATTACKPOWER"}));

    // The sheet with the fleets covers the screen for a moment. Everything is still there behind it.
    auto& frame = Get<GameScenePanelControl>();
    for (const double position : {0.47, 1.0}) {
        frame.ToggleSheet();
        Await("the sheet", [&] { return std::abs(frame.property("sheetPosition").toDouble() - position) < 0.01; });
    }
    EXPECT_TRUE(Sees({"LOCA_TECHINFO_ATTACKPOWER"}));
}

TEST_F(BuildingTest, TheValuesOfAUnitDoNotWaitForItsPriceAndFollowFinishedResearch) {
    const int held = Server.Disturb({.Path = "player/me/spaceObject/{}/technology/{}", .Times = 99, .Hold = true});
    Open(Game_HomePlanet_Overview_Shipyard);
    AwaitText({"LOCA_TECHINFO_ATTACKPOWER"});
    Server.Release(held);
    AwaitText({"BuildButton.ActionBuild"});
    StopRefreshing();
    AwaitAnswers();
    Server.Disturb({.Path = "player/me/spaceObject/current/technology/{}/bonuses",
        .Body = R"({"attackStrength": {"value": 777}})"});
    auto& shown = Get<TechnologyModel>().SelectedPlanetaryTechnology;
    PlanetTechnology mine = *shown.Value();
    ++mine.Amount;
    shown = std::make_shared<const PlanetTechnology>(std::move(mine));
    AwaitWord("777");
}

TEST_F(BuildingTest, AnOrderIsHastenedAndCalledOff) {
    Press({"BottomPanel.Resources"});
    AwaitText({"BuildButton.ActionInstantFinish"});
    Press({"BuildButton.ActionInstantFinish"});
    const std::int64_t price = Get<PlanetModel>().Construction()->front().Accelerate->DarkMatterCost;
    Press({"Generic.Pay", {PriceInWords({ResourceType::DarkMatter, price})}});
    // The next order in the queue is under way then.
    AwaitText({"BuildListDetail.Level", {std::int64_t{25}}});
    Await("the end of the question", [this] { return !Get<ModalFactory>().IsAnyOfTypeShown<GenericYesNoModal>(); });
    EXPECT_EQ(Get<PlanetModel>().Construction()->size(), 2);
    Get<ConstructionManager>().ShowCancelBuildListEntryDialog(
        *Get<TechnologyModel>().GetPlanetaryTechnology(4), BuildPage::Supplies);
    Press({"Generic.Yes"});
    Await("one order less", [this] { return Get<PlanetModel>().Construction()->size() == 1; });
}

TEST_F(BuildingTest, TheButtonBelongsToTheTechnologyThatIsShown) {
    Press({"BottomPanel.Resources"});
    AwaitText({"BuildListDetail.Level", {std::int64_t{24}}});
    const auto isFree = [this] { return Find<BuildButton>().IsInteractable(); };
    Choose(kCrystalMine);
    AwaitText({"BuildButton.ActionUpgrade"});
    Await("the details", isFree);
    // While the order is on its way the player looks at another mine, whose details take their time.
    Server.Disturb({.Path = "player/me/spaceObject/{}/technology/{}", .Delay = 150ms});
    Press({"BuildButton.ActionUpgrade"});
    Choose(3);
    Await("the order", [this] { return !Find<BuildButton>().IsBusy(); });
    const auto shown = [this] { return Get<TechnologyModel>().SelectedPlanetaryTechnology.Value(); };
    EXPECT_TRUE(!isFree() || shown()->Upgrade) << "nothing is known yet of what an order would build";
    Await("the details", [&] { return shown()->TechnologyId() == 3 && shown()->Upgrade && isFree(); });

    Get<PlanetModel>().IsSwitchingPlanets = true;
    Find<BuildButton>().SetBusy();
    Find<BuildButton>().ResetButton();
    EXPECT_FALSE(isFree()) << "an order would reach the wrong planet";
    Get<PlanetModel>().IsSwitchingPlanets = false;
}

TEST_F(BuildingTest, ThoseThatAnotherOneNeedsFirstStandOnlyThere) {
    constexpr std::int64_t kCargoShip = 202;
    constexpr std::int64_t kDeathstar = 214;
    Result(Get<PlanetController>().ChangeToPlanet(8));
    Open(Game_HomePlanet_Overview_Shipyard);
    AwaitText({"BuildButton.ActionBuild"});
    const int held = Server.Disturb({.Path = "player/me/spaceObject/{}/technology/{}", .Times = 9, .Hold = true});
    for (const auto& [ship, isLocked] : {std::pair(kDeathstar, true), std::pair(kCargoShip, false)}) {
        Choose(ship);
        EXPECT_EQ(Find<BuildMenuFooter>().property("isLocked").toBool(), isLocked) << ship;
        EXPECT_EQ(Sees({"BuildButton.ActionBuild"}), !isLocked) << ship;
    }
    EXPECT_TRUE(Find<BuildButton>().IsInteractable()) << "its price was there before";
    Server.Release(held);
}

TEST_F(BuildingTest, BesideWhatIsUnderWayStandsWhyNoMoreCanBeOrdered) {
    Press({"BottomPanel.Resources"});
    AwaitText({"BuildButton.ActionInstantFinish"});
    StopRefreshing();
    AwaitAnswers();
    auto& shown = Get<TechnologyModel>().SelectedPlanetaryTechnology;
    const std::pair<NotPossibleReason, const char*> cases[] = {
        {NotPossibleReason::MissingPrerequisites, "MissingPrerequisites"},
        {NotPossibleReason::TechnologyBusy, "BuildButton.ActionUpgrade"},
    };
    for (const auto& [reason, caption] : cases) {
        PlanetTechnology mine = *shown.Value();
        mine.Upgrade = BuildOption{.Costs = {{}}, .NotPossibleReasons = {{.Reason = reason}}};
        shown = std::make_shared<const PlanetTechnology>(std::move(mine));
        Press({caption});
        AwaitText({GetLocaKey(reason)});
    }
}

TEST_F(BuildingTest, TheYardOfOnePlanetIsNotThatOfTheNext) {
    Open(Game_HomePlanet_Overview_Shipyard);
    AwaitText({"BuildButton.ActionBuild"});
    Get<TechnologyModel>().SelectedShipyard = ShipyardType::MechaShipyard;
    Get<PlanetController>().ChangeToPlanet(6);
    Await("New Harbour", [this] {
        const auto shown = Get<TechnologyModel>().SelectedPlanetaryTechnology.Value();
        return shown && shown->PlanetId == 6 && shown->Build && Find<BuildButton>().IsInteractable();
    });
    for (const auto* tile :
        TransformExtensions::GetComponentsInRealChildren<ConstructionItem>(*Client->Window().contentItem())) {
        EXPECT_LT(tile->property("build").value<BuildFace>().Progress, 0) << "built on the planet before";
    }
    Press({"BuildButton.ActionBuild"});
    Await("the order", [this] { return !Get<PlanetModel>().Production()->empty(); });
}

TEST_F(BuildingTest, TheBookShowsWhatWasOpenedLast) {
    auto& technologies = Get<TechnologyModel>();
    const auto open = [&](std::int64_t id) {
        technologies.SelectedTechBookTechnology = technologies.GetStaticTechnology(id);
    };
    const auto cells = [this] {
        return TransformExtensions::GetComponentsInRealChildren<GridViewItem>(*Client->Window().contentItem()).size();
    };
    // The values of a ship that was left come late, the levels of a mine fail once.
    Server.Disturb({.Path = "player/me/spaceObject/current/technology/{}/bonuses", .Delay = 100ms});
    Server.Disturb({.Path = "player/me/spaceObject/current/technology/{}/levels", .Status = 500});
    open(204);
    Open(Game_HomePlanet_Technology_Detail);
    AwaitRequest("technology/204/bonuses");
    open(1);
    AwaitText({"Generic.Retry"});
    Press({"Generic.Retry"});
    AwaitText({"TechLevels.DiffPerLevel"});
    EXPECT_GT(cells(), 60U);
    EXPECT_FALSE(Sees({"TechDetails.RapidFire"}));

    open(207);
    AwaitText({"TechDetails.RapidFire"});
    Press({"TechDetails.Requirements"});
    Screen::Click(Client->Window(), QString::fromStdString(technologies.GetStaticTechnology(21)->Name));
    const Localizable way{"TechDetails.GoTo", {NameInText(technologies.GetStaticTechnology(21)->Name)}};
    AwaitText(way);
    Press(way);
    AwaitText({"BuildListDetail.Level", {std::int64_t{12}}});
    EXPECT_EQ(technologies.CurrentBuildPage.Value(), BuildPage::Facilities);
}

TEST_F(BuildingTest, TheBookLeadsOnlyToWhatIsBuiltHere) {
    constexpr std::int64_t kJumpGate = 43;
    const auto gate = Get<TechnologyModel>().GetStaticTechnology(kJumpGate);
    Get<TechnologyModel>().SelectedTechBookTechnology = gate;
    Open(Game_HomePlanet_Technology_Detail);
    const Localizable way{"TechDetails.GoTo", {NameInText(gate->Name)}};
    AwaitText(way);
    EXPECT_FALSE(Sees({"TechDetails.NoData"})) << "it has requirements to show";
    Press(way);
    AwaitText({"LOCA_BUILDLIST_MSG_LIST_PLANET"});
}

TEST_F(BuildingTest, WhatALinkHasChosenIsInSight) {
    constexpr std::int64_t kReaper = 218;
    const auto reaper = Get<TechnologyModel>().GetStaticTechnology(kReaper);
    Open(Game_HomePlanet_Overview_Shipyard);
    AwaitText({"BuildButton.ActionBuild"});
    Get<TechnologyModel>().SelectedTechBookTechnology = reaper;
    Open(Game_HomePlanet_Technology_Detail);
    const Localizable way{"TechDetails.GoTo", {NameInText(reaper->Name)}};
    AwaitText(way);
    Press(way);
    Await("its tile", [&] {
        const auto tiles = ShownBelow<ConstructionItem>(*Client->Window().contentItem());
        const auto tile = std::ranges::find(tiles, kReaper, &ConstructionItem::TechnologyId);
        const auto* strip = Find<BuildMenuFooter>().property("strip").value<BoundedScrollRect*>();
        return tile != tiles.end() && ScrollRectExtensions::IsItemVisible(*strip, **tile);
    });
}

TEST_F(BuildingTest, TheBookShowsNothingOfThePlanetBefore) {
    auto& technologies = Get<TechnologyModel>();
    technologies.SelectedTechBookTechnology = technologies.GetStaticTechnology(kMetalMine);
    Open(Game_HomePlanet_Technology_Detail);
    AwaitText({"TechLevels.DiffPerLevel"});
    const int held =
        Server.Disturb({.Path = "player/me/spaceObject/current/technology/{}/levels", .Times = 9, .Hold = true});
    Sent();
    Get<PlanetController>().ChangeToPlanet(6);
    AwaitRequest("technology/1/levels");
    EXPECT_FALSE(Sees({"TechLevels.DiffPerLevel"}));
    Server.Release(held);
    AwaitText({"TechLevels.DiffPerLevel"});
}

}  // namespace
}  // namespace zorna
