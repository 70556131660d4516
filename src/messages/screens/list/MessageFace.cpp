#include "messages/screens/list/MessageFace.h"

#include <algorithm>

#include "api/staticdata/StaticData.h"
#include "core/collections/Texts.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/Messages.h"
#include "core/enums/ResourceKinds.h"
#include "core/enums/Units.h"
#include "core/formatting/ForumText.h"
#include "core/formatting/Numbers.h"
#include "core/values/NumberExtensions.h"
#include "messages/records/ExpeditionResult.h"
#include "messages/records/Message.h"
#include "messages/records/MessageBody.h"
#include "messages/reports/MessageKind.h"
#include "messages/reports/ReportTexts.h"
#include "ui/cells/numbers/RewardFace.h"
#include "ui/cells/numbers/UnitFace.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {
namespace {

MessageFigure FigureOf(ResourceType type, const QString& amount) {
    return {ToText(GetSpriteName(type)), {}, amount, "text", ToText(Localize(type))};
}

/// What guards the planet: red where there is something, green where there is nothing, "?" where nobody knows.
MessageFigure GuardOf(const char* sprite, const char* key, std::int64_t amount) {
    return {sprite, {}, amount < 0 ? "?" : ToText(ToStringWithCulture(amount)),
        amount < 0    ? "label"
        : amount == 0 ? "good"
                      : "hostileText",
        ToText(ReportTexts::Say({key}))};
}

QVariantList SpiedFigures(const MessageBody& body) {
    QVariantList figures;
    for (const ResourceType type : ResourceKinds::kTraded) {
        const bool isKnown = std::ranges::count(body.Resources, type, &ResourceAmountMapper::ResourceType) > 0;
        figures.append(QVariant::fromValue(
            FigureOf(type, isKnown ? ToShortText(ReportTexts::AmountOf(body.Resources, type)) : "?")));
    }
    figures.append(QVariant::fromValue(GuardOf("fleet", "EspionageReport.Ships", body.GetShipsAmount())));
    figures.append(
        QVariant::fromValue(GuardOf("defense.shieldDomeSmall", "EspionageReport.Defence", body.GetDefenseAmount())));
    return figures;
}

QVariantList ShipFigures(
    const std::vector<TechnologyAmountMapper>& units, QString (*write)(std::int64_t amount) = ToShortText) {
    QVariantList figures;
    for (const TechnologyAmountMapper& unit : units) {
        const UnitFace ship(static_cast<ShipTypes>(unit.TechnologyId));
        figures.append(QVariant::fromValue(MessageFigure{ship.Sprite, {}, write(unit.Amount), "text", ship.Name}));
    }
    return figures;
}

QVariantList FoundFigures(const ExpeditionResult& result) {
    using enum ExpeditionResult::Types;
    QVariantList figures;
    if (result.Type == Shipwrecks) {
        figures = ShipFigures(result.Technologies);
    } else if (result.Type == Resources || result.Type == DarkMatter) {
        for (const ResourceAmount& resource : result.Resources) {
            figures.append(QVariant::fromValue(FigureOf(resource.ResourceType, ToShortText(resource.Amount))));
        }
    } else if (result.Type == Items) {
        for (const ExpeditionResult::ItemAmount& found : result.Items) {
            if (found.Item) {
                figures.append(QVariant::fromValue(MessageFigure{"", QVariant::fromValue(found.Item->ImageData()),
                    ToShortText(found.Amount), "text", ToText(found.Item->Name)}));
            }
        }
    } else if (result.Type == ArtifactsFound) {
        figures.append(QVariant::fromValue(MessageFigure{"purchase_artifact", {}, ToShortText(result.ArtifactsFound),
            "text", ToText(ReportTexts::Say({"LOCA_ALL_LIFEFORM_ARTIFACTS"}))}));
    }
    return figures;
}

QVariantList CargoFigures(const std::vector<ResourceAmountMapper>& resources,
    std::int64_t ResourceAmount::* amount = &ResourceAmount::Amount) {
    QVariantList figures;
    for (const ResourceAmountMapper& resource : resources) {
        if (resource.*amount != 0) {
            figures.append(QVariant::fromValue(FigureOf(resource.ResourceType, ToShortText(resource.*amount))));
        }
    }
    return figures;
}

QVariant Caption(const char* key) {
    return QVariant::fromValue(MessageFigure{.Name = ToText(ReportTexts::Say({key}))});
}

QVariantList Rows(const std::vector<ResourceAmountMapper>& resources,
    std::int64_t ResourceAmount::* amount = &ResourceAmount::Amount) {
    QVariantList rows;
    for (const ResourceAmountMapper& resource : resources) {
        rows.append(QVariant::fromValue(MessageFigure{
            .Text = ToText(ToStringWithCulture(resource.*amount)), .Name = ToText(Localize(resource.ResourceType))}));
    }
    return rows;
}

/// A table of the debris that there was, and of what has been collected.
QVariantList HarvestTable(std::vector<ResourceAmountMapper> resources) {
    if (resources.empty()) {
        resources.resize(2);
        resources[1].ResourceType = ResourceType::Crystal;
    }
    return QVariantList() << Caption("Galaxy.DebrisField") << Rows(resources)
                          << Caption("AttackerReport.Details.Loot.Mined") << Rows(resources, &ResourceAmount::Recycled);
}

/// A table of what a fleet has brought. If the message tells it, also of what was there before and what is there since.
QVariantList CargoTable(const MessageBody& body) {
    const auto isNothing = [](const ResourceAmountMapper& resource) { return resource.Amount == 0; };
    std::vector<ResourceAmountMapper> cargo = body.Resources;
    std::erase_if(cargo, isNothing);
    if (cargo.empty() || body.ResourcesBefore.empty()) {
        return Rows(cargo);
    }
    std::vector<ResourceAmountMapper> before = body.ResourcesBefore;
    std::vector<ResourceAmountMapper> now = before;
    for (ResourceAmountMapper& resource : now) {
        resource.Amount =
            NumberExtensions::SaturatingAdd(resource.Amount, ReportTexts::AmountOf(cargo, resource.ResourceType));
    }
    std::erase_if(before, isNothing);
    std::erase_if(now, isNothing);
    QVariantList rows = Rows(cargo);
    if (!before.empty()) {
        rows << Caption("FleetTransportReport.Before") << Rows(before);
    }
    return rows << Caption("FleetTransportReport.Now") << Rows(now);
}

/// The pictures of items that the shop knows.
QVariantList GiftsOf(const std::vector<Static::Item>& items) {
    QVariantList gifts;
    const StaticData* data = StaticData::FindCurrent();
    for (const Static::Item& item : items) {
        if (const auto known = data != nullptr ? data->FindItem(item.Id) : nullptr) {
            gifts.append(QVariant::fromValue(RewardFace(*known)));
        }
    }
    return gifts;
}

/// How a long text goes on after the beginning, which stands in the topic.
QString RestOf(std::string_view written) {
    ForumText text(written);
    text.Next();
    return ToText(text.Rest());
}

}  // namespace

MessageFace::MessageFace(const Message& message)
    : Date(ToText(ReportTexts::TimeOf(message)))
    , IsUnread(!message.IsRead())
    , CanRestore(message.HasAction(MessageActionTypes::Restore)) {
    const MessageBody& body = *message.Body;
    const MessageKind& kind = MessageKind::Of(message);
    const std::string topic(Trim(ReportTexts::Say(kind.Topic(message))));
    Topic = ToText(topic.empty() ? ReportTexts::Say({"Messages.NoSubject"}) : topic);
    Rest = RestOf(kind.Type == MessageType::AllianceBroadcast ? body.Text : body.Reason);
    if (kind.Head.Key != nullptr) {
        Title = ToText(ReportTexts::Say({kind.Head.Key}));
        Sprite = kind.Head.Sprite;
    }
    Opens = kind.Look != MessageKind::Looks::OnlyRow;
    IsWarning = kind.Type == MessageType::EspionageWarning;
    if (kind.Type == MessageType::EspionageReport) {
        constexpr std::int32_t kRecent = 30;
        constexpr std::int32_t kLongAgo = 60;
        const std::int32_t minutes = body.SpaceObject ? body.SpaceObject->Activity : 0;
        Activity = minutes > 0 && minutes < kLongAgo
                       ? ToText(ReportTexts::Say({"Messages.Activity", {std::int64_t{minutes}}}))
                       : "";
        IsRecent = minutes < kRecent;
        Figures = SpiedFigures(body);
    } else if (kind.Type == MessageType::ExpeditionReport) {
        Found = FoundFigures(body.ExpeditionResult());
    } else if (kind.Type == MessageType::FleetTransport || kind.Type == MessageType::FleetReturn) {
        Figures = CargoFigures(body.Resources);
        Table = CargoTable(body);
    } else if (kind.Type == MessageType::FleetRecycle) {
        Figures = CargoFigures(body.Resources, &ResourceAmount::Recycled);
        Table = HarvestTable(body.Resources);
    } else if (kind.Type == MessageType::FleetRecover && body.Ships) {
        Figures = ShipFigures(*body.Ships);
        Table = ShipFigures(*body.Ships, ToText);
    } else if (kind.Type == MessageType::FleetEventItemPlanet) {
        Gifts = GiftsOf(body.Items);
    }
}

QString MessageFace::Words(bool isUnfolded) const {
    QStringList words;
    for (ForumText rest(isUnfolded ? Rest.toStdString() : ""); rest.HasMore();) {
        words.append(ToText(ForumText::InOneLine(rest.Next())));
    }
    const auto add = [&words](const QVariantList& figures) {
        for (const QVariant& each : figures) {
            const auto figure = each.value<MessageFigure>();
            words.append((figure.Name + ' ' + figure.Text).trimmed());
        }
    };
    add(isUnfolded && !Table.isEmpty() ? Table : Figures);
    add(Found);
    for (const QVariant& each : Gifts) {
        const auto gift = each.value<RewardFace>();
        words.append((gift.Amount + ' ' + gift.Name).trimmed());
    }
    return words.join(", ");
}

}  // namespace zorna

#include "moc_MessageFace.cpp"
