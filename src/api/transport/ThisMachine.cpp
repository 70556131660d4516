#include "api/transport/ThisMachine.h"

#include <QHostAddress>
#include <QUrl>

namespace zorna {

bool IsOnThisMachine(const QUrl& address) {
    return address.scheme() == "https" && (address.host() == "localhost" || QHostAddress(address.host()).isLoopback());
}

}  // namespace zorna
