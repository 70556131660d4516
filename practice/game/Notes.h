#pragma once

#include "practice/endpoints/Answer.h"

namespace zorna::practice {

Json NewNotes();

struct NotesState {
    /// The notes as they travel, in the order in which the player sees them.
    Json Notes = NewNotes();
    std::int64_t LastId = 100;
};

}  // namespace zorna::practice
