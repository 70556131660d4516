#include "ui/kit/links/WebAddress.h"

#include <QUrl>

namespace zorna {

QString ToWebAddress(const std::string& typed) {
    const QUrl address(QString::fromStdString(typed).trimmed(), QUrl::StrictMode);
    const bool isWeb = address.scheme() == "https" || address.scheme() == "http";
    return isWeb && address.isValid() && !address.host().isEmpty() ? address.toString(QUrl::FullyEncoded) : QString();
}

}  // namespace zorna
