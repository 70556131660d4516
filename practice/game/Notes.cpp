#include "practice/game/Notes.h"

#include <algorithm>

#include "core/collections/Texts.h"
#include "practice/World.h"
#include "practice/game/Endpoints.h"

namespace zorna::practice {
namespace {

Json::iterator Find(const Request& request, World& world) {
    Json& notes = world.Notes.Notes;
    const auto id = std::stoll(request.Captures[0]);
    const auto found = std::ranges::find_if(notes, [&](const Json& note) { return note.at("id") == id; });
    if (found == notes.end()) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "note"}}};
    }
    return found;
}

Answer GetNotes(const Request&, World& world) { return {200, world.Notes.Notes}; }
Answer GetNote(const Request& request, World& world) { return {200, *Find(request, world)}; }

Answer PostNote(const Request& request, World& world) {
    Json note = request.Content();
    note["id"] = ++world.Notes.LastId;
    note["actions"] = Json::array();
    world.Notes.Notes.insert(world.Notes.Notes.begin(), note);
    return {201};
}

Answer PatchNote(const Request& request, World& world) {
    Json& note = *Find(request, world);
    note.update(request.Content());
    note["text"] = Trim(note.at("text").get<std::string>());
    return {204};
}

Answer DeleteNote(const Request& request, World& world) {
    world.Notes.Notes.erase(Find(request, world));
    return {204};
}

}  // namespace

Json NewNotes() {
    Json notes = Json::array();
    const auto write = [&notes](const char* priority, const char* subject, const char* text) {
        notes.push_back({{"id", notes.size() + 1}, {"priority", priority}, {"subject", subject}, {"text", text},
            {"actions", Json::array()}});
    };
    write("important", "Recyclers to [4:221:4] at nine",
        "Whatever the battle has left.\n\nMarchetti brings some, I bring the rest.\n\n"
        "If Teodora shows up: turn back at once, half a minute before.");
    write("important", "Never again without fuel", "Thule ran dry on Tuesday. Always leave 40K.");
    write("normal", "Free positions", "[4:219:8] quiet, 210 fields. [1:44:6] warmer, but far.");
    write("normal", "Order of research", "Astrophysics 15, then plasma, then the rest.");
    write("unimportant", "Names for the next moon", "Lumen, Vesper, Little Lantern");
    return notes;
}

std::vector<Endpoint> NotesEndpoints() {
    return {
        {"GET", "player/me/notes", GetNotes},
        {"POST", "player/me/notes", PostNote},
        {"GET", "player/me/notes/{}", GetNote},
        {"PATCH", "player/me/notes/{}", PatchNote},
        {"DELETE", "player/me/notes/{}", DeleteNote},
    };
}

}  // namespace zorna::practice
