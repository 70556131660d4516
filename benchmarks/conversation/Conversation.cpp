// Measures how long the client takes to show a conversation of 3,000 messages at the first unread one, from the moment
// its answer is there.
#include <QCoreApplication>
#include <QElapsedTimer>
#include <QGuiApplication>
#include <QTemporaryDir>
#include <cstdio>

#include "benchmarks/Measure.h"
#include "practice/game/Session.h"
#include "practice/game/Social.h"
#include "social/controllers/Chat.h"
#include "social/controllers/ConversationController.h"
#include "social/screens/conversation/ChatBubble.h"
#include "tests/PracticeClient.h"
#include "ui/navigation/panels/ShownBelow.h"

namespace {

using namespace zorna;

constexpr int kRuns = 7;

/// In milliseconds: the turn of the event loop that reads the answer, and the next, which draws.
double OpenConversation(std::size_t lengthOfLast = 0) {
    const QTemporaryDir device;
    PracticeClient client(device.path().toStdString());
    client.Server.Visit([lengthOfLast](practice::World& world) {
        const auto both = practice::Between(1, practice::kFriend);
        auto& chat = world.Social.Chats[both];
        // Decides where the conversation opens. Normally that is in the middle, after the message
        // at index 1500. With a long last message everything is read, so that the long one is in
        // sight.
        world.Social.ReadUntil[{1, both}] = lengthOfLast > 0 ? chat.back().Id : chat[1500].Id;
        if (lengthOfLast > 0) {
            chat.back().Text = std::string(lengthOfLast, 'x');
        }
    });
    client.Open();
    client.EnterGame();
    client.StopRefreshing();
    client.Get<ConversationController>().ShowConversation(practice::kFriend, "Marchetti");
    const ChatHistory& history = client.Get<Chat>().History();
    QElapsedTimer turn;
    while (history.Rows().empty()) {
        // Started anew before each turn, so once the rows are there it holds only the turn that
        // brought them and the one below. It is wall-clock time, so a wait for events within that
        // turn counts too.
        turn.start();
        QCoreApplication::processEvents(QEventLoop::WaitForMoreEvents);
    }
    QCoreApplication::processEvents();
    const double taken = 1e-6 * static_cast<double>(turn.nsecsElapsed());
    // A time without a visible message would say nothing about showing one. This is only reported
    // on stderr, and the figure is returned all the same.
    if (ShownBelow<ChatBubble>(*client.Client->Window().contentItem()).empty()) {
        std::fprintf(stderr, "no message is in sight\n");
    }
    // Ends the client before the folder it works in is removed.
    client.Client.reset();
    return taken;
}

}  // namespace

int main(int argc, char** argv) {
    QGuiApplication::setApplicationName("zorna");
    QGuiApplication::setApplicationVersion("1.2.3");
    const QGuiApplication qt(argc, argv);
    // Kept apart from the later ones, as the first opening also bears what is set up only once in
    // a process.
    const double first = OpenConversation();
    std::vector<double> later;
    std::vector<double> withLongText;
    for (int run = 0; run < kRuns; ++run) {
        later.push_back(OpenConversation());
        // Ten million letters make the 10 MB of the last line in the table.
        withLongText.push_back(OpenConversation(10'000'000));
    }
    // The figures are plain milliseconds, without the ratio to an anchor, and the limits are only
    // printed beside them.
    std::printf("%-44s%12s%10s\n", "Conversation of 3,000 messages, ms", "", "at most");
    std::printf("%-44s%12.1f%10.1f\n", "at the first unread one, the first time", first, 100.0);
    std::printf("%-44s%12.1f%10.1f\n", "and later", Median(later), 100.0);
    std::printf("%-44s%12.1f%10.1f\n", "with a last message of 10 MB", Median(withLongText), 100.0);
}
