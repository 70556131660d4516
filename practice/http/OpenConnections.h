#pragma once

#include <openssl/ssl.h>

#include <mutex>
#include <set>

namespace zorna::practice {

/// The sockets of a server's TLS connections. An idle connection keeps its thread until it times out; closing the
/// socket lets a server end at once.
class OpenConnections {
public:
    /// Follows the connections of a context, which must not outlive this object.
    void Follow(SSL_CTX* context);
    /// Closes all connections, also those that are still to come.
    void CloseAll();

private:
    struct Entry;
    static int EntryIndex();
    static void OnProgress(const SSL* connection, int where, int);

    std::mutex m_mutex;
    std::set<int> m_sockets;
    bool m_closing = false;
};

}  // namespace zorna::practice
