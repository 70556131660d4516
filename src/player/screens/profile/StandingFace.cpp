#include "player/screens/profile/StandingFace.h"

#include <algorithm>
#include <map>

#include "core/enums/EnumAttributeReaders.h"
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

}  // namespace

StandingFace::StandingFace(const DashboardData& section)
    : m_sprite(QString::fromStdString(GetSpriteName(section.Type)))
    , m_name(NameOf(section.Type))
    , m_points(section.Content.Points ? QString::fromStdString(ToStringWithCulture(*section.Content.Points)) : "")
    , m_rank(Text("PlayerProfile.Dashboard.Rank", {ToStringWithCulture(section.Content.Rank)})) {
    const Tendency tendency = section.Content.PositionChange.Tendency;
    m_trend = tendency == Tendency::Up ? 1 : tendency == Tendency::Down ? -1 : 0;
}

Dashboard::Dashboard(const PlayerProfile& profile) {
    // By the name that the player reads first, and by the group that it stands for.
    std::map<std::string, std::pair<QString, QVariantList>> groups;
    for (const DashboardTypes type : GetValues<DashboardTypes>()) {
        const DashboardData* section = GetAttributes(type).ignore ? nullptr : profile.GetDashboardData(type);
        if (section == nullptr) {
            continue;
        }
        if (IsCount(type)) {
            Counts.append(QVariantMap{{"name", NameOf(type)},
                {"amount", QString::fromStdString(ToStringWithCulture(section->Content.Amount))}});
            continue;
        }
        const std::string_view group = GetAttributes(type).groups.front();
        auto& [name, standings] = groups[group.empty() ? ToEnumMemberString(type) : std::string(group)];
        name = standings.isEmpty() ? NameOf(type) : name;
        standings.append(QVariant::fromValue(StandingFace(*section)));
    }
    std::vector<std::pair<QString, QVariantList>> sorted;
    for (const auto& [key, group] : groups) {
        sorted.push_back(group);
    }
    std::ranges::sort(sorted,
        [](const auto& left, const auto& right) { return QString::localeAwareCompare(left.first, right.first) < 0; });
    for (const auto& [name, standings] : sorted) {
        Standings.append(QVariant::fromValue(standings));
    }
}

}  // namespace zorna

#include "moc_StandingFace.cpp"
