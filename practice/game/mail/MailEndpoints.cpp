/*
 * Answers the requests of the mail page: counts, pages of letters, read marks, trash, favourites,
 * deletion and sharing. The handlers reach the player's letters through MailOf, mostly by way of
 * LetterOf, which refuses an unknown id. BelongsTo decides under which category a letter shows,
 * and RowOf gives it the form that the client reads. The trash is a mark on the letter rather than
 * a place of its own, so a letter keeps its category while it lies there and can be restored.
 */
#include <algorithm>

#include "practice/World.h"
#include "practice/game/Endpoints.h"
#include "practice/game/galaxy/Faces.h"
#include "practice/game/mail/Kinds.h"

namespace zorna::practice {
namespace {

/// The categories that hold messages; all others are sums of them.
constexpr int kCategories[] = {3, 4, 5, 6, 10, 11, 12, 13, 14, 20, 21, 22, 23, 24, 25};

// Trash comes before the other marks: a trashed favourite shows only under kTrash. A favourite
// that is not trashed shows twice, under kFavourites and under its own category.
bool BelongsTo(const Letter& letter, int category) {
    return category == kTrash        ? letter.IsTrashed
           : category == kFavourites ? letter.IsFavourite && !letter.IsTrashed
                                     : letter.Category == category && !letter.IsTrashed;
}

Json ActionsOn(const Letter& letter) {
    if (letter.IsTrashed) {
        return {"restore", "delete"};
    }
    Json actions{"favourite", "trash"};
    // A letter that was itself shared offers no further sharing; nor does one whose type has no
    // shared category, for which SharedCategoryOf gives 0.
    if (SharedCategoryOf(letter.Body->at("type")) && letter.SharedBy.is_null()) {
        actions.push_back("share");
        actions.push_back("comment");
    }
    return actions;
}

Json RowOf(const Letter& letter) {
    Json header{{"time", UnixTime(letter.Time)}, {"from", letter.Sender}};
    if (!letter.SharedBy.is_null()) {
        header["sharedBy"] = letter.SharedBy;
    }
    Json record{{"id", letter.Id}, {"trashed", letter.IsTrashed}, {"favourite", letter.IsFavourite},
        {"actions", ActionsOn(letter)}, {"header", header}, {"body", *letter.Body}};
    if (letter.IsRead()) {
        record["readTime"] = UnixTime(letter.ReadTime);
    }
    return record;
}

Answer GetCategories(const Request&, World& world) {
    const auto& letters = MailOf(world).Letters;
    Json all = Json::array();
    for (const int category : kCategories) {
        // Counts the letters of this category that also pass a second test, so that total and
        // unread rest on the same rule of belonging.
        const auto count = [&](auto fits) {
            return std::ranges::count_if(
                letters, [&](const Letter& letter) { return BelongsTo(letter, category) && fits(letter); });
        };
        all.push_back({{"id", category}, {"total", count([](const Letter&) { return true; })},
            {"unread", count([](const Letter& letter) { return !letter.IsRead(); })}});
    }
    return {200, all};
}

/// A page of the letters that fit, the newest first.
template <class Fits>
Answer PageOf(const Request& request, World& world, const Fits& fits) {
    const std::int64_t limit = std::stoll(request.Parameter("limit"));
    // Pages count from 1: page 3 with a limit of 20 skips 40 letters.
    const std::int64_t skipped = (std::stoll(request.Parameter("page")) - 1) * limit;
    const auto& letters = MailOf(world).Letters;
    Json results = Json::array();
    std::int64_t total = 0;
    // Letters are stored from the oldest to the newest, so walking backwards gives the newest
    // first.
    for (auto letter = letters.rbegin(); letter != letters.rend(); ++letter) {
        // The order of the tests matters. Only a letter that fits raises the total, and the total
        // rises even when the page is full, so it tells of all fitting letters. A page beyond the
        // end has no results but still the right total.
        if (fits(*letter) && total++ >= skipped && static_cast<std::int64_t>(results.size()) < limit) {
            results.push_back(RowOf(*letter));
        }
    }
    return {200, {{"total", total}, {"results", results}}};
}

Answer GetLetters(const Request& request, World& world) {
    const int category = std::stoi(request.Captures[0]);
    return PageOf(request, world, [&](const Letter& letter) { return BelongsTo(letter, category); });
}

Answer GetTrashed(const Request& request, World& world) {
    const int category = std::stoi(request.Captures[0]);
    // BelongsTo cannot serve here, since it hides trashed letters from their own category. With
    // kTrash as the category, the trashed letters of all categories fit.
    return PageOf(request, world,
        [&](const Letter& letter) { return letter.IsTrashed && (letter.Category == category || category == kTrash); });
}

// Finds a letter by its id or throws a 404 refusal, so callers need no check of their own. The
// reference points into the player's list and must not be kept across anything that adds or
// removes letters.
Letter& LetterOf(World& world, std::int64_t id) {
    auto& letters = MailOf(world).Letters;
    const auto found = std::ranges::find(letters, id, &Letter::Id);
    if (found == letters.end()) {
        throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "message"}}};
    }
    return *found;
}

// Keeps the time of the first reading; reading again changes nothing.
void Read(Letter& letter, const World& world) { letter.ReadTime = letter.IsRead() ? letter.ReadTime : world.Now(); }

Answer PostReadTime(const Request& request, World& world) {
    Read(LetterOf(world, std::stoll(request.Captures[0])), world);
    return {204};
}

Answer PostRead(const Request& request, World& world) {
    const Json content = request.Content();
    for (const Json& id : content.at("messageIds")) {
        Read(LetterOf(world, id), world);
    }
    return {201};
}

Answer PatchTrashed(const Request& request, World& world) {
    const Json content = request.Content();
    const bool isTrashed = content.at("flagDeletion");
    // All letters are checked before the first one is changed, so a refusal for one of them leaves
    // the others as they were. An id that is named twice passes, since nothing changes during this
    // first round.
    for (const Json& id : content.at("messageIds")) {
        if (LetterOf(world, id).IsTrashed == isTrashed) {
            throw Refusal{409, {isTrashed ? "MESSAGE_CAN_NOT_BE_TRASHED" : "MESSAGE_CAN_NOT_BE_RESTORED"}};
        }
    }
    for (const Json& id : content.at("messageIds")) {
        LetterOf(world, id).IsTrashed = isTrashed;
    }
    return {204};
}

Answer PatchFavourite(const Request& request, World& world) {
    LetterOf(world, std::stoll(request.Captures[0])).IsFavourite = request.Content().at("favourite");
    return {204};
}

/// Deletes letters; without ids, all that lie in the category's trash.
Answer DeleteLetters(const Request& request, World& world) {
    const Json content = request.Content();
    // A reference into content, which therefore has to stay alive until the letters are erased.
    const Json& ids = content.at("messageIds");
    const int category = content.at("messageType");
    // Only what already lies in the trash can be deleted. As with the trash mark, one refusal
    // stops the request before anything is lost.
    for (const Json& id : ids) {
        if (!LetterOf(world, id).IsTrashed) {
            throw Refusal{409, {"MESSAGE_CAN_NOT_BE_DELETED"}};
        }
    }
    std::erase_if(MailOf(world).Letters, [&](const Letter& letter) {
        // Without ids the letters are chosen by category, and kTrash empties the whole trash. With
        // ids the category plays no part.
        return ids.empty() ? letter.IsTrashed && (letter.Category == category || category == kTrash)
                           : std::ranges::count(ids, Json(letter.Id)) > 0;
    });
    return {204};
}

/// Shares a report with players and with ranks of the alliance. Those who have an account here get it.
Answer PostShare(const Request& request, World& world) {
    // A copy rather than a reference: it holds its share of the body, whatever happens to the
    // lists of letters below.
    const Letter letter = LetterOf(world, std::stoll(request.Captures[0]));
    const Json content = request.Content();
    const int category = SharedCategoryOf(letter.Body->at("type"));
    if (!category) {
        throw Refusal{409, {"MESSAGE_TYPE_CAN_NOT_BE_SHARED"}};
    }
    const std::int64_t self = world.Player.Id();
    for (const Json& to : content.at("to")) {
        if (to.value("type", "") == "allianceMembers") {
            if (world.Player.Record.at("alliance").is_null()) {
                throw Refusal{409, {"PLAYER_NOT_IN_ALLIANCE"}};
            }
            continue;
        }
        const std::int64_t id = to.value("id", std::int64_t{0});
        if (!world.Galaxy.FindPlayer(id)) {
            throw Refusal{404, {"RESOURCE_NOT_FOUND"}, {{"resourceType", "player"}}};
        }
        if (!world.Social.AreBuddies(self, id)) {
            throw Refusal{409, {"MESSAGE_SHARE_NOT_BUDDIES"}, {{"players", {{{"type", "player"}, {"id", id}}}}}};
        }
        // TakeOver runs before the seat is looked up, so that a seat it provides for the friend is
        // found.
        if (id == kFriend) {
            TakeOver(world, id);
        }
        if (const auto seat = world.Others.find(id); seat != world.Others.end()) {
            Letter& copy = seat->second.Mail.Add(*letter.Body, world.Now());
            // Add has filed the copy by its type as if it were the receiver's own report. A shared
            // combatReport thus moves from 21 to 12.
            copy.Category = category;
            copy.SharedBy = FaceOf(world, self);
            copy.SharedBy["type"] = "Player";
        }
    }
    return {204};
}

}  // namespace

std::vector<Endpoint> MailEndpoints() {
    return {
        {"GET", "player/me/messageCategories", GetCategories},
        {"GET", "player/me/messageCategories/{}/messages", GetLetters},
        {"GET", "player/me/messageCategories/{}/messages/trashed", GetTrashed},
        {"PATCH", "player/me/messages/trashed", PatchTrashed},
        {"POST", "player/me/messages/{}/readTime", PostReadTime},
        {"POST", "player/me/messages/read", PostRead},
        {"PATCH", "player/me/messages/{}/favourite", PatchFavourite},
        {"POST", "player/me/messages/{}/share", PostShare},
        {"DELETE", "player/me/messages/delete", DeleteLetters},
    };
}

}  // namespace zorna::practice
