#include "messages/reports/FleetTopics.h"

#include <algorithm>

#include "core/enums/Missions.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/formatting/Coordinates.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Markup.h"
#include "core/formatting/Numbers.h"
#include "messages/records/Message.h"
#include "messages/reports/ReportTexts.h"

namespace zorna {

using namespace ReportTexts;

namespace {

std::string CoordinatesOr(const std::optional<MessageBodySpaceObject>& place, const char* key) {
    return place ? CoordinatesOf(place) : Say({key});
}

/// The fleet's cargo in words; its amounts stand in a table below.
std::string Cargo(const MessageBody& body, const char* key, const char* keyOfNothing) {
    const bool hasCargo =
        std::ranges::any_of(body.Resources, [](const ResourceAmountMapper& resource) { return resource.Amount != 0; });
    return Say({hasCargo ? key : keyOfNothing});
}

/// The chance in percent.
std::string ChanceOf(const MessageBody& body, DestroyedType type) {
    const auto found = std::ranges::find(body.DestructionChance, type, &DestructionChance::Type);
    return ToPlainStringWithCulture(found == body.DestructionChance.end() ? 0.0F : found->Chance);
}

}  // namespace

Localizable FleetTopics::Return(const Message& message) {
    const MessageBody& body = *message.Body;
    return {"FleetReturnReport.Overview.Title",
        {NameOf(body.SourceSpaceObject), CoordinatesOr(body.SourceSpaceObject, "TechLevels.Unknown"),
            NameOf(body.SpaceObject), CoordinatesOf(body.SpaceObject),
            Cargo(body, "FleetReturnReport.Overview.Title.WithResources",
                "FleetReturnReport.Overview.Title.NoResources")}};
}

Localizable FleetTopics::Transport(const Message& message) {
    const MessageBody& body = *message.Body;
    constexpr const char* kUnknown = "FleetTransportReport.Unknown";
    const std::string from = CoordinatesOr(body.SourceSpaceObject, kUnknown);
    const std::string to = CoordinatesOr(body.SpaceObject, kUnknown);
    if (body.ResourcesBefore.empty()) {
        return {"FleetTransportReport.Overview.Title.Sent",
            {NameOf(body.SourceSpaceObject), from, NameOf(body.SpaceObject), to,
                Cargo(body, "FleetTransportReport.Overview.Title.Sent.WithCargo",
                    "FleetTransportReport.Overview.Title.Sent.NoCargo")}};
    }
    return {"FleetTransportReport.Overview.Title.Received",
        {OwnerOf(body.SourceSpaceObject), NameOf(body.SourceSpaceObject), from, NameOf(body.SpaceObject), to,
            Cargo(body, "FleetTransportReport.Overview.Title.Received.WithResources",
                "FleetTransportReport.Overview.Title.Received.NoResources")}};
}

Localizable FleetTopics::Recycle(const Message& message) {
    const MessageBody& body = *message.Body;
    const TechnologyAmountMapper ships =
        body.Ships && !body.Ships->empty() ? body.Ships->front() : TechnologyAmountMapper();
    return {"FleetRecycleReport.Overview.Title",
        {TechnologyName(ships.TechnologyId), ships.Amount, body.Capacity, CoordinatesOf(body.SpaceObject)}};
}

Localizable FleetTopics::RecycleDarkMatter(const Message& message) {
    const auto& resources = message.Body->Resources;
    const auto found = std::ranges::find(resources, ResourceType::DarkMatter, &ResourceAmountMapper::ResourceType);
    const ResourceAmountMapper field = found == resources.end() ? ResourceAmountMapper() : *found;
    return {"Fleet.Message.FleetRecycleDM.Content",
        {CoordinatesOf(message.Body->SpaceObject), field.Amount, field.Recycled, field.Amount - field.Recycled}};
}

Localizable FleetTopics::Recover(const Message& message) {
    return {"Fleet.Message.FleetRecover.Content",
        {NameOf(message.Body->SourceSpaceObject), NameOf(message.Body->SpaceObject)}};
}

Localizable FleetTopics::Destroy(const Message& message) {
    const MessageBody& body = *message.Body;
    return {"FleetDestroyReport.FleetDestroyed." + GetLocaKey(body.Destroyed) + ".Body",
        {NameOf(body.SourceSpaceObject), CoordinatesOf(body.SourceSpaceObject), PlaceOf(body.SpaceObject),
            ChanceOf(body, DestroyedType::Moon), ChanceOf(body, DestroyedType::Fleet)}};
}

Localizable FleetTopics::EventPlanet(const Message& message) {
    const bool hasGifts =
        std::ranges::any_of(message.Body->Items, [](const Static::Item& item) { return !ItemName(item.Id).empty(); });
    const bool isTaken = message.Body->EventPlanetResult() == EventPlanetStatus::AlreadyTaken;
    return {isTaken    ? "Fleet.Message.FleetEventItemAlreadyTaken.Content"
            : hasGifts ? "Fleet.Message.FleetEventItemSuccess.Content"
                       : "Fleet.Message.FleetEventItemSuccess.NoItems",
        {NameOf(message.Body->SpaceObject)}};
}

Localizable FleetTopics::UnionInvite(const Message& message) {
    const UnionInformation invitation = message.Body->Union.value_or(UnionInformation());
    return {"Fleet.Message.UnionInvite.Content",
        {SenderName(message), EscapeMarkup(invitation.Name), NameOf(invitation.SpaceObject.Owner),
            // The time has seconds, as whoever joins the union has to be there to the second.
            Format(invitation.SpaceObject.Coordinates), ToLongDateTimeStringWithCulture(invitation.ArrivalTime)}};
}

}  // namespace zorna
