/*
 * Hashes the bytes with Qt, whose toHex gives small letters, hence the step to capitals.
 */
#include "core/storage/CryptHelper.h"

#include <QCryptographicHash>

namespace zorna {

std::string CryptHelper::Md5(std::string_view input) {
    QCryptographicHash hash(QCryptographicHash::Md5);
    hash.addData(QByteArrayView(input.data(), static_cast<qsizetype>(input.size())));
    return hash.result().toHex().toUpper().toStdString();
}

}  // namespace zorna
