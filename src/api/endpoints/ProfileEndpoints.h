#pragma once

#include "api/endpoints/Endpoints.h"

namespace zorna {

enum class ProfileVisibilityType;

/// Profiles, achievements and the settings that the server keeps.
class ProfileEndpoints : Endpoints {
public:
    using Endpoints::Endpoints;

    ApiTask GetUserProfile(std::string_view profileId, ProfileVisibilityType type, std::stop_token ct);
    ApiTask SaveUserProfile(RequestBody playerProfile, std::stop_token ct);
    ApiTask SavePlayerTitle(RequestBody title, std::stop_token ct);
    ApiTask GetProgress(std::stop_token ct);
    ApiTask GetAchievements(std::string_view type, std::stop_token ct);
    ApiTask GetGameSettings(std::stop_token ct);
    ApiTask PatchGameSettings(RequestBody payload, std::stop_token ct, Purpose purpose = Purpose::Set);
    ApiTask PatchVacationMode(bool activated, std::stop_token ct);
    ApiTask PostAccountDeletion(std::stop_token ct);
    ApiTask DeleteAccountDeletion(std::stop_token ct);
};

}  // namespace zorna
