#pragma once

#include "account/models/JoinedServer.h"
#include "api/staticdata/StaticEndpointController.h"

namespace zorna {

/// What loads the static data of the joined server.
struct StaticSets {
    StaticSets(SystemEndpoints& api, const ILocalizationProvider& texts, const UserModel& user, const GameModel& game,
        const std::string& folder, StaticSettingsModel& settings, StaticData& data)
        : Server(user, game)
        , Files(folder)
        , Names(texts, Server, Files)
        , Controller(api, Files, Names, texts, Server, settings, data) {}

    JoinedServer Server;
    DiskCache Files;
    GameCacheManager Names;
    StaticEndpointController Controller;
};

}  // namespace zorna
