#include "api/transport/SendAtOnce.h"

#include <QtGlobal>

#ifdef Q_OS_UNIX
#include <netinet/in.h>
#include <netinet/tcp.h>
#include <sys/socket.h>
#endif

namespace zorna {

void SendAtOnce() {
#ifdef Q_OS_UNIX
    constexpr int kMostFiles = 1024;
    for (int file = 0; file < kMostFiles; ++file) {
        const int yes = 1;
        // Fails for files that are no such connection, which does no harm.
        setsockopt(file, IPPROTO_TCP, TCP_NODELAY, &yes, sizeof(yes));
    }
#endif
}

}  // namespace zorna
