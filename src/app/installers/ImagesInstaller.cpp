#include "app/installers/Installers.h"
#include "core/container/Container.h"
#include "ui/images/sprites/SpriteProvider.h"
#include "ui/kit/effects/CallToActionFactory.h"

namespace zorna {

void InstallImages(Container& project) {
    project.Bind<BuiltInAtlases>().As<ISpriteAtlases>();
    project.Bind<SpriteProvider>().As<ISpriteProvider>();
    project.Bind<CallToActionFactory>().NonLazy();
}

}  // namespace zorna
