#include "planet/screens/home/drawer/MenuOrder.h"

#include <gmock/gmock.h>

#include "core/storage/DiskCache.h"
#include "practice/tests/TestFolder.h"

namespace zorna {
namespace {

using testing::ElementsAre;

struct MenuOrderTest : testing::Test {
    static std::vector<std::string> Names(const MenuOrders& order) {
        std::vector<std::string> names;
        for (const MenuOrder& entry : order.Entries()) {
            names.push_back(entry.IsVisible ? entry.Name : "-" + entry.Name);
        }
        return names;
    }
    practice::TestFolder Folder;
    DiskCache Cache{Folder.Path.string()};
};

TEST_F(MenuOrderTest, KeepsWhatWasSavedAndOnlyThat) {
    MenuOrders order({"A", "B", "C"});
    EXPECT_TRUE(order.IsDefault(""));
    order.Move(2, 0);
    order.ToggleVisibility("A");
    order.Save();
    order.Move(0, 1);
    order.Discard();
    EXPECT_THAT(Names(order), ElementsAre("C", "-A", "B"));
    EXPECT_FALSE(order.IsDefault(""));
    EXPECT_EQ(Cache.LoadFromCache("Settings/UI", "NavigationDrawer"),
        R"([{"Name":"A","Pos":1,"IsVisible":false},{"Name":"B","Pos":2,"IsVisible":true},)"
        R"({"Name":"C","Pos":0,"IsVisible":true}])");

    // A newer version of the app has one new entry, and lacks an old one.
    EXPECT_THAT(Names(MenuOrders({"New", "B", "C"})), ElementsAre("C", "New", "B"));
}

TEST_F(MenuOrderTest, WhatAUniverseLacksStaysHiddenInTheOthers) {
    MenuOrders order({"A", "B"});
    order.ToggleVisibility("B");
    order.Save();
    EXPECT_TRUE(order.IsDefault("B"));
    order.Move(0, 1);
    order.RestoreDefaults("B");
    EXPECT_THAT(Names(order), ElementsAre("A", "-B"));
}

TEST_F(MenuOrderTest, ADamagedFileGivesTheOrderThatTheyHaveByThemselves) {
    Cache.WriteToCache("Settings/UI", "NavigationDrawer", "[{");
    EXPECT_THAT(Names(MenuOrders({"A", "B"})), ElementsAre("A", "B"));
}

}  // namespace
}  // namespace zorna
