#include "messages/screens/espionage/EspionageFace.h"

#include <algorithm>

#include "api/staticdata/records/Technology.h"
#include "core/enums/Classes.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/ResourceKinds.h"
#include "core/formatting/Coordinates.h"
#include "core/formatting/Numbers.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/values/NumberExtensions.h"
#include "messages/records/Message.h"
#include "messages/records/MessageBody.h"
#include "messages/reports/ReportTexts.h"
#include "ui/cells/numbers/ResourceFace.h"
#include "ui/cells/numbers/UnitFace.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {
namespace {

UnitFace FaceOf(std::int64_t technologyId, std::int64_t amount) {
    const auto technology = ReportTexts::FindTechnology(technologyId);
    UnitFace face = technology ? UnitFace(*technology, amount) : UnitFace();
    face.Name = ToText(ReportTexts::NameOf(technology));
    face.Amount = amount;
    return face;
}
UnitFace FaceOf(const TechnologyAmountMapper& unit) { return FaceOf(unit.TechnologyId, unit.Amount); }
UnitFace FaceOf(const Static::Requirement& building) { return FaceOf(building.TechnologyId, building.Level); }

template <class T>
EspionageSectionFace SectionOf(const char* titleKey, const std::optional<std::vector<T>>& found) {
    EspionageSectionFace section{titleKey, {}, found.has_value()};
    for (const T& each : found.value_or(std::vector<T>())) {
        section.Units.append(QVariant::fromValue(FaceOf(each)));
    }
    return section;
}

/// The debris there: metal and crystal always, other resources where there are some.
EspionageSectionFace DebrisOf(const std::vector<ResourceAmountMapper>& debris) {
    EspionageSectionFace section{"EspionageReport.Debris", {}, true};
    for (const ResourceType type : ResourceKinds::kInDebris) {
        const bool isThere = std::ranges::count(debris, type, &ResourceAmountMapper::ResourceType) > 0;
        if (isThere || type == ResourceType::Metal || type == ResourceType::Crystal) {
            section.Units.append(QVariant::fromValue(UnitFace(type, ReportTexts::AmountOf(debris, type))));
        }
    }
    return section;
}

/// An amount as text; a negative one is not known.
QString CountOf(std::int64_t amount) {
    return ToText(amount < 0 ? ReportTexts::Say({"General.NoReliableData"}) : ToStringWithCulture(amount));
}

}  // namespace

EspionageFace::EspionageFace(const Message& message, bool hasLifeforms)
    : Date(ToText(ReportTexts::TimeOf(message)))
    , Ships(CountOf(message.Body->GetShipsAmount()))
    , Defences(CountOf(message.Body->GetDefenseAmount()))
    , Loot(message.Body->LootPercentage)
    , CounterEspionage(message.Body->SpyResistancePercentage) {
    const MessageBody& body = *message.Body;
    const MessageBodySpaceObject place = body.SpaceObject.value_or(MessageBodySpaceObject());
    Place = ToText(FormatWithBrackets(place.Coordinates));
    Planet =
        ToText(body.SpaceObject
                   ? place.LocalizedName(ILocalizationProvider::Current()) + " " + FormatWithBrackets(place.Coordinates)
                   : ReportTexts::Say({"Messages.NoPlace"}));
    if (place.Owner) {
        Owner = PersonFace(place.Owner->Name, place.Owner->Type, place.Owner->Id);
        const PlayerClassTypes type = PlayerClassTypesExtensions::FromId(place.Owner->ClassId);
        ClassKey = ToText(GetLocaKey(type == PlayerClassTypes::Unknown ? PlayerClassTypes::None : type));
        ClassSprite = type == PlayerClassTypes::Unknown ? "" : ToText(GetSpriteName(type));
        if (place.Owner->Alliance) {
            AllianceKey = ToText(GetLocaKey(place.Owner->Alliance->ClassId));
            AllianceSprite = ToText(GetSpriteName(place.Owner->Alliance->ClassId));
        }
    }
    ShowResources(body, hasLifeforms);

    const auto add = [this](const EspionageSectionFace& section) { Sections.append(QVariant::fromValue(section)); };
    add(SectionOf("EspionageReport.Fleet", body.Ships));
    if (!body.RepairOrder || !body.RepairOrder->empty()) {
        add(SectionOf("EspionageReport.RepairOrders", body.RepairOrder));
    }
    add(SectionOf("EspionageReport.Defence", body.Defense));
    if (body.DebrisField) {
        add(DebrisOf(*body.DebrisField));
    }
    add(SectionOf("EspionageReport.Buildings", body.Buildings));
    add(SectionOf("EspionageReport.Research", body.Research));
}

void EspionageFace::ShowResources(const MessageBody& body, bool hasLifeforms) {
    std::optional<std::int64_t> total;
    // Resources that can be taken away come first.
    const auto isShipped = [](ResourceType type) { return ResourceKinds::IsOneOf(ResourceKinds::kShipped, type); };
    auto types = ResourceKinds::kOnPlanets;
    std::ranges::stable_partition(types, isShipped);
    for (const ResourceType type : types) {
        const bool isKnown = std::ranges::count(body.Resources, type, &ResourceAmountMapper::ResourceType) > 0;
        const std::int64_t amount = ReportTexts::AmountOf(body.Resources, type);
        if (!isKnown || amount < 0 ||
            (!hasLifeforms && (type == ResourceType::Food || type == ResourceType::Population))) {
            continue;
        }
        if (isShipped(type)) {
            total = NumberExtensions::SaturatingAdd(total.value_or(0), amount);
        }
        Resources.append(QVariant::fromValue(ResourceFace(ResourceAmount{type, amount})));
    }
    Total = total ? ToShortText(*total) : CountOf(-1);
}

}  // namespace zorna

#include "moc_EspionageFace.cpp"
