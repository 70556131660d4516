#include "api/transport/HostConnection.h"

#include <QNetworkReply>
#include <algorithm>
#include <chrono>

namespace zorna {
namespace {

using namespace std::chrono_literals;

/// How long all connections to a host may stay silent while an answer is due.
constexpr auto kSilenceLimit = 15s;

}  // namespace

std::shared_ptr<HostConnection> HostConnection::Create() {
    return {new HostConnection(), [](HostConnection* ended) { ended->deleteLater(); }};
}

HostConnection::HostConnection() {
    m_silence.setSingleShot(true);
    m_silence.setInterval(kSilenceLimit);
    m_silence.callOnTimeout([this] { Abort(); });
}

void HostConnection::Watch(QNetworkReply& reply) {
    m_waiting.push_back(&reply);
    if (!m_silence.isActive()) {
        m_silence.start();
    }
    const auto moved = [this] { m_silence.start(); };
    QObject::connect(&reply, &QNetworkReply::metaDataChanged, &m_silence, moved);
    QObject::connect(&reply, &QNetworkReply::downloadProgress, &m_silence, moved);
    QObject::connect(&reply, &QNetworkReply::uploadProgress, &m_silence, moved);
}

void HostConnection::Forget(QNetworkReply& reply) {
    std::erase(m_waiting, &reply);
    if (m_waiting.empty()) {
        m_silence.stop();
    }
}

void HostConnection::Abort() {
    const auto held = shared_from_this();
    m_isDead = true;
    const auto waiting = m_waiting;
    for (QNetworkReply* reply : waiting) {
        // One that ends may end others.
        if (std::ranges::find(m_waiting, reply) != m_waiting.end()) {
            reply->abort();
        }
    }
}

}  // namespace zorna
