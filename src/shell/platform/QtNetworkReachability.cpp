#include "shell/platform/QtNetworkReachability.h"

#include <QNetworkInformation>

namespace zorna {
namespace {

NetworkReachability Told(const QNetworkInformation& network) {
    if (network.reachability() == QNetworkInformation::Reachability::Disconnected) {
        return NetworkReachability::NotReachable;
    }
    return network.transportMedium() == QNetworkInformation::TransportMedium::Cellular
               ? NetworkReachability::ReachableThroughCarrierDataNetwork
               : NetworkReachability::ReachableThroughLocalAreaNetwork;
}

}  // namespace

void QtNetworkReachability::Begin() {
    if (!QNetworkInformation::loadDefaultBackend()) {
        return;
    }
    const QNetworkInformation& network = *QNetworkInformation::instance();
    SetState(Told(network));
    const auto follow = [this, &network] { SetState(Told(network)); };
    QObject::connect(&network, &QNetworkInformation::reachabilityChanged, &m_follower, follow);
    QObject::connect(&network, &QNetworkInformation::transportMediumChanged, &m_follower, follow);
}

void QtNetworkReachability::SetState(NetworkReachability state) {
    if (std::exchange(m_state, state) != state) {
        m_onChanged.OnNext({});
    }
}

}  // namespace zorna
