#include "account/screens/support/SupportController.h"

#include <fmt/format.h>

#include <QClipboard>
#include <QGuiApplication>

#include "core/configuration/IConfigurationProvider.h"
#include "core/storage/IGameInstallationProvider.h"
#include "shell/platform/DeviceModel.h"
#include "ui/kit/links/OpenLink.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

/// This platform does not say how an app was installed.
constexpr const char* kInstallMode = "Unknown";

}  // namespace

void SupportController::OpenSupport() {
    CollectUserData();
    m_toolTips.ShowInfoForKey("Support.MetadataCollected",
        [&configuration = m_configuration] { OpenLink(configuration.Config()->SupportLink()); });
}

void SupportController::CollectUserData() const {
    const std::string report = fmt::format("Device: {}\nOS: {}\nVersion: {}\nInstallId: {}\nInstallMode: {}\n",
        DeviceModel(), QSysInfo::prettyProductName().toStdString(), m_configuration.Config()->AppVersion,
        m_installation.InstallationId(), kInstallMode);
    QGuiApplication::clipboard()->setText(QString::fromStdString(report));
}

}  // namespace zorna
