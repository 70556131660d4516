#include "api/endpoints/PlayerEndpoints.h"

#include "api/endpoints/NumberAsText.h"
#include "api/endpoints/Path.h"
#include "api/requests/JsonBodies.h"
#include "core/enums/Classes.h"
#include "core/enums/Highscores.h"
#include "core/enums/Players.h"

namespace zorna {
namespace {

/// The query for a page: the one on which `id` stands, or else one by its number.
std::string PageOrSearched(std::string_view searched, std::int64_t id, std::int64_t page) {
    return id >= 1 ? fmt::format("&{}={}", searched, id) : fmt::format("&page={}", page);
}

JsonObject Note(const std::string& subject, const std::string& text, PriorityType priority) {
    return {{"subject", subject}, {"text", text}, {"priority", priority}};
}

}  // namespace

ApiTask PlayerEndpoints::GetUserAsync(std::stop_token ct) { return Get("player/me", std::move(ct)); }

ApiTask PlayerEndpoints::ChangeCurrentPlayerAsync(RequestBody payload, std::stop_token ct, Purpose purpose) {
    return Patch("player/me", std::move(payload), std::move(ct), purpose);
}

ApiTask PlayerEndpoints::GetClassActivationMethods(std::stop_token ct) {
    return Get("player/me/characterClasses", std::move(ct));
}

ApiTask PlayerEndpoints::ActivateCharacterClassAsync(PlayerClassTypes classId, std::stop_token ct) {
    return Patch("player/me/characterClass", JsonObject{{"id", NumberAsText(classId)}}, std::move(ct), Purpose::Deal);
}

ApiTask PlayerEndpoints::GetHighscorePlayerAsync(
    std::int64_t limit, std::int64_t page, std::int64_t searchPlayerId, HighscoreSubType subType, std::stop_token ct) {
    return Get(
        Path("highscore/player/{}?limit={}", subType, limit) + PageOrSearched("searchPlayerId", searchPlayerId, page),
        std::move(ct));
}

ApiTask PlayerEndpoints::GetHighscoreAllianceAsync(std::int64_t limit, std::int64_t page, std::int64_t searchAllianceId,
    HighscoreSubType subType, std::stop_token ct) {
    return Get(Path("highscore/alliance/{}?limit={}", subType, limit) +
                   PageOrSearched("searchAllianceId", searchAllianceId, page),
        std::move(ct));
}

ApiTask PlayerEndpoints::GetPlayerNotes(std::stop_token ct) { return Get("player/me/notes", std::move(ct)); }

ApiTask PlayerEndpoints::GetSinglePlayerNote(std::int64_t noteId, std::stop_token ct) {
    return Get(Path("player/me/notes/{}", noteId), std::move(ct));
}

ApiTask PlayerEndpoints::PostCreateNote(
    const std::string& subject, const std::string& text, PriorityType priority, std::stop_token ct) {
    return Post("player/me/notes", Note(subject, text, priority), std::move(ct));
}

ApiTask PlayerEndpoints::PatchNote(std::int64_t noteId, const std::string& subject, const std::string& text,
    PriorityType priority, std::stop_token ct) {
    return Patch(Path("player/me/notes/{}", noteId), Note(subject, text, priority), std::move(ct), Purpose::Deal);
}

ApiTask PlayerEndpoints::DeleteNote(std::int64_t noteId, std::stop_token ct) {
    return Delete(Path("player/me/notes/{}", noteId), std::move(ct));
}

}  // namespace zorna
