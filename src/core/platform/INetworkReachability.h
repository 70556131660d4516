#pragma once

#include "core/container/AppWide.h"

namespace zorna {

enum class NetworkReachability { NotReachable, ReachableThroughCarrierDataNetwork, ReachableThroughLocalAreaNetwork };

/// What the device knows of its way to the internet.
class INetworkReachability : public AppWide<INetworkReachability> {
public:
    virtual ~INetworkReachability() = default;
    virtual NetworkReachability State() const = 0;
};

}  // namespace zorna
