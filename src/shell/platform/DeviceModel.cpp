#include "shell/platform/DeviceModel.h"

#include <QString>
#include <QSysInfo>

namespace zorna {

std::string DeviceModel() { return QSysInfo::prettyProductName().toStdString(); }

}  // namespace zorna
