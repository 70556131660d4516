#include "core/enums/panels/MerchantsPanels.h"
#include "core/enums/panels/ShopPanels.h"
#include "core/localization/ILocalizationProvider.h"
#include "events/models/EventsModel.h"
#include "merchants/controllers/MerchantController.h"
#include "merchants/models/ExchangeMerchantViewModel.h"
#include "merchants/models/MerchantModel.h"
#include "merchants/screens/exchange/ResourceTradeEntry.h"
#include "merchants/screens/freight/ImportExportTradeEntry.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/ResourcesModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "shop/controllers/ShopController.h"
#include "shop/controllers/ShopResponses.h"
#include "shop/screens/market/SingleResourceEntry.h"
#include "tests/SlowServer.h"
#include "ui/cells/numbers/PlanetTechnologyItemType.h"
#include "ui/cells/offers/PriceButton.h"
#include "ui/choices/dropdowns/DataDropdown.h"
#include "ui/frame/panels/GameScenePanelControl.h"
#include "ui/inputs/amounts/AmountInput.h"
#include "ui/kit/buttons/WaitableButton.h"
#include "ui/kit/tests/Finger.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

using practice::World;
using testing::ElementsAre;
using Stock = std::map<std::string, double>;

struct MerchantsTest : SlowServer {
    /// Opens a merchant's screen. Nothing grows on the planet meanwhile.
    void Visit(PanelEnum merchant, const std::function<void(World&)>& prepare = {}) {
        if (!Client) {
            OpenInStillTime();
            EnterGame();
            StopRefreshing();
        }
        Server.Visit([&](World& world) {
            if (prepare) {
                prepare(world);
            }
        });
        Get<IPanelControl>().GoTo(merchant);
    }
    void ShowExchange() {
        AwaitText({"Merchant.Resources.Exchange"});
        Press({"Merchant.Resources.Exchange"});
    }
    Stock StockOf(std::int64_t planet = 1) {
        Stock stock;
        Server.Visit([&](World& world) { stock = world.Planets.Find(planet).Stock; });
        return stock;
    }
    template <class Row>
    Row& RowOf(const std::string& resource) {
        for (Row* row : ShownBelow<Row>(*Client->Window().contentItem())) {
            if (row->property("resource").toString().toStdString() == resource) {
                return *row;
            }
        }
        throw std::runtime_error("no row for " + resource);
    }
    template <class Row>
    void Enter(const std::string& resource, const char* amount) {
        RowOf<Row>(resource).property("input").template value<AmountInput*>()->TextValue().Field()->Activate();
        Screen::Type(Client->Window(), amount);
    }
    bool CanPress(const Localizable& button) {
        const auto text = QString::fromStdString(ILocalizationProvider::Current().Localize(button));
        for (const auto* each : ShownBelow<WaitableButton>(*Client->Window().contentItem())) {
            if (each->property("text") == text) {
                return each->IsInteractable() && !each->IsBusy();
            }
        }
        return false;
    }
    void PressOnceReady(const Localizable& button) {
        Await(button.Key, [&] { return CanPress(button); });
        Press(button);
    }
};

TEST_F(MerchantsTest, AnAmountToBuyStaysAsItWasTyped) {
    Visit(Game_HomePlanet_Overview_Resource_Merchant,
        [](World& world) { world.Planets.Find(1).Stock = {{"metal", 0}, {"crystal", 0}, {"deuterium", 0}}; });
    AwaitText({"Merchant.BuyAll"});
    Enter<SingleResourceEntry>("metal", "10000");
    const auto wanted = [this] { return RowOf<SingleResourceEntry>("metal").Wanted().Amount; };
    EXPECT_EQ(wanted(), 10'000);
    // The prices cannot be read for a while, and then the planet has no room. What was typed stays.
    Server.Disturb({.Method = "GET", .Path = "player/me/shop/resource/packages", .Status = 500});
    Result(Get<ShopController>().UpdateResourceShop());
    Press({"Generic.Retry"});
    AwaitText({"Merchant.BuyAll"});
    EXPECT_EQ(wanted(), 10'000);
    for (const double stock : {1e12, 0.0}) {
        Server.Visit([=](World& world) { world.Planets.Find(1).Stock["metal"] = stock; });
        Results(Get<PlanetController>().UpdateCurrentPlanet());
        EXPECT_EQ(wanted(), stock > 0 ? 0 : 10'000);
    }
}

TEST_F(MerchantsTest, WhatIsOnItsWayIsNotBoughtOnceMoreWithAll) {
    Visit(Game_HomePlanet_Overview_Resource_Merchant);
    AwaitText({"Merchant.BuyAll"});
    const auto button = [this](const char* resource) {
        return RowOf<SingleResourceEntry>(resource).property("buyButton").value<PriceButton*>();
    };
    const int held = Server.Disturb({.Method = "POST", .Hold = true});
    zorna::Tap(*button("metal")->property("button").value<WaitableButton*>());
    AwaitRequest("POST player/me/shop/resource/package/metal/buy");
    EXPECT_FALSE(CanPress({"Merchant.BuyAll"}));
    EXPECT_FALSE(button("crystal")->IsBusy());
    Server.Release(held);
    PressOnceReady({"Merchant.BuyAll"});
    EXPECT_TRUE(button("crystal")->IsBusy());
}

TEST_F(MerchantsTest, WhatIsTypedIsExchangedToTheUnit) {
    Visit(Game_HomePlanet_Overview_Resource_Merchant, [](World& world) {
        world.Merchants.Traders[1] = {"deuterium"};
        world.Planets.Find(1).Stock = {{"metal", 1'000'000}, {"crystal", 2000}, {"deuterium", 300'000}};
    });
    ShowExchange();
    AwaitText({"Merchant.Exchange.NewRates"});
    EXPECT_FALSE(CanPress({"Merchant.Exchange.Do"}));
    Enter<ResourceTradeEntry>("metal", "299999");
    Enter<ResourceTradeEntry>("crystal", "99999999");
    // The planet keeps the third of a unit that nobody can trade.
    const auto& trade = Get<ExchangeMerchantViewModel>();
    EXPECT_THAT(trade.GetTradeResources(),
        ElementsAre(ResourceAmount{ResourceType::Metal, 299'999}, ResourceAmount{ResourceType::Crystal, 400'000}));
    EXPECT_EQ(trade.Price(), 300'000);
    AwaitWord("-300.0K");
    PressOnceReady({"Merchant.Exchange.Do"});
    AwaitText({"Modal.Reward.Title"});
    AwaitWord("299,999");
    const auto& resources = Get<ResourcesModel>();
    Stock stock = StockOf();
    EXPECT_EQ(stock["metal"], 1'299'999);
    EXPECT_EQ(stock["crystal"], 402'000);
    EXPECT_EQ(std::floor(stock["deuterium"]), 0);
    EXPECT_EQ(resources.GetResourceAmount(ResourceType::Metal), 1'299'999);
    EXPECT_EQ(resources.GetResourceAmount(ResourceType::Crystal), 402'000);
}

TEST_F(MerchantsTest, APriceThatHasChangedIsShownBeforeItIsPaid) {
    const Localizable newRates("Merchant.Exchange.NewRates");
    Visit(Game_HomePlanet_Overview_Resource_Merchant, [](World& world) { world.Merchants.Traders[1] = {"metal"}; });
    ShowExchange();
    AwaitWord("500");
    Server.Visit([](World& world) { world.Merchants.PriceOfReroll = 700; });
    PressOnceReady(newRates);
    AwaitText({"Error.BuildList.PriceChanged"});
    AwaitWord("700");
    Server.Visit([](World& world) { EXPECT_EQ(world.Player.DarkMatter(), 8150); });
    PressOnceReady(newRates);
    AwaitWord("7,450");
    Server.Visit([](World& world) { EXPECT_EQ(world.Merchants.Traders[1].Rerolls, 1); });
}

TEST_F(MerchantsTest, ShipsAreScrappedOnlyForThePriceThatIsShown) {
    const Localizable scrap("Merchant.Scrap.Do");
    Visit(Game_HomePlanet_Overview_Scrap_Merchant, [](World& world) {
        world.Planets.Find(1).Stock = {{"metal", 0.5}, {"crystal", 0}, {"deuterium", 0}};
        world.Merchants.PriceOfBargain = 0;
    });
    Tap("Small cargo ship");
    PressOnceReady({"Merchant.Scrap.Bargain"});
    Await("the price", [&] { return CanPress(scrap); });
    // The answer to an older choice comes only after the player has made the next one.
    const int held = Server.Disturb({.Path = "player/me/spaceObject/current/scrapMerchant", .Hold = true});
    Tap("Light fighter");
    EXPECT_FALSE(CanPress(scrap));
    Await("the question", [this] { return Server.Waiting() > 0; });
    Tap("Small cargo ship");
    Server.Release(held);
    EXPECT_FALSE(CanPress(scrap));
    const Stock before = StockOf();
    PressOnceReady(scrap);
    Await("the planet without them", [this] { return StockOf()["metal"] > 1; });
    Stock after = StockOf();
    // This is 42 percent of the price of 1,402 fighters.
    EXPECT_EQ(after["metal"] - before.at("metal"), 1'766'520);
    EXPECT_EQ(after["crystal"] - before.at("crystal"), 588'840);
    Server.Visit([](World& world) {
        EXPECT_EQ(world.Planets.Find(1).Level(204), 0);
        EXPECT_EQ(world.Planets.Find(1).Level(202), 180);
    });
}

TEST_F(MerchantsTest, AFieldShowsHowManyTheMerchantTakes) {
    Visit(Game_HomePlanet_Overview_Scrap_Merchant,
        [](World& world) { world.Planets.Find(1).Stock = {{"metal", 1e12}, {"crystal", 1e12}, {"deuterium", 1e12}}; });
    AwaitWord("Small cargo ship");
    const auto rows = ShownBelow<PlanetTechnologyItemType>(*Client->Window().contentItem());
    const auto* row = *std::ranges::find(rows, 202, &PlanetTechnologyItemType::TechnologyId);
    const PlainInput& typed = row->property("input").value<AmountInput*>()->TextValue();
    typed.Field()->Activate();
    Screen::Type(Client->Window(), "9");
    EXPECT_EQ(row->AmountOnMission(), 9);
    AwaitText({"SendFleet.GamePlayError.InsufficientCargoCapacity"});
    EXPECT_EQ(typed.Value(), "");
    Screen::Type(Client->Window(), "5");
    EXPECT_EQ(row->AmountOnMission(), 5);
}

TEST_F(MerchantsTest, NothingIsSoldForAPriceThatIsBeingChanged) {
    const Localizable scrap("Merchant.Scrap.Do");
    Visit(Game_HomePlanet_Overview_Scrap_Merchant, [](World& world) { world.Planets.Find(1).Stock = {}; });
    Tap("Small cargo ship");
    Await("the price", [&] { return CanPress(scrap); });
    // An answer without a price for bargaining leaves the last one.
    Server.Visit([](World& world) { world.Merchants.PriceOfBargain = 0; });
    const int bargain = Server.Disturb({.Hold = true});
    PressOnceReady({"Merchant.Scrap.Bargain"});
    Await("the question", [this] { return Server.Waiting() > 0; });
    EXPECT_FALSE(CanPress(scrap));
    Tap("Light fighter");
    Server.Release(bargain);
    // Ships that the player has chosen meanwhile are worth more as well.
    AwaitWord("1.93M");
    Await("the price", [&] { return CanPress(scrap); });
}

TEST_F(MerchantsTest, WhoHasTooLittleToBargainIsOfferedMore) {
    Visit(Game_HomePlanet_Overview_Scrap_Merchant, [](World& world) { world.Merchants.PriceOfBargain = 100'000; });
    PressOnceReady({"Merchant.Scrap.Bargain"});
    AwaitText({"Shop.ErrorText.NotEnoughDm"});
    Press({"DMShop.Button.BuyDm"});
    Await("the store", [this] {
        return Get<GameScenePanelControl>().PanelInFront().Value() == Game_HomePlanet_Overview_DarkMatterStore;
    });
}

TEST_F(MerchantsTest, AnotherPriceOfScrapIsShownAndThenTaken) {
    const Localizable scrap("Merchant.Scrap.Do");
    Visit(Game_HomePlanet_Overview_Scrap_Merchant,
        [](World& world) { world.Planets.Find(1).Stock = {{"metal", 0}, {"crystal", 0}, {"deuterium", 0}}; });
    Tap("Small cargo ship");
    Await("the price", [&] { return CanPress(scrap); });
    Server.Visit([](World& world) { world.Merchants.ScrapShares[1] = 70; });
    Press(scrap);
    AwaitText({"Error.BuildList.PriceChanged"});
    // This is 70 percent of the price of 180 ships.
    AwaitWord("277.2K");
    // The answer is lost, and the shipyard has delivered other ships meanwhile.
    Server.Visit([](World& world) { world.Planets.Find(1).Has[202] += 5; });
    Server.Disturb({.Path = "player/me/spaceObject/current/scrapMerchant/use", .Cut = true});
    PressOnceReady(scrap);
    Await("the end of the choice", [this] { return !Sees({"Merchant.Scrap.Chosen", {"180"}}); });
    Server.Visit([](World& world) { EXPECT_EQ(world.Planets.Find(1).Level(202), 5); });
}

TEST_F(MerchantsTest, WhatWasChosenOnOnePlanetIsNotChosenOnAnother) {
    constexpr auto kFreight = Game_HomePlanet_Overview_ImportExport_Merchant;
    constexpr auto kScrap = Game_HomePlanet_Overview_Scrap_Merchant;
    const auto payer = [this] {
        AwaitText({"Merchant.ImportExport.Pay"});
        const auto& worlds = Find<DataDropdown>();
        return *worlds.GetAdditionalData<std::int64_t>(worlds.ActiveIndex());
    };
    Visit(kFreight);
    EXPECT_EQ(payer(), 1);
    Visit(kScrap, [](World& world) { world.Planets.Find(3).Has[202] = 10; });
    Tap("Small cargo ship");
    Await("the price", [&] { return CanPress({"Merchant.Scrap.Do"}); });
    Get<IPanelControl>().GoBack();
    Results(Get<PlanetController>().ChangeToPlanet(3));
    Results(Get<PlanetController>().UpdateTechnologies());
    Visit(kScrap);
    AwaitWord("Small cargo ship");
    for (const auto* row : ShownBelow<PlanetTechnologyItemType>(*Client->Window().contentItem())) {
        EXPECT_EQ(row->AmountOnMission(), 0);
    }
    Visit(kFreight);
    EXPECT_EQ(payer(), 3);
}

TEST_F(MerchantsTest, WhoHasLeftLearnsThatNothingWasScrapped) {
    Visit(Game_HomePlanet_Overview_Scrap_Merchant);
    Tap("Small cargo ship");
    const int held = Server.Disturb({.Path = "player/me/spaceObject/current/scrapMerchant/use",
        .Status = 409,
        .ErrorTypes = {"TECHNOLOGIES_NOT_SCRAPPABLE"},
        .Hold = true});
    PressOnceReady({"Merchant.Scrap.Do"});
    Await("the order", [this] { return Server.Waiting() > 0; });
    Get<IPanelControl>().GoBack();
    Server.Release(held);
    AwaitText({"Merchant.Scrap.TechnologyNotScrappableError"});
}

TEST_F(MerchantsTest, WhoComesBackDoesNotScrapAsManyAgain) {
    constexpr auto kScrap = Game_HomePlanet_Overview_Scrap_Merchant;
    Visit(kScrap, [](World& world) { world.Planets.Find(1).Has[202] = 200; });
    Results(Get<PlanetController>().UpdateTechnologies());
    const auto chosen = [this] {
        std::int64_t amount = 0;
        for (const auto* row : ShownBelow<PlanetTechnologyItemType>(*Client->Window().contentItem())) {
            amount += row->AmountOnMission();
        }
        return amount;
    };
    AwaitWord("Small cargo ship");
    for (auto* row : ShownBelow<PlanetTechnologyItemType>(*Client->Window().contentItem())) {
        if (row->TechnologyId() == 202) {
            row->property("input").value<AmountInput*>()->SetValue(100);
        }
    }
    const int held = Server.Disturb({.Path = "player/me/spaceObject/current/scrapMerchant/use", .Hold = true});
    PressOnceReady({"Merchant.Scrap.Do"});
    Await("the order", [this] { return Server.Waiting() > 0; });
    Get<IPanelControl>().GoBack();
    Server.Release(held);
    Await("what is left", [this] { return Get<TechnologyModel>().GetPlanetaryTechnology(202)->Amount == 100; });
    Visit(kScrap);
    AwaitWord("Small cargo ship");
    EXPECT_EQ(chosen(), 0);
    EXPECT_FALSE(CanPress({"Merchant.Scrap.Do"}));
    Server.Visit([](World& world) { EXPECT_EQ(world.Planets.Find(1).Level(202), 100); });
    // What he has left chosen is not sold with what he chooses the next time.
    Tap("Small cargo ship");
    EXPECT_EQ(chosen(), 100);
    Get<IPanelControl>().GoBack();
    Visit(kScrap);
    AwaitWord("Small cargo ship");
    EXPECT_EQ(chosen(), 0);
}

TEST_F(MerchantsTest, AHastyFingerPaysOnceWhileTheServerIsSlow) {
    constexpr std::int64_t kPrice = 5000;
    Visit(Game_HomePlanet_Overview_Resource_Merchant, [](World& world) {
        world.Merchants.Traders[1] = {"metal"};
        world.Merchants.Import = {.Price = kPrice};
        world.Planets.Find(1).Stock = {{"metal", 2 * kPrice}, {"crystal", 0}, {"deuterium", 0}};
    });
    ShowExchange();
    SlowDown();
    const auto tapTwice = [this](const Localizable& button) {
        Wait(button.Key, [&] { return CanPress(button); });
        const QPoint place =
            Screen::Find(Client->Window(), QString::fromStdString(ILocalizationProvider::Current().Localize(button)));
        TapAt([&] { return place; });
        TapAt([&] { return place; });
    };
    tapTwice({"Merchant.Exchange.NewRates"});
    Wait("other rates", [this] {
        bool areOther = false;
        Server.Visit([&](World& world) { areOther = world.Merchants.Traders[1].Rerolls > 0; });
        return areOther;
    });

    Visit(Game_HomePlanet_Overview_ImportExport_Merchant);
    Wait("the freight", [this] { return Sees({"Merchant.ImportExport.Pay"}); });
    Enter<ImportExportTradeEntry>("metal", "5000");
    tapTwice({"Merchant.ImportExport.Pay"});
    // A player who comes back before the answer finds the button again.
    Wait("the order", [this] {
        const auto requests = Server.Requests();
        return std::ranges::count(requests, "player/me/importExport/item/buy", &practice::HttpRequest::Path) > 0;
    });
    Get<IPanelControl>().GoBack();
    Visit(Game_HomePlanet_Overview_ImportExport_Merchant);
    if (CanPress({"Merchant.ImportExport.Pay"})) {
        Press({"Merchant.ImportExport.Pay"});
    }
    Wait("the item", [this] { return CanPress({"Merchant.ImportExport.Claim"}); });
    EXPECT_GE(StockOf()["metal"], kPrice) << "and what the mine has brought meanwhile";

    Visit(Game_HomePlanet_Overview_Scrap_Merchant);
    Tap("Small cargo ship");
    tapTwice({"Merchant.Scrap.Do"});
    Wait("the scrap", [this] {
        bool isGone = false;
        Server.Visit([&](World& world) { isGone = world.Planets.Find(1).Level(202) == 0; });
        return isGone;
    });
    const auto sent = Sent();
    for (const char* order : {"resources/exchange/reroll", "scrapMerchant/use"}) {
        EXPECT_THAT(sent, testing::Contains("POST player/me/spaceObject/current/" + std::string(order)).Times(1));
    }
    EXPECT_THAT(sent, testing::Contains("POST player/me/importExport/item/buy").Times(1));
    Server.Visit([](World& world) { EXPECT_EQ(world.Player.DarkMatter(), 8150 - 500); });
}

TEST_F(MerchantsTest, EveryPurseCanPayTheExactPrice) {
    constexpr std::int64_t kPrice = 16'777'219;
    const auto seal = [](World& world) {
        world.Merchants.Import = {.Price = kPrice};
        for (practice::Planet& planet : world.Planets.All) {
            planet.Stock["metal"] = 20'000'000;
        }
        world.Player.Record["resources"][1]["amount"] = 200'000;
    };
    const auto pay = [this] {
        PressOnceReady({"Merchant.ImportExport.Pay"});
        AwaitText({"Merchant.ImportExport.Claim"});
        AwaitAnswers();
        // The order ends with the next frame.
        Screen::Draw(Client->Window(), "paid");
        Get<IPanelControl>().GoBack();
    };
    const PanelEnum merchant = Game_HomePlanet_Overview_ImportExport_Merchant;

    Visit(merchant, seal);
    AwaitText({"Merchant.ImportExport.Pay"});
    Find<DataDropdown>().Select<std::int64_t>(3);
    Enter<ImportExportTradeEntry>("metal", "16777218");
    EXPECT_FALSE(CanPress({"Merchant.ImportExport.Pay"}));
    Enter<ImportExportTradeEntry>("metal", "99999999");
    pay();
    EXPECT_EQ(StockOf(3)["metal"], 20'000'000 - kPrice);

    Visit(merchant, seal);
    AwaitText({"Merchant.ImportExport.Moon"});
    Press({"Merchant.ImportExport.Moon"});
    Enter<ImportExportTradeEntry>("metal", "99999999");
    pay();
    EXPECT_EQ(StockOf(2)["metal"], 20'000'000 - kPrice);

    Visit(merchant, seal);
    AwaitText({"Merchant.ImportExport.Honour"});
    Press({"Merchant.ImportExport.Honour"});
    Enter<ImportExportTradeEntry>("honorScore", "99999999");
    pay();
    Server.Visit([](World& world) { EXPECT_EQ(world.Player.Record["resources"][1]["amount"], 200'000 - 167'773); });
}

TEST_F(MerchantsTest, TheItemIsSwappedAndClaimedOnce) {
    Visit(Game_HomePlanet_Overview_ImportExport_Merchant, [](World& world) {
        world.Merchants.Import = {.Item = "metal-30", .IsPaid = true, .SwapsLeft = 2};
        world.Shop.Inventory.clear();
    });
    AwaitWord("Metal drill (precious)");
    Server.Disturb({.Path = "player/me/importExport/item/bargain", .Body = "{}"});
    PressOnceReady({"Merchant.ImportExport.Swap"});
    AwaitText({"LOCA_UNKNOWN_ERROR"});
    AwaitWord("Crystal saw (precious)");
    PressOnceReady({"Merchant.ImportExport.Swap"});
    Await("the last item", [this] { return CanPress({"Merchant.ImportExport.Claim"}); });
    EXPECT_FALSE(CanPress({"Merchant.ImportExport.Swap"}));
    // It is swapped on another device.
    Server.Visit([](World& world) { world.Merchants.Import.Item = "metal-50"; });
    Press({"Merchant.ImportExport.Claim"});
    AwaitWord("Metal drill (legendary)");
    PressOnceReady({"Merchant.ImportExport.Claim"});
    AwaitText({"LOCA_PREMIUM_IMPORT_COME_BACK_TOMORROW"});
    Server.Visit([](World& world) {
        std::erase_if(world.Shop.Inventory, [](const auto& held) { return held.second == 0; });
        EXPECT_THAT(world.Shop.Inventory, ElementsAre(std::pair(world.Merchants.Import.Item, 1)));
        EXPECT_NE(world.Merchants.Import.Item, "metal-30");
        EXPECT_EQ(world.Player.DarkMatter(), 7150);
        // The next day has begun.
        world.Merchants.Import = {.Price = 5000};
    });
    // A look that fails takes nothing away.
    Server.Disturb({.Method = "GET", .Path = "player/me/importExport", .Status = 500});
    EXPECT_FALSE(Result(Get<MerchantController>().GetImportExportMerchant()).IsSuccess());
    EXPECT_TRUE(Get<MerchantModel>().ImportExport().Value());
    Get<IPanelControl>().GoBack();
    Visit(Game_HomePlanet_Overview_ImportExport_Merchant);
    AwaitText({"Merchant.ImportExport.Pay"});
}

TEST_F(MerchantsTest, NobodyHasBidForTheNextItemYet) {
    Visit(Game_HomePlanet_Overview_ImportExport_Merchant, [](World& world) {
        world.Merchants.Import = {.Price = 5000, .HasNext = true};
        world.Planets.Find(1).Stock["metal"] = 20'000;
    });
    AwaitText({"Merchant.ImportExport.Pay"});
    Enter<ImportExportTradeEntry>("metal", "5000");
    PressOnceReady({"Merchant.ImportExport.Pay"});
    // The item before can neither be claimed nor swapped any more.
    Await("the item", [this] { return CanPress({"Merchant.ImportExport.Claim"}); });
    Server.Disturb({.Method = "GET", .Path = "player/me/importExport"});
    const int held = Server.Disturb({.Method = "GET", .Path = "player/me/importExport", .Hold = true});
    Press({"Merchant.ImportExport.Claim"});
    Await("the look at the next item", [this] { return Server.Waiting() > 0; });
    EXPECT_FALSE(CanPress({"Merchant.ImportExport.Claim"}));
    EXPECT_FALSE(Sees({"Merchant.ImportExport.Swap"}));
    Server.Release(held);
    AwaitText({"Merchant.ImportExport.Pay"});
    EXPECT_FALSE(CanPress({"Merchant.ImportExport.Pay"}));
    EXPECT_GE(StockOf()["metal"], 15'000);
}

TEST_F(MerchantsTest, TheNextItemIsNotPaidWhenTheAnswerToAClaimIsLost) {
    Visit(Game_HomePlanet_Overview_ImportExport_Merchant, [](World& world) {
        world.Merchants.Import = {.Item = "metal-30", .Price = 5000, .IsPaid = true, .HasNext = true};
    });
    Server.Disturb({.Path = "player/me/importExport/item/claim", .Status = 504, .Does = true});
    PressOnceReady({"Merchant.ImportExport.Claim"});
    AwaitText({"Merchant.ImportExport.Pay"});
}

TEST_F(MerchantsTest, TheFirstVisitAtTheAuctioneerCountsAsTheBidThatATaskAsksFor) {
    OpenWithHeldClock();
    EnterGame();
    Await("the event's tasks", [this] { return Get<EventsModel>().RecurringRewardProgress().Value().has_value(); });
    // The bid counts whether or not the server can tell right afterwards that the task is done.
    Server.Disturb({.Method = "GET", .Path = "player/me/rewards/recurring", .Status = 500});
    Visit(Game_HomePlanet_Overview_Merchant);
    Visit(Game_HomePlanet_Overview_Auctioneer_Merchant);
    AwaitText({"Merchant.Auctioneer.Rewards"});
    Get<IPanelControl>().GoBack();
    AwaitText({"Merchant.Scrap.Name"});
    Visit(Game_HomePlanet_Overview_Auctioneer_Merchant);
    AwaitText({"Merchant.Auctioneer.Rests"});
    AwaitAnswers();
    EXPECT_THAT(Sent(), testing::Contains("POST player/me/rewards/recurring/mock/auctioneer/bid").Times(1));
}

}  // namespace
}  // namespace zorna
