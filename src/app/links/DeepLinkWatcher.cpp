#include "app/links/DeepLinkWatcher.h"

#include <QCoreApplication>
#include <QDesktopServices>
#include <QUrl>

#include "ui/kit/links/OpenLink.h"

namespace zorna {

DeepLinkWatcher::DeepLinkWatcher() {
    // Desktops start the program with the link; phones hand it over as they do later ones.
    for (const QString& argument : QCoreApplication::arguments().mid(1)) {
        if (QUrl(argument).scheme() == QLatin1String(kAppScheme)) {
            Set(argument.toStdString());
        }
    }
    QDesktopServices::setUrlHandler(kAppScheme, this, "Open");
}

DeepLinkWatcher::~DeepLinkWatcher() { QDesktopServices::unsetUrlHandler(kAppScheme); }

void DeepLinkWatcher::Set(const std::string& url) {
    m_hasTriedOtherScene = false;
    m_deepLink = url.empty() ? zorna::DeepLink() : DeepLink::FromUrl(url);
}

DeepLink DeepLinkWatcher::Take() {
    const zorna::DeepLink taken = m_deepLink.Value();
    m_deepLink = zorna::DeepLink();
    return taken;
}

void DeepLinkWatcher::Open(const QUrl& url) {
    // Android brings the links to a running app on a thread of its own.
    QMetaObject::invokeMethod(this, [this, link = url.toString().toStdString()] { Set(link); });
}

}  // namespace zorna

#include "moc_DeepLinkWatcher.cpp"
