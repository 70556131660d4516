#pragma once

#include <sys/types.h>

#include "practice/PracticeServer.h"

namespace zorna::practice {

/// Speaks HTTP/2 in front of a practice server, with the server's own certificate. Ends with its object, and with the
/// thread that made it.
class Http2Proxy {
public:
    explicit Http2Proxy(const PracticeServer& server);
    Http2Proxy(const Http2Proxy&) = delete;
    Http2Proxy& operator=(const Http2Proxy&) = delete;
    ~Http2Proxy();

    Addresses At() const { return Addresses(m_port); }

private:
    Http2Proxy(const PracticeServer& server, int reserved);

    int m_reserved;  ///< a socket that keeps the port from being given to anybody else
    int m_port;
    pid_t m_process;
};

}  // namespace zorna::practice
