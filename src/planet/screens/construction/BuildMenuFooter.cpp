#include "planet/screens/construction/BuildMenuFooter.h"

#include <algorithm>

#include "api/staticdata/records/Technology.h"
#include "core/collections/Sequences.h"
#include "core/enums/BuildingTypes.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Units.h"
#include "core/enums/panels/MerchantsPanels.h"
#include "core/formatting/Numbers.h"
#include "planet/controllers/BuildListController.h"
#include "planet/controllers/BuildListsResponse.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "planet/records/PlanetTechnologyExtensions.h"
#include "planet/screens/construction/ConstructionManager.h"
#include "planet/screens/construction/actions/BuildButtonStateManager.h"
#include "planet/screens/construction/dialogs/DestroyMissilesModal.h"
#include "planet/screens/construction/queues/TotalBuildTimeDisplay.h"
#include "planet/screens/construction/tiles/ConstructionItem.h"
#include "planet/screens/construction/tiles/ConstructionUnlockItem.h"
#include "ui/inputs/amounts/MaxAmountInput.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/panels/PanelConfig.h"
#include "ui/navigation/toasts/ToolTipController.h"
#include "ui/scrolling/HorizontalScrollerGuidance.h"
#include "ui/scrolling/ScrollRectExtensions.h"

namespace zorna {
namespace {

constexpr Milliseconds kGlide{240};
constexpr PanelEnum kMerchant = Game_HomePlanet_Overview_Resource_Merchant;

/// The place of a tile. Storages stand behind the satellites, which make energy as the power plants before them do.
std::int64_t PlaceOf(const PlanetTechnologyPtr& technology) {
    constexpr std::int64_t kFirstStorage = static_cast<std::int64_t>(BuildingTypes::MetalStorage);
    constexpr std::int64_t kLastStorage = static_cast<std::int64_t>(BuildingTypes::DeuteriumStorage);
    constexpr std::int64_t kBehindSatellites = 213;
    const std::int64_t id = technology->TechnologyId();
    return id >= kFirstStorage && id <= kLastStorage ? kBehindSatellites + id - kFirstStorage : id;
}

ResourceType StoredIn(BuildingTypes building) {
    switch (building) {
        case BuildingTypes::MetalStorage:
            return ResourceType::Metal;
        case BuildingTypes::CrystalStorage:
            return ResourceType::Crystal;
        case BuildingTypes::DeuteriumStorage:
            return ResourceType::Deuterium;
        default:
            return ResourceType::Unknown;
    }
}

}  // namespace

void BuildMenuFooter::OnCreated() {
    m_amountInput->OnValueChanged()
        .Subscribe([this](std::int64_t amount) { m_buildButtonStateManager->AmountToBuild = amount; })
        .AddTo(m_lifetime);
    m_planetModel->Orders()
        .Subscribe([this](const auto&) {
            // An order may be done while the player types.
            if (m_amountInput->IsShown() && !m_amountInput->IsFocused()) {
                SetAmount(1);
            }
        })
        .AddTo(m_lifetime);
    m_constructionItems.OnMade = [this](ConstructionItem& tile) {
        connect(&tile, &ConstructionItem::MarkChanged, this, &BuildMenuFooter::ShowWayToMark);
    };
    m_strip->OnValueChanged().Subscribe([this](const QPointF&) { ShowWayToMark(); }).AddTo(m_lifetime);
    connect(m_guidance, &HorizontalScrollerGuidance::Followed, this, &BuildMenuFooter::GoToMark);
}

void BuildMenuFooter::OnEnabled() {
    m_resourcesModel->LastResourcesUpdate()
        .Subscribe([this](TimePoint) {
            ShowAmount();
            PopulateStorageResourcesData();
        })
        .WhileEnabled(this);
    m_buildButtonStateManager->ButtonState.Subscribe([this](BuildButtonState state) { ShowButtonState(state); })
        .WhileEnabled(this);
    m_planetModel->BuildList.Subscribe([this](const auto&) { m_totalBuildTimeDisplay->RefreshBuildQueueDisplay(); })
        .WhileEnabled(this);
    m_technologyModel->SelectedPlanetaryTechnology
        .Subscribe([this](const PlanetTechnologyPtr& technology) {
            const bool isOther =
                !m_planetTechnology || !technology || m_planetTechnology->TechnologyId() != technology->TechnologyId();
            m_planetTechnology = technology;
            emit TechnologyChanged();
            if (isOther) {
                // The amount was typed for another unit.
                m_amountInput->SetValue(1);
            }
            ShowTechnology();
            BringChosenIntoSight();
        })
        .WhileEnabled(this);
    m_technologyModel->SelectedShipyard
        .Subscribe([this](ShipyardType) { m_totalBuildTimeDisplay->RefreshBuildQueueDisplay(); })
        .WhileEnabled(this);
    m_planetModel->ActiveInProgressTechnology()
        .Subscribe([this](const auto&) { InProgressChanged(); })
        .WhileEnabled(this);
}

double BuildMenuFooter::TechnologyId() const {
    return m_planetTechnology != nullptr ? static_cast<double>(m_planetTechnology->TechnologyId()) : 0;
}

void BuildMenuFooter::RefreshLocalTechnologies() {
    m_technologies.clear();
    const auto& place = m_planetModel->CurrentSpaceObject().Value();
    const BuildPage page = m_technologyModel->CurrentBuildPage.Value();
    if (!place) {
        return;
    }
    std::ranges::copy_if(m_technologyModel->AllTechnologies().Value(), std::back_inserter(m_technologies),
        [&](const PlanetTechnologyPtr& technology) {
            const StaticTechnologyPtr& known = technology->Technology;
            return known && technology->PlanetId == place->Id && ContainsAny(known->BuildPages, page) &&
                   IsAllowedAt(*place, *known) && !ContainsAny(known->SubTypes, TechnologySubType::Npc);
        });
    if (page == BuildPage::Supplies) {
        std::ranges::stable_sort(m_technologies, {}, PlaceOf);
    }
}

PlanetTechnologyPtr BuildMenuFooter::Find(std::int64_t technologyId) const {
    return FirstOrDefault(m_technologies,
        [&](const PlanetTechnologyPtr& technology) { return technology->TechnologyId() == technologyId; });
}

void BuildMenuFooter::InitConstructionItems() {
    m_constructionItems.Show(*m_buildMenuConstructionItem, *m_tilePlace, m_technologies,
        &PlanetTechnology::TechnologyId, [](ConstructionItem& tile, const PlanetTechnologyPtr& technology) {
            tile.Initialize(technology->TechnologyId());
        });
    InProgressChanged();
    BringChosenIntoSight();
}

void BuildMenuFooter::BringChosenIntoSight() {
    const std::int64_t chosen = m_planetTechnology ? m_planetTechnology->TechnologyId() : 0;
    const auto tiles = m_constructionItems.Shown();
    const auto tile = std::ranges::find(tiles, chosen, &ConstructionItem::TechnologyId);
    if (tile != tiles.end() && std::exchange(m_broughtTechnology, chosen) != chosen && (*tile)->isVisible()) {
        ScrollRectExtensions::BringIntoSight(*m_strip, **tile);
    }
}

void BuildMenuFooter::InProgressChanged() {
    const auto& running = m_planetModel->ActiveInProgressTechnology().Value();
    const std::int64_t id = running && running->Technology ? running->Technology->Id : 0;
    bool isHere = false;
    for (ConstructionItem* tile : m_constructionItems.Shown()) {
        const bool isRunning = tile->TechnologyId() == id;
        isHere = isHere || isRunning;
        tile->setVisible(!isRunning);
    }
    if (isHere) {
        m_buildSlot->Initialize(id);
    }
    m_buildSlot->setVisible(isHere);
    ShowWayToMark();
}

const ConstructionItem* BuildMenuFooter::MarkedTile() const {
    const auto tiles = m_constructionItems.Shown();
    const auto marked =
        std::ranges::find_if(tiles, [](const ConstructionItem* tile) { return tile->isVisible() && tile->IsMarked(); });
    return marked != tiles.end() ? *marked : nullptr;
}

void BuildMenuFooter::ShowWayToMark() {
    const ConstructionItem* marked = MarkedTile();
    if (marked == nullptr || ScrollRectExtensions::IsItemVisible(*m_strip, *marked)) {
        m_guidance->HideGuidance();
    } else {
        m_guidance->ShowGuidanceIndicator(ScrollRectExtensions::GetHorizontalOutOfBoundsDirection(*m_strip, *marked));
    }
}

void BuildMenuFooter::GoToMark() {
    if (const ConstructionItem* marked = MarkedTile()) {
        ScrollRectExtensions::FocusOnItem(*m_strip, *marked, kGlide);
    }
}

void BuildMenuFooter::ShowTechnology() {
    if (!m_planetTechnology) {
        return;
    }
    ShowButtonState(m_buildButtonStateManager->ButtonState.Value());
    PopulateStorageResourcesData();
    ShowAmount();
}

void BuildMenuFooter::ShowAmount() {
    const bool isOrdered = m_planetTechnology && m_planetTechnology->Build && !m_isLocked;
    if (isOrdered) {
        m_amountInput->SetMax(m_constructionManager->CalculateMaxBuildAmount(*m_planetTechnology));
        // There may be less to pay it with.
        if (m_amountInput->Value() > m_amountInput->Max()) {
            SetAmount(m_amountInput->Max());
        }
    }
    if (m_amountInput->IsShown() != isOrdered) {
        isOrdered ? m_amountInput->Show() : m_amountInput->Hide();
        m_amountInput->SetValue(1);
    }
}

void BuildMenuFooter::SetAmount(std::int64_t amount) {
    const std::int64_t before = m_amountInput->Value();
    m_amountInput->SetValue(amount);
    if (m_amountInput->Value() != before) {
        m_buildButtonStateManager->ChangeOrder();
    }
}

void BuildMenuFooter::ShowButtonState(BuildButtonState state) {
    const auto* needed =
        m_planetTechnology && m_planetTechnology->Technology ? &m_planetTechnology->Technology->Prerequisites : nullptr;
    m_isLocked = state == BuildButtonState::ShowTechTree && needed != nullptr && !needed->empty();
    if (m_isLocked) {
        m_requirements.Show(*m_constructionUnlockItem, *m_constructionUnlockItemEntryHolder,
            needed->front().Requirements, &Static::Requirement::TechnologyId,
            [](ConstructionUnlockItem& row, const Static::Requirement& requirement) {
                row.SetRequirement(requirement);
            });
    }
    m_totalBuildTimeDisplay->RefreshBuildQueueDisplay();
    emit RequirementsChanged();
}

void BuildMenuFooter::PopulateStorageResourcesData() {
    const StaticTechnologyPtr technology = m_planetTechnology ? m_planetTechnology->Technology : nullptr;
    m_hasStorage = technology && !m_isLocked && ContainsAny(technology->Traits(), TraitsType::Storage);
    if (m_hasStorage && IsSilo()) {
        const std::int64_t stored =
            m_constructionManager->GetMissileCountForType(MissileTypes::MissileInterceptor) +
            2 * m_constructionManager->GetMissileCountForType(MissileTypes::InterplanetaryMissile);
        const std::int64_t capacity = 10 * m_planetTechnology->Level;
        ShowStorage(static_cast<double>(stored), static_cast<double>(capacity), stored >= capacity);
    } else if (m_hasStorage) {
        const auto* resource = m_resourcesModel->GetResource(StoredIn(technology->BuildingType()));
        if (resource != nullptr && resource->Value()) {
            const Resource& held = *resource->Value();
            ShowStorage(held.Amount, held.StorageCapacity, held.IsOverCapacity());
        }
    }
    emit StorageChanged();
}

void BuildMenuFooter::ShowStorage(double stored, double capacity, bool isFull) {
    m_stored = QString::fromStdString(FormatNumberAbbreviated(stored));
    m_capacity = QString::fromStdString(FormatNumberAbbreviated(capacity));
    m_fill = capacity > 0 ? std::clamp(stored / capacity, 0.0, 1.0) : 0;
    m_isFull = isFull;
}

bool BuildMenuFooter::IsSilo() const {
    return m_planetTechnology &&
           m_planetTechnology->TechnologyId() == static_cast<std::int64_t>(BuildingTypes::MissileSilo);
}

bool BuildMenuFooter::CanChangeStock() const {
    return m_hasStorage && (IsSilo() || m_screens->Find(kMerchant) != nullptr);
}

void BuildMenuFooter::OnFillUpResourcesClicked() {
    if (IsSilo()) {
        DestroyMissiles();
    } else {
        m_panelControl->GoTo(kMerchant);
    }
}

void BuildMenuFooter::DestroyMissiles() {
    if (!m_planetModel->HasTechnologies()) {
        m_toolTipController->ShowInfoForKey("CLIENT_OTHER_PLANET");
        return;
    }
    auto* modal = m_modalFactory->Create<DestroyMissilesModal>(false);
    if (modal == nullptr) {
        return;
    }
    modal->Show(
        [this, modal](ButtonSimple&, IModal& shown) {
            // Some may have been fired since the player was asked.
            const std::int64_t interceptors = std::min(
                modal->SelectedABM(), m_constructionManager->GetMissileCountForType(MissileTypes::MissileInterceptor));
            const std::int64_t interplanetary = std::min(modal->SelectedIPM(),
                m_constructionManager->GetMissileCountForType(MissileTypes::InterplanetaryMissile));
            if (interceptors + interplanetary == 0) {
                shown.Close();
                return;
            }
            BusyUntil(*modal, m_buildListController->DestroyRockets(interceptors, interplanetary),
                [this](const BuildListsResponse& response) {
                    if (response.IsSuccess()) {
                        PopulateStorageResourcesData();
                    } else {
                        m_toolTipController->ShowError(response);
                    }
                })
                .WhileEnabled(modal);
        },
        m_constructionManager->GetMissileCountForType(MissileTypes::MissileInterceptor),
        m_constructionManager->GetMissileCountForType(MissileTypes::InterplanetaryMissile), m_planetTechnology->Level);
}

void BuildMenuFooter::ToggleLoadingScreen(bool isLoading) { m_buildButtonStateManager->SetLoading(isLoading); }

}  // namespace zorna

#include "moc_BuildMenuFooter.cpp"
