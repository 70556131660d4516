#include "player/screens/profile/StandingFace.h"

#include <algorithm>
#include <map>

#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/EnumTable.h"
#include "core/formatting/Numbers.h"
#include "core/localization/ILocalizationProvider.h"

namespace zorna {
namespace {

bool IsCount(DashboardTypes type) {
    using enum DashboardTypes;
    return type == CompletedAchievements || type == ShipsOwned || type == ExpeditionAmount;
}

QString Text(const std::string& key, const TextParameters& parameters = {}) {
    return QString::fromStdString(ILocalizationProvider::Current().LocalizeKey(key, parameters));
}

QString NameOf(DashboardTypes type) { return QString::fromStdString(Localize(type)); }

QString GroupOf(DashboardTypes type) {
    const std::string_view group = GetAttributes(type).groups.front();
    return QString::fromUtf8(group.data(), static_cast<qsizetype>(group.size()));
}

}  // namespace

StandingFace::StandingFace(const DashboardData& section)
    : m_sprite(QString::fromStdString(GetSpriteName(section.Type)))
    , m_group(GroupOf(section.Type))
    , m_name(NameOf(section.Type)) {
    if (const auto& content = section.Content) {
        m_points = content->Points ? QString::fromStdString(ToStringWithCulture(*content->Points)) : "";
        m_rank =
            content->Rank > 0 ? Text("PlayerProfile.Dashboard.Rank", {ToStringWithCulture(content->Rank)}) : QString();
        const Tendency tendency = content->PositionChange.Tendency;
        m_trend = tendency == Tendency::Up ? 1 : tendency == Tendency::Down ? -1 : 0;
    }
}

Dashboard::Dashboard(const PlayerProfile& profile) {
    // The counts stand in the order of the names in the table, so that everybody finds them at the same place.
    std::map<std::string, QVariant> counts;
    std::map<std::string, QVariantList> standings;
    for (const DashboardTypes type : GetValues<DashboardTypes>()) {
        const bool isFigure = type != DashboardTypes::Empty && !GetAttributes(type).ignore;
        const DashboardData* section = isFigure ? profile.GetDashboardData(type) : nullptr;
        if (section == nullptr) {
            continue;
        }
        const std::string name = std::string(MemberOf(type)->name);
        if (IsCount(type)) {
            const auto& content = section->Content;
            const QString amount = content ? QString::fromStdString(ToStringWithCulture(content->Amount)) : "…";
            counts[name] = QVariantMap{{"name", NameOf(type)}, {"amount", amount}};
        } else {
            const QString group = GroupOf(type);
            standings[group.isEmpty() ? name : group.toStdString()].append(QVariant::fromValue(StandingFace(*section)));
        }
    }
    for (const auto& [name, count] : counts) {
        Counts.append(count);
    }
    for (const auto& [name, group] : standings) {
        Standings.append(QVariant::fromValue(group));
    }
}

}  // namespace zorna

#include "moc_StandingFace.cpp"
