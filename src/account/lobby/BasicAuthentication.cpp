#include "account/lobby/BasicAuthentication.h"

#include <QByteArray>
#include <QString>

namespace zorna {

std::string BasicAuthentication(std::string_view user, std::string_view password) {
    const std::string both = std::string(user) + ":" + std::string(password);
    return "Basic " + QString::fromStdString(both).toLatin1().toBase64().toStdString();
}

}  // namespace zorna
