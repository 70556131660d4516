#include "ui/kit/links/WebAddress.h"

#include <QUrl>

#include "core/formatting/AsWritten.h"

namespace zorna {

QString ToWebAddress(const std::string& typed) {
    const QUrl address(QString::fromStdString(typed).trimmed());
    const bool isWeb = address.scheme() == "https" || address.scheme() == "http";
    return isWeb && address.isValid() && !address.host().isEmpty() ? address.toString(QUrl::FullyEncoded) : QString();
}

QString LinkTo(const std::string& written) {
    const QString address = QString::fromStdString(AsWritten(written)).trimmed();
    const bool isBare = QUrl(address).isRelative() && address.section('/', 0, 0).contains('.');
    return ToWebAddress((isBare ? "https://" : "") + address.toStdString());
}

}  // namespace zorna
