#include <QTest>

#include "api/staticdata/StaticData.h"
#include "core/enums/Officers.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/Units.h"
#include "core/enums/panels/FleetPanels.h"
#include "core/enums/panels/MerchantsPanels.h"
#include "core/enums/panels/PlayerPanels.h"
#include "core/enums/panels/ShopPanels.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Markup.h"
#include "core/time/ApplicationEvent.h"
#include "fleet/models/SendFleetViewModel.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/PlanetModel.h"
#include "player/controllers/PlayerController.h"
#include "player/models/CharacterClassModel.h"
#include "player/models/PlayerModel.h"
#include "player/records/ClassLock.h"
#include "shop/controllers/ShopController.h"
#include "shop/controllers/ShopResponses.h"
#include "shop/controllers/StoreController.h"
#include "shop/models/IPurse.h"
#include "shop/models/ItemModel.h"
#include "shop/models/OfficersModel.h"
#include "shop/screens/items/DescriptionBase.h"
#include "shop/screens/market/ResourceMarket.h"
#include "shop/screens/store/ConfirmPurchaseModal.h"
#include "shop/store/PlatformStoreAdapter.h"
#include "tests/ClientTest.h"
#include "tests/QuickFinger.h"
#include "tests/StrictLog.h"
#include "ui/cells/lists/FilterGroup.h"
#include "ui/cells/offers/ClassInformation.h"
#include "ui/cells/offers/PriceButton.h"
#include "ui/frame/header/GameHeader.h"
#include "ui/inputs/fields/SearchInputField.h"
#include "ui/kit/buttons/WaitableButton.h"
#include "ui/kit/countdown/CountdownTimer.h"
#include "ui/kit/tests/Finger.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/tests/Screen.h"
#include "ui/paging/PageSwiper.h"

namespace zorna {
namespace {

using testing::Contains;
using testing::ElementsAre;
using namespace std::chrono_literals;

struct PurchasesTest : ClientTest {
    PurchasesTest() {
        Start();
        EnterGame();
        StopRefreshing();
    }
    void GoTo(PanelEnum screen) { Get<IPanelControl>().GoTo(screen); }
    void SetDarkMatter(std::int64_t amount) {
        Server.Visit([&](practice::World& world) {
            world.Player.PayDarkMatter(world.Player.DarkMatter() - std::min(amount, world.Player.DarkMatter()));
            world.Player.FindDarkMatter(amount - world.Player.DarkMatter());
        });
    }
    /// Lets the player come back from the store with more.
    void TopUp(std::int64_t amount) {
        SetDarkMatter(amount);
        Result(Get<PlayerController>().UpdatePlayer());
    }
    std::vector<std::string> Writes() {
        auto sent = Sent();
        std::erase_if(sent, [](const std::string& line) { return line.starts_with("GET "); });
        return sent;
    }
    /// Waits for an offer until whatever slides or swipes has come to rest.
    void AwaitOffer(const Localizable& offer) {
        AwaitText(offer);
        const QRectF window({}, Client->Window().size());
        QRectF before;
        Await("the offer at rest", [&] {
            // A busy machine draws few pictures of a motion, so each look is at a new one.
            Screen::AwaitFrame(Client->Window());
            QRectF place;
            for (const auto* button : ShownBelow<PriceButton>(*Client->Window().contentItem())) {
                const QRectF at = button->mapRectToScene(button->boundingRect());
                place = window.contains(at) ? at : place;
            }
            return std::exchange(before, place) == place && !place.isEmpty();
        });
    }
    void Take(const Localizable& offer) {
        AwaitOffer(offer);
        Press(offer);
    }
    const Localizable m_more{"DMShop.Button.BuyDm"};
};

TEST_F(PurchasesTest, AClassIsBoughtByTaps) {
    GoTo(Game_HomePlanet_Overview_Class_Selection);
    AwaitText({"General.Deactivate"});
    auto& classes = Find<PageSwiper>();
    classes.MoveToPage(1);
    Await("the second class", [&] { return classes.GetNormalizedPosition().x() == 0.5; });
    const Localizable activate("ClassSelection.BuyButton.PayedText", {"5,000 DZ"});
    TopUp(400);
    AwaitOffer(activate);
    AwaitText({"General.Error.NotEnoughResources", {"Dide Zizara"}});
    TopUp(20'000);
    Writes();
    Take(activate);
    AwaitText({"Generic.Pay", {"5,000 DZ"}});
    Press({"Generic.Pay", {"5,000 DZ"}});
    AwaitText({"ClassInformation.ActivationSuccessfull"});
    EXPECT_THAT(Writes(), ElementsAre("PATCH player/me/characterClass"));
    EXPECT_EQ(Get<PlayerModel>().ClassType().Value(), PlayerClassTypes::General);
    EXPECT_EQ(classes.CurrentIndex(), 1) << "the player stays at the class that he has chosen";
    AwaitText({"General.Deactivate"});
}

TEST_F(PurchasesTest, AClassIsInTheNumbersOfResearchAndFleetsAtOnce) {
    constexpr std::int64_t kLaserTechnology = 120;
    const auto timeOfFlight = [this] {
        GoTo(Game_HomePlanet_SendFleet_ShipSelection);
        AwaitText({"FleetShipSelection.All"});
        auto& fleet = Get<SendFleetViewModel>();
        fleet.ToLocation = Coordinate{4, 221, 4};
        fleet.ShipsOnMission.Set(ShipTypes::LargeCargoShip, 5);
        Await("the way", [&] { return fleet.Speed.Value().has_value(); });
        return fleet.Speed.Value()->FlightDuration;
    };
    const std::int64_t flight = timeOfFlight();
    const std::int64_t study = TimeOfResearch(kLaserTechnology);
    GoTo(Game_HomePlanet_Overview_Class_Selection);
    AwaitText({"General.Deactivate"});
    auto& classes = Find<PageSwiper>();
    classes.MoveToPage(2);
    Await("the third class", [&] { return classes.GetNormalizedPosition().x() == 1; });
    // The player has an item that switches to this class.
    Take({"Shop.ButtonText.Activate"});
    AwaitText({"LOCA_CHARACTER_CLASS_NOTE_ACTIVATE_WITH_ITEM", {"Discoverer"}});
    Press({"Generic.Yes"});
    AwaitText({"ClassInformation.ActivationSuccessfull"});
    EXPECT_TRUE(Sees({"General.Deactivate"}));
    EXPECT_EQ(TimeOfResearch(kLaserTechnology), std::llround(0.75 * static_cast<double>(study)));
    EXPECT_GT(timeOfFlight(), flight) << "collectors have faster cargo ships";
}

TEST_F(PurchasesTest, AClassThatWasLockedMeanwhileSaysUntilWhen) {
    GoTo(Game_HomePlanet_Overview_Class_Selection);
    AwaitOffer({"General.Deactivate"});
    // The class is switched on another device
    Server.Visit([](practice::World& world) { world.Shop.ClassLockedUntil = world.Now() + 2h; });
    Press({"General.Deactivate"});
    AwaitText({"LOCA_CHARACTER_CLASS_NOTE_DEACTIVATE", {"Collector"}});
    Press({"Generic.Yes"});
    const auto lock = [this] { return FindClassLock(Get<CharacterClassModel>().ClassActivations.Value()->Success()); };
    Await("the lock", [&] { return lock() != nullptr; });
    AwaitText(TextOf(*lock()));
    EXPECT_FALSE(Sees({"LOCA_UNKNOWN_ERROR"}));
}

TEST_F(PurchasesTest, NoOtherClassIsPutDownThanTheOneThatIsNamed) {
    GoTo(Game_HomePlanet_Overview_Class_Selection);
    AwaitOffer({"General.Deactivate"});
    // The player has bought another one on another device.
    Server.Visit([](practice::World& world) { world.Player.Record["classId"] = 2; });
    Press({"General.Deactivate"});
    AwaitText({"LOCA_CHARACTER_CLASS_NOTE_DEACTIVATE", {"Collector"}});
    Press({"Generic.Yes"});
    AwaitText({"Error.BuildList.PriceChanged"});
    Server.Visit([](practice::World& world) { EXPECT_EQ(world.Player.Record["classId"], 2); });
}

TEST_F(PurchasesTest, TheStoreLeadsToTheItemShopWhichLeadsNotBackIntoIt) {
    SetDarkMatter(4000);
    Result(Get<PlayerController>().UpdatePlayer());
    GoTo(Game_HomePlanet_Overview_DarkMatterShop);
    Tap("Metal drill (legendary)");
    Take(m_more);
    AwaitText({"BottomPanel.DarkMatter"});
    TopUp(20'000);
    StandStill();
    Press({"Generic.Close"});
    // The item's sheet from before is still sliding out of sight, and has its name, too.
    AwaitText({"Shop.TopDeals"});
    Find<DescriptionBase>().Show("metal-50");
    AwaitOffer({"Shop.ButtonText.WithAmount", {"Buy", "1"}});
    TapNamed("Amount.More");
    const Localizable two("Shop.ButtonText.WithAmount", {"Buy", "2"});
    Writes();
    Take(two);
    AwaitText({"Shop.Buy.Success", {"Metal drill (legendary)"}});
    EXPECT_THAT(Writes(), ElementsAre("POST player/me/shop/item/metal-50/buy"));
    Server.Visit([](practice::World& world) {
        EXPECT_EQ(world.Shop.Inventory["metal-50"], 2);
        EXPECT_EQ(world.Player.DarkMatter(), 10'000);
    });
    Find<DescriptionBase>().Hide();
    Get<IPanelControl>().GoBack();
    EXPECT_TRUE(Get<IPanelControl>().CurrentSubPanelType()->Contains(PanelEnum::Game_HomePlanet_Overview_HomeWorld));
}

TEST_F(PurchasesTest, WhatAnItemCostsIsMissingOnlyUntilThePlayerHasIt) {
    TopUp(4000);
    GoTo(Game_HomePlanet_Overview_DarkMatterShop);
    Tap("Metal drill (legendary)");
    const Localizable missing("LOCA_BUILDLIST_MSG_LIST_RESOURCES");
    AwaitText(missing);
    TopUp(20'000);
    AwaitOffer({"Shop.ButtonText.WithAmount", {"Buy", "1"}});
    EXPECT_FALSE(Sees(missing));

    // Who types more than he can pay for corrects it in the same field.
    const auto& many = Find<NumberSelector>();
    QTest::mouseClick(&Client->Window(), Qt::LeftButton, {}, many.mapToScene(many.boundingRect().center()).toPoint());
    Screen::Type(Client->Window(), "5");
    AwaitText(m_more);
    QTest::keyClick(&Client->Window(), Qt::Key_Backspace);
    Screen::Type(Client->Window(), "2");
    AwaitText({"Shop.ButtonText.WithAmount", {"Buy", "2"}});
}

TEST_F(PurchasesTest, AnItemIsUsedOnlyWhereItsSheetWasOpened) {
    GoTo(Game_HomePlanet_Overview_DarkMatterShop);
    Tap("Metal drill (legendary)");
    const auto& sheet = Find<DescriptionBase>();
    ASSERT_TRUE(sheet.IsVisible());
    AwaitAnswers();
    Sent();
    // Another device goes to a moon.
    Server.Visit([](practice::World& world) { world.Player.Record["currentSpaceObjectId"] = 2; });
    Result(Get<PlanetController>().UpdateCurrentPlanet());
    EXPECT_FALSE(sheet.IsVisible());
    AwaitRequest("GET player/me/shop/items");
}

TEST_F(PurchasesTest, TheShopsMenuTakesATapWhileThePlanetIsReadAgain) {
    GoTo(Game_HomePlanet_Overview_DarkMatterShop);
    AwaitText({"Shop.TopDeals"});
    const auto* menu = Find<GameHeader>().property("leftButton").value<ButtonSimple*>();
    const QPoint place = menu->mapToScene(menu->boundingRect().center()).toPoint();
    QTest::mousePress(&Client->Window(), Qt::LeftButton, {}, place);
    Server.Visit([](practice::World& world) { world.CurrentPlanet().Stock["metal"] += 1000; });
    Result(Get<PlanetController>().UpdateCurrentPlanet());
    QTest::mouseRelease(&Client->Window(), Qt::LeftButton, {}, place);
    AwaitText({"PlanetOverview.SideBar.Buddies"});
}

TEST_F(PurchasesTest, WhatIsBoughtSaysSoAndTakesNoTapForAMoment) {
    Server.Visit([](practice::World& world) { world.Player.FindDarkMatter(100'000); });
    OpenInStillTime();
    QuickFinger(*this, Time).Enter();
    GoTo(Game_HomePlanet_Overview_DarkMatterShop);
    AwaitWord("Metal drill (legendary)");
    Time.Advance(1s);
    Tap("Metal drill (legendary)");
    AwaitOffer({"Shop.ButtonText.WithAmount", {"Buy", "1"}});
    const auto find = [this]() -> const WaitableButton& {
        for (const auto* button : ShownBelow<PriceButton>(*Client->Window().contentItem())) {
            if (button->Offer().Price) {
                return *button->property("button").value<WaitableButton*>();
            }
        }
        throw std::runtime_error("nothing is for sale");
    };
    const std::pair<Milliseconds, std::size_t> taps[] = {
        {1s, 1}, {150ms, 0}, {450ms, 0}, {500ms, 1}, {600ms, 0}, {300ms, 0}, {1s, 1}};
    for (const auto& [pause, bought] : taps) {
        Time.Advance(pause);
        Writes();
        zorna::Tap(find());
        bool saysSo = false;
        Await("the answer", [&] {
            saysSo = Sees({"Shop.Bought"});
            return !find().IsBusy();
        });
        EXPECT_EQ(Writes().size(), bought);
        EXPECT_TRUE(saysSo || bought == 0);
    }
    Time.Advance(1s);
    EXPECT_FALSE(Sees({"Shop.Bought"}));

    // A player who is not sure whether his tap has counted taps once more, just when the answer comes.
    const auto awaitEnd = [&] { Await("the end", [&] { return !find().IsBusy(); }); };
    for (const bool looksAround : {false, true}) {
        Writes();
        const int held = Server.Disturb({.Method = "POST", .Hold = true});
        zorna::Tap(find());
        AwaitRequest("/buy");
        // He has also closed the sheet and opened it again, and another one of the same price between.
        for (const char* item : {looksAround ? "crystal-50" : "metal-50", "metal-50"}) {
            Find<DescriptionBase>().Hide();
            Find<DescriptionBase>().Show(item);
        }
        Time.Advance(3s);
        Server.Release(held);
        awaitEnd();
        EXPECT_EQ(Sees({"Shop.Bought"}), !looksAround);
        Time.Advance(100ms);
        zorna::Tap(find());
        awaitEnd();
        EXPECT_EQ(Writes().size(), 1);
        Time.Advance(3s);
    }
}

TEST_F(PurchasesTest, ATapRightAfterTheAnswerDoesNotUseUpAnotherItem) {
    OpenInStillTime();
    QuickFinger(*this, Time).Enter();
    GoTo(Game_HomePlanet_Overview_Inventory);
    AwaitWord("Metal drill (precious)");
    Time.Advance(1s);
    Tap("Metal drill (precious)");
    AwaitOffer({"Shop.ButtonText.WithAmount", {"Activate", "1"}});
    Time.Advance(1s);
    const auto* use = Find<DescriptionBase>().property("mainButton").value<PriceButton*>();
    const auto& button = *use->property("button").value<WaitableButton*>();
    const int held = Server.Disturb({.Path = "player/me/inventory/item/{}/activate", .Hold = true});
    zorna::Tap(button);
    Time.Advance(1s);
    Server.Release(held);
    AwaitText({"Shop.ButtonText.WithAmount", {"Extend", "1"}});
    Await("the answer", [&] { return !button.IsBusy(); });
    zorna::Tap(button);
    EXPECT_FALSE(button.IsBusy());
}

TEST_F(PurchasesTest, WhoHasLessThanHeSeesIsLedToTheStore) {
    GoTo(Game_HomePlanet_Overview_DarkMatterShop);
    Tap("Metal drill (legendary)");
    AwaitOffer({"Shop.ButtonText.WithAmount", {"Buy", "1"}});
    // The player has spent it on another device
    SetDarkMatter(100);
    Press({"Shop.ButtonText.WithAmount", {"Buy", "1"}});
    AwaitText(m_more);
    EXPECT_FALSE(Sees({"Shop.ButtonText.WithAmount", {"Buy", "1"}}));
}

TEST_F(PurchasesTest, APurchaseGoesOnWhenItsScreenIsLeft) {
    GoTo(Game_HomePlanet_Overview_DarkMatterShop);
    Tap("Metal drill (precious)");
    const Localizable use("Shop.ButtonText.WithAmount", {"Activate", "1"});
    Writes();
    const int held = Server.Disturb({.Path = "player/me/inventory/item/{}/activate", .Hold = true});
    Take(use);
    AwaitRequest("POST player/me/inventory/item/metal-30/activate");
    // The sheet is opened anew meanwhile: both buttons know that the order is under way.
    Find<DescriptionBase>().Hide();
    Find<DescriptionBase>().Show("metal-30");
    for (const char* button : {"mainButton", "secondButton"}) {
        EXPECT_TRUE(Find<DescriptionBase>().property(button).value<PriceButton*>()->IsBusy()) << button;
    }
    GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
    Server.Release(held);
    AwaitText({"Shop.Activate.Success", {"Metal drill (precious)"}});
    EXPECT_FALSE(Get<PlanetModel>().Buffs()->empty());
}

TEST_F(PurchasesTest, WhoIsShortOfMoneyForAnOfficerBuysItAndHiresHim) {
    SetDarkMatter(400);
    GoTo(Game_HomePlanet_Overview_Officers);
    Tap("Technocrat");
    // The client still believes that there is enough.
    Take({"Shop.Hire.OneWeek"});
    AwaitText({"Shop.Modal.NotEnoughDmText"});
    Press(m_more);
    Tap("29,000 DZ");
    AwaitText({"legal_key", {"Google"}});
    Find<ConfirmPurchaseModal>().property("acceptButton").value<Pressable*>()->Click();
    AwaitText({"Shop.PurchaseSuccessful"});
    Press({"Generic.Continue"});
    AwaitText({"Shop.TopDeals"});
    Get<IPanelControl>().GoBack();
    Tap("Technocrat");
    Writes();
    Take({"Shop.Hire.OneWeek"});
    AwaitWord("Technocrat is on duty");
    EXPECT_THAT(Writes(), Contains("POST player/me/shop/officer/6/buy").Times(1));
    EXPECT_TRUE(Get<OfficersModel>().IsOnDuty(StaticOfficerType::Technocrat));
    Server.Visit([](practice::World& world) { EXPECT_EQ(world.Player.DarkMatter(), 28'400); });
}

TEST_F(PurchasesTest, TheOfficerWhoIsTappedIsHiredWhileTheOffersCanHardlyBeRead) {
    GoTo(Game_HomePlanet_Overview_Officers);
    AwaitWord("Geologist");
    AwaitAnswers();
    // They are read now, again before the player pays, and once more when he has paid.
    for (const int status : {500, 0, 500}) {
        Server.Disturb({.Path = "player/me/shop/officers", .Status = status});
    }
    EXPECT_FALSE(Result(Get<ShopController>().UpdateOfficerOffers()).IsSuccess());
    Tap("Geologist");
    Take({"Shop.Hire.OneWeek"});
    AwaitWord("Geologist is on duty");
    const Officer hired = Get<OfficersModel>().Officers()->back();
    EXPECT_EQ(hired.Type, StaticOfficerType::Geologist);
    AwaitText({"Shop.Text.Active", {ToShortDateStringWithCulture(hired.Expires)}});
}

TEST_F(PurchasesTest, WhoBuysNothingInTheStoreIsLeftInPeace) {
    GoTo(Game_HomePlanet_Overview_DarkMatterStore);
    const Localizable question("legal_key", {"Google"});
    for (const bool isAnswered : {true, false}) {
        Tap("10,000 DZ");
        AwaitText(question);
        if (isAnswered) {
            Press({"DMStore.NotNow"});
        } else {
            Get<IPanelControl>().GoBack();
        }
        Await("the end of the question", [&] { return !Sees(question); });
    }
    Server.Disturb({.Method = "POST", .Path = "purchases", .Status = 409, .ErrorTypes = {"PaymentDeclined"}});
    Tap("78,000 DZ");
    AwaitText(question);
    Find<ConfirmPurchaseModal>().property("acceptButton").value<Pressable*>()->Click();
    AwaitText({"DMStore.PurchaseFailed.PaymentDeclined"});
    Server.Visit([](practice::World& world) { EXPECT_TRUE(world.Store.Sold.empty()); });
}

TEST_F(PurchasesTest, MoneyIsSpentOnlyOnWhatWasShown) {
    GoTo(Game_HomePlanet_Overview_DarkMatterStore);
    const auto accept = [this](const char* product) {
        Tap(product);
        AwaitText({"legal_key", {"Google"}});
        Find<ConfirmPurchaseModal>().property("acceptButton").value<Pressable*>()->Click();
    };
    AwaitWord("78,000 DZ");
    Server.Disturb({.Path = "player/me/store/products", .Status = 409});
    accept("78,000 DZ");
    AwaitText({"LOCA_UNKNOWN_ERROR"});
    // Most screens stay silent after this failure, but the store tells of it.
    Server.Disturb({.Path = "player/me/store/products", .Status = 500, .ErrorTypes = {"INTERNAL_SERVER_ERROR"}});
    accept("78,000 DZ");
    AwaitText({"DMStore.Unknown"});
    // The player decides for too long.
    Server.Visit([](practice::World& world) { world.Store.IsHappyHour = false; });
    accept("78,000 DZ");
    AwaitText({"Error.BuildList.PriceChanged"});
    Server.Visit([](practice::World& world) { EXPECT_TRUE(world.Store.Sold.empty()); });
    accept("65,000 DZ");
    AwaitText({"Shop.PurchaseSuccessful"});
    Server.Visit([](practice::World& world) { EXPECT_EQ(world.Player.DarkMatter(), 8150 + 65'000); });
}

TEST_F(PurchasesTest, WhatWasPaidLastTimeIsThankedForWhereItHasGone) {
    GoTo(Game_HomePlanet_Overview_DarkMatterStore);
    AwaitWord("10,000 DZ");
    std::string other;
    Server.Visit([&](practice::World& world) {
        const practice::LobbyAccount& account = world.Lobby.FindByEmail("nova@example.org")->Accounts.at(1);
        const auto server = std::ranges::find(world.Lobby.Servers, account.Server, &practice::LobbyServer::Key);
        world.Store.Sold["late"] = {.Token = "late", .Product = "dz.10000", .Account = account.Id};
        other = world.Player.Name() + " (" + server->Name + ")";
    });
    Result(Get<PlatformStoreAdapter>().UpdateProducts({"dz.10000"}));
    AwaitText({"Shop.PurchaseSuccessful"});
    EXPECT_TRUE(Sees({"DMStore.PurchaseSuccess.Elsewhere", {"10,000 Dide Zizara", NameInText(other)}}));
}

TEST_F(PurchasesTest, WhatIsPaidButNotCreditedIsNotLost) {
    GoTo(Game_HomePlanet_Overview_DarkMatterStore);
    Server.Disturb({.Path = "account/{}/payments", .Status = 503});
    Tap("10,000 DZ");
    AwaitText({"legal_key", {"Google"}});
    Find<ConfirmPurchaseModal>().property("acceptButton").value<Pressable*>()->Click();
    AwaitText({"Shop.PurchasePending"});
    EXPECT_TRUE(Sees({"DMStore.PurchaseFailed.DeliverInAppPaymentFailed"}));
    Press({"Generic.Continue"});
    // The lobby decides that it will never credit this purchase.
    Server.Disturb({.Path = "account/{}/payments", .Status = 404, .ErrorTypes = {"RECEIPT_INVALID"}});
    Result(Get<StoreController>().UpdatePurchasables());
    AwaitText({"Shop.PurchaseNotCredited"});
    EXPECT_TRUE(Sees({"DMStore.PurchaseFailed.NotCredited"}));
    EXPECT_TRUE(Sees({"Support.Contact"}));
}

TEST_F(PurchasesTest, APriceThatHasChangedIsNotPaidUnasked) {
    GoTo(Game_HomePlanet_Overview_Resource_Merchant);
    AwaitOffer({"Merchant.BuyAll"});
    const auto& market = Find<ResourceMarket>();
    const auto price = [&] { return market.property("bulkButton").value<PriceButton*>()->Offer().Price->Amount; };
    const std::int64_t shown = price();
    std::int64_t money = 0;
    Server.Visit([&](practice::World& world) {
        world.Shop.PackagePrices = 2;
        money = world.Player.DarkMatter();
    });
    Press({"Merchant.BuyAll"});
    AwaitText({"Error.ResourceShop.GamePlayError.ResourcePackageInvalidDisplayCosts"});
    Await("the new price", [&] { return price() > shown; });
    Server.Visit([&](practice::World& world) { EXPECT_EQ(world.Player.DarkMatter(), money); });
    const std::int64_t paid = price();
    Press({"Merchant.BuyAll"});
    AwaitText({"Merchant.BuySuccessful"});
    Server.Visit([&](practice::World& world) {
        EXPECT_EQ(world.Player.DarkMatter(), money - paid);
        // Another device goes to a moon, which has storages of its own.
        world.Player.Record["currentSpaceObjectId"] = 2;
    });
    AwaitAnswers();
    Sent();
    Result(Get<PlayerController>().UpdatePlayer());
    AwaitRequest("GET player/me/shop/resource/packages");
}

TEST_F(PurchasesTest, AClassThatIsNoLongerFreeIsNotPaidUnasked) {
    std::int64_t money = 0;
    Server.Visit([&](practice::World& world) {
        world.Shop.FreeClasses = 1;
        world.Shop.Inventory.clear();
        money = world.Player.DarkMatter();
    });
    GoTo(Game_HomePlanet_Overview_Class_Selection);
    AwaitText({"General.Deactivate"});
    auto& classes = Find<PageSwiper>();
    classes.MoveToPage(2);
    Await("the third class", [&] { return classes.GetNormalizedPosition().x() == 1; });
    AwaitOffer({"Shop.ButtonText.Activate"});
    // The free change of class was taken on another device
    Server.Visit([](practice::World& world) { world.Shop.FreeClasses = 0; });
    Press({"Shop.ButtonText.Activate"});
    AwaitText({"Error.BuildList.PriceChanged"});
    AwaitText({"ClassSelection.BuyButton.PayedText", {"5,000 DZ"}});
    Server.Visit([&](practice::World& world) { EXPECT_EQ(world.Player.DarkMatter(), money); });
}

TEST_F(PurchasesTest, AnItemIsFoundBoughtAndUsed) {
    GoTo(Game_HomePlanet_Overview_DarkMatterShop);
    AwaitText({"Shop.TopDeals"});
    AwaitWord("Metal drill (plain)");
    // The category of the last visit is not what the player looks for now.
    Find<FilterGroup>().Choose(std::string(ShopItem::InventoryId));
    GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
    GoTo(Game_HomePlanet_Overview_DarkMatterShop);
    EXPECT_EQ(Find<FilterGroup>().Chosen().Value(), "");
    Find<SearchInputField>().Select();
    Screen::Type(Client->Window(), "SAW (PL");
    Await("the one that is called so", [&] { return !Sees({"Shop.TopDeals"}); });
    Tap("Crystal saw (plain)");
    AwaitOffer({"Shop.ButtonText.WithAmount", {"Buy", "1"}});
    TapNamed("Amount.More");
    TapNamed("Amount.More");
    Take({"Shop.ButtonText.WithAmount", {"Buy", "3"}});
    AwaitText({"Shop.Buy.Success", {"Crystal saw (plain)"}});

    GoTo(Game_HomePlanet_Overview_Inventory);
    Tap("Crystal saw (plain)");
    Take({"Shop.ButtonText.WithAmount", {"Activate", "1"}});
    AwaitText({"Shop.Activate.Success", {"Crystal saw (plain)"}});
    EXPECT_EQ(GetById(Get<ItemModel>().InventoryItems().Value(), "crystal-10")->InventoryAmount, 2);
}

TEST_F(ClientTest, AnItemWorksUntilItsTimeIsOverAndIsGoneThen) {
    OpenInStillTime();
    EnterGame();
    StopRefreshing();
    Get<IPanelControl>().GoTo(Game_HomePlanet_Overview_Inventory);
    Result(Get<PlayerController>().UpdateInventoryItems());
    Result(Get<ShopController>().UseItem(*GetById(Get<ItemModel>().InventoryItems().Value(), "metal-30")));
    Server.Visit([](practice::World& world) { world.CurrentPlanet().Buffs.front().End = world.Now() + 90s; });
    Result(Get<PlanetController>().UpdateCurrentPlanet());
    AwaitWord("1m 30s");
    PassTime(60s);
    AwaitWord("30s");
    AwaitAnswers();
    Sent();
    PassTime(31s);
    Await("its end", [this] { return ShownBelow<CountdownTimer>(*Client->Window().contentItem()).empty(); });
    AwaitAnswers();
    EXPECT_THAT(Sent(), testing::UnorderedElementsAre("GET player/me/spaceObject/current", "GET player/me"));
}

TEST_F(PurchasesTest, AnItemThatIsNewOnTheServerComesIntoTheOpenShop) {
    const auto isOffered = [this] { return GetById(Get<ItemModel>().ShopItems().Value(), "metal-50") != nullptr; };
    auto known = Get<StaticData>().Items.Value();
    std::erase_if(known, [](const auto& item) { return item->Id == "metal-50"; });
    Get<StaticData>().Items = known;
    StrictLog::Expect("an id names no record");
    GoTo(Game_HomePlanet_Overview_DarkMatterShop);
    Await("the shop", [this] { return !Get<ItemModel>().ShopItems()->empty(); });
    EXPECT_FALSE(isOffered());

    Server.Visit([](practice::World& world) { world.System.StaticDataHash = "practice-2"; });
    auto& device = Client->Services().Get<ApplicationEvent>();
    device.SetFocus(false);
    device.SetFocus(true);
    Await("the new item", isOffered);
}

}  // namespace
}  // namespace zorna
