#include "shell/platform/DeviceModel.h"

#include <QFile>
#include <QSysInfo>

#if defined(Q_OS_ANDROID)
#include <QJniObject>
#elif defined(Q_OS_DARWIN)
#include <sys/sysctl.h>

#include <array>
#endif

namespace zorna {
namespace {

QString Model() {
#if defined(Q_OS_ANDROID)
    return QJniObject::getStaticObjectField<jstring>("android/os/Build", "MODEL").toString();
#elif defined(Q_OS_DARWIN)
    std::array<char, 64> model{};
    std::size_t size = model.size() - 1;
    sysctlbyname("hw.machine", model.data(), &size, nullptr, 0);
    return QString::fromUtf8(model.data());
#else
    QFile model("/sys/devices/virtual/dmi/id/product_name");
    return model.open(QIODevice::ReadOnly) ? QString::fromUtf8(model.readAll()).trimmed() : QString();
#endif
}

}  // namespace

std::string DeviceModel() {
    const QString model = Model();
    return (model.isEmpty() ? QSysInfo::prettyProductName() : model).toStdString();
}

}  // namespace zorna
