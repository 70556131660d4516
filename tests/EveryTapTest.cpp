#include <algorithm>

#include "api/requests/RequestCollection.h"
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
#include "social/controllers/Chat.h"
#include "tests/ClientTest.h"
#include "tests/QuickFinger.h"
#include "ui/cells/lists/SlideRow.h"
#include "ui/kit/buttons/WaitableButton.h"
#include "ui/kit/tests/Finger.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/tests/Screen.h"
#include "ui/people/PeopleActions.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr int kTaps = 6;

/// A player who means each of his taps, and looks at nothing but where the button is.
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
        AwaitEnd();
    }
    void AwaitEnd() {
        Await("the end of all that was begun", [this] {
            return Get<RequestCollection>().Count() == 0 && !Server.IsWorking() &&
                   std::ranges::none_of(All<Pressable>(), &Pressable::IsBusy);
        });
    }
    /// The button of the next tap, once a picture shows it where it stays.
    const Pressable& AtRest(const Next& next, int tap) {
        const Pressable* button = nullptr;
        const auto place = [&] { return button->mapToScene(QPointF()); };
        QPointF before;
        std::size_t seen = 0;
        do {
            AwaitEnd();
            Await("the button", [&] {
                button = next(tap);
                return button != nullptr && button->IsInteractable();
            });
            before = place();
            seen = Server.Requests().size();
            Screen::AwaitFrame(Client->Window());
        } while (seen != Server.Requests().size() || button != next(tap) || before != place());
        return *button;
    }
    std::ptrdiff_t Orders() {
        return std::ranges::count_if(Server.Requests(), [](const practice::HttpRequest& request) {
            // These requests go out by themselves: what a fleet could do, and which messages were in sight.
            return request.Method != "GET" && !request.Path.ends_with("/checkTarget") &&
                   !request.Path.ends_with("/messages/read");
        });
    }
    /// Taps several times, each time after the same pause, and expects so many orders, evenly spread.
    void ExpectOrders(int expected, Milliseconds pause, Milliseconds answer, const Next& next) {
        AtRest(next, 0);
        Time.Advance(2s);
        AtRest(next, 0);
        Server.ForgetRequests();
        for (int tap = 0; tap < kTaps; ++tap) {
            // What the last tap has moved is in its place long enough to be seen.
            Time.Advance(pause - answer - 300ms);
            const Pressable& button = AtRest(next, tap);
            Time.Advance(300ms);
            zorna::Tap(button);
            Time.Advance(answer);
            Await("the order", [&] { return Orders() > tap * expected / kTaps; });
            AwaitEnd();
        }
        AtRest(next, 0);
        EXPECT_EQ(Orders(), expected);
    }
    void ExpectEach(const char* what, const Next& next, int quickly = kTaps) {
        SCOPED_TRACE(what);
        ExpectOrders(kTaps, 1000ms, 120ms, next);
        ExpectOrders(kTaps, 1000ms, 600ms, next);
        ExpectOrders(quickly, 600ms, 120ms, next);
    }
    template <class T>
    std::vector<T*> All() {
        return ShownBelow<T>(*Client->Window().contentItem());
    }
    /// The highest item of a type in sight.
    template <class T>
    T* First(const std::function<bool(const T&)>& isMeant) {
        const auto placeOf = [](const T* item) { return item->mapToScene(item->boundingRect().center()).y(); };
        auto found = All<T>();
        std::erase_if(found, [&](const T* item) { return !isMeant(*item) || placeOf(item) < 0; });
        return found.empty() ? nullptr : *std::ranges::min_element(found, {}, placeOf);
    }
    const Pressable* ButtonCalled(const char* nameKey) {
        return First<Pressable>([=](const auto& button) { return button.property("nameKey") == nameKey; });
    }
    static const Pressable* ButtonOf(const QObject& component, const char* name) {
        return component.property(name).value<PriceButton*>()->property("button").value<WaitableButton*>();
    }
};

TEST_F(EveryTapTest, BuysOnceASecond) {
    GoTo(Game_HomePlanet_Overview_DarkMatterShop);
    const auto& sheet = Find<DescriptionBase>();
    Find<DescriptionBase>().Show("metal-50");
    // A second payment in Dide Zizara counts only when the player could see the first one, so half of the taps do.
    ExpectEach("an item", [&](int) { return ButtonOf(sheet, "secondButton"); }, kTaps / 2);
    Find<DescriptionBase>().Hide();
    Time.Advance(1s);
    Find<DescriptionBase>().Show("metal-30");
    ExpectEach(
        "an item and its use", [&](int tap) { return ButtonOf(sheet, tap % 2 == 0 ? "secondButton" : "mainButton"); });

    GoTo(Game_HomePlanet_Overview_Resource_Merchant);
    for (const std::size_t place : {0, 1}) {
        Await("the price", [&] {
            const auto entries = All<SingleResourceEntry>();
            return entries.size() > place && entries[place]->Costs() > 0;
        });
        All<SingleResourceEntry>()[place]->property("input").value<AmountInput*>()->SetValue(1000);
    }
    ExpectEach("metal and crystal",
        [this](int tap) { return ButtonOf(*All<SingleResourceEntry>().at(tap % 2), "buyButton"); });
}

TEST_F(EveryTapTest, OrdersOnceInSixTenthsOfASecond) {
    GoTo(Game_HomePlanet_Overview_Shipyard);
    ExpectEach("ships", [this](int) { return &Find<BuildButton>(); });

    GoTo(Game_Buddies);
    ExpectEach("requests", [this](int) {
        return First<Pressable>([](const auto& button) { return button.property("textKey") == "Buddy.Decline"; });
    });

    Get<MessageViewArguments>().CategoryType = MessageCategoryType::OwnCombatReports;
    GoTo(Game_Messages_Overview_MessageList);
    ExpectEach("messages", [this](int) -> const Pressable* {
        auto* row = First<MessageEntry>([](const auto&) { return true; });
        auto* slide = row != nullptr ? row->findChild<SlideRow*>() : nullptr;
        if (slide == nullptr) {
            return nullptr;
        }
        // The player draws the row aside with his finger, which takes a moment.
        if (!slide->IsOpen()) {
            slide->SetOpen(true);
        } else if (slide->Slide() < 1) {
            Time.Advance(1ms);
        }
        return slide->Slide() == 1 ? row->property("trashButton").value<Pressable*>() : nullptr;
    });
}

TEST_F(EveryTapTest, SendsAtOnceWhatHeHasTypedDuringTheLastMessage) {
    Get<PeopleActions>().Write(practice::kFriend, "Marchetti");
    Await("the conversation", [this] { return ButtonCalled("General.Send") != nullptr; });
    auto& draft = Get<Chat>().Draft;
    draft = "Are you there?";
    const Pressable& send = AtRest([this](int) { return ButtonCalled("General.Send"); }, 0);
    Time.Advance(1s);
    const int held = Server.Disturb({.Method = "POST", .Hold = true});
    zorna::Tap(send);
    Await("the message", [this] { return Server.Waiting() == 1; });
    draft = "Look at this.";
    Time.Advance(1s);
    Server.Release(held);
    Await("its answer", [&] { return !send.IsBusy(); });
    EXPECT_EQ(draft.Value(), "Look at this.");
    zorna::Tap(send);
    AwaitEnd();
    EXPECT_EQ(draft.Value(), "");
}

}  // namespace
}  // namespace zorna
