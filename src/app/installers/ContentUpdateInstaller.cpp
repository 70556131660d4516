#include <QStandardPaths>

#include "api/transport/ITransport.h"
#include "app/installers/Installers.h"
#include "core/configuration/IConfigurationProvider.h"
#include "core/container/Container.h"
#include "core/logging/ILogger.h"
#include "shell/content-update/AddressableManager.h"
#include "shell/content-update/RemoteContent.h"

namespace zorna {

void InstallContentUpdate(Container& project) {
    project.Bind<ContentStore>([] {
        const QString folder = QStandardPaths::writableLocation(QStandardPaths::AppDataLocation);
        return std::make_shared<ContentStore>((folder + "/content").toStdString());
    });
    project.Bind<RemoteContent>();
    project.Bind<AddressableManager>().NonLazy();
}

}  // namespace zorna
