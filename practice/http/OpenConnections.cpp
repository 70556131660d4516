#include "practice/http/OpenConnections.h"

#include <sys/socket.h>

namespace zorna::practice {

/// Belongs to a connection and is destroyed with it, before its socket's number can be given to another one.
struct OpenConnections::Entry {
    Entry(OpenConnections& owner, int socket)
        : m_owner(owner)
        , m_socket(socket) {
        std::scoped_lock lock(m_owner.m_mutex);
        m_owner.m_sockets.insert(m_socket);
        if (m_owner.m_closing) {
            shutdown(m_socket, SHUT_RDWR);
        }
    }
    ~Entry() {
        std::scoped_lock lock(m_owner.m_mutex);
        m_owner.m_sockets.erase(m_socket);
    }

    OpenConnections& m_owner;
    int m_socket;
};

int OpenConnections::EntryIndex() {
    static const int index = SSL_get_ex_new_index(0, nullptr, nullptr, nullptr,
        [](void*, void* entry, CRYPTO_EX_DATA*, int, long, void*) { delete static_cast<Entry*>(entry); });
    return index;
}

void OpenConnections::OnProgress(const SSL* connection, int where, int) {
    if ((where & SSL_CB_HANDSHAKE_START) && !SSL_get_ex_data(connection, EntryIndex())) {
        auto& owner = *static_cast<OpenConnections*>(SSL_CTX_get_app_data(SSL_get_SSL_CTX(connection)));
        SSL_set_ex_data(const_cast<SSL*>(connection), EntryIndex(), new Entry(owner, SSL_get_fd(connection)));
    }
}

void OpenConnections::Follow(SSL_CTX* context) {
    SSL_CTX_set_app_data(context, this);
    SSL_CTX_set_info_callback(context, &OpenConnections::OnProgress);
}

void OpenConnections::CloseAll() {
    std::scoped_lock lock(m_mutex);
    m_closing = true;
    for (const int socket : m_sockets) {
        shutdown(socket, SHUT_RDWR);
    }
}

}  // namespace zorna::practice
