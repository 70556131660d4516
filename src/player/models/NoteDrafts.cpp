#include "player/models/NoteDrafts.h"

#include <algorithm>

namespace zorna {
namespace {

std::optional<Note> FindIn(const std::vector<Note>& notes, std::int64_t noteId) {
    const auto note = std::ranges::find(notes, noteId, &Note::NoteId);
    return note != notes.end() ? std::optional(*note) : std::nullopt;
}

}  // namespace

std::optional<Note> NoteDrafts::Find(std::int64_t noteId) const { return FindIn(m_file.All(), noteId); }
std::optional<Note> NoteDrafts::FindBegun(std::int64_t noteId) const { return FindIn(m_begun.All(), noteId); }

void NoteDrafts::Keep(const Note& draft, const Note& stored) {
    if (stored.IsStored() && !FindBegun(stored.NoteId)) {
        auto begun = m_begun.All();
        begun.push_back(stored);
        m_begun.Store(std::move(begun));
    }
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
    auto begun = m_begun.All();
    std::erase_if(begun, [&](const Note& note) { return std::ranges::count(drafts, note.NoteId, &Note::NoteId) == 0; });
    m_begun.Store(std::move(begun));
    m_file.Store(std::move(drafts));
}

}  // namespace zorna
