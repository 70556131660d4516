#include "app/installers/Installers.h"
#include "core/container/Container.h"
#include "core/logging/CrashHandler.h"
#include "core/logging/LogHandler.h"
#include "core/logging/Logger.h"
#include "shell/logging/RecentLines.h"

namespace zorna {

void InstallLogging(Container& project) {
    project.Bind<Logger>().As<ILogger>();
    project.Bind<LogHandler>().NonLazy(-100);
    project.Bind<RecentLines>();
    project.Bind<CrashHandler>().NonLazy(-99);
}

}  // namespace zorna
