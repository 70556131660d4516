#include "ui/kit/links/OpenLink.h"

#include <QDesktopServices>
#include <QUrl>

#include "core/logging/Log.h"

namespace zorna {
namespace {

// `Info.plist` names them, too.
const QStringList kSchemes{"https", "http", "ftp", "mailto", kAppScheme};

QUrl UrlOf(const std::string& address) { return {QString::fromStdString(address).trimmed()}; }

}  // namespace

bool CanOpenLink(const std::string& address) { return kSchemes.contains(UrlOf(address).scheme()); }

bool OpenLink(const std::string& address) {
    if (!CanOpenLink(address)) {
        LogWarning("This link is not opened: " + UrlOf(address).scheme().toStdString());
        return false;
    }
    return QDesktopServices::openUrl(UrlOf(address));
}

}  // namespace zorna
