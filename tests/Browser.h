#pragma once

#include <QDesktopServices>
#include <QObject>
#include <QUrl>
#include <string>
#include <vector>

namespace zorna {

/// Stands in for the device's browser: the links that the player follows out of the app.
class Browser : public QObject {
    Q_OBJECT

public:
    Browser() { QDesktopServices::setUrlHandler("https", this, "Open"); }
    ~Browser() override { QDesktopServices::unsetUrlHandler("https"); }
    Q_INVOKABLE void Open(const QUrl& address) { Opened.push_back(address.toString().toStdString()); }

    std::vector<std::string> Opened;
};

}  // namespace zorna
