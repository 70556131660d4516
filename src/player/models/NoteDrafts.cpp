#include "player/models/NoteDrafts.h"

#include <algorithm>

namespace zorna {

std::optional<Note> NoteDrafts::Find(std::int64_t noteId) const {
    const auto drafts = All();
    const auto draft = std::ranges::find(drafts, noteId, &Note::NoteId);
    return draft != drafts.end() ? std::optional(*draft) : std::nullopt;
}

void NoteDrafts::Keep(const Note& draft) {
    auto drafts = All();
    std::erase_if(drafts, [&](const Note& old) { return old.NoteId == draft.NoteId; });
    drafts.push_back(draft);
    m_file.Store(std::move(drafts));
}

void NoteDrafts::Forget(std::int64_t noteId) {
    ForgetThose([noteId](const Note& draft) { return draft.NoteId == noteId; });
}

std::int64_t NoteDrafts::SetAside(const Note& draft) {
    Note own = draft;
    own.NoteId = Note::NotStored;
    for (const Note& each : All()) {
        own.NoteId = std::min(own.NoteId, each.NoteId);
    }
    --own.NoteId;
    Forget(draft.NoteId);
    Keep(own);
    return own.NoteId;
}

void NoteDrafts::ForgetStored(const std::vector<Note>& stored) {
    ForgetThose([&](const Note& draft) {
        return std::ranges::any_of(stored, [&](const Note& note) {
            return note.SaysTheSameAs(draft) && (draft.NoteId == note.NoteId || !draft.IsStored());
        });
    });
}

void NoteDrafts::ForgetThose(const std::function<bool(const Note&)>& isDone) {
    auto drafts = All();
    std::erase_if(drafts, isDone);
    m_file.Store(std::move(drafts));
}

}  // namespace zorna
