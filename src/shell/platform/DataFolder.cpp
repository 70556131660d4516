#include "shell/platform/DataFolder.h"

#include <QStandardPaths>

namespace zorna {

std::string InDataFolder(std::string_view name) {
    return QStandardPaths::writableLocation(QStandardPaths::AppDataLocation).toStdString().append("/").append(name);
}

}  // namespace zorna
