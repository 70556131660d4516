#pragma once

class QUrl;

namespace zorna {

/// Whether an address leads to a service on this machine, such as the practice server, and over HTTPS.
bool IsOnThisMachine(const QUrl& address);

}  // namespace zorna
