#include "lifeforms/screens/evolution/Techtree.h"

#include <algorithm>

#include "api/staticdata/StaticSettingsModel.h"
#include "api/staticdata/records/Technology.h"
#include "core/enums/BuildLists.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/Galaxy.h"
#include "core/enums/RefusalReasons.h"
#include "core/enums/SpaceObjects.h"
#include "core/enums/Technologies.h"
#include "core/enums/panels/LifeformsPanels.h"
#include "core/enums/panels/PlanetPanels.h"
#include "core/formatting/Markup.h"
#include "core/formatting/Numbers.h"
#include "core/localization/WordTables.h"
#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"
#include "core/time/EachMinute.h"
#include "core/time/ServerDateTime.h"
#include "lifeforms/controllers/LifeformController.h"
#include "lifeforms/models/LifeformsModel.h"
#include "lifeforms/screens/evolution/LifeformReset.h"
#include "lifeforms/screens/evolution/LifeformTechSelection.h"
#include "lifeforms/screens/evolution/LifeformUpgrade.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "ui/kit/texts/ToText.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

using enum LifeformTechtreeSlotState;

/// The number of the building in which people research.
constexpr std::int64_t kResearchBuilding = 3;

LifeformTypes LivingOn(const PlanetModel& planet) {
    const auto& living = planet.Lifeform().Value();
    return living ? living->Type : LifeformTypes::Unknown;
}

/// Whether the technologies of the tier can be chosen anew, or those from before can come back.
bool CanReset(const LifeformResearchTier& tier) {
    const LifeformTechAction* restore = tier.FindAction(PositionActionType::Restore);
    const bool hasOld = restore != nullptr && !restore->Technologies.empty();
    // Without a time there is no limit.
    const TimePoint until = hasOld ? restore->PossibleUntil.value_or(TimePoint()) : TimePoint();
    return tier.IsAnyChosen() || (hasOld && (until <= TimePoint() || until > ServerDateTime::UtcNow()));
}

}  // namespace

void Techtree::UpdateHeader(BaseHeader& header) {
    CurrentPlanetPanel::UpdateHeader(header);
    header.TitleTextField()->Localize("BottomPanel.LifeformResearch");
    const auto& planet = CurrentPlanet().CurrentSpaceObject().Value();
    const Static::Lifeform* living = m_model->GetStaticLifeform(LivingOn(CurrentPlanet()));
    if (planet && living != nullptr) {
        header.DetailTextField()->Localize("Evolution.Where", {NameInText(living->Name), NameInText(planet->Name)});
    }
}

/// This runs before anything in the screen looks at the page's queue.
void Techtree::InitializeSubPanel() {
    m_technologies->CurrentBuildPage = BuildPage::LifeformResearch;
    m_technologies->SelectedPlanetaryTechnology = nullptr;
    m_isArriving = true;
}

void Techtree::OnEnabled() {
    WhenAny(CurrentPlanet().IsSwitchingPlanets, CurrentPlanet().CurrentSpaceObject(), m_technologies->Technologies(),
        m_model->LifeFormResearchTiers, m_resources->LastResourcesUpdate(), CurrentPlanet().LifeformResearch())
        .Subscribe([this](Unit) { Refresh(); })
        .WhileEnabled(this);
    const auto loadAgain = [this](bool tellsFailure) {
        if ((m_hasFailed || !Tiers().empty()) && !CurrentPlanet().IsSwitchingPlanets.Value()) {
            Load(tellsFailure);
        }
    };
    // What was ordered or finished may have changed the tree.
    CurrentPlanet().Orders().Subscribe([=](const auto&) { loadAgain(true); }).WhileEnabled(this);
    // So may another device, but nobody waits to hear of that.
    EachMinute().Subscribe([=](Unit) { loadAgain(false); }).WhileEnabled(this);
}

void Techtree::OnDisabled() {
    m_fetch.Dispose();
    m_nextChange.WaitFor(std::nullopt);
    m_hasFailed = false;
}

void Techtree::Refresh() {
    FollowPlanet();
    const bool isSwitching = CurrentPlanet().IsSwitchingPlanets.Value();
    if (!isSwitching) {
        FindObstacle();
        LeaveEmptyPlanet();
    }
    if (!isSwitching && m_notice.isEmpty() && Tiers().empty() && !m_hasFailed && m_fetch.IsDisposed()) {
        Load();
    }
    OpenChosenSlot();
    ChooseSlot();
    m_tiers.clear();
    for (const LifeformResearchTier& tier : Tiers()) {
        m_tiers.append(QVariant::fromValue(FaceOf(tier)));
    }
    ShowCard();
    m_nextChange.WaitForEach(ChangesOf(Tiers(), ServerDateTime::UtcNow()));
    emit Changed();
}

/// Forgets what belongs to the planet before when the player has come to another one.
void Techtree::FollowPlanet() {
    const std::int64_t planetId = CurrentPlanet().TargetSpaceObjectId();
    if (std::exchange(m_planetId, planetId) != planetId) {
        m_fetch.Dispose();
        m_slot = 0;
        m_isResetting = false;
        m_hasFailed = false;
        m_notice.clear();
    }
}

void Techtree::FindObstacle() {
    const auto& place = CurrentPlanet().CurrentSpaceObject().Value();
    const PlanetTechnologyPtr building = m_technologies->GetPlanetaryTechnology(
        GetTechnologyIdForSlot(LivingOn(CurrentPlanet()), BuildTypes::Building, kResearchBuilding));
    m_canBuild = false;
    if (place && place->Type == SpaceObjectType::Moon) {
        m_notice = ToText(WordTables::Text("Lifeforms.Techtree.LockedReason.NotAvailableOnMoon"));
        m_noticeSprite = "moon_3";
    } else if (!building || !building->Technology) {
        m_notice = ToText(WordTables::Text("Lifeforms.GameplayError.LifeformsDoNoExistOnSpaceObjectType"));
        m_noticeSprite = ToText(GetSpriteName(LifeformTypes::Unknown));
    } else if (building->Level == 0) {
        m_notice = ToText(WordTables::Text("Lifeforms.Info.NoResearchBuildingBuilt", {building->Technology->Name}));
        m_noticeSprite = ToText(building->Technology->GetSpriteName());
        m_canBuild = true;
    } else {
        m_notice.clear();
    }
}

void Techtree::LeaveEmptyPlanet() {
    const auto& place = CurrentPlanet().CurrentSpaceObject().Value();
    const bool isEmpty = place && place->Type == SpaceObjectType::Planet && !place->IsInhabited();
    if (isEmpty && m_rules->IsLifeformEnabled().Value()) {
        Panels().GoOn({GetPanelType()}, Game_HomePlanet_Overview_Lifeforms);
    }
}

void Techtree::Load(bool tellsFailure) {
    m_hasFailed = false;
    m_fetch =
        FirstOrNone(m_lifeforms->GetLifeFormResearchTiers())
            .Subscribe([=, this](const std::optional<LifeformResearchTiersResponse>& answer) {
                const Localizable error = answer && !answer->IsSuccess() ? answer->LocalizedError() : Localizable();
                // Every planet has tiers, so an answer without any is a failure, too.
                m_hasFailed = !(IsSuccess(answer) && !answer->Success().empty()) && Tiers().empty();
                m_problem = error.Key.empty() ? QString() : ToText(WordTables::Text(error.Key, error.Parameters));
                // The tree that is known stays in sight.
                if (tellsFailure && !m_hasFailed && !error.Key.empty()) {
                    m_toasts->ShowError(error);
                }
                Refresh();
            });
    emit Changed();
}

const LifeformResearchTiers& Techtree::Tiers() const {
    static const LifeformResearchTiers none;
    const auto& answer = m_model->LifeFormResearchTiers.Value();
    return m_notice.isEmpty() && IsSuccess(answer) ? answer->Success() : none;
}

LifeformTechtreeSlotState Techtree::StateOf(LifeformTierTypes tier, const LifeformResearchTierSlot& slot) const {
    const auto state = slot.StateWith(m_resources->GetPopulationAmountForTier(tier));
    return state == Active && !m_technologies->GetPlanetaryTechnology(slot.Technology->Id) ? Unknown : state;
}

void Techtree::OpenChosenSlot() {
    const StaticTechnologyPtr& chosen = m_technologies->GetSelectedTechnology(BuildPage::LifeformResearch);
    if (Tiers().empty() || !std::exchange(m_isArriving, false) || !chosen) {
        return;
    }
    for (const LifeformResearchTier& tier : Tiers()) {
        const auto slot = std::ranges::find_if(tier.Slots,
            [&](const LifeformResearchTierSlot& each) { return each.Technology && each.Technology->Id == chosen->Id; });
        if (slot != tier.Slots.end()) {
            m_tier = tier.Tier;
            m_slot = slot->SlotId;
            m_isResetting = false;
        }
    }
}

/// The slot that was chosen stays chosen, unless it is locked now. If there is none, the first one whose technology can
/// be researched is chosen, else the first that can be filled, else one whose technology lacks people.
void Techtree::ChooseSlot() {
    const LifeformResearchTier* tier = Find(Tiers(), m_tier);
    if (tier == nullptr) {
        return;
    }
    const LifeformResearchTierSlot* chosen = tier->FindSlot(m_slot);
    if (chosen != nullptr && StateOf(m_tier, *chosen) == Locked) {
        m_slot = 0;
    }
    m_isResetting = m_isResetting && CanReset(*tier);
    // After a reset the player chooses anew, and what has been restored can be researched at once.
    const bool isReset = !tier->IsAnyChosen();
    if (std::exchange(m_isReset, isReset) != isReset) {
        m_isResetting = false;
    }
    for (const auto wanted : {Active, Free, Inactive}) {
        for (const LifeformResearchTierSlot& slot : tier->Slots) {
            if (m_slot == 0 && !m_isResetting && StateOf(m_tier, slot) == wanted) {
                m_slot = slot.SlotId;
            }
        }
    }
}

void Techtree::ShowCard() {
    const LifeformResearchTier* tier = Find(Tiers(), m_tier);
    const LifeformResearchTierSlot* slot = tier != nullptr ? tier->FindSlot(m_slot) : nullptr;
    if (tier != nullptr && m_isResetting) {
        m_reset->Show(*tier);
        m_view = ViewType::Reset;
    } else if (slot == nullptr) {
        m_view = ViewType::None;
    } else if (slot->Technology) {
        m_upgrade->Show(slot->Technology);
        m_view = ViewType::Upgrade;
    } else {
        m_technologies->SetSelectedTechnology(BuildPage::LifeformResearch, nullptr);
        m_selection->Show(m_tier, m_slot, slot->HasEnough(m_resources->GetPopulationAmountForTier(m_tier)));
        m_view = ViewType::Selection;
    }
}

TierFace Techtree::FaceOf(const LifeformResearchTier& tier) const {
    const double population = m_resources->GetPopulationAmountForTier(tier.Tier);
    TierFace face;
    face.Number = static_cast<int>(tier.Tier);
    face.People = PeopleInWords(population);
    face.Note = NoteOn(tier, population);
    face.IsOpen = tier.Tier == m_tier;
    face.IsResetting = face.IsOpen && m_isResetting;
    face.CanReset = CanReset(tier);
    for (const LifeformResearchTierSlot& slot : tier.Slots) {
        face.Slots.append(QVariant::fromValue(FaceOf(tier.Tier, slot)));
    }
    return face;
}

TreeSlotFace Techtree::FaceOf(LifeformTierTypes tier, const LifeformResearchTierSlot& slot) const {
    const LifeformTechtreeSlotState state = StateOf(tier, slot);
    const double population = m_resources->GetPopulationAmountForTier(tier);
    const auto needed = static_cast<double>(slot.SumRequiredPopulation());
    TreeSlotFace face;
    face.Slot = slot.SlotId;
    face.IsChosen = tier == m_tier && slot.SlotId == m_slot && !m_isResetting;
    if (slot.Technology) {
        face.Sprite = ToText(slot.Technology->GetSpriteName());
        face.Name = ToText(slot.Technology->Name);
    }
    if (state == Active) {
        const auto& queue = CurrentPlanet().LifeformResearch().Value();
        const auto running = std::ranges::find_if(queue, [&](const BuildListEntry& entry) {
            return entry.IsInProgress() && entry.Technology && entry.Technology->Id == slot.Technology->Id;
        });
        face.Kind = running != queue.end() ? "busy" : "active";
        face.Progress = running != queue.end() ? 1 - static_cast<double>(running->CompletionPercentage()) : 0;
        face.Text = ToText(m_technologies->CurrentTechLevelForPlanet(slot.Technology->Id));
    } else if (state != Locked && state != Unknown) {
        face.Kind = state == Free ? "free" : "short";
        face.Progress = needed > 0 ? std::min(population / needed, 1.0) : 0;
        face.Text = ToText(FormatNumberAbbreviated(needed));
    }
    return face;
}

void Techtree::PressSlot(int tierNumber, int slotId) {
    const auto type = static_cast<LifeformTierTypes>(tierNumber);
    const LifeformResearchTier* tier = Find(Tiers(), type);
    const LifeformResearchTierSlot* slot = tier != nullptr ? tier->FindSlot(slotId) : nullptr;
    if (slot == nullptr) {
        return;
    }
    const LifeformTechtreeSlotState state = StateOf(type, *slot);
    if (state == Locked || state == Unknown) {
        m_toasts->ShowReason(slot->LockedReasons.empty() ? Localizable("Lifeforms.Techtree.ResearchLocked")
                                                         : Localizable(GetLocaKey(slot->LockedReasons.front().Reason)));
        return;
    }
    if (state == NonSelectable || state == Inactive) {
        m_toasts->ShowReason({"Lifeforms.Techtree.NotEnoughPopulation",
            {ToStringWithCulture(slot->SumRequiredPopulation()), std::int64_t{tierNumber}}});
    }
    // A technology that lacks people can still be looked at.
    if (state != NonSelectable) {
        m_tier = type;
        m_slot = slotId;
        m_isResetting = false;
        Refresh();
    }
}

void Techtree::OpenTier(int tier) {
    const auto type = static_cast<LifeformTierTypes>(tier);
    if (type != m_tier) {
        m_tier = type;
        m_slot = 0;
        m_isResetting = false;
        Refresh();
    }
}

void Techtree::ToggleResetDisplay(int tier) {
    const auto type = static_cast<LifeformTierTypes>(tier);
    m_isResetting = !(m_isResetting && type == m_tier);
    m_tier = type;
    m_slot = 0;
    Refresh();
}

void Techtree::ShowResearchBuilding() {
    const PlanetTechnologyPtr building = m_technologies->GetPlanetaryTechnology(
        GetTechnologyIdForSlot(LivingOn(CurrentPlanet()), BuildTypes::Building, kResearchBuilding));
    if (building) {
        m_technologies->SetSelectedTechnology(BuildPage::LifeformBuildings, building->Technology);
        Panels().GoTo(Game_HomePlanet_Overview_Lifeforms_ResourceConstruction);
    }
}

}  // namespace zorna

#include "moc_Techtree.cpp"
