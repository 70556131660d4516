#include "messages/screens/combat/CombatFace.h"

#include <algorithm>

#include "core/enums/Classes.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/Missions.h"
#include "core/enums/ResearchTypes.h"
#include "core/enums/ResourceKinds.h"
#include "core/enums/Technologies.h"
#include "core/formatting/Coordinates.h"
#include "core/formatting/Numbers.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/logging/CrashHandler.h"
#include "core/values/GameColor.h"
#include "core/values/NumberExtensions.h"
#include "messages/records/CombatResult.h"
#include "messages/records/Message.h"
#include "messages/records/MessageBody.h"
#include "messages/reports/ReportTexts.h"
#include "player/models/PlayerModel.h"
#include "ui/cells/numbers/UnitFace.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {
namespace {

using NumberExtensions::Negated;
using NumberExtensions::SaturatingAdd;
using NumberExtensions::SumOf;
using ReportTexts::Say;

QString Percentage(const BodyFleet& fleet, ResearchTypes research) {
    const auto found =
        std::ranges::find(fleet.CombatResearch, static_cast<std::int64_t>(research), &CombatResearchPercentage::Id);
    const double share = found == fleet.CombatResearch.end() ? 0 : static_cast<double>(found->Percentage);
    return ToText(ToPercentWithCulture(share));
}

/// A heading in the list of units, and which of them stand below it. A unit may stand in two groups, or in none.
struct Group {
    const char* TitleKey;
    bool (*Holds)(const Static::Technology&);
};
bool HasSubType(const Static::Technology& technology, TechnologySubType type) {
    return std::ranges::count(technology.SubTypes, type) > 0;
}
constexpr Group kGroups[] = {
    {"AttackerReport.Details.Combat.ShipDetails.Combat",
        [](const Static::Technology& technology) { return HasSubType(technology, TechnologySubType::Combat); }},
    {"AttackerReport.Details.Combat.ShipDetails.Civil",
        [](const Static::Technology& technology) { return HasSubType(technology, TechnologySubType::Civil); }},
    {"AttackerReport.Details.Combat.ShipDetails.Defence",
        [](const Static::Technology& technology) { return technology.BuildTypes() == BuildTypes::Defense; }},
};

/// A part of the debris, and the ships for it.
struct DebrisPart {
    const char* TitleKey;
    std::int64_t Combat::DebrisResource::* Amount;
    CombatTechnologies Combat::Debris::* Ships;
};
constexpr DebrisPart kDebris[] = {
    {"AttackerReport.Details.Loot.Left", &Combat::DebrisResource::Remaining, &Combat::Debris::RequiredShips},
    {"AttackerReport.Details.Loot.Mined", &Combat::DebrisResource::Recycled, &Combat::Debris::ShipsUsedForRecycling},
    {"AttackerReport.Details.Loot.New", &Combat::DebrisResource::Total, &Combat::Debris::TotalRequiredShips},
};

std::int64_t DebrisOf(const Combat::Debris& debris, ResourceType type, std::int64_t Combat::DebrisResource::* amount) {
    return SumOf(debris.Resources,
        [=](const Combat::DebrisResource& resource) { return resource.Resource == type ? resource.*amount : 0; });
}

/// The columns of the table: whatever can be looted, and of the rest what lies there.
std::vector<ResourceType> ColumnsOf(const Combat::Debris& debris) {
    std::vector<ResourceType> columns;
    for (const ResourceType type : ResourceKinds::With<ResourceKinds::Shipped | ResourceKinds::Debris>()) {
        const bool isDebris = std::ranges::any_of(
            kDebris, [&](const DebrisPart& part) { return DebrisOf(debris, type, part.Amount) != 0; });
        if (isDebris || ResourceKinds::IsOneOf(ResourceKinds::kShipped, type)) {
            columns.push_back(type);
        }
    }
    return columns;
}

CombatGoodsFace LootOf(const Combat::Loot& loot, const std::vector<ResourceType>& columns) {
    CombatGoodsFace face{"AttackerReport.Details.Loot", "", {}, true};
    for (const ResourceType type : columns) {
        std::int64_t amount = 0;
        for (const Combat::LootResource& resource : loot.Resources) {
            amount = resource.Resource == type ? resource.Amount : amount;
        }
        face.Amounts.append(type == ResourceType::DarkMatter ? "" : ToShortText(amount));
    }
    return face;
}

/// A line of the table for one part of the debris; nothing where there is neither metal nor crystal nor deuterium.
std::optional<CombatGoodsFace> GoodsOf(
    const Combat::Debris& debris, const DebrisPart& part, const std::vector<ResourceType>& columns) {
    CombatGoodsFace face{part.TitleKey, "", {}, part.Amount == &Combat::DebrisResource::Remaining};
    std::int64_t total = 0;
    for (const ResourceType type : columns) {
        const std::int64_t amount = DebrisOf(debris, type, part.Amount);
        total = SaturatingAdd(total, type == ResourceType::DarkMatter ? 0 : amount);
        face.Amounts.append(amount == 0 ? "" : ToShortText(amount));
    }
    face.Detail = ToText(total);
    if (const CombatTechnologies& ships = debris.*part.Ships; !ships.empty() && ships.front().Technology) {
        face.Detail += " · " + ToText(ships.front().Amount) + " × " + ToText(ships.front().Technology->Name);
    }
    return total != 0 ? std::optional(face) : std::nullopt;
}

QString NameOf(const std::vector<BodyFleet>& fleets, bool (*fits)(const BodyFleet&)) {
    const auto fleet = std::ranges::find_if(fleets, fits);
    return fleet != fleets.end() && fleet->Player ? ToText(fleet->Player->Name) : "";
}

std::string HonourOf(const Combat::Result& result, CombatSide side) {
    const std::int64_t points = result.HonorPoints(side);
    return GameColor::InThemeColor(points > 0 ? "good" : "hostileText", ToStringWithCulture(points));
}

QStringList CourseOf(const CombatRounds& rounds, const std::optional<Combat::Result>& result) {
    QStringList course;
    if (result && result->TacticalRetreat) {
        course.append(ToText(
            Say({"AttackerReport.Details.Retreat." + ("Flee" + ToEnumMemberString(result->TacticalRetreat->By))})));
        if (result->TacticalRetreat->Supremacy > 0) {
            course.append(ToText(Say({"AttackerReport.Details.Retreat.Supremacy",
                {ToStringWithCulture(result->TacticalRetreat->Supremacy, 2)}})));
        }
    }
    if (result) {
        course.append(ToText(Say({"AttackerReport.Details.Retreat.Honor",
            {HonourOf(*result, CombatSide::Attacker), HonourOf(*result, CombatSide::Defender)}})));
    }
    for (const CombatSide side : {CombatSide::Attacker, CombatSide::Defender}) {
        const bool isAttacker = side == CombatSide::Attacker;
        course.append(
            ToText(Say({isAttacker ? "AttackerReport.Details.Log.Attacker" : "AttackerReport.Details.Log.Defender",
                {rounds.TotalHits(side), rounds.TotalStrength(side),
                    rounds.TotalAbsorbedDamage(isAttacker ? CombatSide::Defender : CombatSide::Attacker)}})));
    }
    return course;
}

}  // namespace

ShipStatistics::ShipStatistics(const CombatTechnology& unit) {
    const BuildTypes type = unit.Technology->BuildTypes();
    if (type != BuildTypes::Ship && type != BuildTypes::Defense) {
        CrashHandler::CaptureEvent(
            "Unsupported tech type for id {0}", {unit.Technology->Id}, {{"error", "combat_report_error"}});
        return;
    }
    Unit = QVariant::fromValue(UnitFace(*unit.Technology, unit.Remaining));
    Lost = ToText(Negated(unit.DestroyedTotal));
    Left = ToText(unit.Remaining);
}

CombatantFace::CombatantFace(const BodyFleet& fleet, const std::vector<CombatTechnology>& units, std::int64_t playerId)
    : IsAttacker(fleet.Side == CombatSide::Attacker)
    , Weapons(Percentage(fleet, ResearchTypes::WeaponsTechnology))
    , Shields(Percentage(fleet, ResearchTypes::ShieldingTechnology))
    , Armour(Percentage(fleet, ResearchTypes::ArmorTechnology)) {
    Headline = ToText(
        Say({"AttackerReport." + ToEnumMemberString(fleet.Side) + ".Title", {fleet.Player ? fleet.Player->Name : ""}}));
    if (const auto& player = fleet.Player) {
        const PlayerClassTypes type = player->ClassType();
        IsOwn = player->Id == playerId;
        CanWrite = player->Type == PlayerType::Player;
        ClassKey = type == PlayerClassTypes::None || type == PlayerClassTypes::Unknown ? "" : ToText(GetLocaKey(type));
    }
    if (fleet.SpaceObject) {
        Planet = ToText(fleet.SpaceObject->Name);
        Place = ToText(FormatWithBrackets(fleet.SpaceObject->Coordinates));
    }
    for (const Group& group : kGroups) {
        QVariantList faces;
        for (const CombatTechnology& unit : units) {
            if (unit.Technology && group.Holds(*unit.Technology)) {
                faces.append(QVariant::fromValue(ShipStatistics(unit)));
            }
        }
        if (!faces.empty()) {
            Groups.append(QVariant::fromValue(CombatGroupFace{group.TitleKey, faces}));
        }
    }
}

std::vector<const BodyFleet*> CombatFace::InOrder(const MessageBody& body) {
    std::vector<const BodyFleet*> fleets;
    for (const CombatSide side : {CombatSide::Attacker, CombatSide::Defender}) {
        for (const BodyFleet& fleet : body.Fleets) {
            if (fleet.Side == side) {
                fleets.push_back(&fleet);
            }
        }
    }
    return fleets;
}

CombatFace::CombatFace(const Message& message) {
    const MessageBody& body = *message.Body;
    const std::optional<Combat::Result> result = body.CombatResult();
    const MessageBodySpaceObject place = body.SpaceObject.value_or(MessageBodySpaceObject());
    Planet =
        ToText(body.SpaceObject ? place.LocalizedName(ILocalizationProvider::Current()) : Say({"Messages.NoPlace"}));
    Place = ToText(FormatWithBrackets(place.Coordinates));
    if (place.Owner) {
        Owner = PersonFace(place.Owner->Name, place.Owner->Type, place.Owner->Id);
    }
    Date = ToText(ReportTexts::EventTimeOf(message));

    Attacker.Name = NameOf(body.Fleets, [](const BodyFleet& fleet) { return fleet.Side == CombatSide::Attacker; });
    // The owner of the planet names this side: his units there belong to no fleet, so their id is 0.
    Defender.Name = NameOf(
        body.Fleets, [](const BodyFleet& fleet) { return fleet.Side == CombatSide::Defender && fleet.FleetId == 0; });
    const std::int64_t playerId = PlayerModel::Current().PlayerId().Value();
    for (const BodyFleet* fleet : InOrder(body)) {
        Fleets.append(QVariant::fromValue(CombatantFace(*fleet, body.CombatRounds.UnitsOf(fleet->FleetId), playerId)));
        Attackers += fleet->Side == CombatSide::Attacker ? 1 : 0;
    }
    Course = CourseOf(body.CombatRounds, result);
    if (result) {
        ShowSides(*result);
        ShowGoods(*result);
    }
}

void CombatFace::ShowSides(const Combat::Result& result) {
    const std::int64_t lost[] = {result.UnitsLost(CombatSide::Attacker), result.UnitsLost(CombatSide::Defender)};
    const double most = static_cast<double>(std::max<std::int64_t>({lost[0], lost[1], 1}));
    const auto fill = [&](CombatSideFace& face, std::int64_t losses) {
        face.Lost = ToText(losses);
        face.Share = static_cast<double>(losses) / most;
    };
    fill(Attacker, lost[0]);
    fill(Defender, lost[1]);
    Attacker.HasWon = result.Winner == CombatSide::Attacker;
    Defender.HasWon = result.Winner == CombatSide::Defender;

    const auto fact = [](const char* key, std::int64_t number) { return ToText(Say({key, {number}})); };
    Attacker.Facts.append(
        fact("AttackerReport.Brief.Resources", SumOf(result.Loot.Resources, &Combat::LootResource::Amount)));
    if (result.Loot.Percentage != 0) {
        Attacker.Facts.append(fact("AttackerReport.Brief.Loot", result.Loot.Percentage));
    }
    Attacker.Facts.append(
        fact("AttackerReport.Brief.Debris", SumOf(result.Debris.Resources, &Combat::DebrisResource::Remaining)));
    Defender.Facts.append(
        fact("AttackerReport.Brief.Repaired", SumOf(result.RepairedTechnologies, &CombatTechnology::Amount)));
    if (result.MoonCreation) {
        Defender.Facts.append(fact("AttackerReport.Brief.MoonChance", result.MoonCreation->Chance));
    }
}

void CombatFace::ShowGoods(const Combat::Result& result) {
    const std::vector<ResourceType> columns = ColumnsOf(result.Debris);
    Goods.append(QVariant::fromValue(LootOf(result.Loot, columns)));
    for (const DebrisPart& part : kDebris) {
        if (const auto goods = GoodsOf(result.Debris, part, columns)) {
            Goods.append(QVariant::fromValue(*goods));
        }
    }
    for (const ResourceType type : columns) {
        Resources.append(ToText(GetSpriteName(type)));
        ResourceNames.append(ToText(Say({GetLocaKey(type)})));
    }
}

}  // namespace zorna

#include "moc_CombatFace.cpp"
