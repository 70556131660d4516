#include "player/models/NoteDrafts.h"

#include <algorithm>

#include "core/storage/DiskCache.h"
#include "player/models/PlayerModel.h"

namespace zorna {
namespace {

constexpr const char* kDomain = "Notes";

}  // namespace

std::string NoteDrafts::File() const {
    const auto& player = m_player.Player().Value();
    return player ? player->PlatformAccountId : std::string();
}

std::vector<Note> NoteDrafts::All() const {
    const std::string file = File();
    return file.empty()
               ? std::vector<Note>()
               : DiskCache::Current().LoadFromCache<std::vector<Note>>(kDomain, file).value_or(std::vector<Note>());
}

void NoteDrafts::Store(const std::vector<Note>& drafts) const {
    const std::string file = File();
    if (file.empty()) {
        return;
    }
    if (drafts.empty()) {
        DiskCache::Current().DeleteFromCache(kDomain, file);
    } else {
        DiskCache::Current().WriteToCache(kDomain, file, ToJson(drafts).value_or("[]"));
    }
}

std::optional<Note> NoteDrafts::Find(std::int64_t noteId) const {
    const auto drafts = All();
    const auto draft = std::ranges::find(drafts, noteId, &Note::NoteId);
    return draft != drafts.end() ? std::optional(*draft) : std::nullopt;
}

void NoteDrafts::Keep(const Note& draft) {
    auto drafts = All();
    std::erase_if(drafts, [&](const Note& old) { return old.NoteId == draft.NoteId; });
    drafts.push_back(draft);
    Store(drafts);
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
    if (std::erase_if(drafts, isDone) > 0) {
        Store(drafts);
    }
}

}  // namespace zorna
