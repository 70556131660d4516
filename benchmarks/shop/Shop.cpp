// Measures what opening a shop with three hundred items costs the client's main thread, and counts the tiles that it
// makes when the player looks through the categories.
#include <QCoreApplication>
#include <QGuiApplication>
#include <QTemporaryDir>
#include <cstdio>

#include "benchmarks/Anchor.h"
#include "benchmarks/Measure.h"
#include "core/enums/panels/ShopPanels.h"
#include "practice/game/staticdata/Sets.h"
#include "shop/models/ItemModel.h"
#include "tests/PracticeClient.h"
#include "ui/cells/lists/FilterGroup.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/panels/ShownBelow.h"

namespace {

using zorna::practice::Json;

constexpr int kRuns = 7;
constexpr std::size_t kItems = 300;
constexpr int kFilters = 10;
/// As many as the screen has.
constexpr int kPlainItems = 200;

/// Those of the practice server, over and over under other ids.
Json ManyItems() {
    const Json few = zorna::practice::ItemsIn("en_GB");
    Json many = Json::array();
    for (std::size_t i = 0; i < kItems; ++i) {
        many.push_back(few[i % few.size()]);
        many.back()["id"] = "item-" + std::to_string(i);
    }
    return many;
}

Json ForSale(const Json& items) {
    Json offers = Json::array();
    for (const Json& item : items) {
        offers.push_back({{"id", item.at("id")}, {"inventoryAmount", offers.size() % 3},
            {"price", {{"currency", "darkMatter"}, {"amount", 1500}, {"originalAmount", 2000}}}, {"actions", {"Buy"}}});
    }
    return offers;
}

std::vector<QPointer<QQuickItem>> Tiles(QQuickItem& window) {
    std::vector<QPointer<QQuickItem>> tiles;
    for (QQuickItem* item : zorna::ShownBelow<QQuickItem>(window)) {
        if (QString(item->metaObject()->className()).startsWith("ItemTile")) {
            tiles.emplace_back(item);
        }
    }
    return tiles;
}

struct Costs {
    std::vector<double> Opening;
    std::vector<double> Filtering;
    std::size_t InSight = 0;
    std::size_t Made = 0;
};

void Measure(Costs& costs) {
    const QTemporaryDir device;
    zorna::PracticeClient client(device.path().toStdString());
    const Json items = ManyItems();
    client.Server.Disturb({.Path = "static/items", .Times = kRuns, .Body = items.dump()});
    client.Server.Disturb({.Path = "player/me/shop/items", .Times = kRuns, .Body = ForSale(items).dump()});
    client.Open();
    client.EnterGame();
    client.StopRefreshing();

    QQuickItem& window = *client.Client->Window().contentItem();
    double before = ProcessorMilliseconds();
    client.Get<zorna::IPanelControl>().GoTo(zorna::Game_HomePlanet_Overview_DarkMatterShop);
    client.Await("the shop", [&] { return !Tiles(window).empty(); });
    QCoreApplication::processEvents();
    costs.Opening.push_back(ProcessorMilliseconds() - before);

    auto known = Tiles(window);
    costs.InSight = known.size();
    zorna::FilterGroup& filters = *zorna::ShownBelow<zorna::FilterGroup>(window).at(0);
    const auto choices = filters.property("choices").toList();
    before = ProcessorMilliseconds();
    for (int i = 1; i <= kFilters; ++i) {
        filters.Choose(choices[i % choices.size()].toMap()["id"].toString());
        client.Client->Window().grabWindow();
        for (const auto& tile : Tiles(window)) {
            if (std::ranges::find(known, tile) == known.end()) {
                known.push_back(tile);
            }
        }
    }
    costs.Filtering.push_back((ProcessorMilliseconds() - before) / kFilters);
    costs.Made = known.size() - costs.InSight;
    client.Client.reset();
}

}  // namespace

int main(int argc, char** argv) {
    QGuiApplication::setApplicationName("zorna");
    QGuiApplication::setApplicationVersion("1.2.3");
    const QGuiApplication qt(argc, argv);
    Costs costs;
    for (int run = 0; run < kRuns; ++run) {
        Measure(costs);
    }
    const Anchor anchor(kPlainItems);
    anchor.PrintHead("A shop with 300 items");
    anchor.Print("opening it", costs.Opening, 30.0);
    anchor.Print("another category, with its picture", costs.Filtering, 3.0);
    std::printf("%-44s%12zu%20zu\n", "tiles made by ten changes of category", costs.Made, costs.InSight);
}
