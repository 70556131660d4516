#include <QAccessible>
#include <QTest>
#include <algorithm>
#include <ctime>
#include <map>

#include "account/models/UserModel.h"
#include "core/enums/App.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/Messages.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/Resources.h"
#include "core/enums/panels/FleetPanels.h"
#include "core/enums/panels/MessagesPanels.h"
#include "core/formatting/Markup.h"
#include "core/formatting/Numbers.h"
#include "core/localization/ILocalizationProvider.h"
#include "fleet/models/SendFleetViewModel.h"
#include "messages/controllers/MessageController.h"
#include "messages/controllers/MessageResponses.h"
#include "messages/models/MessageModel.h"
#include "messages/models/MessageViewArguments.h"
#include "messages/records/CombatResult.h"
#include "messages/records/MessageBody.h"
#include "messages/reports/ReportTexts.h"
#include "messages/screens/detail/MessageDetail.h"
#include "messages/screens/detail/ReportCommands.h"
#include "messages/screens/list/MessageEntry.h"
#include "messages/screens/list/MessageFace.h"
#include "messages/screens/list/MessageList.h"
#include "player/models/PlayerModel.h"
#include "practice/game/Fleets.h"
#include "practice/game/Mail.h"
#include "practice/game/Planets.h"
#include "tests/ClientTest.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/cells/numbers/RewardFace.h"
#include "ui/choices/dropdowns/Dropdown.h"
#include "ui/frame/header/IGameNews.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/buttons/TapRule.h"
#include "ui/kit/components/TransformExtensions.h"
#include "ui/kit/tests/Finger.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/control/PanelConfiguration.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/tests/Screen.h"
#include "ui/scrolling/BoundedScrollRect.h"

namespace zorna {
namespace {

using enum MessageCategoryType;
using namespace std::chrono_literals;
using practice::Json;
using testing::AllOf;
using testing::AnyOf;
using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::Not;

constexpr const char* kNext = "Messages.Next";
constexpr const char* kPrevious = "Messages.Previous";

struct MessagesTest : ClientTest {
    void Begin(const std::function<void(practice::World&)>& prepare = {}) {
        if (prepare) {
            Server.Visit(prepare);
        }
        Start();
        Enter("nova@example.org");
    }
    void Enter(const std::string& email) {
        EnterGame(email);
        StandStill();
        StopRefreshing();
    }
    MessageViewArguments& View() { return Get<MessageViewArguments>(); }
    MessageDetail& Detail() {
        return dynamic_cast<MessageDetail&>(
            *Get<PanelConfiguration>().GetRegisteredPanel(Game_Messages_Overview_Detail));
    }
    MessageList& List() {
        return dynamic_cast<MessageList&>(
            *Get<PanelConfiguration>().GetRegisteredPanel(Game_Messages_Overview_MessageList));
    }
    void OpenList(MessageCategoryType category) {
        Get<IPanelControl>().GoTo(Game_Messages_Overview);
        View().CategoryType = category;
        Get<IPanelControl>().GoTo(Game_Messages_Overview_MessageList);
        Await("a page", [this] { return List().MessageAt(0) != nullptr; });
    }
    std::vector<Message> Load(MessageCategoryType category) {
        return Result(Get<MessageController>().GetPlayerMessages(category, 1000, 1)).Success().Results;
    }
    void Read(MessageCategoryType category, const Message& message) {
        View().CategoryType = category;
        Get<MessageController>().ShowMessageDetails(&message);
        QCoreApplication::processEvents();
    }
    Message FirstOf(MessageCategoryType category, MessageType type) {
        const auto all = Load(category);
        return *std::ranges::find(all, type, &Message::Type);
    }
    /// The player's own letters as the server has them.
    std::vector<practice::Letter> Letters() {
        std::vector<practice::Letter> letters;
        Server.Visit([&](practice::World& world) { letters = practice::MailOf(world).Letters; });
        return letters;
    }
    /// The ids of a category's letters, the newest first.
    static std::vector<std::int64_t> Inbox(const std::vector<practice::Letter>& letters, MessageCategoryType category) {
        std::vector<std::int64_t> ids;
        for (auto letter = letters.rbegin(); letter != letters.rend(); ++letter) {
            if (letter->Category == static_cast<int>(category) && !letter->IsTrashed) {
                ids.push_back(letter->Id);
            }
        }
        return ids;
    }
    std::int64_t UnreadAtServer(std::optional<MessageCategoryType> category = {}) {
        return std::ranges::count_if(Letters(), [&](const practice::Letter& letter) {
            return !letter.IsRead() && !letter.IsTrashed &&
                   (!category || letter.Category == static_cast<int>(*category) ||
                       (category == Favourites && letter.IsFavourite));
        });
    }
    /// Waits until each category and the game's header show the numbers of the server.
    void AwaitCountsOfServer() {
        Await("the server's counts", [this] {
            const auto& categories = Get<MessageModel>().MessageCategories().Value();
            return Get<IGameNews>().UnreadMessages().Value() == UnreadAtServer() &&
                   std::ranges::all_of(categories, [this](const MessageCategory& category) {
                       return category.Is(TrashedFleetSubgroupReports) ||
                              category.UnreadCount == UnreadAtServer(category.Type());
                   });
        });
    }
    /// Writes one more message to the player.
    std::int64_t Write(const Json& body, MessageCategoryType category) {
        std::int64_t id = 0;
        Server.Visit([&](practice::World& world) {
            practice::Letter& letter = practice::MailOf(world).Add(body, world.Now());
            letter.Category = static_cast<int>(category);
            id = letter.Id;
        });
        return id;
    }
    /// Writes a message and lets the player read it.
    Message Receive(const Json& body, MessageCategoryType category) {
        const std::int64_t id = Write(body, category);
        const auto all = Load(category);
        return *std::ranges::find(all, id, &Message::Id);
    }
    /// The body of a message as it travels.
    Json BodyOf(const Message& message) {
        const auto letters = Letters();
        return *std::ranges::find(letters, message.Id, &practice::Letter::Id)->Body;
    }
    OpenReport Report() { return Detail().property("report").value<OpenReport>(); }
    std::vector<practice::Flight> Flights() {
        std::vector<practice::Flight> flights;
        Server.Visit([&](practice::World& world) { flights = world.Fleets.Flights; });
        return flights;
    }
};

/// Every text that a value of a look holds, also in its lists.
void CollectTexts(const QVariant& value, std::vector<std::string>& texts) {
    if (value.typeId() == QMetaType::QString) {
        texts.push_back(value.toString().toStdString());
    } else if (value.typeId() == QMetaType::QVariantList || value.typeId() == QMetaType::QStringList) {
        for (const QVariant& element : value.toList()) {
            CollectTexts(element, texts);
        }
    } else if (const QMetaObject* type = value.metaType().metaObject();
        type != nullptr && type->className() != std::string("zorna::RemoteImageData")) {
        for (int i = 0; i < type->propertyCount(); ++i) {
            CollectTexts(type->property(i).readOnGadget(value.constData()), texts);
        }
    }
}

TEST_F(MessagesTest, EveryTypeHasItsRowAndItsReport) {
    Begin();
    std::map<MessageType, std::pair<MessageCategoryType, Message>> all;
    for (const MessageCategory& category : Get<MessageModel>().MessageCategories().Value()) {
        for (const Message& message : Load(*category.Type())) {
            all.try_emplace(message.Type(), *category.Type(), message);
        }
    }
    EXPECT_GE(all.size(), 58U);
    for (const auto& [type, found] : all) {
        const auto& [category, message] = found;
        const std::string name = ToEnumMemberString(type);
        std::vector<std::string> texts;
        const MessageFace row(message);
        EXPECT_FALSE(row.Topic.isEmpty()) << name;
        CollectTexts(QVariant::fromValue(row), texts);
        Read(category, message);
        const QVariant report = Detail().property("report");
        CollectTexts(report, texts);
        EXPECT_FALSE(report.value<OpenReport>().Look.isEmpty()) << name;
        for (const std::string& text : texts) {
            const std::string shown = ILocalizationProvider::Current().Localize({text});
            EXPECT_THAT(shown, Not(AnyOf(HasSubstr("LOCA_"), HasSubstr("Report."), HasSubstr("{")))) << name;
        }
    }
}

TEST_F(MessagesTest, WhatItsRowTellsIsRead) {
    Begin();
    const auto unread = [this] { return Get<MessageModel>().GetMessageCategory(OwnExpeditionReports)->UnreadCount; };
    ASSERT_GT(unread(), 0);
    OpenList(OwnExpeditionReports);
    Await("the rows as read", [&] { return List().MessageAt(0)->IsRead(); });
    AwaitCountsOfServer();
}

TEST_F(MessagesTest, ACategoryIsOpenedWhereNewMessagesStand) {
    Begin();
    const auto open = [this] {
        TapNamed("GameHeader.Messages");
        Tap("Fleets");
        Tap("Expeditions");
    };
    open();
    Await("a page", [this] { return List().MessageAt(0) != nullptr; });
    auto& list = *List().property("list").value<LoadedList*>();
    const auto scrollDown = [&] {
        Screen::Draw(Client->Window(), "list");
        list.SetNormalizedPosition(0, 1);
        EXPECT_LT(list.GetNormalizedPosition().y(), 1);
    };
    scrollDown();
    Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
    const std::int64_t newest = Write(BodyOf(*List().MessageAt(0)), OwnExpeditionReports);
    open();
    Await("the new one", [&] { return List().MessageAt(0)->Id == newest; });
    Screen::Draw(Client->Window(), "list-again");
    EXPECT_EQ(list.GetNormalizedPosition().y(), 1);

    // Who comes back from a message goes on where he was.
    scrollDown();
    List().Open(*List().MessageAt(9));
    Get<IPanelControl>().GoBack();
    AwaitAnswers();
    Screen::Draw(Client->Window(), "list-back");
    EXPECT_LT(list.GetNormalizedPosition().y(), 1);
}

TEST_F(MessagesTest, APageGoesToTheTrashAndAwayForGoodAndAllCountsFollow) {
    Begin();
    AwaitCountsOfServer();
    TapNamed("GameHeader.Messages");
    Tap("Fleets");
    Tap("Battle reports");
    Await("the pages", [&] { return View().Pages > 2; });
    const auto choose = [this](const char* key) {
        TapNamed("Generic.Menu");
        Tap(ILocalizationProvider::Current().Localize({key}));
    };
    for (const int page : {2, 3}) {
        // Until the messages of a page have come, those of the one before are in sight, and no action is for them.
        AwaitAnswers();
        const int held = Server.Disturb({.Path = "player/me/messageCategories/{}/messages", .Hold = true});
        TapNamed("Pager.Next");
        choose("Messages.DeleteAllMessages");
        AwaitText({"Generic.OneMoment"});
        Server.Release(held);
        const auto first = Inbox(Letters(), OwnCombatReports).at(10U * (page - 1U));
        Await("page " + std::to_string(page), [&] { return List().MessageAt(0)->Id == first; });
    }
    const auto inTrash = [this] {
        return std::ranges::count_if(Letters(), [](const practice::Letter& letter) {
            return letter.IsTrashed && letter.Category == static_cast<int>(OwnCombatReports);
        });
    };
    const auto before = inTrash();
    const auto sayYes = [this] {
        Tap(ILocalizationProvider::Current().Localize({"Generic.Yes"}));
        Await("the question gone", [this] { return Get<ModalFactory>().CurrentModal() == nullptr; });
    };
    choose("Messages.DeleteAllMessages");
    const int others = Server.Disturb({.Path = "player/me/messageCategories/{}/messages", .Times = 2, .Hold = true});
    sayYes();
    Await("the page in the trash", [&] { return inTrash() == before + 10; });
    EXPECT_FALSE(Sees({"Messages.Empty.Title"})) << "The others are on their way.";
    Server.Release(others);
    AwaitCountsOfServer();

    choose("Messages.ShowTrash");
    Await("its rows", [&] { return View().ShowTrashed.Value() && List().MessageAt(0) != nullptr; });
    choose("Generic.Trash.EmptyTrashAction");
    sayYes();
    Await("the trash empty", [&] { return inTrash() == 0; });
    Await("the inbox", [&] { return !View().ShowTrashed.Value(); });
    Await("its rows", [this] {
        const Message* first = List().MessageAt(0);
        return first && Screen::IsInSight(Client->Window(), MessageFace(*first).Topic);
    });
    AwaitCountsOfServer();

    // A message that was read is not counted any more, also after a new start.
    const std::int64_t id = FirstOf(OwnCombatReports, MessageType::CombatReport).Id;
    Server.Visit([id](practice::World& world) {
        std::ranges::find(practice::MailOf(world).Letters, id, &practice::Letter::Id)->ReadTime = {};
    });
    const auto all = Load(OwnCombatReports);
    const auto count = UnreadAtServer();
    Read(OwnCombatReports, *std::ranges::find(all, id, &Message::Id));
    Await("the report read", [&] { return UnreadAtServer() == count - 1; });
    AwaitCountsOfServer();
    Open();
    AwaitScene(Scene::MainScene);
    Await("the accounts", [this] { return Get<UserModel>().AvailableServers().Value().has_value(); });
    Play();
    AwaitGame();
    AwaitCountsOfServer();
}

TEST_F(MessagesTest, ACombatReportAddsUpWhatTheServerTells) {
    Begin();
    Json body = BodyOf(FirstOf(OwnCombatReports, MessageType::CombatReport));
    // Parts that not every fight has
    body["result"].merge_patch(Json::parse(R"({"moonCreation": {"chance": 17}, "repairedTechnologies":
        [{"technologyId": 401, "amount": 1200}, {"technologyId": 402, "amount": 34}],
        "honor": [{"side": "attacker", "points": 4711}, {"side": "defender", "points": -815}],
        "debris": {"resources": [{"resource": "metal", "total": 91000, "recycled": 78000, "remaining": 13000}]}})"));
    Read(OwnCombatReports, Receive(body, OwnCombatReports));
    const CombatFace face = Report().Combat;

    const auto grouped = [](std::int64_t number) { return ToStringWithCulture(number); };
    const auto sum = [](const Json& list, const char* member) {
        std::int64_t sum = 0;
        for (const Json& element : list) {
            sum += element.at(member).get<std::int64_t>();
        }
        return sum;
    };
    const Json& result = body.at("result");
    const QStringList& facts = face.Attacker.Facts;
    EXPECT_THAT(facts.join(" ").toStdString(), HasSubstr(grouped(sum(result.at("loot").at("resources"), "amount"))));
    EXPECT_THAT(facts.join(" ").toStdString(),
        HasSubstr(grouped(result.contains("debris") ? sum(result.at("debris").at("resources"), "remaining") : 0)));
    std::map<std::string, std::map<std::string, std::int64_t>> sides;
    for (const Json& round : body.at("combatRounds")) {
        for (const Json& statistic : round.at("statistics")) {
            for (const char* member : {"hits", "strength", "absorbedDamage"}) {
                sides[statistic.at("side")][member] += statistic.at(member).get<std::int64_t>();
            }
        }
    }
    EXPECT_THAT(face.Defender.Facts.join(" ").toStdString(),
        AllOf(HasSubstr(grouped(sum(result.at("repairedTechnologies"), "amount"))), HasSubstr("17%")));
    const std::string course = face.Course.join(" ").toStdString();
    EXPECT_THAT(course, AllOf(HasSubstr(grouped(4711)), HasSubstr(grouped(-815))));
    std::map<std::string, QStringList> goods;
    for (const QVariant& line : face.Goods) {
        const auto row = line.value<CombatGoodsFace>();
        goods[row.TitleKey.toStdString()] = row.Amounts;
    }
    const auto metal = face.Resources.indexOf(QString::fromStdString(GetSpriteName(ResourceType::Metal)));
    EXPECT_EQ(goods["AttackerReport.Details.Loot.Mined"].value(metal), "78,000");
    EXPECT_EQ(goods["AttackerReport.Details.Loot.Left"].value(metal), "13,000");
    for (const auto& [side, sums] : sides) {
        const CombatSideFace& shown = side == "attacker" ? face.Attacker : face.Defender;
        const auto& losses = result.at("totalValueOfUnitsLost");
        const auto lost =
            std::ranges::find_if(losses, [&](const Json& loss) { return loss.at("side") == side; })->at("value");
        EXPECT_EQ(shown.Lost.toStdString(), grouped(lost.get<std::int64_t>()));
        for (const auto& [member, number] : sums) {
            EXPECT_THAT(course, HasSubstr(grouped(number))) << side << " " << member;
        }
    }
    std::vector<std::string> texts;
    CollectTexts(face.Fleets, texts);
    for (const Json& fleet : body.at("combatRounds").back().at("fleets")) {
        for (const Json& unit : fleet.at("technologies")) {
            EXPECT_THAT(texts, Contains(grouped(unit.at("remaining").get<std::int64_t>())));
            EXPECT_THAT(texts, Contains(grouped(-unit.at("destroyedTotal").get<std::int64_t>())));
        }
    }
}

TEST_F(MessagesTest, AReportInTheTrashIsDeletedForGood) {
    Begin();
    const Message message = FirstOf(OwnCombatReports, MessageType::CombatReport);
    Server.Visit([&](practice::World& world) {
        std::ranges::find(practice::MailOf(world).Letters, message.Id, &practice::Letter::Id)->IsTrashed = true;
    });
    View().ShowTrashed = true;
    Result(Get<MessageController>().GetPlayerMessagesTrashed(OwnCombatReports, 1000, 1));
    OpenList(OwnCombatReports);
    Screen::AwaitFrame(Client->Window());
    // Screen readers cannot draw a row aside, so their first press shows what can be done with it.
    const auto& row = Find<MessageEntry>();
    const auto press = [&row] {
        QAccessible::queryAccessibleInterface(ShownBelow<Pressable>(row).front())
            ->actionInterface()
            ->doAction(QAccessibleActionInterface::pressAction());
    };
    press();
    Await("the way out of the trash", [&] { return row.property("restoreButton").value<Pressable*>()->isVisible(); });
    press();
    Await("the report",
        [this] { return Get<IPanelControl>().CurrentSubPanelType()->Contains(Game_Messages_Overview_Detail); });
    TapNamed("Generic.Delete");
    Await("the way back",
        [this] { return !Get<IPanelControl>().CurrentSubPanelType()->Contains(Game_Messages_Overview_Detail); });
    EXPECT_EQ(std::ranges::count(Letters(), message.Id, &practice::Letter::Id), 0);
}

TEST_F(MessagesTest, AReportOfTheInboxIsNotDeletedForGoodAfterALookIntoTheTrash) {
    Begin();
    const Message message = FirstOf(OwnCombatReports, MessageType::CombatReport);
    Read(OwnCombatReports, message);
    auto& panels = Get<IPanelControl>();
    panels.GoTo(PanelEnum::Game_GalaxyOverview_Overview);
    OpenList(OwnExpeditionReports);
    List().ToggleTrash();
    for (int step = 0; step < 3; ++step) {
        panels.GoBack();
    }
    EXPECT_EQ(View().CategoryType.Value(), OwnCombatReports);
    TapNamed("Messages.Trash");
    Await("the report in the trash", [&] {
        const auto letters = Letters();
        return std::ranges::find(letters, message.Id, &practice::Letter::Id)->IsTrashed;
    });
}

TEST_F(MessagesTest, AnAttackAnswersTheEnemyAndNoFriend) {
    Begin();
    constexpr std::int64_t kPlace = 6;
    Json fight = BodyOf(FirstOf(OwnCombatReports, MessageType::CombatReport));
    fight["spaceObject"]["coordinates"]["position"] = kPlace;
    const auto fleet = [](std::int64_t playerId, int position) {
        return Json{{"side", "attacker"}, {"fleetId", position}, {"player", {{"id", playerId}, {"name", "Somebody"}}},
            {"spaceObject", {{"name", "Somewhere"}, {"type", "planet"},
                                {"coordinates", {{"galaxy", 4}, {"system", 221}, {"position", position}}}}}};
    };
    constexpr std::int64_t kFriend = 101;
    constexpr std::int64_t kEnemy = 106;
    const std::int64_t player = Get<PlayerModel>().PlayerId().Value();
    const struct {
        const char* What;
        std::vector<std::int64_t> Attackers;
        bool IsShared;
        std::int64_t Target;
    } cases[] = {
        {"an enemy came", {kEnemy, kFriend}, false, 1},
        {"a friend and the player attacked", {kFriend, player}, false, kPlace},
        {"the friend who shares it attacked", {kFriend}, true, kPlace},
    };
    for (const auto& [what, attackers, isShared, target] : cases) {
        Json body = fight;
        body["fleets"] = Json::array();
        for (const std::int64_t attacker : attackers) {
            body["fleets"].push_back(fleet(attacker, static_cast<int>(body["fleets"].size()) + 1));
        }
        Message message = Receive(body, OwnCombatReports);
        if (isShared) {
            message.Header.SharedBy.emplace().Id = kFriend;
        }
        const auto commands = Get<ReportCommands>().Of(message);
        std::ranges::find(commands, "Report.Attack", &ReportCommand::TextKey)->Run();
        EXPECT_EQ(Get<SendFleetViewModel>().ToLocation.Value()->Position, target) << what;
    }
    constexpr int kDeepSpace = 16;
    fight["spaceObject"]["coordinates"]["position"] = kDeepSpace;
    const auto commands = Get<ReportCommands>().Of(Receive(fight, OwnCombatReports));
    EXPECT_EQ(std::ranges::count(commands, "Report.Attack", &ReportCommand::TextKey), 0);
}

TEST_F(MessagesTest, WhatIsUnderWayIsNotSentAgain) {
    Begin([](practice::World& world) {
        for (practice::Planet& planet : world.Planets.All) {
            planet.Has[210] = 100;
        }
    });
    const auto commands = [this] {
        std::vector<std::string> sent = Sent();
        std::erase_if(
            sent, [](const std::string& line) { return !line.starts_with("POST") || line.ends_with("read"); });
        return sent;
    };
    Read(OwnCombatReports, FirstOf(OwnCombatReports, MessageType::CombatReport));
    commands();
    Detail().SpyFleet(0);
    Detail().SpyFleet(0);
    Await("the probes sent", [this] { return Detail().property("spying").toList().empty(); });
    EXPECT_THAT(commands(), ElementsAre(HasSubstr("fleets")));

    // The buttons stay the same, so each takes its tap and keeps the focus.
    Read(OwnEspionageReports, FirstOf(OwnEspionageReports, MessageType::EspionageReport));
    AwaitText({"Report.Attack"});
    const auto buttons = [this] { return ShownBelow<Pressable>(*Client->Window().contentItem()); };
    const auto before = buttons();
    TapNamed("Galaxy.Spy");
    AwaitText({"GalaxyOverview.Info.EspionageMissionSent"});
    EXPECT_EQ(buttons(), before);
    commands();

    Read(ReceivedInformations, FirstOf(ReceivedInformations, MessageType::BuddyRequestNew));
    AwaitText({"Report.Accept"});
    commands();
    Detail().Do(1);
    Detail().Do(0);
    Await("the request answered", [this] { return Detail().property("commands").toList().empty(); });
    EXPECT_THAT(commands(), ElementsAre(HasSubstr("accept")));
}

TEST_F(MessagesTest, AButtonIsForTheReportThatThePlayerHasSeen) {
    OpenInStillTime();
    Enter("nova@example.org");
    Read(OwnEspionageReports, FirstOf(OwnEspionageReports, MessageType::EspionageReport));
    AwaitText({"Report.Attack"});
    AwaitAnswers();
    Client->Services().Get<TapRule>().SetTimeToSee(TapRule::TimeToSee);
    const auto tap = [this](const QString& name) -> const Pressable& {
        const auto buttons = ShownBelow<Pressable>(*Client->Window().contentItem());
        const Pressable& button = **std::ranges::find(
            buttons, name, [](const Pressable* shown) { return shown->property("nameKey").toString(); });
        zorna::Tap(button);
        return button;
    };
    Time.Advance(1s);
    tap(kNext);
    Time.Advance(200ms);
    EXPECT_TRUE(tap("Galaxy.Spy").IsInteractable()) << "the report has only just come";
    Time.Advance(600ms);
    EXPECT_FALSE(tap("Galaxy.Spy").IsInteractable());
}

TEST_F(MessagesTest, AStarFollowsWhatTheServerHasSaved) {
    Begin();
    const Message report = FirstOf(OwnCombatReports, MessageType::CombatReport);
    Read(OwnCombatReports, report);
    AwaitAnswers();
    Server.Disturb({.Method = "PATCH", .Status = 409, .ErrorTypes = {"SERVICE_ERROR"}});
    TapNamed("Messages.Favourite");
    AwaitRequest("favourite");
    AwaitAnswers();
    EXPECT_EQ(Detail().property("favourite").toBool(), report.IsFavourite);
    TapNamed("Messages.Favourite");
    Await("the star", [&] { return Detail().property("favourite").toBool() != report.IsFavourite; });
}

TEST_F(MessagesTest, AReportIsAsThePlayerLeftItAndTheNextBeginsAtItsTop) {
    Begin();
    std::vector<Message> fights = Load(OwnCombatReports);
    std::erase_if(fights, [](const Message& message) { return message.Type() != MessageType::CombatReport; });
    Read(OwnCombatReports, fights.at(0));
    auto& scroll = *Detail().property("scroll").value<BoundedScrollRect*>();
    Screen::Draw(Client->Window(), "top");
    scroll.SetNormalizedPosition(0, 1);
    Screen::Draw(Client->Window(), "end");
    const double place = scroll.Content()->y();
    EXPECT_LT(place, 0);
    Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
    Read(OwnCombatReports, fights.at(0));
    Screen::Draw(Client->Window(), "back");
    EXPECT_EQ(scroll.Content()->y(), place);
    Read(OwnCombatReports, fights.at(1));
    Screen::Draw(Client->Window(), "next");
    EXPECT_EQ(scroll.Content()->y(), 0);
}

TEST_F(MessagesTest, TheWayBetweenReportsCrossesPagesAndLeavesNoneOut) {
    Begin([&](practice::World& world) {
        auto& letters = practice::MailOf(world).Letters;
        const auto inbox = Inbox(letters, OwnExpeditionReports);
        // The second case is a note without a report. It becomes the first of the second page once one more message has
        // come.
        for (const auto& [place, type] : {std::pair(3, "somethingNew"), std::pair(9, "fleetHold")}) {
            std::ranges::find(letters, inbox.at(place), &practice::Letter::Id)->Body =
                std::make_shared<const Json>(Json{{"type", type}});
        }
    });
    OpenList(OwnExpeditionReports);
    // One more message arrives while the list is open.
    const std::int64_t newest = Write(BodyOf(*List().MessageAt(0)), OwnExpeditionReports);
    Result(Get<MessageController>().UpdateMessageCategories());
    Await("the new one", [&] { return List().MessageAt(0)->Id == newest; });
    const auto inbox = Inbox(Letters(), OwnExpeditionReports);
    const auto open = [&](std::size_t place) {
        Await("the row",
            [&] { return List().MessageAt(place % 10) && List().MessageAt(place % 10)->Id == inbox[place]; });
        List().Open(*List().MessageAt(place % 10));
    };
    const auto go = [&](const char* button, std::size_t place) {
        Await("the way", [&] { return Detail().property(button == kNext ? "hasOlder" : "hasNewer").toBool(); });
        TapNamed(button);
        Await("the neighbour", [&] { return View().MessageId.Value() == inbox[place]; });
        EXPECT_EQ(View().CurrentPage.Value(), place / 10 + 1);
    };
    LookAwayDuring("player/me/messageCategories/{}/messages", [&] { open(9); });
    go(kNext, 10);
    EXPECT_EQ(Report().Look, "row");
    // The page before is known, so the player can go back at once.
    EXPECT_TRUE(Detail().property("hasNewer").toBool());
    go(kPrevious, 9);

    Get<IPanelControl>().GoBack();
    TapNamed("Pager.Last");
    const std::size_t last = (inbox.size() - 1) / 10 * 10;
    open(last);
    go(kPrevious, last - 1);
    Get<IPanelControl>().GoBack();
    Await("the first page", [&] { return List().MessageAt(0) != nullptr && List().MessageAt(0)->Id == inbox[0]; });
}

TEST_F(MessagesTest, AReportThatComesWhileAnotherIsOpenIsATapAway) {
    Begin();
    OpenList(OwnExpeditionReports);
    const Message first = *List().MessageAt(0);
    List().Open(first);
    AwaitAnswers();
    EXPECT_FALSE(Detail().property("hasNewer").toBool());
    const std::int64_t newest = Write(BodyOf(first), OwnExpeditionReports);
    // The server fails at first, and is asked again with the next count.
    Server.Disturb({.Path = "player/me/messageCategories/{}/messages", .Status = 500});
    Result(Get<MessageController>().UpdateMessageCategories());
    AwaitAnswers();
    Result(Get<MessageController>().UpdateMessageCategories());
    Await("the way", [&] { return Detail().property("hasNewer").toBool(); });
    TapNamed(kPrevious);
    Await("the new one", [&] { return View().MessageId.Value() == newest; });
}

TEST_F(MessagesTest, AMovedMessageLeavesTheListHoweverTheServerAnswers) {
    Begin();
    OpenList(OwnCombatReports);
    for (const practice::Disturbance& trouble :
        {practice::Disturbance{.Path = "player/me/messageCategories", .Status = 500},
            practice::Disturbance{.Path = "player/me/messages/trashed", .Cut = true}}) {
        const Message first = *List().MessageAt(0);
        const auto next = Inbox(Letters(), OwnCombatReports).at(1);
        Server.Disturb(trouble);
        List().Trash(first);
        Await("the next one in its place", [&] { return List().MessageAt(0)->Id == next; });
    }
}

TEST_F(MessagesTest, WhoSortsMessagesOutWaitsForNoAnswer) {
    Begin();
    OpenList(OwnExpeditionReports);
    const auto inbox = Inbox(Letters(), OwnExpeditionReports);
    List().Open(*List().MessageAt(1));
    const int held = Server.Disturb({.Path = "player/me/messages/trashed", .Hold = true});
    const auto go = [&](const char* button, std::size_t place) {
        Await("the way", [&] { return Detail().property(button == kNext ? "hasOlder" : "hasNewer").toBool(); });
        TapNamed(button);
        Await("the neighbour", [&] { return View().MessageId.Value() == inbox.at(place); });
    };
    Await("the report", [this] { return Report().Look == "plain"; });
    TapNamed("Messages.Trash");
    EXPECT_TRUE(Detail().property("trashing").toBool());
    go(kNext, 2);
    EXPECT_FALSE(Detail().property("trashing").toBool());
    go(kPrevious, 0);
    Server.Release(held);
    Await("the message in the trash",
        [&] { return std::ranges::count(Inbox(Letters(), OwnExpeditionReports), inbox.at(1)) == 0; });
    go(kNext, 2);
}

TEST_F(MessagesTest, TheLetterAboutTheDailyGiftsShowsThem) {
    Begin();
    Read(GeneralNews, Receive({{"type", "eventNotify"}, {"localizedSubject", "A gift"}}, GeneralNews));
    AwaitText({"Report.ShowRewards"});
    Press({"Report.ShowRewards"});
    AwaitText({"Events.Daily"});
    AwaitText({"Tutorial.General.ClaimReward"});
}

TEST_F(MessagesTest, EachStepBackLeadsSomewhere) {
    Begin();
    OpenList(OwnEspionageReports);
    const auto isAt = [this](PanelEnum panel) { return Get<IPanelControl>().CurrentSubPanelType()->Contains(panel); };
    for (int row = 0; Report().Look != "espionage"; ++row) {
        List().Open(*List().MessageAt(row));
        QCoreApplication::processEvents();
    }
    AwaitText({"Report.Attack"});
    Press({"Report.Attack"});
    Await("the ships", [&] { return isAt(Game_HomePlanet_SendFleet_ShipSelection); });
    Get<IPanelControl>().GoBack();
    EXPECT_TRUE(isAt(Game_Messages_Overview_MessageList));
    Get<IPanelControl>().GoBack();
    EXPECT_FALSE(isAt(Game_Messages_Overview_MessageList));

    Tap("Fleets");
    Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
    TapNamed("GameHeader.Messages");
    Tap("Economy");
    for (int step = 0; step < 3; ++step) {
        Get<IPanelControl>().GoBack();
    }
    AwaitWord("Expeditions");
}

TEST_F(MessagesTest, AHarvestIsATableOnceItsMessageIsOpened) {
    Begin();
    const Json debris = {{"type", "debris"}, {"coordinates", {{"galaxy", 4}, {"system", 221}, {"position", 4}}}};
    const Json resources = {{{"resource", "metal"}, {"amount", 2000000}, {"recycled", 1234567}},
        {{"resource", "crystal"}, {"amount", 9000}, {"recycled", 0}}};
    Write({{"type", "fleetRecycle"}, {"capacity", 400000}, {"ships", {{{"technologyId", 209}, {"amount", 20}}}},
              {"resources", resources}, {"spaceObject", debris}},
        OwnMiscFleetReports);
    OpenList(OwnMiscFleetReports);
    const QString collected = QString::fromStdString(ToStringWithCulture(std::int64_t{1234567}));
    const QString sentence = MessageFace(*List().MessageAt(0)).Topic;
    Await("its row", [&] { return Screen::IsInSight(Client->Window(), sentence); });
    EXPECT_FALSE(Screen::IsInSight(Client->Window(), collected));
    Screen::Draw(Client->Window(), "harvest");
    Tap(sentence.toStdString());
    Await("its table", [&] { return Screen::IsInSight(Client->Window(), collected); });
    EXPECT_TRUE(Sees({"Galaxy.DebrisField"}));
    Screen::Draw(Client->Window(), "harvest-open");
}

TEST_F(MessagesTest, ALongBroadcastIsReadToItsEnd) {
    Begin();
    std::string text;
    for (int word = 0; word < 2000; ++word) {
        text += "word" + std::to_string(word) + " ";
    }
    Write({{"type", "allianceBroadcast"}, {"text", text + "END"}}, OwnMiscFleetReports);
    OpenList(OwnMiscFleetReports);
    const auto isShownWhole = [this] {
        const auto texts = ShownBelow<LocalizedTextField>(*Client->Window().contentItem());
        return std::ranges::any_of(texts, [](const auto* each) { return each->text().endsWith("END"); });
    };
    const QString beginning = MessageFace(*List().MessageAt(0)).Topic;
    Await("its row", [&] { return Screen::IsInSight(Client->Window(), beginning); });
    EXPECT_FALSE(isShownWhole());
    Screen::Draw(Client->Window(), "broadcast");
    Tap(beginning.toStdString());
    Await("its end", isShownWhole);
    Screen::Draw(Client->Window(), "broadcast-open");
    EXPECT_THAT(MessageFace(*List().MessageAt(0)).Words(true).toStdString(), testing::EndsWith("word1999 END"));
    // The message can also be open as the neighbour of others, and is shown whole there, too.
    Get<IPanelControl>().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
    EXPECT_FALSE(isShownWhole());
    Read(OwnMiscFleetReports, *List().MessageAt(0));
    Await("its end", isShownWhole);
}

TEST_F(MessagesTest, WhatAFleetBringsIsShownFromItsRecords) {
    Begin();
    const auto metal = [](int amount) { return Json{{{"resource", "metal"}, {"amount", amount}}}; };
    const MessageFace transport(
        Receive({{"type", "fleetTransport"}, {"resources", metal(1500)}, {"resourcesBefore", metal(200)}},
            OwnMiscFleetReports));
    std::vector<std::string> rows;
    for (const QVariant& row : transport.Table) {
        const auto figure = row.value<MessageFigure>();
        rows.push_back((figure.Name + " " + figure.Text).toStdString());
    }
    EXPECT_THAT(rows, ElementsAre("Metal 1,500", "Before ", "Metal 200", "Now ", "Metal 1,700"));
    // Screen readers say what stands in the row.
    EXPECT_EQ(transport.Words(false), "Metal 1,500");
    EXPECT_EQ(transport.Words(true), "Metal 1,500, Before, Metal 200, Now, Metal 1,700");

    const MessageFace gift(Receive(
        {{"type", "fleetEventItemPlanet"}, {"result", "success"}, {"items", {{{"id", "metal-10"}}, {{"id", "none"}}}}},
        OwnMiscFleetReports));
    ASSERT_EQ(gift.Gifts.size(), 1);
    EXPECT_EQ(gift.Gifts.front().value<RewardFace>().Name.toStdString(), ReportTexts::ItemName("metal-10"));

    const MessageFace wrecks(Receive(
        {{"type", "fleetRecover"}, {"ships", {{{"technologyId", 204}, {"amount", 250300}}}}}, OwnMiscFleetReports));
    ASSERT_EQ(wrecks.Table.size(), 1);
    EXPECT_EQ(wrecks.Table.front().value<MessageFigure>().Text, "250,300");

    const MessageFace recyclers(Receive(
        {{"type", "fleetReturn"}, {"sourceSpaceObject", {{"name", ""}, {"type", "debris"}}}}, OwnMiscFleetReports));
    EXPECT_THAT(recyclers.Topic.toStdString(), HasSubstr(ReportTexts::Say({"Galaxy.DebrisField"})));

    const MessageFace settlers(Receive({{"type", "colonisationReport"}, {"result", "noPlanetSlot"}}, EconomyNews));
    EXPECT_EQ(
        settlers.Topic.toStdString(), ReportTexts::Say({"Newsfeed.Economy.ColonisationReport.NoPlanetSlot.Title"}));
}

TEST_F(MessagesTest, ATextStandsAsItIsHoweverLong) {
    Begin();
    const Message message =
        Receive({{"type", "admin"}, {"subject", "BLACK_FRIDAY"}, {"text", QByteArray(10'000'000, 'x').toStdString()}},
            GeneralNews);
    EXPECT_EQ(MessageFace(message).Topic, "BLACK_FRIDAY");
    const std::clock_t begin = std::clock();
    Read(GeneralNews, message);
    Screen::Draw(Client->Window(), "long");
    EXPECT_LT(std::clock() - begin, 30 * CLOCKS_PER_SEC);
    EXPECT_TRUE(Sees({"Generic.ShowMore"}));
}

TEST_F(MessagesTest, DebrisIsHarvestedWithTheRecyclersItNeeds) {
    Begin([](practice::World& world) {
        for (practice::Planet& planet : world.Planets.All) {
            planet.Has[209] = 100000;
        }
    });
    const auto reports = Load(OwnCombatReports);
    const auto message = std::ranges::find_if(reports, [](const Message& report) {
        const auto result = report.Body ? report.Body->CombatResult() : std::nullopt;
        return result && result->HasDebris();
    });
    ASSERT_NE(message, reports.end());
    const Json body = BodyOf(*message);
    Server.Visit([&](practice::World& world) {
        world.Galaxy.Debris[body.at("spaceObject").at("coordinates")] = {{"metal", 9e6}, {"crystal", 9e6}};
    });
    const std::size_t before = Flights().size();
    Read(OwnCombatReports, *message);
    AwaitText({"Report.Harvest"});
    Press({"Report.Harvest"});
    Await("the recyclers", [&] { return Flights().size() > before; });
    EXPECT_EQ(Flights().back().Mission, practice::kRecycling);
    EXPECT_EQ(Flights().back().Ships,
        (practice::Units{{209, body.at("result").at("debris").at("requiredShips").at(0).at("amount")}}));

    // Other players have collected the debris first.
    Server.Visit([](practice::World& world) { world.Galaxy.Debris.clear(); });
    Await("the button", [this] { return Sees({"Report.Harvest"}); });
    Press({"Report.Harvest"});
    AwaitText({"Report.Harvest.NothingLeft"});
}

TEST_F(MessagesTest, AFriendReadsAReportThatThePlayerShares) {
    Begin([](practice::World& world) { practice::TakeOver(world, 101); });
    const Message message = FirstOf(OwnEspionageReports, MessageType::EspionageReport);
    Read(OwnEspionageReports, message);
    LookAwayDuring("player/me/buddies", [this] { TapNamed("Messages.Share"); });
    AwaitText({"ShareReport.Recipient.None"});
    Press({"ShareReport.Recipient.None"});
    Tap("Marchetti");
    Press({"Generic.Done"});
    Press({"General.Send"});
    AwaitText({"ShareReport.Success"});
    EXPECT_FALSE(Sees({"General.Send"})) << "Nobody shares it twice.";
    const auto shared = [this] {
        std::vector<practice::Letter> letters;
        Server.Visit([&](practice::World& world) { letters = world.Others.at(101).Mail.Letters; });
        std::erase_if(letters, [](const practice::Letter& letter) { return letter.SharedBy.is_null(); });
        return letters;
    };
    Await("the shared report", [&] { return !shared().empty(); });
    const Json body = BodyOf(message);
    EXPECT_EQ(*shared().back().Body, body);

    Open();
    Enter("marchetti@example.org");
    OpenList(SharedEspionageReports);
    List().Open(*List().MessageAt(0));
    AwaitText({"Generic.Sharing.SharedBy", {NameInText("Commander Vega")}});
    EXPECT_EQ(Report().Look, "espionage");
}

TEST_F(MessagesTest, WhateverArrivesSomethingIsShown) {
    Begin();
    const auto read = [this](const Json& body, MessageCategoryType category) {
        const Message message = Receive(body, category);
        const MessageFace row(message);
        EXPECT_FALSE(row.Topic.isEmpty()) << body;
        Read(category, message);
        Screen::Draw(Client->Window(), "odd");
        std::vector<std::string> texts;
        CollectTexts(Detail().property("report"), texts);
        EXPECT_THAT(texts, Not(Contains(AnyOf(HasSubstr("1970"), HasSubstr("[]"))))) << body;
        return texts;
    };
    const Json fight = BodyOf(FirstOf(OwnCombatReports, MessageType::CombatReport));
    const Json spied = BodyOf(FirstOf(OwnEspionageReports, MessageType::EspionageReport));
    for (const Json& whole : {fight, spied}) {
        const MessageCategoryType category = whole == fight ? OwnCombatReports : OwnEspionageReports;
        for (const auto& [member, value] : whole.items()) {
            if (member == "type") {
                continue;
            }
            Json half = whole;
            half.erase(member);
            EXPECT_THAT(read(half, category), Not(IsEmpty())) << member;
            half[member] = "nonsense";
            EXPECT_THAT(read(half, category), Not(IsEmpty())) << member;
        }
    }
    Json blind = spied;
    blind["ships"] = "nonsense";
    blind.erase("defense");
    blind.erase("resources");
    read(blind, OwnEspionageReports);
    const EspionageFace seen = Report().Espionage;
    EXPECT_EQ(QStringList({seen.Total, seen.Ships, seen.Defences}), QStringList({"?", "?", "?"}));
    EXPECT_TRUE(Sees({"Research.NoData"}));
    read({{"type", "somethingNew"}, {"time", fight.at("time")}}, OwnCombatReports);

    Json hostile = fight;
    const std::string trick = "<img src='https://example.org/a.png'><b>{0}";
    // Without care, this mark would turn the coordinates behind the name, too.
    hostile["spaceObject"]["name"] = "\u202E" + trick;
    hostile["fleets"][0]["player"]["name"] = trick;
    read(hostile, OwnCombatReports);
    EXPECT_TRUE(Screen::IsInSight(Client->Window(), QString::fromStdString(trick)));
    EXPECT_EQ(Report().Combat.Planet.toStdString(), trick);
}

}  // namespace
}  // namespace zorna
