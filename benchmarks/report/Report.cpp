// Measures what a long battle's report costs the client's main thread: reading the page that brings it, and opening it.
#include <QCoreApplication>
#include <QGuiApplication>
#include <QTemporaryDir>
#include <cstdio>

#include "benchmarks/Anchor.h"
#include "benchmarks/Measure.h"
#include "core/enums/Messages.h"
#include "core/enums/panels/MessagesPanels.h"
#include "messages/controllers/MessageController.h"
#include "messages/models/MessageModel.h"
#include "messages/models/MessageViewArguments.h"
#include "messages/records/Messages.h"
#include "messages/screens/detail/MessageDetail.h"
#include "messages/screens/list/MessageEntry.h"
#include "practice/game/Mail.h"
#include "practice/game/mail/Past.h"
#include "tests/PracticeClient.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/panels/ShownBelow.h"

namespace {

using zorna::practice::Json;

constexpr int kRuns = 7;
/// As many as the screen has.
constexpr int kPlainItems = 100;
constexpr std::size_t kFleets = 30;
constexpr std::size_t kRounds = 500;
constexpr auto kCategory = zorna::MessageCategoryType::OwnCombatReports;

/// Repeats what a list holds, in turn, until it is that long.
Json Lengthened(const Json& list, std::size_t length) {
    Json longer = Json::array();
    for (std::size_t i = 0; i < length; ++i) {
        longer.push_back(list[i % list.size()]);
    }
    return longer;
}

/// Thirty fleets that fought five hundred rounds.
Json LongBattle(Json report) {
    const auto fleets = [](const Json& few) {
        Json many = Lengthened(few, kFleets);
        for (std::size_t i = few.size(); i < many.size(); ++i) {
            many[i]["fleetId"] = 1000 + i;
        }
        return many;
    };
    report["fleets"] = fleets(report["fleets"]);
    Json rounds = Lengthened(report["combatRounds"], kRounds);
    for (Json& round : rounds) {
        round["fleets"] = fleets(round["fleets"]);
    }
    report["combatRounds"] = std::move(rounds);
    return report;
}

std::int64_t LetReportCome(zorna::practice::World& world) {
    auto& mail = zorna::practice::MailOf(world);
    const auto known = std::ranges::find_if(
        mail.Letters, [](const auto& letter) { return letter.Body->value("type", "") == "combatReport"; });
    const Json battle = LongBattle(*known->Body);
    const int category = known->Category;
    auto& letter = mail.Add(battle, world.Now());
    letter.Category = category;
    return letter.Id;
}

/// Ten megabytes without a blank.
std::int64_t LetTextCome(zorna::practice::World& world) {
    auto& letter = zorna::practice::MailOf(world).Add(
        {{"type", "admin"}, {"subject", "News"}, {"text", std::string(10'000'000, 'x')}}, world.Now());
    letter.Category = static_cast<int>(kCategory);
    return letter.Id;
}

struct Costs {
    std::vector<double> Page;
    std::vector<double> List;
    std::vector<double> Opening;
};

void Measure(Costs& costs, std::int64_t (*letCome)(zorna::practice::World&)) {
    const QTemporaryDir device;
    zorna::PracticeClient client(device.path().toStdString());
    client.Open();
    client.EnterGame();
    client.StopRefreshing();
    std::int64_t id = 0;
    client.Server.Visit([&](zorna::practice::World& world) { id = letCome(world); });

    auto& controller = client.Get<zorna::MessageController>();
    double before = ProcessorMilliseconds();
    bool isThere = false;
    const auto following =
        controller.GetPlayerMessages(kCategory, 10, 1).Subscribe([&isThere](const auto&) { isThere = true; });
    client.Await("the page", [&isThere] { return isThere; });
    costs.Page.push_back(ProcessorMilliseconds() - before);

    client.Get<zorna::MessageViewArguments>().CategoryType = kCategory;
    QQuickItem& window = *client.Client->Window().contentItem();
    before = ProcessorMilliseconds();
    client.Get<zorna::IPanelControl>().GoTo(zorna::Game_Messages_Overview_MessageList);
    client.Await("the list", [&window] { return !zorna::ShownBelow<zorna::MessageEntry>(window).empty(); });
    QCoreApplication::processEvents();
    costs.List.push_back(ProcessorMilliseconds() - before);

    const zorna::Message message = *client.Get<zorna::MessageModel>().GetMessage(id);
    before = ProcessorMilliseconds();
    controller.ShowMessageDetails(&message);
    client.Await("the report", [&window] { return !zorna::ShownBelow<zorna::MessageDetail>(window).empty(); });
    QCoreApplication::processEvents();
    costs.Opening.push_back(ProcessorMilliseconds() - before);
    client.Client.reset();
}

}  // namespace

int main(int argc, char** argv) {
    QGuiApplication::setApplicationName("zorna");
    QGuiApplication::setApplicationVersion("1.2.3");
    const QGuiApplication qt(argc, argv);
    Costs costs;
    Costs longText;
    for (int run = 0; run < kRuns; ++run) {
        Measure(costs, LetReportCome);
        Measure(longText, LetTextCome);
    }
    const Anchor anchor(kPlainItems);
    anchor.PrintHead("30 fleets, 500 rounds");
    anchor.Print("reading the page with the report", costs.Page, 200.0);
    anchor.Print("opening the report", costs.Opening, 50.0);
    anchor.PrintHead("A text of 10 MB");
    anchor.Print("reading the page with it", longText.Page, 150.0);
    anchor.Print("opening the list with it", longText.List, 200.0);
    anchor.Print("opening it", longText.Opening, 60.0);
}
