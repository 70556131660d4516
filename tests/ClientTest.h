#pragma once

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include <QQuickWindow>

#include "core/results/Localizable.h"
#include "core/time/ManualClock.h"
#include "practice/tests/TestFolder.h"
#include "tests/PracticeClient.h"
#include "ui/navigation/panels/ShownBelow.h"

namespace zorna {

/// The running client, and a player who reads the screen and presses what is in sight.
class ClientTest : public testing::Test, protected PracticeClient {
protected:
    ClientTest()
        : ClientTest(std::make_unique<practice::TestFolder>()) {}
    void TearDown() override;

    /// Starts the app anew and waits for the lobby's first screen.
    void Start();
    /// Starts the app anew. Its timers of a second and more wait until the test moves `Time`.
    void OpenWithHeldClock();
    /// Starts the app anew. No time passes, for the server either, until the test says so with `PassTime`.
    void OpenInStillTime();
    /// Stops all motion in the game's looks, so that a tap meets what a picture shows.
    void StandStill();
    /// Waits until no request is under way.
    void AwaitAnswers();

    // Texts by their keys
    void AwaitText(const Localizable& text);
    bool Sees(const Localizable& text);
    void Press(const Localizable& text);

    // Words that are the same in every language
    void AwaitWord(const std::string& text);
    /// Taps a text as soon as it is in sight.
    void Tap(const std::string& text);
    enum class Among { First, Last };
    /// Taps a button that shows only a sign, by its accessible name.
    void TapNamed(const std::string& key, Among several = Among::Last);
    /// Taps a place, wherever it is when the tap comes.
    void TapAt(const std::function<QPoint()>& place);
    /// Types into the field that has the focus, in place of what stands there.
    void TypeHere(const QString& text);
    /// The first item of a type in sight.
    template <class T>
    T& Find() {
        return *ShownBelow<T>(*Client->Window().contentItem()).at(0);
    }

    /// All results of an operation until it ends. Meanwhile every button that waits for it has to stay busy.
    template <class T>
    std::vector<T> Results(const Observable<T>& operation) {
        std::vector<T> results;
        bool hasEnded = false;
        const auto following =
            operation.Subscribe([&](const T& result) { results.push_back(result); }, [&] { hasEnded = true; });
        Await("the end of the operation", [&] { return hasEnded; });
        return results;
    }
    template <class T>
    T Result(const Observable<T>& operation) {
        return Results(operation).at(0);
    }

    /// How long a research takes in seconds, as its screen has it.
    std::int64_t TimeOfResearch(std::int64_t technology);

    /// The requests that reached the servers since the last call, as "GET player/me".
    std::vector<std::string> Sent();
    /// Lets the client run until a request has reached a server whose line, such as "GET player/me", ends like this.
    void AwaitRequest(const std::string& ending);
    /// Runs the action and pauses the app while the server thinks about the request that this leads to.
    void LookAwayDuring(const std::string& path, const std::function<void()>& action);
    /// Puts the time forward. Nothing that waits for its time hears of it.
    void LetPass(Milliseconds time);
    /// Lets time pass for client and server alike.
    void PassTime(std::chrono::seconds time);

    ManualClock Time{std::chrono::floor<std::chrono::seconds>(std::chrono::system_clock::now())};

private:
    void Click(const QString& text);

    explicit ClientTest(std::unique_ptr<practice::TestFolder> device)
        : PracticeClient(device->Path)
        , m_device(std::move(device)) {}

    std::unique_ptr<practice::TestFolder> m_device;
    std::unique_ptr<Clock> m_clock;
    std::chrono::seconds m_passed{0};
};

}  // namespace zorna
