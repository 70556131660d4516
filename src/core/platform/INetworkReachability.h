#pragma once

#include "core/container/AppWide.h"
#include "core/streams/Subject.h"

namespace zorna {

enum class NetworkReachability { NotReachable, ReachableThroughCarrierDataNetwork, ReachableThroughLocalAreaNetwork };

/// What the device knows of its way to the internet.
class INetworkReachability : public AppWide<INetworkReachability> {
public:
    virtual ~INetworkReachability() = default;
    virtual NetworkReachability State() const = 0;
    /// Tells when the network's state has changed. Never, where the platform does not tell.
    virtual Observable<Unit> OnChanged() const { return {}; }
};

}  // namespace zorna
