#pragma once

#include <QByteArray>
#include <QIODevice>
#include <algorithm>

namespace zorna {

/// A body that can be sent only once. When a connection breaks before the answer, Qt sends a request again by itself;
/// a write that the server may have carried out must not go out twice, so its body cannot be rewound.
class OneTimeBody final : public QIODevice {
public:
    explicit OneTimeBody(QByteArray body)
        : m_body(std::move(body)) {
        open(ReadOnly);
    }
    bool isSequential() const override { return true; }
    qint64 bytesAvailable() const override { return m_body.size() - m_sent + QIODevice::bytesAvailable(); }
    bool atEnd() const override { return bytesAvailable() == 0; }
    bool reset() override { return false; }

protected:
    qint64 readData(char* data, qint64 maxSize) override {
        const qint64 size = std::min<qint64>(maxSize, m_body.size() - m_sent);
        if (size == 0) {
            return -1;
        }
        std::copy_n(m_body.constData() + m_sent, size, data);
        m_sent += size;
        return size;
    }
    qint64 writeData(const char*, qint64) override { return -1; }

private:
    QByteArray m_body;
    qint64 m_sent = 0;
};

}  // namespace zorna
