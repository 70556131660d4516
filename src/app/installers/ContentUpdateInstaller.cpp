#include "api/transport/ITransport.h"
#include "app/installers/Installers.h"
#include "core/container/Container.h"
#include "shell/content-update/AddressableManager.h"
#include "shell/content-update/RemoteContent.h"
#include "shell/platform/DataFolder.h"

namespace zorna {

void InstallContentUpdate(Container& project) {
    project.Bind<ContentStore>([] { return std::make_shared<ContentStore>(InDataFolder("content")); });
    project.Bind<RemoteContent>();
    project.Bind<AddressableManager>().NonLazy();
}

}  // namespace zorna
