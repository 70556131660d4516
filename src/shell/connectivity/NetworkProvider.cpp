#include "shell/connectivity/NetworkProvider.h"

#include "api/transport/ServerContact.h"
#include "core/platform/INetworkReachability.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/tasks/AsyncUtils.h"
#include "core/tasks/TaskExtensions.h"
#include "core/time/FrameLoop.h"
#include "shell/connectivity/IOfflineNotice.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr Milliseconds kBetweenTries = 500ms;
constexpr std::int64_t kInternetRetryCount = 60;
/// A phone that goes from one network to another has none for so long, and the player need not hear of it.
constexpr Milliseconds kBetweenNetworks = 2s;

}  // namespace

NetworkProvider::NetworkProvider(
    SignalBus& signalBus, const INetworkReachability& reachability, const ServerContact& server, IOfflineNotice& notice)
    : m_signalBus(signalBus)
    , m_reachability(reachability)
    , m_server(server)
    , m_notice(notice) {
    // A player cannot see a notice before the first frame of the scene.
    EndOfFrame().Subscribe([this](std::int64_t) { CheckInternetConnection(); }).AddTo(m_lifetime);
    reachability.OnChanged()
        .Subscribe([this](const Unit&) {
            m_gap.Dispose();
            const bool isOffline = m_reachability.State() == NetworkReachability::NotReachable;
            if (isOffline && m_lastConnectionStatus == State::Connected) {
                m_gap = Clock::Current().After(kBetweenNetworks, [this] { CheckInternetConnection(); });
            } else {
                CheckInternetConnection();
            }
        })
        .AddTo(m_lifetime);
    server.IsLost()
        .Subscribe([this](bool) {
            if (m_lastConnectionStatus != State::Unknown) {
                CheckInternetConnection();
            }
        })
        .AddTo(m_lifetime);
}

bool NetworkProvider::IsConnected() {
    if (m_lastConnectionStatus == State::Unknown) {
        CheckInternetConnection();
    }
    return m_lastConnectionStatus == State::Connected;
}

void NetworkProvider::WaitForConnection(std::function<void()> onDone) {
    FireAndForget(Search(true, std::move(onDone)));
}

void NetworkProvider::CheckNow(std::function<void()> onDone) { FireAndForget(Search(false, std::move(onDone))); }

void NetworkProvider::CheckInternetConnection() {
    const bool isConnected = m_reachability.State() != NetworkReachability::NotReachable && !m_server.IsLost().Value();
    const State status = isConnected ? State::Connected : State::Disconnected;
    const Localizable reason = isConnected ? Localizable() : Reason();
    const bool isOtherReason = std::exchange(m_lastReason, reason) != reason;
    if (std::exchange(m_lastConnectionStatus, status) == status) {
        // The notice may tell meanwhile how the search for a connection goes. That stays as long as the reason does.
        if (isOtherReason) {
            m_notice.Tell(reason);
        }
        return;
    }
    if (isConnected) {
        m_notice.Close();
    } else {
        m_notice.Show();
        m_notice.Tell(reason);
    }
    m_signalBus.Fire(ConnectivityChanged{isConnected});
}

Localizable NetworkProvider::Reason() const {
    const bool isOffline = m_reachability.State() == NetworkReachability::NotReachable;
    return {isOffline ? "NetworkError.Text_NetworkInfo" : "NetworkError.ServerGone"};
}

Task<> NetworkProvider::Search(bool isWaiting, std::function<void()> onDone) {
    const std::stop_token token = m_end.get_token();
    for (std::int64_t attempt = 1; m_lastConnectionStatus != State::Connected; ++attempt) {
        if (attempt > kInternetRetryCount) {
            m_notice.Tell(Reason());
            break;
        }
        m_notice.SetWaiting(isWaiting);
        m_notice.Tell(attempt == 1 ? Localizable("SplashSceneController.CheckingForInternet", {std::int64_t(0)})
                                   : Localizable("SplashSceneController.CheckingForInternetDetail", {attempt}));
        CheckInternetConnection();
        if (m_lastConnectionStatus != State::Connected) {
            co_await Delay(kBetweenTries, token);
        }
    }
    onDone();
}

}  // namespace zorna
