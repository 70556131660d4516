#include "app/installers/Installers.h"
#include "core/container/Container.h"
#include "core/storage/DiskCache.h"
#include "shell/platform/Background.h"
#include "ui/images/sprites/SpriteProvider.h"
#include "ui/kit/effects/CallToActionFactory.h"

namespace zorna {
namespace {
constexpr int kPictureThreads = 2;
}

void InstallImages(Container& project) {
    project.Bind<BuiltInAtlases>().As<ISpriteAtlases>();
    project.Bind<SpriteProvider>().As<ISpriteProvider>();
    project.Bind<CallToActionFactory>().NonLazy();
    // These threads read pictures from the cache, so it stays until they have ended. No scene waits for that.
    project.Bind<BackgroundThreads>([](DiskCache&) { return std::make_shared<BackgroundThreads>(kPictureThreads); });
}

}  // namespace zorna
