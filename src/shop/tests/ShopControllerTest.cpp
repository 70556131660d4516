#include "shop/controllers/ShopController.h"

#include "core/enums/Resources.h"
#include "core/results/IErrorToast.h"
#include "core/streams/Combine.h"
#include "planet/tests/PlanetControllerTest.h"
#include "player/controllers/ClassController.h"
#include "player/controllers/PlayerProfileController.h"
#include "player/controllers/PlayerUpdateResponse.h"
#include "player/models/CharacterClassModel.h"
#include "player/models/PlayerProfileModel.h"
#include "practice/tests/TimeLapse.h"
#include "shop/controllers/ShopResponses.h"
#include "shop/models/ItemModel.h"
#include "shop/models/OfficersModel.h"
#include "shop/models/ResourceShopModel.h"
#include "shop/records/BuyAction.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using testing::Contains;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::Not;
using testing::StartsWith;

struct ShopControllerTest : PlanetControllerTest {
    ShopControllerTest() {
        for (const char* id : {"metal-10", "metal-30", "northern-lights"}) {
            auto items = Catalogue.Items.Value();
            items.push_back(
                std::make_shared<Static::Item>(Static::Item{.Id = id, .ImageLarge = std::string(id) + ".png"}));
            Catalogue.Items = items;
        }
        Arrive();
    }
    void Have(std::int64_t darkMatter) {
        Server.Visit(
            [&](practice::World& world) { world.Player.PayDarkMatter(world.Player.DarkMatter() - darkMatter); });
    }
    const ShopItem& Item(const char* id) { return *GetById(Items.ShopItems().Value(), id); }
    /// The offers of the collector, the general and the discoverer.
    const std::vector<ClassActivation>& ClassOffers() { return ClassModel.ClassActivations.Value()->Success(); }

    PlayerProfileModel Profile;
    PlayerProfileController Profiles{Tokens, Api, Api, Api, Planets, Players, Player, Profile};
    ItemModel Items;
    ResourceShopModel Packages;
    OfficersModel Officers{Player, Catalogue};
    ShopController Shop{Tokens, Api, Items, Packages, Player, Planet, Officers, Planets, Players, Profiles, Connection};
    CharacterClassModel ClassModel;
    ClassController Classes{Tokens, Api, ClassModel, Player, Players, Planets};
};

TEST_F(ShopControllerTest, WhatIsBoughtIsKnownWithTheResult) {
    Result(Shop.UpdateShopItems());
    EXPECT_TRUE(Result(Shop.BuyItem(Item("metal-10"), 3)).IsSuccess());
    EXPECT_EQ(Item("metal-10").InventoryAmount, 3);
    EXPECT_TRUE(Result(Shop.UseItem(Item("metal-10"))).IsSuccess());
    EXPECT_EQ(Item("metal-10").InventoryAmount, 2);
    EXPECT_THAT(Item("metal-10").Actions, Contains(BuyAction::Extend));
    EXPECT_FALSE(Planet.Buffs()->empty());

    EXPECT_EQ(Result(Shop.BuyAndUseItem("northern-lights", false)).LocalizedError(),
        Localizable("Shop.Activate.MissingItems"));
    Have(12'000);
    // The player's record still names the planet before.
    Server.Disturb({.Method = "GET", .Path = "player/me", .Status = 500});
    Result(Planets.ChangeToPlanet(3));
    EXPECT_TRUE(Result(Shop.BuyAndActivatePlanetSkin(Item("northern-lights"))).IsSuccess());
    EXPECT_EQ(Player.GetSpaceObject(3)->AchievementSkin, "northern-lights.png");
}

TEST_F(ShopControllerTest, ASkinThatIsPaidForIsPutOnAlsoWhenThatFailsAtFirst) {
    struct Toast final : IErrorToast {
        void ShowErrorToast(const Localizable& text) override { Told = text.Key; }
        std::string Told;
    } toast;
    const auto await = [this](const auto& isThere) {
        while (!isThere()) {
            Time.Advance(100ms);
            QEventLoop loop;
            QTimer::singleShot(1, &loop, &QEventLoop::quit);
            loop.exec();
        }
    };
    Result(Shop.UpdateShopItems());
    Have(50'000);
    Server.Disturb({.Method = "PATCH", .Times = 2, .Status = 409, .ErrorTypes = {"SERVICE_ERROR"}});
    EXPECT_TRUE(Result(Shop.BuyAndActivatePlanetSkin(Item("northern-lights"))).IsSuccess());
    const auto skin = [this] { return Player.GetSpaceObject(1)->AchievementSkin.value_or(""); };
    EXPECT_EQ(skin(), "");
    // The player buys a skin for himself before the planet's is put on.
    EXPECT_TRUE(Result(Shop.BuyAndActivatePlayerSkin(Item("metal-10"))).IsSuccess());
    await([&] { return !skin().empty(); });
    EXPECT_EQ(skin(), "northern-lights.png");
    EXPECT_EQ(toast.Told, "");

    Server.Disturb({.Method = "PATCH", .Times = 3, .Status = 409, .ErrorTypes = {"SERVICE_ERROR"}});
    EXPECT_TRUE(Result(Shop.BuyAndActivatePlanetSkin(Item("metal-30"))).IsSuccess());
    await([&] { return !toast.Told.empty(); });
    EXPECT_EQ(toast.Told, "Error.CanNotSaveSpaceObjectSkin");
}

TEST_F(ShopControllerTest, WhoLacksOnlyDideZizaraIsShownTheWayToBuy) {
    Have(500);
    Result(Shop.UpdateShopItems());
    EXPECT_THAT(Item("metal-10").Actions, ElementsAre(BuyAction::Buy));
    const auto refused = Result(Shop.BuyItem(Item("metal-10"), 1));
    EXPECT_EQ(
        refused.Get<Shop::GamePlayError>()->MissingResources, std::vector{MissingResource{ResourceType::DarkMatter}});
    EXPECT_EQ(Item("metal-10").InventoryAmount, 0);

    const auto other = ShopController::AddBuyActionToItemsTooExpensive(Read<ShopItems>(R"([{"id": "metal-10",
        "notPurchasableReasons": [{"reason": "MissingResources", "missingResources": ["metal"]}]}])"));
    EXPECT_THAT(other[0].Actions, IsEmpty());
}

TEST_F(ShopControllerTest, NoOtherPriceIsPaidThanTheOneThatWasShown) {
    Result(Shop.UpdateShopItems());
    Result(Shop.UpdateOfficerOffers());
    ShopItem cheap = Item("metal-10");
    cheap.Price.Amount = 10;
    OfficerOffer officer = Officers.OfficerOfferResponse.Value()->Success().at(0);
    officer.Durations.at(0).Price.Amount = 10;
    Sent();
    const Localizable changed("Error.BuildList.PriceChanged");
    EXPECT_EQ(Result(Shop.BuyItem(cheap, 1)).LocalizedError(), changed);
    EXPECT_EQ(Result(Shop.BuyAndUseItem(cheap)).LocalizedError(), changed);
    EXPECT_EQ(Result(Shop.BuyOfficer(officer, ItemDuration::OneWeek)).LocalizedError(), changed);
    EXPECT_THAT(Sent(), Not(Contains(StartsWith("POST"))));
}

TEST_F(ShopControllerTest, TwoPurchasesAtOnceAreToldAlthoughBothAnswersAreLost) {
    Result(Shop.UpdateShopItems());
    Have(50'000);
    Server.Disturb({.Method = "POST", .Times = 2, .Cut = true});
    const practice::TimeLapse lapse(Time, Server, [this] { return Transport.IsBusy(); });
    const auto told = Collect(WhenAll(Shop.BuyItem(Item("metal-10"), 1), Shop.BuyItem(Item("metal-30"), 1)));
    EXPECT_TRUE(std::get<0>(told.at(0)).IsSuccess());
    EXPECT_TRUE(std::get<1>(told.at(0)).IsSuccess());
    Server.Visit([](practice::World& world) {
        EXPECT_EQ(world.Shop.Inventory["metal-10"], 1);
        EXPECT_EQ(world.Shop.Inventory["metal-30"], 4);
    });
}

TEST_F(ShopControllerTest, WhatIsUsedOnAPlanetIsNotUsedOnTheNext) {
    Result(Shop.UpdateShopItems());
    const auto leaveDuring = [this](const auto& order, std::int64_t next) {
        // After this time the shop's items are asked for again.
        Time.Advance(10s);
        const int held = Server.Disturb({.Path = "player/me/shop/items", .Hold = true});
        const auto result = order(Item("metal-10"));
        EXPECT_TRUE(Result(Planets.ChangeToPlanet(next)).IsSuccess());
        Server.Release(held);
        return Result(result);
    };
    const auto use = [this](const ShopItem& item) { return Shop.BuyAndUseItem(item); };
    const auto buy = [this](const ShopItem& item) { return Shop.BuyItem(item, 1); };
    EXPECT_EQ(leaveDuring(use, 3).LocalizedError(), Localizable("CLIENT_OTHER_PLANET"));
    EXPECT_TRUE(leaveDuring(buy, 1).IsSuccess()) << "that belongs to no planet";
    EXPECT_EQ(Item("metal-10").InventoryAmount, 1);
}

TEST_F(ShopControllerTest, OfflineNothingIsBoughtAndTheOffersStay) {
    Result(Shop.UpdateOfficerOffers());
    const auto offers = Officers.OfficerOfferResponse.Value();
    Sent();
    Connection.IsOnline = false;
    EXPECT_EQ(Result(Shop.UpdateOfficerOffers()).LocalizedError(), Localizable(ShopController::NoNetworkError));
    EXPECT_EQ(Result(Shop.BuyOfficer(offers->Success()[0], ItemDuration::OneWeek)).LocalizedError(),
        Localizable(ShopController::NoNetworkError));
    EXPECT_THAT(Sent(), IsEmpty());
    EXPECT_EQ(Officers.OfficerOfferResponse.Value(), offers);
}

TEST_F(ShopControllerTest, WhatWasBoughtIsToldAlthoughTheAnswerIsLost) {
    Result(Shop.UpdateShopItems());
    Result(Shop.UpdateOfficerOffers());
    // The player finds more than he pays now, so the sum does not show whether he has paid.
    const auto find = [this] { Server.Visit([](practice::World& world) { world.Player.FindDarkMatter(50'000); }); };
    find();
    Server.Disturb({.Method = "POST", .Cut = true});
    EXPECT_TRUE(Result(Shop.BuyItem(Item("metal-10"), 2)).IsSuccess());
    EXPECT_EQ(Item("metal-10").InventoryAmount, 2);
    Server.Disturb({.Method = "POST", .Cut = true});
    EXPECT_TRUE(Result(Shop.BuyAndUseItem("metal-30", true)).IsSuccess());
    find();
    Server.Disturb({.Method = "POST", .Cut = true});
    const OfficerOffer officer = Officers.OfficerOfferResponse.Value()->Success().at(0);
    EXPECT_TRUE(Result(Shop.BuyOfficer(officer, ItemDuration::OneWeek)).IsSuccess());
    Result(Classes.UpdateClassActivationMethods());
    Server.Disturb({.Method = "PATCH", .Cut = true});
    EXPECT_TRUE(Result(Classes.ActivateClass(ClassOffers()[0])).IsSuccess());
    Server.Visit([](practice::World& world) { EXPECT_EQ(world.Shop.Inventory["metal-10"], 2) << "bought once"; });
}

TEST_F(ShopControllerTest, AClassIsChangedEverywhereBeforeItIsTold) {
    Result(Classes.UpdateClassActivationMethods());
    EXPECT_TRUE(Result(Classes.ActivateClass(ClassOffers()[1])).IsSuccess());
    EXPECT_EQ(Player.ClassType().Value(), PlayerClassTypes::General);
    EXPECT_EQ(ClassOffers()[1].Actions.back().Type, ClassActivationType::Deactivate);

    EXPECT_EQ(
        Result(Classes.ActivateClass(ClassOffers()[0])).LocalizedError(), Localizable("Shop.ErrorText.NotEnoughDm"));
    EXPECT_TRUE(Result(Classes.ActivateClass(ClassOffers()[1])).IsSuccess());
    EXPECT_EQ(Player.ClassType().Value(), PlayerClassTypes::None);
    Server.Disturb({.Path = "player/me/characterClasses", .Status = 503});
    Result(Classes.UpdateClassActivationMethods());
    EXPECT_FALSE(ClassModel.ClassActivations.Value()->IsSuccess());
}

}  // namespace
}  // namespace zorna
