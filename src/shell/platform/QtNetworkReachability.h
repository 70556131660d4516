#pragma once

#include <QObject>

#include "core/platform/INetworkReachability.h"

namespace zorna {

/// What the platform tells of the network. Where it tells nothing, the network counts as there.
class QtNetworkReachability final : public INetworkReachability {
public:
    /// Asks the platform from now on, which takes it a moment the first time.
    void Begin();

    NetworkReachability State() const override { return m_state; }
    Observable<Unit> OnChanged() const override { return m_onChanged; }
    /// The platform reports the network's state here. Followers hear only of changes.
    void SetState(NetworkReachability state);

private:
    NetworkReachability m_state = NetworkReachability::ReachableThroughLocalAreaNetwork;
    Subject<Unit> m_onChanged;
    QObject m_follower;
};

}  // namespace zorna
