#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "core/signals/SignalBus.h"

namespace zorna {
namespace {

struct Opening {
    std::string panel;
    mutable bool cancel = false;
};
struct Opened {
    std::string panel;
};

TEST(SignalBusTest, DeliversBeforeFireReturnsAndToThatSignalOnly) {
    SignalBus bus;
    std::vector<std::string> seen;
    bus.Fire(Opened{"nobody listens"});
    const auto opened = bus.Subscribe<Opened>([&](const Opened& signal) { seen.push_back(signal.panel); });
    auto guard = bus.Subscribe<Opening>([&](const Opening& signal) {
        bus.Fire(Opened{"hint"});
        signal.cancel = signal.panel == "shop";
    });
    const auto open = [&](const std::string& panel) {
        const Opening opening{panel};
        bus.Fire(opening);
        if (!opening.cancel) {
            bus.Fire(Opened{panel});
        }
    };
    open("shop");
    open("fleet");
    guard.Dispose();
    open("shop");
    EXPECT_THAT(seen, testing::ElementsAre("hint", "hint", "fleet", "shop"));
}

}  // namespace
}  // namespace zorna
