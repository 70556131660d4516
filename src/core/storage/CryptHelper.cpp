#include "core/storage/CryptHelper.h"

#include <QCryptographicHash>

namespace zorna {

std::string CryptHelper::Md5(std::string_view input, bool isLowercase) {
    QCryptographicHash hash(QCryptographicHash::Md5);
    hash.addData(QByteArrayView(input.data(), static_cast<qsizetype>(input.size())));
    const QByteArray digits = hash.result().toHex();
    return (isLowercase ? digits : digits.toUpper()).toStdString();
}

}  // namespace zorna
