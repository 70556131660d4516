#include "shell/platform/QtNetworkReachability.h"

#include <QNetworkInformation>

#ifdef Q_OS_ANDROID
#include <QCoreApplication>
#include <QJniObject>
#endif

namespace zorna {
namespace {

/// Whether the phone is online although Qt says that it is not. On Android, Qt takes each network that goes for the
/// last one, also the mobile one, which the phone leaves half a minute after it has found its Wi-Fi.
bool HasAnotherNetwork() {
#ifdef Q_OS_ANDROID
    const QJniObject app(QNativeInterface::QAndroidApplication::context());
    const QJniObject service = QJniObject::fromString("connectivity");
    // The newer `getActiveNetwork` still names a network that is just going.
    const QJniObject active =
        app.callObjectMethod("getSystemService", "(Ljava/lang/String;)Ljava/lang/Object;", service.object())
            .callObjectMethod("getActiveNetworkInfo", "()Landroid/net/NetworkInfo;");
    return active.isValid() && active.callMethod<jboolean>("isConnected");
#else
    return false;
#endif
}

NetworkReachability Told(const QNetworkInformation& network) {
    if (network.reachability() == QNetworkInformation::Reachability::Disconnected && !HasAnotherNetwork()) {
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
