#pragma once

#include "core/results/Localizable.h"
#include "messages/records/MessageBody.h"
#include "messages/reports/ReportPage.h"

namespace zorna {

struct Message;

/// The pieces of which reports make their texts. All of them are markup: what others wrote is escaped. What a message
/// lacks is an empty text, or says that nobody knows.
namespace ReportTexts {

/// In the player's language, with whole numbers as he writes them.
std::string Say(const Localizable& text);
/// For texts that the server may mean as a key.
Localizable KeyOrText(const std::string& text);
/// What a player wrote, with links where it names addresses. Of a text that is longer than a screen, the beginning.
std::string FromPlayer(std::string_view forumText);

/// A line of the report for each screen of a long text. Of one without end, the beginning.
std::vector<ReportLine> InPieces(std::string_view markup);
/// The same of what the game's administration wrote.
std::vector<ReportLine> FromForum(std::string_view forumText);

std::string SenderName(const Message& message);
std::string SenderTag(const Message& message);
std::string NameOf(const std::optional<StatusPlayer>& player);
/// Of one without a name, and of none, words for it.
std::string NameOf(const std::optional<MessageBodySpaceObject>& place);
std::string OwnerOf(const std::optional<MessageBodySpaceObject>& place);
/// "4:221:7", or "?:?:?"
std::string CoordinatesOf(const std::optional<MessageBodySpaceObject>& place);
/// A text that tells of one place and nothing else. Without a place, it says so.
Localizable At(const std::optional<MessageBodySpaceObject>& place, const char* key, TextParameters parameters);
/// "Aurelia [4:221:7]"
std::string PlaceOf(const std::optional<MessageBodySpaceObject>& place);
/// "Halden @ Aurelia"
std::string OwnedNameOf(const std::optional<MessageBodySpaceObject>& place);
/// "Halden @ Aurelia [4:221:7]" in a line of its own
std::string OwnedPlaceOf(const std::optional<MessageBodySpaceObject>& place);

/// 0 when there is none.
std::int64_t AmountOf(const std::vector<ResourceAmountMapper>& resources, ResourceType type);

/// Of one that the client does not know, words for it.
std::string TechnologyName(std::int64_t id);
std::string NameOf(const std::shared_ptr<const Static::Technology>& technology);
/// Nothing when the server does not know it.
std::shared_ptr<const Static::Technology> FindTechnology(std::int64_t id);
/// Empty when the shop does not know it.
std::string ItemName(const std::string& id);
/// The same for sentences, which need a word for it.
std::string KnownItemName(const std::string& id);

/// Who won a fight, as the player sees it; empty when nobody knows.
std::string WinnerOf(const Message& message);
/// The theme's colour that says how the fight ended for the player.
std::string ToneOfOutcome(const Message& message);

/// When it was sent, as the player's clock shows it. Empty when nobody knows.
std::string TimeOf(const Message& message);
/// When it happened.
std::string EventTimeOf(const Message& message);

}  // namespace ReportTexts
}  // namespace zorna
