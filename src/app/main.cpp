#include <fmt/format.h>

#include <QCoreApplication>
#include <cstdlib>

#include "api/endpoints/ZornaApiService.h"
#include "api/interceptors/GameSession.h"
#include "api/records/GameVersion.h"
#include "api/transport/Clients.h"
#include "api/transport/QtTransport.h"
#include "core/configuration/IConfigurationProvider.h"
#include "core/storage/GameInstallationProvider.h"
#include "core/storage/MemoryPreferences.h"
#include "core/tasks/TaskExtensions.h"
#include "core/time/ServerDateTime.h"
