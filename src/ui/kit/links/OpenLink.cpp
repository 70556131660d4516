#include "ui/kit/links/OpenLink.h"

#include <QDesktopServices>
#include <QUrl>

#include "core/logging/Log.h"

namespace zorna {
namespace {

const QStringList kSchemes{"https", "http", "mailto"};

}  // namespace

bool OpenLink(const std::string& address) {
    const QUrl url(QString::fromStdString(address).trimmed(), QUrl::StrictMode);
    if (!kSchemes.contains(url.scheme())) {
        LogWarning("This link is not opened: " + url.scheme().toStdString());
        return false;
    }
    return QDesktopServices::openUrl(url);
}

}  // namespace zorna
