#pragma once

#include <stop_token>

#include "core/streams/Subscription.h"
#include "shell/connectivity/INetworkProvider.h"

namespace zorna {

class INetworkReachability;
class SignalBus;

/// Follows the device's network and announces each change to the scene that it lives in.
class NetworkProvider final : public INetworkProvider {
public:
    NetworkProvider(SignalBus& signalBus, const INetworkReachability& reachability);
    NetworkProvider(const NetworkProvider&) = delete;
    NetworkProvider& operator=(const NetworkProvider&) = delete;
    ~NetworkProvider() override { m_end.request_stop(); }

    bool IsConnected() override;
    void WaitForConnection(std::function<void()> onDone) override;

private:
    enum class Status { Unknown, Connected, Disconnected };
    void CheckInternetConnection();

    SignalBus& m_signalBus;
    const INetworkReachability& m_reachability;
    Status m_lastConnectionStatus = Status::Unknown;
    std::stop_source m_end;
    Lifetime m_lifetime;
};

}  // namespace zorna
