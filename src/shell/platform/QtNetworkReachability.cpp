#include "shell/platform/QtNetworkReachability.h"

#include <QNetworkInformation>

namespace zorna {

QtNetworkReachability::QtNetworkReachability() {
    if (QNetworkInformation::loadDefaultBackend()) {
        QObject::connect(QNetworkInformation::instance(), &QNetworkInformation::reachabilityChanged, &m_follower,
            [this] { m_onChanged.OnNext({}); });
    }
}

NetworkReachability QtNetworkReachability::State() const {
    const QNetworkInformation* network = QNetworkInformation::instance();
    if (network == nullptr) {
        return NetworkReachability::ReachableThroughLocalAreaNetwork;
    }
    if (network->reachability() == QNetworkInformation::Reachability::Disconnected) {
        return NetworkReachability::NotReachable;
    }
    return network->transportMedium() == QNetworkInformation::TransportMedium::Cellular
               ? NetworkReachability::ReachableThroughCarrierDataNetwork
               : NetworkReachability::ReachableThroughLocalAreaNetwork;
}

}  // namespace zorna
