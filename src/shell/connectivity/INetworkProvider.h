#pragma once

#include <functional>

namespace zorna {

/// Whether the device can reach the internet. Features ask before work that needs it.
class INetworkProvider {
public:
    virtual ~INetworkProvider() = default;
    virtual bool IsConnected() = 0;
    /// Looks again and again for half a minute. The action runs once: as soon as there is a connection, or at the end.
    virtual void WaitForConnection(std::function<void()> onDone) = 0;
    /// The same for a player who can also go on without a connection.
    virtual void CheckNow(std::function<void()> onDone) { WaitForConnection(std::move(onDone)); }
};

}  // namespace zorna
