#include <algorithm>

#include "api/staticdata/records/Technology.h"
#include "core/collections/Texts.h"
#include "core/enums/EnumTexts.h"
#include "core/enums/Messages.h"
#include "core/enums/RefusalReasons.h"
#include "core/enums/Resources.h"
#include "core/formatting/Coordinates.h"
#include "core/formatting/Markup.h"
#include "core/formatting/Numbers.h"
#include "messages/records/Message.h"
#include "messages/reports/ReportPages.h"
#include "messages/reports/ReportTexts.h"

namespace zorna {

using namespace ReportTexts;

namespace {

using enum MessageType;
using Body = const MessageBody&;

std::string ActionOf(Body body) {
    using enum BuildMode;
    return body.Action == Demolish ? "Demolish" : body.Action == Build ? "Build" : "Upgrade";
}

std::string ResultOf(Body body) {
    constexpr const char* kKnown[] = {"Success", "PositionTaken", "NoPlanetSlot"};
    // The server writes most of these names with a small first letter.
    const auto known = std::ranges::find(kKnown, ToLower(body.ResultText()), ToLower);
    return known != std::end(kKnown) ? *known : "Unknown";
}

/// What happened on a planet or in its laboratories. The texts' keys are joined of these names.
struct EconomyKind {
    MessageType Type;
    const char* Name;
    /// A name for the case at hand, when the texts depend on more than the type.
    std::string (*Case)(Body) = nullptr;
    TextParameters (*Content)(Body) = nullptr;
};

TextParameters Failed(Body body) { return {NameOf(body.Technology), body.Level, PlaceOf(body.SpaceObject)}; }
TextParameters Finished(Body body) { return {NameOf(body.Technology), PlaceOf(body.SpaceObject), body.Level}; }
TextParameters Researched(Body body) { return {NameOf(body.Technology), body.Level}; }
TextParameters Produced(Body body) { return {NameOf(body.Technology), NameOf(body.SpaceObject)}; }
TextParameters Moved(Body body) {
    return {NameOf(body.SpaceObject), FormatWithBrackets(body.OldCoordinates), FormatWithBrackets(body.NewCoordinates)};
}
TextParameters Auctioned(Body body) { return {KnownItemName(body.Item ? body.Item->Id : "")}; }
TextParameters Settled(Body body) { return {FormatWithBrackets(body.Coordinates)}; }
TextParameters Delivered(Body body) {
    const auto& ships = body.TotalNumberOfShipsDelivered;
    return {NameOf(body.SpaceObject), ships ? TextParameter(*ships) : TextParameter("")};
}

constexpr EconomyKind kKinds[] = {
    {PlanetMoveSuccess, "PlanetMoveSuccess", nullptr, Moved},
    {PlanetMoveError, "PlanetMoveError", nullptr, Moved},
    {BuildListBuildingFailed, "BuildListBuildingFailed", ActionOf, Failed},
    {BuildListLifeformBuildingFailed, "BuildListBuildingFailed", ActionOf, Failed},
    {BuildListResearchFailed, "BuildListResearchFailed", nullptr, Researched},
    {BuildListLifeformResearchFailed, "BuildListResearchFailed", nullptr, Researched},
    {BuildListBuildingFinished, "BuildListBuildingFinished", ActionOf, Finished},
    {BuildListLifeformBuildingFinished, "BuildListBuildingFinished", ActionOf, Finished},
    {BuildListResearchFinished, "BuildListResearchFinished", ActionOf, Researched},
    {BuildListLifeformResearchFinished, "BuildListResearchFinished", ActionOf, Researched},
    {BuildListShipsFinished, "BuildListShipsFinished", ActionOf, Produced},
    {BuildListDefenseFinished, "BuildListDefenseFinished", ActionOf, Produced},
    {AuctionOutbid, "AuctionOutbid", nullptr, Auctioned},
    {AuctionWon, "AuctionWon", nullptr, Auctioned},
    {ColonisationReport, "ColonisationReport", ResultOf, Settled},
    {RepairDockShipsDelivered, "RepairDockShipsDelivered", nullptr, Delivered},
};

const EconomyKind& KindOf(Body body) { return *std::ranges::find(kKinds, body.Type, &EconomyKind::Type); }

std::string KeyOf(Body body, const char* part) {
    const EconomyKind& kind = KindOf(body);
    const std::string which = kind.Case != nullptr ? "." + kind.Case(body) : "";
    return std::string("Newsfeed.Economy.") + kind.Name + which + part;
}

std::string TitleOf(Body body) { return Say({KeyOf(body, ".Title"), {NameOf(body.SpaceObject)}}); }

/// Why an order has failed; empty when there is nothing to say.
std::string ReasonOf(Body body) {
    if (body.Type == PlanetMoveError) {
        return body.LocalizedReason.empty() ? ""
                                            : Say({"General.Reason", {"\n" + Say(KeyOrText(body.LocalizedReason))}});
    }
    if (body.Reasons.empty()) {
        return "";
    }
    const Reason& reason = body.Reasons.front();
    if (reason.Type == ReasonType::MISSING_PREREQUISITES) {
        return Localize(reason.Type);
    }
    std::string missing;
    for (const MissingResource& resource : reason.MissingResources) {
        missing += "\n" + Localize(resource.Resource);
    }
    const bool isShort = reason.Type == ReasonType::MISSING_RESOURCES && !missing.empty();
    return isShort ? Say({"Newsfeed.Economy.NotEnough", {missing}}) : "";
}

}  // namespace

/// Says what has happened, to which technology and where: "A building is complete · Metal mine 12 · Aurelia".
Localizable ReportTopics::Economy(const Message& message) {
    const MessageBody& body = *message.Body;
    std::string topic = TitleOf(body);
    if (body.Technology) {
        topic += " · " + NameOf(body.Technology) + (body.Level > 0 ? " " + ToStringWithCulture(body.Level) : "");
    }
    if (body.Item) {
        topic += " · " + KnownItemName(body.Item->Id);
    }
    const bool isNamed = body.Type == PlanetMoveSuccess || body.Type == PlanetMoveError;
    if (body.SpaceObject && !isNamed) {
        topic += " · " + NameOf(body.SpaceObject);
    }
    return Localizable::AsItStands(std::move(topic));
}

ReportPage ReportPages::EconomyReport(const Message& message) {
    const MessageBody& body = *message.Body;
    ReportPage page{.Title = TitleOf(body), .Lines = {{Say({KeyOf(body, ".Content"), KindOf(body).Content(body)})}}};
    if (std::string reason = ReasonOf(body); !reason.empty()) {
        page.Lines.push_back({std::move(reason)});
    }
    return page;
}

}  // namespace zorna
