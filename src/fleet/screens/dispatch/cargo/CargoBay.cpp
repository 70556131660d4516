#include "fleet/screens/dispatch/cargo/CargoBay.h"

#include <algorithm>
#include <limits>

#include "core/collections/Sequences.h"
#include "core/enums/ResourceKinds.h"
#include "core/enums/Units.h"
#include "core/formatting/Numbers.h"
#include "core/streams/Combine.h"
#include "fleet/controllers/FleetController.h"
#include "fleet/controllers/FleetResponses.h"
#include "fleet/models/SendFleetViewModel.h"
#include "planet/models/ResourcesModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnologyExtensions.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/spoken/SpokenLabel.h"
#include "ui/kit/texts/LocalizedTextField.h"
#include "ui/layouts/FlowLayoutGroup.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

constexpr std::int64_t kAll = std::numeric_limits<std::int64_t>::max();

}  // namespace

void CargoBay::OnCreated() {
    connect(this, &CargoBay::OpenChanged, this, &CargoBay::ExplainLootPriority);
    m_resources.OnMade = [this](PlanetTechnologyItemType& cell) {
        cell.OnAmountOnMissionChanged()
            .Subscribe([this, &cell](std::int64_t amount) { m_fleet->ChangeCargo(cell.Item<ResourceType>(), amount); })
            .AddTo(m_lifetime);
    };
    m_cargoShips.OnMade = [this](PlanetTechnologyItemType& cell) {
        cell.OnAmountOnMissionChanged()
            .Subscribe([this, &cell](std::int64_t amount) { OnCargoShipChanged(cell, amount); })
            .AddTo(m_lifetime);
    };
}

void CargoBay::OnEnabled() {
    WhenAny(m_fleet->TotalCargoLoaded(), m_fleet->BriefingResponse(), m_fleet->MissionType)
        .Subscribe([this](Unit) { ShowLoad(); })
        .WhileEnabled(this);
    std::vector<Observable<Unit>> amounts{m_resourcesModel->LastResourcesUpdate().AsUnit()};
    for (const ResourceType type : m_fleet->Priorities()) {
        amounts.push_back(m_fleet->Cargo(type)->AsUnit());
    }
    Merge(std::move(amounts)).Subscribe([this](Unit) { ShowResources(); }).WhileEnabled(this);
    WhenAny(m_fleet->MissionType, m_fleet->ShipsOnMission.Entries(), m_technologyModel->Technologies())
        .Subscribe([this](Unit) { ShowCargoShips(); })
        .WhileEnabled(this);
    m_fleet->IsLootPrioritySelectable()
        .Subscribe([this](bool) {
            ShowLootPriority();
            ExplainLootPriority();
        })
        .WhileEnabled(this);
    m_priorities->OnMoved()
        .Subscribe([this](FlowLayoutGroup::Move move) {
            move.ApplyTo(m_lootOrder);
            for (std::size_t place = 0; place < m_lootOrder.size(); ++place) {
                m_fleet->Priority(m_lootOrder[place]) = static_cast<std::int32_t>(place) + 1;
            }
            ShowLootPriority();
        })
        .WhileEnabled(this);
    m_loadAllButton->OnClickAsObservable().Subscribe([this](Unit) { OnLoadAllCargoClicked(); }).WhileEnabled(this);
    WhenAny(IsChecking, m_fleet->Speed).Subscribe([this](Unit) { KeepSpeed(); }).WhileEnabled(this);
}

/// Ends the check: the next screen that shows the fleet has it checked again.
void CargoBay::OnDisabled() {
    m_check.Dispose();
    IsChecking = false;
}

void CargoBay::ShowLoad() {
    const auto& briefing = m_fleet->BriefingResponse().Value();
    const std::int64_t load = m_fleet->TotalCargoLoaded().Value();
    m_title->Localize("FleetBriefing.CargoBayWithLoad",
        {ToStringWithCulture(load), briefing ? ToStringWithCulture(briefing->CargoCapacity) : "?"});
    m_loadAllButtonText->Localize(
        load > 0 && m_fleet->IsCargoFull() ? "General.Ships.Cargo.Unload" : "General.Ships.Cargo.Load");
    m_share = briefing && briefing->CargoCapacity > 0
                  ? static_cast<double>(load) / static_cast<double>(briefing->CargoCapacity)
                  : 0;
    const MissionTypes mission = m_fleet->MissionType.Value();
    m_isForgotten = load == 0 && (mission == MissionTypes::Transport || mission == MissionTypes::Deployment);
    emit Changed();
}

void CargoBay::ShowResources() {
    m_resources.Show(*m_resource, *m_resourcePlace, m_fleet->Priorities(), std::identity(),
        [this](PlanetTechnologyItemType& cell, ResourceType type) {
            if (cell.Item<ResourceType>() != type || cell.GetUnit().Name.isEmpty()) {
                cell.SetItem(type);
            }
            cell.SetAmountPossessed(static_cast<std::int64_t>(m_resourcesModel->GetResourceAmount(type)));
            cell.SetAmountOnMission(m_fleet->Cargo(type)->Value());
        });
}

void CargoBay::ShowCargoShips() {
    PlanetTechnologies ships;
    if (m_fleet->MissionType.Value() == MissionTypes::Transport) {
        for (const ShipTypes type : {ShipTypes::LargeCargoShip, ShipTypes::SmallCargoShip}) {
            if (const auto ship = FirstOrDefault(m_technologyModel->AsSelectableShip(),
                    [type](const PlanetTechnologyPtr& each) { return ShipType(*each) == type; })) {
                ships.push_back(ship);
            }
        }
    }
    m_cargoShips.Show(*m_cargoShip, *m_cargoShipPlace, ships, &PlanetTechnology::TechnologyId,
        [this](PlanetTechnologyItemType& cell, const PlanetTechnologyPtr& ship) {
            const ShipTypes type = ShipType(*ship);
            if (cell.Item<ShipTypes>() != type) {
                cell.SetItem(type);
            }
            cell.SetAmountPossessed(ship->Amount);
            cell.SetAmountOnMission(m_fleet->ShipsOnMission.Get(type));
        });
    m_hasCargoShips = !ships.empty();
    emit Changed();
}

void CargoBay::ShowLootPriority() {
    m_lootOrder = m_fleet->Priorities();
    std::ranges::sort(m_lootOrder, {}, [this](ResourceType type) { return m_fleet->Priority(type).Value(); });
    m_loot.clear();
    if (m_fleet->IsLootPrioritySelectable().Value()) {
        for (const ResourceType type : m_lootOrder) {
            m_loot.append(QVariant::fromValue(UnitFace(type)));
        }
    }
    emit Changed();
}

void CargoBay::ExplainLootPriority() {
    if (m_isOpen && m_fleet->IsLootPrioritySelectable().Value()) {
        m_toolTipController->ShowTutorialTip("FleetBriefing.LoadResources.LootPriority.Tutorial");
    }
}

/// Other cargo ships change what the flight takes, but not its speed, also when the first check of them fails.
void CargoBay::KeepSpeed() {
    if (const auto& speed = m_fleet->Speed.Value()) {
        m_fleet->PreferredFleetSpeed = IsChecking.Value() ? speed->Speed : 100;
    }
}

void CargoBay::OnLoadAllCargoClicked() {
    const std::int64_t before = m_fleet->TotalCargoLoaded().Value();
    const bool isFull = m_fleet->IsCargoFull();
    m_fleet->ResetCargo();
    if (!isFull) {
        for (const ResourceType type : ResourceKinds::kMostValuableFirst) {
            m_fleet->Cargo(type)->SetValue(kAll);
        }
    }
    if (m_fleet->TotalCargoLoaded().Value() != before) {
        SayAtOnce(*m_title);
    }
}

bool CargoBay::IsLastShip(ShipTypes type, std::int64_t amount) const {
    const ChosenShips::List& ships = m_fleet->ShipsOnMission.Entries().Value();
    return amount == 0 && ships.size() == 1 && ships.front().Type == type;
}

void CargoBay::OnCargoShipChanged(PlanetTechnologyItemType& cell, std::int64_t amount) {
    const ShipTypes type = cell.Item<ShipTypes>();
    if (IsLastShip(type, amount)) {
        m_toolTipController->ShowErrorForKey("FleetBriefing.Error.LastShipRemoved");
        amount = 1;
        cell.SetAmountOnMission(amount);
    }
    m_fleet->ShipsOnMission.Set(type, amount);
    CheckTarget();
}

void CargoBay::CheckTarget() {
    IsChecking = true;
    const auto end = [this] { IsChecking = false; };
    m_check = m_fleetController->CheckTarget(*m_fleet).Subscribe([end](const auto&) { end(); }, end);
}

}  // namespace zorna

#include "moc_CargoBay.cpp"
