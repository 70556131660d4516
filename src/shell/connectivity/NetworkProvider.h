#pragma once

#include <stop_token>

#include "core/results/Localizable.h"
#include "core/streams/Subscription.h"
#include "core/tasks/Task.h"
#include "shell/connectivity/INetworkProvider.h"

namespace zorna {

class INetworkReachability;
class IOfflineNotice;
class ServerContact;
class SignalBus;

/// Follows the device's network and the game's server, announces each change to the scene that it lives in, and tells
/// the player while there is no connection.
class NetworkProvider final : public INetworkProvider {
public:
    NetworkProvider(SignalBus& signalBus, const INetworkReachability& reachability, const ServerContact& server,
        IOfflineNotice& notice);
    NetworkProvider(const NetworkProvider&) = delete;
    NetworkProvider& operator=(const NetworkProvider&) = delete;
    ~NetworkProvider() override { m_end.request_stop(); }

    bool IsConnected() override;
    void WaitForConnection(std::function<void()> onDone) override;
    void CheckNow(std::function<void()> onDone) override;

private:
    enum class State { Unknown, Connected, Disconnected };
    void CheckInternetConnection();
    /// Why there is no connection, in words.
    Localizable Reason() const;
    Task<> Search(bool isWaiting, std::function<void()> onDone);

    SignalBus& m_signalBus;
    const INetworkReachability& m_reachability;
    const ServerContact& m_server;
    IOfflineNotice& m_notice;
    State m_lastConnectionStatus = State::Unknown;
    Localizable m_lastReason;
    std::stop_source m_end;
    Subscription m_gap;
    Lifetime m_lifetime;
};

}  // namespace zorna
