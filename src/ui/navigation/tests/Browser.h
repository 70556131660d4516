#pragma once

#include <QDesktopServices>
#include <QObject>
#include <QStringList>
#include <QUrl>
#include <string>
#include <vector>

namespace zorna {

/// Stands in for the device's browser: the links that the player follows out of the app.
class Browser : public QObject {
    Q_OBJECT

public:
    explicit Browser(QStringList schemes = {"https"})
        : m_schemes(std::move(schemes)) {
        for (const QString& scheme : m_schemes) {
            QDesktopServices::setUrlHandler(scheme, this, "Open");
        }
    }
    ~Browser() override {
        for (const QString& scheme : m_schemes) {
            QDesktopServices::unsetUrlHandler(scheme);
        }
    }
    Q_INVOKABLE void Open(const QUrl& address) {
        // A device opens no other address.
        if (address.isValid()) {
            Opened.push_back(address.toString().toStdString());
        }
    }

    std::vector<std::string> Opened;

private:
    QStringList m_schemes;
};

}  // namespace zorna
