#include "app/installers/Installers.h"
#include "core/container/Container.h"
#include "shell/configuration/ConfigurationProvider.h"

namespace zorna {

void InstallConfiguration(Container& project) {
    project.Bind<ConfigurationProvider>().As<IConfigurationProvider>().NonLazy(-98);
}

}  // namespace zorna
