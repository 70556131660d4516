#include <QtQml/private/qqmlmetatype_p.h>
#include <QtQuick/private/qquickwindow_p.h>
#include <fmt/format.h>

#include <QQmlEngine>
#include <QQuickImageProvider>
#include <algorithm>
#include <map>
#include <set>

#include "api/records/Language.h"
#include "api/requests/RequestCollection.h"
#include "api/staticdata/records/Technology.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/Messages.h"
#include "core/enums/Units.h"
#include "core/enums/panels/FleetPanels.h"
#include "core/enums/panels/MerchantsPanels.h"
#include "core/enums/panels/PlanetPanels.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/localization/WordTables.h"
#include "core/time/FrameLoop.h"
#include "fleet/controllers/WreckFieldController.h"
#include "fleet/controllers/WreckFieldResponse.h"
#include "fleet/models/SendFleetViewModel.h"
#include "fleet/screens/dispatch/SendFleetPanel.h"
#include "galaxy/screens/system/GalaxyPanel.h"
#include "messages/controllers/MessageController.h"
#include "messages/controllers/MessageResponses.h"
#include "messages/models/MessageViewArguments.h"
#include "planet/controllers/PlanetController.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "planet/screens/construction/ResourceConstructionPanel.h"
#include "planet/screens/construction/technology/BuildMenuHeader.h"
#include "planet/screens/construction/tiles/ConstructionItem.h"
#include "practice/game/Fleets.h"
#include "social/controllers/ConversationController.h"
#include "tests/ClientTest.h"
#include "tests/Dialogs.h"
#include "tests/ScreenFit.h"
#include "tests/ScreenRest.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/frame/panels/GameScenePanelControl.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/control/PanelConfiguration.h"
#include "ui/navigation/drawer/Drawer.h"
#include "ui/navigation/modals/BaseModalWindow.h"
#include "ui/navigation/panels/ShownBelow.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

constexpr QSize kSmallest(320, 568);
constexpr QSize kUsual(390, 844);
constexpr QSize kOnItsSide(844, 390);
constexpr QSize kTablet(1024, 768);
constexpr QSize kUprightTablet(768, 1024);
constexpr std::int64_t kMetalMine = 1;

/// The players for whom the screens are tried. The usual one can pay for most things.
enum class Who { Usual, Oldest, Poor, New };

struct Words {
    std::string Name;
    std::string Language;
    double TextScale;
    std::vector<QSize> Devices{kSmallest, kUsual, kOnItsSide, kTablet};
    bool HasDialogs = true;
    Who Plays = Who::Usual;
};

/// Gives the player as much of everything as the oldest players have, and longer names.
void Grow(practice::World& world) {
    world.Player.FindDarkMatter(98'765'432);
    for (practice::Planet& planet : world.Planets.All) {
        planet.Record["name"] = "Wandering Mammoth 12";
        for (auto& [type, amount] : planet.Stock) {
            amount = 987'654'321'987;
        }
        for (auto& [technology, amount] : planet.Has) {
            amount = technology > 200 && technology < 500 ? 987'654'321 : amount;
        }
    }
    for (practice::Neighbour& neighbour : world.Galaxy.Players) {
        neighbour.Name = "Commander Wormwood " + std::to_string(neighbour.Id % 10);
        neighbour.Score = 98'765'432'109;
    }
    world.Galaxy.FirstRank = 98'765;
    for (practice::Alliance& alliance : world.Galaxy.Alliances) {
        alliance.Name = "Commonwealth of Wandering Moon";
        alliance.Tag = "MAMMOTHS";
    }
    for (auto& [spot, site] : world.Galaxy.Sites) {
        site.Name = "Wandering Mammoth 12";
        for (auto& [type, amount] : site.Stock) {
            amount = 987'654'321'987;
        }
        for (auto& [technology, amount] : site.Has) {
            amount = technology > 200 && technology < 500 ? 987'654'321 : amount;
        }
    }
    for (auto& [place, debris] : world.Galaxy.Debris) {
        for (auto& [type, amount] : debris) {
            amount = 987'654'321'987;
        }
    }
    practice::OrderFleets(world, {.Count = 40});
}

/// Makes the player so poor that he can order nothing, and is told so everywhere.
void Ruin(practice::World& world) {
    world.Player.PayDarkMatter(world.Player.DarkMatter());
    for (practice::Planet& planet : world.Planets.All) {
        for (auto& [type, amount] : planet.Stock) {
            amount = 0;
        }
    }
}

/// All languages but the two that are tried on every device, in large letters on the smallest one. Those with long
/// words are tried on others, too.
std::vector<Words> OtherLanguages() {
    const std::map<std::string_view, std::vector<QSize>> more{
        {"pl-PL", {kSmallest, kOnItsSide}}, {"ru-RU", {kSmallest, kUsual}}};
    std::vector<Words> others;
    for (const Language::Codes& codes : Language::SupportedLanguages) {
        if (codes.isoCode != "en-GB" && codes.isoCode != "de-DE") {
            std::string name(codes.isoCode);
            std::erase(name, '-');
            const auto devices = more.find(codes.isoCode);
            others.push_back({std::move(name), std::string(codes.isoCode), 1.3,
                devices == more.end() ? std::vector{kSmallest} : devices->second, false});
        }
    }
    return others;
}

/// The class of a dialog, whatever its look adds.
std::string ClassOf(const QObject& dialog) {
    const QMetaObject* type = dialog.metaObject();
    while (!QByteArrayView(type->className()).startsWith("zorna::")) {
        type = type->superClass();
    }
    return type->className();
}

/// The classes of all dialogs that have a look.
std::set<std::string> AllDialogs() {
    std::set<std::string> all;
    for (const QQmlType& type : QQmlMetaType::qmlTypes()) {
        const QMetaObject* meta = type.metaObject();
        if (meta != nullptr && meta->inherits(&ModalWindow::staticMetaObject) && !type.elementName().isEmpty()) {
            all.insert(meta->className());
        }
    }
    return all;
}

/// Lays everything out as before each frame, but draws nothing, which would take half of the time.
struct Undrawn final : QObject {
    bool eventFilter(QObject* window, QEvent* event) override {
        if (event->type() != QEvent::UpdateRequest) {
            return false;
        }
        QQuickWindowPrivate::get(static_cast<QQuickWindow*>(window))->polishItems();
        return true;
    }
};

/// Stands in for pictures of worlds and stars, which take long to draw and have their places without that.
struct Nothing final : QQuickImageProvider {
    Nothing()
        : QQuickImageProvider(Image) {}
    QImage requestImage(const QString& /*id*/, QSize* size, const QSize& /*requested*/) override {
        const QImage nothing(1, 1, QImage::Format_ARGB32_Premultiplied);
        *size = nothing.size();
        return nothing;
    }
};

/// Walks through all screens and dialogs of the game, on small and large devices, upright and on their side.
struct FittingTest : ClientTest, testing::WithParamInterface<Words> {
    /// Waits for the last answers. They are published at the end of a frame, and can ask for more.
    void Settle() {
        const auto isLoading = [this] {
            return Get<RequestCollection>().Count() > 0 || FrameLoop::Current().IsWaiting() ||
                   std::ranges::any_of(ShownBelow<LoadedList>(*Client->Window().contentItem()), &LoadedList::IsLoading);
        };
        QCoreApplication::processEvents();
        Await("the screen", [&] { return !isLoading(); });
    }
    void Expect(const QQuickItem& part, const std::string& name) {
        const QSize device = Client->Window().size();
        if (IsPhotographed()) {
            Screen::Draw(Client->Window(), fmt::format("{}-{}-{}", GetParam().Name, device.width(), name));
        }
        for (const std::string& fault : FindWhatDoesNotFit(part)) {
            ADD_FAILURE() << name << " at " << device.width() << " x " << device.height() << ": " << fault;
        }
    }
    static bool IsPhotographed() { return qEnvironmentVariableIsSet("ZORNA_PICTURES"); }

    /// Chooses what those screens show that open for something.
    void ChooseSomething() {
        Server.Visit([](practice::World& world) {
            practice::OrderFleets(world, {.Count = 3});
            practice::OrderFleets(world, {.Side = "hostile"});
        });
        auto& technologies = Get<TechnologyModel>();
        technologies.SelectedTechBookTechnology = technologies.GetStaticTechnology(204);
        constexpr auto kCategory = MessageCategoryType::OwnCombatReports;
        Get<MessageViewArguments>().CategoryType = kCategory;
        const auto reports = Result(Get<MessageController>().GetPlayerMessages(kCategory, 10, 1)).Success().Results;
        Get<MessageController>().ShowMessageDetails(&reports.front());
        Results(Get<ConversationController>().ShowConversation(103, "Lindqvist"));
    }
    /// Goes on to the second step of sending a fleet.
    void PlanFlight() {
        auto& fleet = Get<SendFleetViewModel>();
        fleet.ToLocation = Coordinate{4, 221, 4};
        fleet.ShipsOnMission.Set(ShipTypes::LargeCargoShip, 50);
        Await("the missions", [&] { return !fleet.AvailableMissionTypes().Value().empty(); });
        Find<SendFleetPanel>().ShowSelection(false);
        Settle();
    }
    /// Whether the open technology can be built here; not behind an open sheet.
    bool IsBuiltHere() {
        const auto pages = ShownBelow<ResourceConstructionPanel>(*Client->Window().contentItem());
        return !pages.empty() && pages.front()->isEnabled();
    }
    /// Looks at each technology of a build page. Those with a workload have most to show.
    void ExpectEachTechnology(std::string_view page) {
        std::set<std::int64_t> chosen;
        const auto isNext = [&](const ConstructionItem* tile) {
            const StaticTechnologyPtr technology = Get<TechnologyModel>().GetStaticTechnology(tile->TechnologyId());
            return (GetParam().HasDialogs || (technology && technology->Workload)) &&
                   chosen.insert(tile->TechnologyId()).second;
        };
        const auto next = [&]() -> ConstructionItem* {
            const auto tiles = ShownBelow<ConstructionItem>(*Client->Window().contentItem());
            const auto tile = std::ranges::find_if(tiles, isNext);
            return tile != tiles.end() ? *tile : nullptr;
        };
        while (ConstructionItem* tile = next()) {
            const std::int64_t technology = tile->TechnologyId();
            tile->OnItemClicked();
            Settle();
            Expect(*Client->Window().contentItem(), fmt::format("{} with {}", page, technology));
        }
    }
    /// The usual phone has room for the usual header of a mine, also while fleets are under way.
    void ExpectUsualHeader() {
        Client->Window().resize(kUsual);
        Get<IPanelControl>().GoTo(Game_HomePlanet_Overview_ResourceConstruction);
        Settle();
        EXPECT_EQ(Get<TechnologyModel>().SelectedPlanetaryTechnology.Value()->TechnologyId(), kMetalMine);
        Await("the usual header", [this] { return !Find<BuildMenuHeader>().property("isLow").toBool(); });
        Expect(*Client->Window().contentItem(), "a mine in usual letters");
    }
    /// Leaves wrecks on the home planet, also in its dock.
    void LeaveWrecks() {
        const auto leave = [](practice::World& world) {
            world.Planets.Find(1).WreckField = practice::Json(world.Planets.Find(6).WreckField);
        };
        Server.Visit(leave);
        Results(Get<WreckFieldController>().Repair());
        Server.Visit(leave);
        Results(Get<PlanetController>().UpdateCurrentPlanet());
    }
};

TEST_P(FittingTest, EveryScreenFitsEveryDevice) {
    OpenWithHeldClock();
    Client->Services().Get<ILocalizationProvider>().UpdateDisplayLanguage(GetParam().Language);
    const Who player = GetParam().Plays;
    if (player == Who::Oldest) {
        Server.Visit(Grow);
    } else if (player == Who::Poor) {
        Server.Visit(Ruin);
    }
    EnterGame(player == Who::New ? "castor@example.org" : "nova@example.org");
    StopRefreshing();
    AwaitAnswers();
    WordTables::SelectLanguage(GetParam().Language);
    Client->Window().showNormal();
    QQmlEngine& engine = *qmlEngine(Client->Window().contentItem()->childItems().constLast());
    Screen::StandStill(engine);
    if (player != Who::New) {
        LeaveWrecks();
        ChooseSomething();
    }
    // What is not drawn stays as it is, so the game has to be wholly in sight before.
    const QQuickItem& game = *Get<GameScenePanelControl>().parentItem();
    Await("the game", [&] { return game.opacity() == 1; });
    Undrawn undrawn;
    if (!IsPhotographed()) {
        Client->Window().installEventFilter(&undrawn);
        for (const char* pictures : {"narrator", "planets", "space"}) {
            engine.addImageProvider(pictures, new Nothing);
        }
    }
    const auto panels = Get<PanelList>().Panels;
    std::set<std::string> dialogs;
    // From now on the dock tells of fleets.
    Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_SendFleet);
    Settle();
    if (player == Who::Usual) {
        ExpectUsualHeader();
    }
    Screen::StandStill(engine, GetParam().TextScale);
    for (const QSize& device : GetParam().Devices) {
        Client->Window().resize(device);
        for (const PanelConfig& panel : panels) {
            Get<IPanelControl>().GoTo(panel.Type);
            Settle();
            Expect(*Client->Window().contentItem(), ToEnumMemberString(panel.Type));
            if (panel.Type == Game_HomePlanet_Overview_Scrap_Merchant) {
                // The player has to see the rate that he can raise.
                EXPECT_TRUE(Sees({"Merchant.Scrap.Pays"})) << device.width() << " x " << device.height();
            } else if (IsBuiltHere()) {
                ExpectEachTechnology(ToEnumMemberString(panel.Type));
            } else if (panel.Type == Game_HomePlanet_SendFleet_ShipSelection) {
                PlanFlight();
                Expect(*Client->Window().contentItem(), "the flight");
            } else if (panel.Type == PanelEnum::Game_GalaxyOverview_Overview) {
                // The planet of a stranger is open here, with all that can be done there.
                auto& galaxy = Find<GalaxyPanel>();
                galaxy.Choose(1, -1);
                Settle();
                Expect(*galaxy.property("sheet").value<Drawer*>(), "the position");
            }
        }
        // Time passes here: fleets would arrive in between, and change what has to fit.
        for (const PanelConfig& panel : player == Who::Oldest ? panels : decltype(panels)()) {
            Get<IPanelControl>().GoTo(panel.Type);
            Settle();
            EXPECT_TRUE(ComesToRest(Client->Window(), Time)) << ToEnumMemberString(panel.Type);
        }
        if (GetParam().HasDialogs) {
            VisitDialogs(*this, [&](const ModalWindow& dialog) {
                dialogs.insert(ClassOf(dialog));
                Expect(dialog, ClassOf(dialog));
            });
        }
    }
    if (GetParam().HasDialogs) {
        EXPECT_EQ(dialogs, AllDialogs());
    }
}

INSTANTIATE_TEST_SUITE_P(
    Languages, FittingTest, testing::ValuesIn(OtherLanguages()), [](const auto& words) { return words.param.Name; });
INSTANTIATE_TEST_SUITE_P(Words, FittingTest,
    testing::Values(Words{"English", "en-GB", 1},
        Words{"GermanInLargeLetters", "de-DE", 1.3, {kSmallest, kUsual, kOnItsSide, kUprightTablet}},
        Words{"OfAGreatEmpire", "de-DE", 1.3, {kSmallest}, false, Who::Oldest},
        Words{"OfAPoorPlayer", "de-DE", 1.3, {kSmallest, kOnItsSide}, false, Who::Poor},
        Words{"OfANewPlayer", "de-DE", 1.3, {kSmallest}, false, Who::New}),
    [](const auto& words) { return words.param.Name; });

}  // namespace
}  // namespace zorna
