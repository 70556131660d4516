#pragma once

#include "core/results/Localizable.h"
#include "messages/records/MessageBody.h"
#include "messages/reports/ReportPage.h"

namespace zorna {

struct Message;

/// The pieces of which reports make their texts. All of them are markup: what others wrote is escaped. What a message
/// lacks is an empty text, or says that nobody knows.
namespace ReportTexts {

/// A text in the player's language, with whole numbers as he writes them.
std::string Say(const Localizable& text);
/// A text of the server, which may be the key of one.
Localizable KeyOrText(const std::string& text);
/// What a player wrote, with links where it names addresses. If it is longer than a screen, only the beginning.
std::string FromPlayer(std::string_view forumText);

/// A long text in lines of the report, each as long as a screen. Of a text without end, only the beginning.
std::vector<ReportLine> InPieces(std::string_view markup);
/// The same for a text that the game's administration wrote.
std::vector<ReportLine> FromForum(std::string_view forumText);

std::string SenderName(const Message& message);
std::string SenderTag(const Message& message);
std::string NameOf(const std::optional<StatusPlayer>& player);
/// The name of a place, or words for one that has none and for no place.
std::string NameOf(const std::optional<MessageBodySpaceObject>& place);
std::string OwnerOf(const std::optional<MessageBodySpaceObject>& place);
/// "4:221:7", or "?:?:?"
std::string CoordinatesOf(const std::optional<MessageBodySpaceObject>& place);
/// A text that tells of one place and nothing else. If the place is missing, the text says so.
Localizable At(const std::optional<MessageBodySpaceObject>& place, const char* key, TextParameters parameters);
/// "Aurelia [4:221:7]"
std::string PlaceOf(const std::optional<MessageBodySpaceObject>& place);
/// "Halden @ Aurelia"
std::string OwnedNameOf(const std::optional<MessageBodySpaceObject>& place);
/// "Halden @ Aurelia [4:221:7]" in a line of its own
std::string OwnedPlaceOf(const std::optional<MessageBodySpaceObject>& place);

/// The amount of one resource; 0 when there is none.
std::int64_t AmountOf(const std::vector<ResourceAmountMapper>& resources, ResourceType type);

/// The name of a technology, or words for one that the client does not know.
std::string TechnologyName(std::int64_t id);
std::string NameOf(const std::shared_ptr<const Static::Technology>& technology);
/// The technology with this id; nothing when the server does not know it.
std::shared_ptr<const Static::Technology> FindTechnology(std::int64_t id);
/// The name of an item; empty when the shop does not know it.
std::string ItemName(const std::string& id);
/// The name of an item for sentences, with a word in place of one that the shop does not know.
std::string KnownItemName(const std::string& id);

/// When the message was sent, as the player's clock shows it. Empty when nobody knows.
std::string TimeOf(const Message& message);
/// When the event that it tells of has happened.
std::string EventTimeOf(const Message& message);

}  // namespace ReportTexts
}  // namespace zorna
