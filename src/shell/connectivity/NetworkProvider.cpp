#include "shell/connectivity/NetworkProvider.h"

#include "core/platform/INetworkReachability.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/tasks/AsyncUtils.h"

namespace zorna {
namespace {

using namespace std::chrono_literals;

constexpr Milliseconds kBetweenTries = 500ms;
constexpr int kInternetRetryCount = 60;

}  // namespace

NetworkProvider::NetworkProvider(SignalBus& signalBus, const INetworkReachability& reachability)
    : m_signalBus(signalBus)
    , m_reachability(reachability) {
    reachability.OnChanged().Subscribe([this](const Unit&) { CheckInternetConnection(); }).AddTo(m_lifetime);
}

bool NetworkProvider::IsConnected() {
    if (m_lastConnectionStatus == Status::Unknown) {
        CheckInternetConnection();
    }
    return m_lastConnectionStatus == Status::Connected;
}

void NetworkProvider::WaitForConnection(std::function<void()> onDone) {
    const auto isConnected = [this] {
        CheckInternetConnection();
        return IsConnected();
    };
    const auto token = m_end.get_token();
    const Task<> trying = WaitUntilAsync(token, isConnected, kBetweenTries, kBetweenTries * kInternetRetryCount);
    trying.WhenFinished([token, onDone = std::move(onDone)] {
        if (!token.stop_requested()) {
            onDone();
        }
    });
}

void NetworkProvider::CheckInternetConnection() {
    const bool isConnected = m_reachability.State() != NetworkReachability::NotReachable;
    const Status status = isConnected ? Status::Connected : Status::Disconnected;
    if (std::exchange(m_lastConnectionStatus, status) != status) {
        m_signalBus.Fire(ConnectivityChanged{isConnected});
    }
}

}  // namespace zorna
