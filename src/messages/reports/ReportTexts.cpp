#include "messages/reports/ReportTexts.h"

#include <algorithm>

#include "api/staticdata/StaticData.h"
#include "core/collections/Texts.h"
#include "core/enums/IGameFacts.h"
#include "core/enums/SpaceObjects.h"
#include "core/formatting/BBCodeReplacer.h"
#include "core/formatting/Coordinates.h"
#include "core/formatting/Dates.h"
#include "core/formatting/ForumText.h"
#include "core/formatting/Links.h"
#include "core/formatting/Markup.h"
#include "core/formatting/Numbers.h"
#include "core/localization/WordTables.h"
#include "messages/records/Message.h"

namespace zorna::ReportTexts {
namespace {

/// No more pieces than make a hundred printed pages.
constexpr std::size_t kMostPieces = 40;
/// How much of a text is read for these pieces, even if half of it is tags. Nobody waits until the rest has been read.
constexpr std::size_t kMostLetters = 2 * kMostPieces * kLongestPiece;

std::string FirstKnown(TimePoint time, TimePoint otherwise) {
    const TimePoint known = time == TimePoint() ? otherwise : time;
    return known == TimePoint() ? "" : ToLongDateTimeStringWithCulture(known);
}

std::string KnownName(const std::string& name) {
    return name.empty() ? Say({"TechLevels.Unknown"}) : EscapeMarkup(name);
}

}  // namespace

std::string Say(const Localizable& text) {
    TextParameters parameters = text.Parameters;
    for (TextParameter& parameter : parameters) {
        if (const auto* number = std::get_if<std::int64_t>(&parameter)) {
            parameter = ToStringWithCulture(*number);
        }
    }
    return WordTables::Text(text.Key, parameters);
}

std::vector<ReportLine> InPieces(std::string_view markup) {
    std::vector<ReportLine> pieces;
    while ((!BeginOf(markup).empty() && pieces.size() < kMostPieces) || pieces.empty()) {
        const std::string_view piece = BeginOf(markup);
        pieces.push_back({std::string(piece)});
        markup.remove_prefix(piece.size());
    }
    return pieces;
}

std::vector<ReportLine> FromForum(std::string_view forumText) {
    std::vector<ReportLine> pieces;
    for (ForumText text(BeginOf(forumText, kMostLetters));
        (text.HasMore() && pieces.size() < kMostPieces) || pieces.empty();) {
        pieces.push_back({BBCodeReplacer::GetParsedString(text.Next())});
    }
    return pieces;
}

Localizable KeyOrText(const std::string& text) {
    return WordTables::Has(text) ? Localizable(text) : Localizable::AsItStands(EscapeMarkup(text));
}
std::string FromPlayer(std::string_view forumText) {
    ForumText text(forumText);
    const std::string beginning = ParseUrlToRichTextLink(BBCodeReplacer::GetParsedString(text.Next()));
    return beginning + (text.HasMore() ? "…" : "");
}

std::string SenderName(const Message& message) {
    return KnownName(message.Header.From.Name.empty() ? message.Header.From.Tag : message.Header.From.Name);
}
std::string SenderTag(const Message& message) {
    return message.Header.From.Tag.empty() ? SenderName(message) : EscapeMarkup(message.Header.From.Tag);
}

std::string NameOf(const std::optional<StatusPlayer>& player) {
    const std::string name = player ? player->Name.ToString() : "";
    return name.empty() ? Say({"TechLevels.Unknown"}) : name;
}
std::string NameOf(const std::optional<MessageBodySpaceObject>& place) {
    if (!place) {
        return Say({"TechLevels.Unknown"});
    }
    if (place->Name.empty()) {
        return Say({place->Type == SpaceObjectType::Debris ? "Galaxy.DebrisField" : "General.UnknownPlanetName"});
    }
    return EscapeMarkup(place->Name);
}
std::string OwnerOf(const std::optional<MessageBodySpaceObject>& place) {
    return place ? EscapeMarkup(place->OwnerName()) : "";
}
std::string CoordinatesOf(const std::optional<MessageBodySpaceObject>& place) {
    return place && place->Coordinates ? Format(place->Coordinates) : "?:?:?";
}
Localizable At(const std::optional<MessageBodySpaceObject>& place, const char* key, TextParameters parameters) {
    return place ? Localizable(key, std::move(parameters)) : Localizable("Messages.NoPlace");
}
std::string PlaceOf(const std::optional<MessageBodySpaceObject>& place) {
    return NameOf(place) + (place ? " " + FormatWithBrackets(place->Coordinates) : "");
}
std::string OwnedNameOf(const std::optional<MessageBodySpaceObject>& place) {
    const std::string owner = OwnerOf(place);
    return owner.empty() ? NameOf(place) : owner + " @ " + NameOf(place);
}
std::string OwnedPlaceOf(const std::optional<MessageBodySpaceObject>& place) {
    return place ? "\n" + OwnedNameOf(place) + " " + FormatWithBrackets(place->Coordinates) : "";
}

std::int64_t AmountOf(const std::vector<ResourceAmountMapper>& resources, ResourceType type) {
    const auto found = std::ranges::find(resources, type, &ResourceAmountMapper::ResourceType);
    return found == resources.end() ? 0 : found->Amount;
}

std::string TechnologyName(std::int64_t id) {
    const IGameFacts* game = IGameFacts::FindCurrent();
    const std::string name = game != nullptr ? game->TechnologyName(id) : "";
    return name.empty() ? Say({"TechLevels.Unknown"}) : name;
}
std::string NameOf(const std::shared_ptr<const Static::Technology>& technology) {
    return technology ? technology->Name : Say({"TechLevels.Unknown"});
}

std::shared_ptr<const Static::Technology> FindTechnology(std::int64_t id) {
    const StaticData* data = StaticData::FindCurrent();
    return data != nullptr ? data->FindTechnology(id) : nullptr;
}

std::string ItemName(const std::string& id) {
    const StaticData* data = StaticData::FindCurrent();
    const auto item = data != nullptr ? data->FindItem(id) : nullptr;
    return item ? item->Name : "";
}

std::string KnownItemName(const std::string& id) {
    const std::string name = ItemName(id);
    return name.empty() ? Say({"TechLevels.Unknown"}) : name;
}

std::string TimeOf(const Message& message) { return FirstKnown(message.Header.Time, message.Body->Time); }
std::string EventTimeOf(const Message& message) { return FirstKnown(message.Body->Time, message.Header.Time); }

}  // namespace zorna::ReportTexts
