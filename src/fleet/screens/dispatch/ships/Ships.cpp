#include "fleet/screens/dispatch/ships/Ships.h"

#include <algorithm>

#include "account/models/SettingsModel.h"
#include "core/enums/Units.h"
#include "core/streams/Combine.h"
#include "fleet/models/FleetPresetsModel.h"
#include "fleet/models/SendFleetViewModel.h"
#include "planet/records/PlanetTechnologyExtensions.h"
#include "ui/cells/fleets/FleetPresets.h"
#include "ui/kit/buttons/Pressable.h"

namespace zorna {

void Ships::OnCreated() {
    const auto follow = [this](PlanetTechnologyItemType& item) {
        item.OnAmountOnMissionChanged()
            .Subscribe(
                [this, &item](std::int64_t amount) { m_fleet->ShipsOnMission.Set(item.Item<ShipTypes>(), amount); })
            .AddTo(m_lifetime);
    };
    m_lines.OnMade = follow;
    m_tiles.OnMade = follow;
}

void Ships::OnEnabled() {
    WhenAny(m_settings->SendFleetGridView, m_technologies->Technologies())
        .Subscribe([this](Unit) { UpdateShips(); })
        .WhileEnabled(this);
    m_fleet->ShipsOnMission.Entries().Subscribe([this](const auto&) { ShowAmounts(); }).WhileEnabled(this);
    m_toggle->OnClickAsObservable()
        .Subscribe([this](Unit) {
            m_presetChoice->Reset();
            ToggleAmountOnMission();
        })
        .WhileEnabled(this);
    // A preset sets the ships only when it is picked. Afterwards the player's changes stay, whatever becomes of it.
    m_presetChoice->OnPicked()
        .Subscribe([this](std::int64_t) {
            if (const auto& preset = m_presets->SelectedFleetPreset.Value()) {
                UpdateShipsOnMission(*preset);
            }
        })
        .WhileEnabled(this);
}

bool Ships::IsGridView() const { return m_settings != nullptr && m_settings->SendFleetGridView.Value(); }

void Ships::UpdateShips() {
    m_ships = m_technologies->AsSelectableShip();
    ForgetShipsThatAreGone();
    if (m_fleet->SelectAllShipsByDefault && !AreAllAmountsMaxedOut()) {
        ToggleAmountOnMission();
    }
    const auto fill = [this](PlanetTechnologyItemType& item, const PlanetTechnologyPtr& ship) {
        FillItem(item, *ship);
    };
    if (IsGridView()) {
        m_tiles.Show(*m_tile, *m_tilePlace, m_ships, &PlanetTechnology::TechnologyId, fill);
    } else {
        m_lines.Show(*m_line, *m_linePlace, m_ships, &PlanetTechnology::TechnologyId, fill);
    }
    emit Changed();
    m_shown.OnNext({});
}

void Ships::FillItem(PlanetTechnologyItemType& item, const PlanetTechnology& ship) {
    const ShipTypes type = ShipType(ship);
    if (item.Item<ShipTypes>() != type) {
        item.SetItem(type);
    }
    item.SetAmountPossessed(ship.Amount);
    item.SetAmountOnMission(m_fleet->ShipsOnMission.Get(type));
}

/// Chooses no more ships than the planet still has: some may have left otherwise, or were lost.
void Ships::ForgetShipsThatAreGone() {
    for (const PlanetTechnologyPtr& technology : m_technologies->Technologies().Value()) {
        const ShipTypes type = ShipType(*technology);
        if (m_fleet->ShipsOnMission.Get(type) > technology->Amount) {
            m_fleet->ShipsOnMission.Set(type, technology->Amount);
        }
    }
}

void Ships::ShowAmounts() {
    const auto show = [this](PlanetTechnologyItemType* item) {
        item->SetAmountOnMission(m_fleet->ShipsOnMission.Get(item->Item<ShipTypes>()));
    };
    if (IsGridView()) {
        std::ranges::for_each(m_tiles.Shown(), show);
    } else {
        std::ranges::for_each(m_lines.Shown(), show);
    }
    emit Changed();
}

bool Ships::AreAllAmountsMaxedOut() const {
    return std::ranges::all_of(m_ships, [this](const PlanetTechnologyPtr& ship) {
        return m_fleet->ShipsOnMission.Get(ShipType(*ship)) == ship->Amount;
    });
}

void Ships::ToggleAmountOnMission() {
    const bool isAll = AreAllAmountsMaxedOut();
    for (const PlanetTechnologyPtr& ship : m_ships) {
        m_fleet->ShipsOnMission.Set(ShipType(*ship), isAll ? 0 : ship->Amount);
    }
}

void Ships::UpdateShipsOnMission(const FleetTemplate& preset) {
    for (const PlanetTechnologyPtr& ship : m_ships) {
        const auto chosen = std::ranges::find(preset.Ships, ship->TechnologyId(), &Ship::TechnologyId);
        const std::int64_t amount = chosen != preset.Ships.end() ? chosen->Amount.value_or(0) : 0;
        m_fleet->ShipsOnMission.Set(ShipType(*ship), std::clamp<std::int64_t>(amount, 0, ship->Amount));
    }
}

}  // namespace zorna

#include "moc_Ships.cpp"
