#pragma once

#include "api/responses/ErrorBodies.h"
#include "core/collections/ValueList.h"
#include "core/results/Report.h"

namespace zorna {

enum class PriorityType;

/// What a player has written down for himself on the game server.
struct Note {
    /// The id of the new note that is being written. Others that the server does not have yet have lower ids.
    static constexpr std::int64_t NotStored = -1;

    std::int64_t NoteId = NotStored;
    PriorityType Priority{};
    std::string Subject;
    std::string Text;

    bool IsStored() const { return NoteId > NotStored; }
    bool SaysTheSameAs(const Note& other) const;
    bool operator==(const Note&) const = default;
};
template <>
const RecordTable& Wire<Note>();

namespace Notes {

enum class ResourceNotFoundErrorType { Unknown, ServiceError, ResourceNotFound };

}  // namespace Notes

template <>
const EnumTable& TableOf<Notes::ResourceNotFoundErrorType>();

namespace Notes {

struct ResourceNotFoundError : EnumError<ResourceNotFoundErrorType, 404> {};

}  // namespace Notes

using NotesResponse =
    Report<ValueList<Note>, General::ForbiddenError, Notes::ResourceNotFoundError, RequiredLockError, General::Error>;

}  // namespace zorna
