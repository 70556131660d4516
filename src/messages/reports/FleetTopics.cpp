#include "messages/reports/FleetTopics.h"

#include <algorithm>
#include <cmath>

#include "core/enums/Missions.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/formatting/Coordinates.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Markup.h"
#include "core/formatting/Numbers.h"
#include "core/time/ServerDateTime.h"
#include "core/values/NumberExtensions.h"
#include "messages/records/Message.h"
#include "messages/reports/ReportTexts.h"

namespace zorna {

using namespace ReportTexts;

namespace {

/// "120 Metal, 40 Crystal"
std::string Amounts(const std::vector<ResourceAmountMapper>& resources, std::int64_t ResourceAmount::*amount) {
    std::string text;
    for (const ResourceAmountMapper& resource : resources) {
        text +=
            (text.empty() ? "" : ", ") + ToStringWithCulture(resource.*amount) + " " + Localize(resource.ResourceType);
    }
    return text;
}

std::string CoordinatesOr(const std::optional<MessageBodySpaceObject>& place, const char* key) {
    return place ? CoordinatesOf(place) : Say({key});
}

/// What lay there before, with what came on top.
std::vector<ResourceAmountMapper> Sum(
    std::vector<ResourceAmountMapper> before, const std::vector<ResourceAmountMapper>& delivered) {
    for (ResourceAmountMapper& resource : before) {
        if (resource.Amount != 0) {
            resource.Amount =
                NumberExtensions::SaturatingAdd(resource.Amount, AmountOf(delivered, resource.ResourceType));
        }
    }
    return before;
}

/// What a fleet had on board, with whatever else its text tells, or that there was nothing.
std::string Cargo(const MessageBody& body, const char* key, const char* keyOfNothing, TextParameters more = {}) {
    const std::string cargo = Lines(body.Resources);
    more.insert(more.begin(), cargo);
    return cargo.empty() ? Say({keyOfNothing}) : Say({key, std::move(more)});
}

/// In percent.
std::string ChanceOf(const MessageBody& body, DestroyedType type) {
    const auto found = std::ranges::find(body.DestructionChance, type, &DestructionChance::Type);
    const double chance = found == body.DestructionChance.end() ? 0 : static_cast<double>(found->Chance);
    return ToPlainStringWithCulture(std::round(chance * 10) / 10);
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
                "FleetTransportReport.Overview.Title.Received.NoResources",
                {Lines(body.ResourcesBefore), Lines(Sum(body.ResourcesBefore, body.Resources))})}};
}

Localizable FleetTopics::Recycle(const Message& message) {
    const MessageBody& body = *message.Body;
    std::vector<ResourceAmountMapper> resources = body.Resources;
    if (resources.empty()) {
        resources.resize(2);
        resources[1].ResourceType = ResourceType::Crystal;
    }
    const TechnologyAmountMapper ships =
        body.Ships && !body.Ships->empty() ? body.Ships->front() : TechnologyAmountMapper();
    return {"FleetRecycleReport.Overview.Title",
        {TechnologyName(ships.TechnologyId), ships.Amount, body.Capacity, CoordinatesOf(body.SpaceObject),
            Amounts(resources, &ResourceAmount::Amount), Amounts(resources, &ResourceAmount::Recycled)}};
}

Localizable FleetTopics::RecycleDarkMatter(const Message& message) {
    const auto& resources = message.Body->Resources;
    const auto found = std::ranges::find(resources, ResourceType::DarkMatter, &ResourceAmountMapper::ResourceType);
    const ResourceAmountMapper field = found == resources.end() ? ResourceAmountMapper() : *found;
    return {"Fleet.Message.FleetRecycleDM.Content",
        {CoordinatesOf(message.Body->SpaceObject), field.Amount, field.Recycled, field.Amount - field.Recycled}};
}

Localizable FleetTopics::Recover(const Message& message) {
    std::string ships;
    for (const TechnologyAmountMapper& ship : message.Body->Ships.value_or(std::vector<TechnologyAmountMapper>())) {
        ships += "\n" + ToStringWithCulture(ship.Amount) + "x " + TechnologyName(ship.TechnologyId);
    }
    return {"Fleet.Message.FleetRecover.Content",
        {NameOf(message.Body->SourceSpaceObject), NameOf(message.Body->SpaceObject), ships}};
}

Localizable FleetTopics::Destroy(const Message& message) {
    const MessageBody& body = *message.Body;
    return {"FleetDestroyReport.FleetDestroyed." + GetLocaKey(body.Destroyed) + ".Body",
        {NameOf(body.SourceSpaceObject), CoordinatesOf(body.SourceSpaceObject), PlaceOf(body.SpaceObject),
            ChanceOf(body, DestroyedType::Moon), ChanceOf(body, DestroyedType::Fleet)}};
}

Localizable FleetTopics::EventPlanet(const Message& message) {
    std::string items;
    for (const Static::Item& item : message.Body->Items) {
        if (const std::string name = ItemName(item.Id); !name.empty()) {
            items += "\n" + name;
        }
    }
    const bool isTaken = message.Body->EventPlanetResult() == EventPlanetStatus::AlreadyTaken;
    return {isTaken         ? "Fleet.Message.FleetEventItemAlreadyTaken.Content"
            : items.empty() ? "Fleet.Message.FleetEventItemSuccess.NoItems"
                            : "Fleet.Message.FleetEventItemSuccess.Content",
        {NameOf(message.Body->SpaceObject), items}};
}

Localizable FleetTopics::UnionInvite(const Message& message) {
    const UnionInformation invitation = message.Body->Union.value_or(UnionInformation());
    return {"Fleet.Message.UnionInvite.Content",
        {SenderName(message), EscapeMarkup(invitation.Name), NameOf(invitation.SpaceObject.Owner),
            Format(invitation.SpaceObject.Coordinates),
            ToDateInText(invitation.ArrivalTime, ServerDateTime::UtcNow())}};
}

}  // namespace zorna
