#include "app/installers/Installers.h"
#include "core/container/Container.h"
#include "core/signals/SignalBus.h"
#include "core/storage/DiskCache.h"
#include "core/storage/FilePreferences.h"
#include "core/storage/GameInstallationProvider.h"
#include "core/time/ApplicationEvent.h"
#include "core/time/ServerDateTime.h"
#include "core/time/Uptime.h"
#include "core/time/Visibility.h"
#include "shell/platform/DataFolder.h"
#include "shell/platform/DiskNotice.h"
#include "shell/platform/QtClock.h"
#include "shell/platform/QtFrameLoop.h"

namespace zorna {

void InstallPlatform(Container& project) {
    // The clock and the frame loop come first, as everything else may need them as soon as it is made.
    constexpr int kBeforeAll = -1000;
    project.Bind<QtClock>().As<Clock>().NonLazy(kBeforeAll);
    project.Bind<QtFrameLoop>().NonLazy(kBeforeAll);
    project.Bind<ApplicationEvent>().NonLazy();
    project.Bind<Visibility>().NonLazy();
    project.Bind<SignalBus>();
    project.Bind<Uptime>().NonLazy();
    project.Bind<ServerDateTime>().NonLazy();
    project.Bind<DiskNotice>();
    project
        .Bind<FilePreferences>([](DiskNotice& notice) {
            return std::make_shared<FilePreferences>(InDataFolder("preferences"), [&notice] { notice.Report(); });
        })
        .As<IPreferences>();
    project
        .Bind<DiskCache>([](DiskNotice& notice) {
            return std::make_shared<DiskCache>(InDataFolder("cache"), [&notice] { notice.Report(); });
        })
        .NonLazy();
    project.Bind<GameInstallationProvider>().As<IGameInstallationProvider>();
}

}  // namespace zorna
