#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "api/transport/ServerContact.h"
#include "core/platform/INetworkReachability.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/time/FrameLoop.h"
#include "core/time/ManualClock.h"
#include "shell/connectivity/IOfflineNotice.h"
#include "shell/connectivity/NetworkProvider.h"

namespace zorna {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using namespace std::chrono_literals;

struct Network final : INetworkReachability {
    NetworkReachability State() const override { return Reachability; }
    Observable<Unit> OnChanged() const override { return Changes; }
    void Switch(bool isOn) {
        Reachability = isOn ? NetworkReachability::ReachableThroughLocalAreaNetwork : NetworkReachability::NotReachable;
    }
    NetworkReachability Reachability = NetworkReachability::ReachableThroughLocalAreaNetwork;
    Subject<Unit> Changes;
};

struct ConnectivityTest : testing::Test, IOfflineNotice {
    ConnectivityTest() {
        Bus.Subscribe<ConnectivityChanged>(
               [this](const auto& signal) { Seen.emplace_back(signal.Connected ? "online" : "offline"); })
            .AddTo(Ends);
    }
    void Show() override { Seen.emplace_back("notice"); }
    void Close() override { Seen.emplace_back("no notice"); }
    void Tell(const Localizable& text) override { Told = text; }
    void SetWaiting(bool isWaiting) override { IsWaiting = isWaiting; }
    std::vector<std::string> TakeSeen() { return std::exchange(Seen, {}); }

    ManualClock Time;
    FrameLoop Frames;
    SignalBus Bus;
    Network Device;
    std::vector<std::string> Seen;
    Localizable Told;
    bool IsWaiting = false;
    Lifetime Ends;
    ServerContact Server{Bus};
    NetworkProvider Provider{Bus, Device, Server, *this};
};

TEST_F(ConnectivityTest, EachChangeIsToldOnce) {
    Frames.RunFrame();
    Frames.RunFrame();
    EXPECT_THAT(TakeSeen(), ElementsAre("no notice", "online"));
    Device.Switch(false);
    Device.Changes.OnNext({});
    Time.Advance(1s);
    Device.Switch(true);
    Device.Changes.OnNext({});
    Time.Advance(1min);
    EXPECT_THAT(TakeSeen(), IsEmpty()) << "the phone has only gone to another network";
    Device.Switch(false);
    Device.Changes.OnNext({});
    Time.Advance(2s);
    Device.Changes.OnNext({});
    EXPECT_THAT(TakeSeen(), ElementsAre("notice", "offline"));
    EXPECT_FALSE(Provider.IsConnected());
    Device.Switch(true);
    Device.Changes.OnNext({});
    EXPECT_THAT(TakeSeen(), ElementsAre("no notice", "online"));
    EXPECT_FALSE(Frames.IsWaiting());
}

TEST_F(ConnectivityTest, AServerThatIsGoneCountsAsNoConnection) {
    EXPECT_TRUE(Provider.IsConnected());
    TakeSeen();
    auto waiting = Server.Lose();
    EXPECT_THAT(TakeSeen(), ElementsAre("notice", "offline"));
    EXPECT_EQ(Told.Key, "NetworkError.ServerGone");
    Device.Switch(false);
    Device.Changes.OnNext({});
    EXPECT_EQ(Told.Key, "NetworkError.Text_NetworkInfo");
    Device.Switch(true);
    waiting.reset();
    EXPECT_THAT(TakeSeen(), ElementsAre("no notice", "online")) << "nobody waits any more";
    const auto others = Server.Lose();
    Server.Find();
    EXPECT_TRUE(Provider.IsConnected());
}

TEST_F(ConnectivityTest, WhoWaitsGoesOnOnceWhenTheConnectionIsBack) {
    Device.Switch(false);
    int ends = 0;
    Provider.WaitForConnection([&] { ++ends; });
    Time.Advance(2s);
    EXPECT_TRUE(IsWaiting);
    EXPECT_EQ(Told, Localizable("SplashSceneController.CheckingForInternetDetail", {std::int64_t{5}}));
    EXPECT_EQ(ends, 0);
    Device.Switch(true);
    Time.Advance(1min);
    EXPECT_EQ(ends, 1);
    Provider.CheckNow([&] { ++ends; });
    EXPECT_EQ(ends, 2);
}

TEST_F(ConnectivityTest, ASearchEndsAfterHalfAMinute) {
    Device.Switch(false);
    int ends = 0;
    Provider.WaitForConnection([&] { ++ends; });
    Time.Advance(29s);
    EXPECT_EQ(ends, 0);
    EXPECT_TRUE(IsWaiting);
    Time.Advance(1min);
    EXPECT_EQ(ends, 1);
    EXPECT_TRUE(IsWaiting) << "behind the notice nothing works without a connection";
    EXPECT_EQ(Told.Key, "NetworkError.Text_NetworkInfo");
}

}  // namespace
}  // namespace zorna
