#include "shell/platform/DataFolder.h"

#include <QStandardPaths>

namespace zorna {
namespace {

#ifdef Q_OS_IOS
constexpr auto kCache = QStandardPaths::CacheLocation;
#else
constexpr auto kCache = QStandardPaths::AppDataLocation;
#endif

std::string In(QStandardPaths::StandardLocation folder, std::string_view name) {
    return QStandardPaths::writableLocation(folder).toStdString().append("/").append(name);
}

}  // namespace

std::string InDataFolder(std::string_view name) { return In(QStandardPaths::AppDataLocation, name); }

std::string InCacheFolder(std::string_view name) { return In(kCache, name); }

}  // namespace zorna
