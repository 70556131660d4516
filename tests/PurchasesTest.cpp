#include "planet/models/PlanetModel.h"
#include "player/controllers/PlayerController.h"
#include "player/models/PlayerModel.h"
#include "shop/models/IPurse.h"
#include "shop/models/ItemModel.h"
#include "shop/screens/items/DescriptionBase.h"
#include "tests/ClientTest.h"
#include "ui/cells/offers/ClassInformation.h"
#include "ui/cells/offers/PriceButton.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"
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
    /// The player has come back from the store with more.
    void TopUp(std::int64_t amount) {
        SetDarkMatter(amount);
        Result(Get<PlayerController>().UpdatePlayer());
    }
    std::vector<std::string> Writes() {
        auto sent = Sent();
        std::erase_if(sent, [](const std::string& line) { return line.starts_with("GET "); });
        return sent;
    }
    /// Until whatever slides or swipes has come to rest.
    void AwaitOffer(const Localizable& offer) {
        AwaitText(offer);
        const QRectF window({}, Client->Window().size());
        QRectF before;
        Await("the offer at rest", [&] {
            QRectF place;
            for (const auto* button : ShownBelow<PriceButton>(*Client->Window().contentItem())) {
                const QRectF at = button->mapRectToScene(button->boundingRect());
                place = window.contains(at) ? at : place;
            }
            return !place.isEmpty() && std::exchange(before, place) == place;
        });
    }
    void Take(const Localizable& offer) {
        AwaitOffer(offer);
        Press(offer);
    }
    const Localizable m_more{"DMShop.Button.BuyDm"};
};

TEST_F(PurchasesTest, AClassIsBoughtByTaps) {
    GoTo(PanelEnum::Game_HomePlanet_Overview_Class_Selection);
    AwaitText({"General.Deactivate"});
    auto& classes = Find<PageSwiper>();
    classes.MoveToPage(1);
    Await("the second class", [&] { return classes.GetNormalizedPosition().x() == 0.5; });
    const Localizable activate("ClassSelection.BuyButton.PayedText", {"5,000", "DZ"});
    Writes();
    Take(activate);
    AwaitText({"Generic.Pay", {"5,000"}});
    Press({"Generic.Pay", {"5,000"}});
    AwaitText({"ClassInformation.ActivationSuccessfull"});
    EXPECT_THAT(Writes(), ElementsAre("PATCH player/me/characterClass"));
    EXPECT_EQ(Get<PlayerModel>().ClassType().Value(), PlayerClassTypes::General);
    EXPECT_EQ(classes.CurrentIndex(), 1) << "the player stays at the class that he has chosen";
    AwaitText({"General.Deactivate"});
}

TEST_F(PurchasesTest, WhoIsShortOfMoneyComesBackToWhatHeWasBuying) {
    SetDarkMatter(4000);
    Result(Get<PlayerController>().UpdatePlayer());
    GoTo(PanelEnum::Game_HomePlanet_Overview_DarkMatterShop);
    Tap("Metal drill (legendary)");
    Take(m_more);
    AwaitText({"BottomPanel.DarkMatter"});
    TopUp(20'000);
    Get<IPanelControl>().GoBack();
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
}

TEST_F(PurchasesTest, APurchaseGoesOnWhenItsScreenIsLeft) {
    GoTo(PanelEnum::Game_HomePlanet_Overview_DarkMatterShop);
    Tap("Metal drill (precious)");
    const Localizable use("Shop.ButtonText.WithAmount", {"Activate", "1"});
    Writes();
    const int held = Server.Disturb({.Path = "player/me/inventory/item/{}/activate", .Hold = true});
    Take(use);
    AwaitRequest("POST player/me/inventory/item/metal-30/activate");
    // The sheet is opened anew meanwhile: its buttons know that this is under way.
    Find<DescriptionBase>().Hide();
    Find<DescriptionBase>().Show("metal-30");
    for (const auto* button : ShownBelow<PriceButton>(*Client->Window().contentItem())) {
        EXPECT_TRUE(button->IsBusy());
    }
    GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
    Server.Release(held);
    AwaitText({"Shop.Activate.Success", {"Metal drill (precious)"}});
    EXPECT_FALSE(Get<PlanetModel>().Buffs()->empty());
}

}  // namespace
}  // namespace zorna
