#include "api/endpoints/ProfileEndpoints.h"

#include "api/endpoints/Path.h"
#include "api/requests/JsonBodies.h"
#include "core/collections/Texts.h"
#include "core/enums/Players.h"

namespace zorna {

ApiTask ProfileEndpoints::GetUserProfile(std::string_view profileId, ProfileVisibilityType type, std::stop_token ct) {
    return Get(Path("player/me/userprofile?profileId={}&type={}", profileId, type), std::move(ct));
}

ApiTask ProfileEndpoints::SaveUserProfile(RequestBody playerProfile, std::stop_token ct) {
    return Post("player/me/userprofile", std::move(playerProfile), std::move(ct), Purpose::Set);
}

ApiTask ProfileEndpoints::SavePlayerTitle(RequestBody title, std::stop_token ct) {
    return Post("player/me/userprofile/title", std::move(title), std::move(ct), Purpose::Set);
}

ApiTask ProfileEndpoints::GetProgress(std::stop_token ct) { return Get("player/me/progress", std::move(ct)); }

ApiTask ProfileEndpoints::GetAchievements(std::string_view type, std::stop_token ct) {
    return Get("player/me/achievements" + (IsBlank(type) ? "" : Path("?type={}", type)), std::move(ct));
}

ApiTask ProfileEndpoints::GetGameSettings(std::stop_token ct) { return Get("player/me/settings", std::move(ct)); }

ApiTask ProfileEndpoints::PatchGameSettings(RequestBody payload, std::stop_token ct, Purpose purpose) {
    return Patch("player/me/settings", std::move(payload), std::move(ct), purpose);
}

ApiTask ProfileEndpoints::PatchVacationMode(bool activated, std::stop_token ct) {
    return Patch("player/me/settings/vacation", JsonObject{{"enabled", activated}}, std::move(ct));
}

ApiTask ProfileEndpoints::PostAccountDeletion(std::stop_token ct) {
    return Post("player/me/settings/deletion", {}, std::move(ct));
}

ApiTask ProfileEndpoints::DeleteAccountDeletion(std::stop_token ct) {
    return Delete("player/me/settings/deletion", std::move(ct));
}

}  // namespace zorna
