#pragma once

#include "api/endpoints/Endpoints.h"

namespace zorna {

enum class HighscoreSubType;
enum class PlayerClassTypes : std::int32_t;
enum class PriorityType;

/// The player, his class and notes, and the highscore.
class PlayerEndpoints : Endpoints {
public:
    using Endpoints::Endpoints;

    ApiTask GetUserAsync(std::stop_token ct);
    ApiTask ChangeCurrentPlayerAsync(RequestBody payload, std::stop_token ct, Purpose purpose = Purpose::Do);
    ApiTask GetClassActivationMethods(std::stop_token ct);
    ApiTask ActivateCharacterClassAsync(PlayerClassTypes classId, std::stop_token ct);
    ApiTask GetHighscorePlayerAsync(std::int64_t limit, std::int64_t page, std::int64_t searchPlayerId,
        HighscoreSubType subType, std::stop_token ct);
    ApiTask GetHighscoreAllianceAsync(std::int64_t limit, std::int64_t page, std::int64_t searchAllianceId,
        HighscoreSubType subType, std::stop_token ct);
    ApiTask GetPlayerNotes(std::stop_token ct);
    ApiTask GetSinglePlayerNote(std::int64_t noteId, std::stop_token ct);
    ApiTask PostCreateNote(
        const std::string& subject, const std::string& text, PriorityType priority, std::stop_token ct);
    ApiTask PatchNote(std::int64_t noteId, const std::string& subject, const std::string& text, PriorityType priority,
        std::stop_token ct);
    ApiTask DeleteNote(std::int64_t noteId, std::stop_token ct);
};

}  // namespace zorna
