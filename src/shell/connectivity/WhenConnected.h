#pragma once

#include "core/streams/Just.h"
#include "core/time/Clock.h"
#include "shell/connectivity/INetworkProvider.h"

namespace zorna {

/// Tells at once, or when there is a connection again.
inline Observable<Unit> WhenConnected(INetworkProvider& network) {
    constexpr std::chrono::seconds kBetweenTries(1);
    const auto isConnected = [&network](std::int64_t) { return network.IsConnected(); };
    return network.IsConnected() ? Just(Unit{}) : Timer(kBetweenTries, kBetweenTries).Filter(isConnected).AsUnit();
}

}  // namespace zorna
