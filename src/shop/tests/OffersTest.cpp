#include <gmock/gmock.h>

#include "api/staticdata/records/Item.h"
#include "core/enums/Officers.h"
#include "core/formatting/Dates.h"
#include "core/localization/FontController.h"
#include "core/storage/MemoryPreferences.h"
#include "core/tasks/TaskExtensions.h"
#include "core/time/ManualClock.h"
#include "planet/tests/PlanetModels.h"
#include "player/records/ClassActivation.h"
#include "shell/localization/LocalizationProvider.h"
#include "shop/models/ItemModel.h"
#include "shop/models/OfficersModel.h"
#include "shop/models/ResourceShopModel.h"
#include "shop/records/BuffExtensions.h"
#include "shop/records/ReasonEnumExtensions.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;
using testing::ElementsAre;
using testing::IsEmpty;

struct WithTexts : testing::Test {
    WithTexts() { FireAndForget(Texts.InitializeAsync()); }
    ManualClock Time{TimePoint(100'000h)};
    MemoryPreferences Preferences;
    FontController Fonts;
    LocalizationProvider Texts{Preferences, Fonts};
};

struct OffersTest : WithTexts, protected PlanetModels {
    /// Adds an item to what the server knows.
    void Sell(const char* id) {
        auto items = Catalogue.Items.Value();
        items.push_back(std::make_shared<Static::Item>(Static::Item{.Id = id, .Name = id, .CategoryIds = {"special"}}));
        Catalogue.Items = items;
    }
};

TEST_F(OffersTest, WhatCannotBeDoneSaysWhy) {
    const std::string later = std::to_string(TotalSeconds(Time.UtcNow() + 72h));
    const std::string when = ToLongDateTimeStringWithCulture(Time.UtcNow() + 72h);
    const std::tuple<std::string, std::optional<Localizable>> cases[] = {
        {R"({"notPossibleReasons": []})", std::nullopt},
        {R"({"notPossibleReasons": ["noBargainLeft"]})", Localizable("Generic.Items.TradeLimitReached")},
        {R"({"notPossibleReasons": [{"reason": "classActivationCooldown", "cooldown": )" + later + "}]}",
            Localizable("ClassSelection.LockedReason.Cooldown", {when})},
        {R"({"notPossibleReasons": [{"reason": "missingResources",
            "resources": [{"resource": "metal"}, {"resource": "crystal"}]}]})",
            Localizable("General.Error.NotEnoughResources", {"Metal, Crystal"})},
        {R"({"notPossibleReasons": [{"reason": "NotEnoughResources"}]})", Localizable("LOCA_ALL_NOT_ENOUGH_RESOURCES")},
        // That something is missing is seen from the price itself, so it is no reason.
        {R"({"notPossibleReasons": [{"reason": "NotEnoughResources"}], "costs": [{"resource": "darkMatter", "amount": 5}]})",
            std::nullopt},
    };
    for (const auto& [json, refusal] : cases) {
        EXPECT_EQ(Offer({"Merchant.Call"}, Read<ClassActivationMethod>(json)).Refusal, refusal) << json;
    }
}

TEST_F(OffersTest, APriceIsTheOneInDideZizara) {
    const auto method = Read<ClassActivationMethod>(R"({"type": "activate",
        "costs": [{"resource": "darkMatter", "amount": 10000}, {"resource": "metal", "amount": 3}]})");
    const OfferedAction offer = Offer({"Merchant.Call"}, method);
    EXPECT_EQ(offer.Price->Amount, 10000);
    EXPECT_FALSE(Offer({"Free"}, std::vector<Cost>{{}}).Price);
}

TEST_F(OffersTest, OfficersLeaveWhenTheirTimeIsOver) {
    const OfficersModel officers(Player, Catalogue);
    std::vector<std::size_t> told;
    const auto following = officers.OnDuty().Subscribe([&](const auto& onDuty) { told.push_back(onDuty.size()); });
    const auto hire = [this](std::vector<Officer> hired) {
        Player.PlayerResponse = zorna::Player{.Id = 1, .Officers = std::move(hired)};
    };
    const TimePoint now = Time.UtcNow();
    using enum StaticOfficerType;
    hire({{Admiral, now}, {Admiral, now + 1h}, {Commander, now + 1h}, {Engineer, now + 2h},
        {CommandingStaff, now + 9h}});
    EXPECT_FALSE(officers.IsOnDuty(Admiral)) << "the first of a type counts";
    EXPECT_FALSE(officers.HasAllOfficers());
    Time.Advance(1h);
    Time.Advance(1h);
    EXPECT_THAT(told, ElementsAre(0, 3, 2, 1));
    EXPECT_FALSE(officers.HasAtLeastOneOfficer()) << "the staff is none of the five";
}

TEST_F(OffersTest, AnItemThatNobodyKnowsIsLeftOut) {
    Sell("drill");
    ItemModel items;
    items.SetInventoryItems(Read<ShopItems>(R"([{"id": "gone"}, {"id": "drill", "inventoryAmount": 2}])"));
    ASSERT_EQ(items.InventoryItems()->size(), 1U);
    const ShopItem& drill = items.InventoryItems()->front();
    std::vector<std::string> categories;
    for (const auto& category : drill.Categories(true)) {
        categories.push_back(category.Id);
    }
    EXPECT_THAT(categories, ElementsAre(ShopItem::InventoryId, ShopItem::ActiveId));

    const Buffs buffs{{.Item = drill.StaticItem}};
    EXPECT_THAT(BuffExtensions::NotInInventory(buffs, items.InventoryItems().Value()), IsEmpty());
    EXPECT_EQ(BuffExtensions::ToShopItem(buffs[0], {}).Price.Amount, 0);

    items.ShopItemsResponse = items.InventoryItems().Value();
    items.ShopItemsResponse = General::Error("E_BROKEN");
    EXPECT_EQ(items.ShopItems()->size(), 1U) << "what the shop had stays after a failure";
    ResourceShopModel packages;
    packages.ResourceResponse = Read<ResourcePackages>(R"([{"id": "metal"}, {"id": "allLocalResources"}])");
    EXPECT_TRUE(packages.GetPackage(BoughtResourceType::AllLocalResources)->Value());
    packages.ResourceResponse = General::Error("E_BROKEN");
    EXPECT_FALSE(packages.GetPackage(BoughtResourceType::Metal)->Value()) << "their prices may have changed";
}

TEST_F(OffersTest, EachReasonOfTheShopHasItsText) {
    const std::pair<const char*, Localizable> cases[] = {
        {R"({"reason": "ItemNotActivatableOnSpaceObjectType"})", {"LOCA_PREMIUM_ERROR_NO_PLANET_ACTIVATION"}},
        {R"({"reason": "ItemNotActivatableOnSpaceObjectType", "spaceObjectType": "debris"})", {"LOCA_UNKNOWN_ERROR"}},
        {R"({"reason": "ItemActivationNoBuildListEntry", "buildListType": "productionextended"})",
            {"LANG_PREMIUM_ERROR_BLUEPRINT_NO_SHIP"}},
        {R"({"reason": "ResourceNotFound", "resourceType": "crystal"})",
            {"General.Error.NotEnoughResources", {"Crystal"}}},
        {R"({"reason": "TechnologyBusy"})", {"TechnologyBusy"}},
        {R"({"reason": "TechnologyUnderDemolition"})", {"TechnologyUnderDemolition"}},
        {R"({"reason": "TechnologyBuildListActionInProgress"})", {"TechnologyBuildListActionInProgress"}},
        {R"({"reason": "SomethingNew"})", {"LOCA_UNKNOWN_ERROR"}},
    };
    for (const auto& [json, text] : cases) {
        EXPECT_EQ(ReasonEnumExtensions::GetReasonLocaKey(Read<NotBuyableReason>(json)), text) << json;
    }
}

}  // namespace
}  // namespace zorna
