#include "fleet/screens/movements/FleetsAndExpeditionsHeader.h"

#include <algorithm>

#include "api/staticdata/StaticSettingsModel.h"
#include "core/enums/Missions.h"
#include "core/formatting/Numbers.h"
#include "core/storage/StoredFlag.h"
#include "core/streams/Combine.h"
#include "fleet/models/FleetModel.h"
#include "player/models/PlayerModel.h"
#include "ui/kit/buttons/Pressable.h"

namespace zorna {

void FleetsAndExpeditionsHeader::EnableGridToggle(StoredFlag& isGridViewEnabled) {
    m_flag = &isGridViewEnabled;
    if (IsEnabledInHierarchy()) {
        FollowToggle();
    }
}

void FleetsAndExpeditionsHeader::OnEnabled() {
    WhenAny(m_fleets->Grouped(), m_player->Player(), m_settings->IsLifeformEnabled())
        .Subscribe([this](Unit) { ShowSlots(); })
        .WhileEnabled(this);
    m_viewToggle->ToggleVisibility(m_flag != nullptr);
    if (m_flag != nullptr) {
        FollowToggle();
    }
}

void FleetsAndExpeditionsHeader::FollowToggle() {
    m_viewToggle->Show();
    m_flag
        ->Subscribe([this](bool isGridViewEnabled) {
            m_isGridViewEnabled = isGridViewEnabled;
            emit ViewChanged();
        })
        .WhileEnabled(this);
    m_viewToggle->OnClickAsObservable().Subscribe([this](Unit) { *m_flag = !m_flag->Value(); }).WhileEnabled(this);
}

void FleetsAndExpeditionsHeader::ShowSlots() {
    const Player player = m_player->Player()->value_or(Player());
    const auto count = [this](auto isCounted) {
        return std::ranges::count_if(m_fleets->Grouped().Value(),
            [&](const FleetGroup& fleet) { return fleet.Current().OwnFleet && isCounted(fleet.Current()); });
    };
    m_slots.clear();
    const auto add = [this](const char* sprite, const char* nameKey, std::int64_t current, std::int64_t total) {
        const std::string text = ToStringWithCulture(current) + "/" + ToStringWithCulture(total);
        m_slots.append(QVariantMap{{"sprite", sprite}, {"nameKey", nameKey}, {"text", QString::fromStdString(text)},
            {"full", current >= total}});
    };
    add("fleet", "Widget.ActiveFleets.Name", count([](const FleetOperation&) { return true; }), player.FleetSlots);
    add("expedition_flat", "Widget.SendExpedition.Name",
        count([](const FleetOperation& leg) { return leg.Type() == MissionTypes::Expedition; }),
        player.ExpeditionSlots);
    if (m_settings->IsLifeformEnabled().Value()) {
        add("lifeform_discovery_flat", "Mission.LifeformDiscovery", player.DiscoveryMissions,
            player.DiscoveryMissionsLimit);
    }
    emit SlotsChanged();
}

}  // namespace zorna

#include "moc_FleetsAndExpeditionsHeader.cpp"
