#include "app/installers/Installers.h"
#include "core/container/Container.h"
#include "core/signals/SignalBus.h"
#include "core/storage/IPreferences.h"
#include "shell/configuration/ConfigurationProvider.h"

namespace zorna {

void InstallConfiguration(Container& project) {
    project.Bind<ConfigurationProvider>().As<IConfigurationProvider>().NonLazy(-98);
}

}  // namespace zorna
