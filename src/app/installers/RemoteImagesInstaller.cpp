#include "app/installers/Installers.h"
#include "core/container/Container.h"
#include "core/storage/DiskCache.h"
#include "ui/images/remote/ImageController.h"
#include "ui/images/remote/PackagedImages.h"

namespace zorna {

void InstallRemoteImages(Container& services) {
    services.Bind<PackagedImages>();
    services.Bind<ImageController>().As<IImageController>();
}

}  // namespace zorna
