#include "app/installers/Installers.h"
#include "core/container/Container.h"
#include "core/localization/FontController.h"
#include "shell/localization/LocalizationProvider.h"

namespace zorna {

void InstallTexts(Container& project) {
    project.Bind<FontController>().NonLazy();
    project.Bind<LocalizationProvider>().As<ILocalizationProvider>();
}

}  // namespace zorna
