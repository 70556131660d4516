#include <QTest>

#include "core/enums/Messages.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/panels/MerchantsPanels.h"
#include "core/enums/panels/MessagesPanels.h"
#include "core/enums/panels/PlanetPanels.h"
#include "core/enums/panels/ShopPanels.h"
#include "core/enums/panels/SocialPanels.h"
#include "messages/models/MessageViewArguments.h"
#include "messages/screens/list/MessageEntry.h"
#include "planet/screens/construction/actions/BuildButton.h"
#include "practice/game/Planets.h"
#include "practice/game/Social.h"
#include "shop/screens/items/DescriptionBase.h"
#include "shop/screens/market/SingleResourceEntry.h"
#include "tests/ClientTest.h"
#include "tests/QuickFinger.h"
#include "ui/cells/lists/SlideRow.h"
#include "ui/kit/buttons/WaitableButton.h"
#include "ui/kit/tests/Finger.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr int kTaps = 6;

/// Somebody who means each of his taps, and looks at nothing but where the button is.
struct EveryTapTest : ClientTest {
    /// The button of the next tap, which may be another one each time.
    using Next = std::function<const Pressable*(int tap)>;

    EveryTapTest() {
        Server.Visit([](practice::World& world) {
            world.Player.FindDarkMatter(1'000'000);
            world.Planets.Find(1).Stock = {{"metal", 1e6}, {"crystal", 1e6}, {"deuterium", 1e6}};
            world.Social.Requests.clear();
            for (int id = 1; id <= 5 * kTaps; ++id) {
                const std::int64_t sender = id % 2 == 0 ? 108 : practice::kFriend;
                world.Social.Requests.push_back({id, sender, 1, "Hello", world.Now()});
            }
        });
        OpenInStillTime();
        QuickFinger(*this, Time).Enter();
    }
    void GoTo(PanelEnum screen) {
        Get<IPanelControl>().GoTo(screen);
        Settle();
        Time.Advance(1s);
    }
    /// Until all that was begun has ended, and all that follows from it.
    void Settle() {
        std::size_t seen = 0;
        do {
            seen = Server.Requests().size();
            AwaitAnswers();
            Await("the end", [this] { return std::ranges::none_of(All<Pressable>(), &Pressable::IsBusy); });
            QTest::qWait(50);
        } while (Server.IsWorking() || seen != Server.Requests().size());
    }
    /// How many orders come of that many taps.
    std::ptrdiff_t Orders(Milliseconds pause, Milliseconds answer, const Next& next) {
        Settle();
        Time.Advance(2s);
        Sent();
        for (int tap = 0; tap < kTaps; ++tap) {
            const QPointer<const Pressable> button = next(tap);
            if (button == nullptr) {
                ADD_FAILURE() << "no button for tap " << tap;
                break;
            }
            // What he has begun to move comes to rest.
            Time.Advance(pause - answer - 300ms);
            Settle();
            Time.Advance(300ms);
            zorna::Tap(*button);
            Time.Advance(answer);
            Await("the answer", [&] { return !button || !button->isVisible() || button->IsInteractable(); });
            Settle();
        }
        // What a fleet could do is asked for by itself.
        return std::ranges::count_if(Sent(),
            [](const std::string& line) { return !line.starts_with("GET ") && !line.ends_with("/checkTarget"); });
    }
    template <class T>
    std::vector<T*> All() {
        return ShownBelow<T>(*Client->Window().contentItem());
    }
    /// The highest one in sight.
    template <class T>
    T* First(const std::function<bool(const T&)>& isMeant) {
        const auto placeOf = [](const T* item) { return item->mapToScene(item->boundingRect().center()).y(); };
        auto found = All<T>();
        std::erase_if(found, [&](const T* item) { return !isMeant(*item) || placeOf(item) < 0; });
        return found.empty() ? nullptr : *std::ranges::min_element(found, {}, placeOf);
    }
    static const Pressable* ButtonOf(const QObject& component, const char* name) {
        return component.property(name).value<PriceButton*>()->property("button").value<WaitableButton*>();
    }
};

TEST_F(EveryTapTest, CountsOnceASecondAndWithoutDideZizaraAlsoFaster) {
    const auto expect = [this](const char* what, const Next& next, int faster = kTaps) {
        EXPECT_EQ(Orders(1000ms, 120ms, next), kTaps) << what << ", once a second";
        EXPECT_EQ(Orders(1000ms, 600ms, next), kTaps) << what << ", on a slow line";
        EXPECT_EQ(Orders(600ms, 120ms, next), faster) << what << ", once in 0.6 seconds";
    };

    GoTo(Game_HomePlanet_Overview_DarkMatterShop);
    const auto& sheet = Find<DescriptionBase>();
    Find<DescriptionBase>().Show("metal-50");
    expect(
        "an item", [&](int) { return ButtonOf(sheet, "secondButton"); }, kTaps / 2);
    Find<DescriptionBase>().Hide();
    Time.Advance(1s);
    Find<DescriptionBase>().Show("metal-30");
    expect(
        "an item and its use", [&](int tap) { return ButtonOf(sheet, tap % 2 == 0 ? "secondButton" : "mainButton"); });

    GoTo(Game_HomePlanet_Overview_Resource_Merchant);
    for (const std::size_t place : {0, 1}) {
        const auto& entry = *All<SingleResourceEntry>().at(place);
        Await("the price", [&] { return entry.Costs() > 0; });
        entry.property("input").value<AmountInput*>()->SetValue(1000);
    }
    expect("metal and crystal",
        [this](int tap) { return ButtonOf(*All<SingleResourceEntry>().at(tap % 2), "buyButton"); });

    GoTo(Game_HomePlanet_Overview_Shipyard);
    expect("ships", [this](int) { return &Find<BuildButton>(); });

    GoTo(Game_Buddies);
    expect("requests", [this](int) {
        return First<Pressable>([](const auto& button) { return button.property("textKey") == "Buddy.Decline"; });
    });

    Get<MessageViewArguments>().CategoryType = MessageCategoryType::OwnCombatReports;
    GoTo(Game_Messages_Overview_MessageList);
    expect("messages", [this](int) {
        // His finger has slid it open.
        auto* row = First<MessageEntry>([](const auto&) { return true; });
        row->findChild<SlideRow*>()->SetOpen(true);
        return row->property("trashButton").value<Pressable*>();
    });
}

}  // namespace
}  // namespace zorna
