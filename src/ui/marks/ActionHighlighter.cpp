#include "ui/marks/ActionHighlighter.h"

#include <algorithm>
#include <utility>

#include "api/staticdata/records/Technology.h"
#include "core/enums/BuildLists.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/Players.h"
#include "core/enums/Resources.h"
#include "core/enums/Technologies.h"
#include "core/enums/panels/AlliancePanels.h"
#include "core/enums/panels/LifeformsPanels.h"
#include "core/enums/panels/MerchantsPanels.h"
#include "core/enums/panels/PlanetPanels.h"
#include "core/enums/panels/PlayerPanels.h"
#include "core/enums/panels/SocialPanels.h"
#include "core/enums/panels/TechnologiesPanels.h"
#include "core/streams/Combine.h"
#include "introduction/models/HighlighterModel.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {
namespace {

using Action = ImmersivePlayerIntroduction::ActionType;

/// What an action is about, by its type.
enum class Target { None, Technology, Fleet, Slot, Resource };

Target TargetOf(Action type) {
    using enum Action;
    switch (type) {
        case BuildTechnology:
        case DemolishTechnology:
        case VisitTechTree:
        case ModifyResourceSettings:
            return Target::Technology;
        case SendFleet:
        case MissionResult:
            return Target::Fleet;
        case FillLifeformTechSlot:
        case UnlockLifeformResearchSlot:
            return Target::Slot;
        case ReachResourceAmount:
            return Target::Resource;
        default:
            return Target::None;
    }
}

}  // namespace

PanelEnum ActionHighlighter::ScreenOf(const ImiAction& action) {
    using enum Action;
    switch (action.Type) {
        case BuildTechnology:
        case DemolishTechnology:
        case ModifyResourceSettings: {
            const auto& technology = action.TechnologyDetails;
            return technology != nullptr && !technology->BuildPages.empty()
                       ? GetPanelEnum(technology->BuildPages.front())
                       : PanelEnum::Unknown;
        }
        case VisitTechTree:
            return Game_HomePlanet_Technology_Overview;
        case RecallFleet:
            return PanelEnum::Game_HomePlanet_Overview_SendFleet;
        // The player chooses a target for these in the galaxy.
        case SendFleet:
        case MissionResult:
            return PanelEnum::Game_GalaxyOverview_Overview;
        case RenameSpaceObject:
            return PanelEnum::Game_HomePlanet_Overview_HomeWorld;
        case SendBuddyRequest:
            return Game_Buddies;
        case JoinAlliance:
            return Game_Alliance;
        case CallResourceTrader:
            return Game_HomePlanet_Overview_Merchant;
        case SelectCharacterClass:
            return Game_HomePlanet_Overview_Class_Selection;
        case SelectLifeform:
            return Game_HomePlanet_Overview_Lifeforms;
        case ArtifactPurchase:
        case FillLifeformTechSlot:
        case UnlockLifeformResearchSlot:
            return Game_HomePlanet_Overview_Lifeforms_Techtree;
        default:
            return PanelEnum::Unknown;
    }
}

std::vector<PanelEnum> ActionHighlighter::WayTo(const ImiAction& action) {
    using enum PanelEnum;
    const PanelEnum screen = ScreenOf(action);
    // If nobody lives on the planet, the player first has to choose a lifeform.
    const bool needsLifeform = screen == Game_HomePlanet_Overview_Lifeforms_ResourceConstruction ||
                               screen == Game_HomePlanet_Overview_Lifeforms_Techtree;
    return needsLifeform ? std::vector{Game_HomePlanet_Overview_Lifeforms, screen} : std::vector{screen};
}

void ActionHighlighter::OnCreated() {
    connect(this, &ActionHighlighter::Changed, this, &ActionHighlighter::CheckCallToAction);
    if (const auto* control = qobject_cast<Pressable*>(parentItem()); control != nullptr && m_goesWhenPressed) {
        control->OnClickAsObservable()
            .Subscribe([this](Unit) {
                if (const auto* model = HighlighterModel::FindCurrent()) {
                    m_pressed = model->TrackedAction.Value();
                    CheckCallToAction();
                }
            })
            .AddTo(m_lifetime);
    }
}

void ActionHighlighter::OnEnabled() {
    if (const auto* model = HighlighterModel::FindCurrent()) {
        WhenAny(model->IsHighlightActive(), model->IsPlanetSwitchNeeded())
            .Subscribe([this](Unit) {
                m_pressed.reset();
                CheckCallToAction();
            })
            .WhileEnabled(this);
        WhenAny(model->TrackedAction, InSight()).Subscribe([this](Unit) { CheckCallToAction(); }).WhileEnabled(this);
    }
}

void ActionHighlighter::CheckCallToAction() {
    const auto* model = HighlighterModel::FindCurrent();
    if (!IsEnabledInHierarchy() || parentItem() == nullptr || model == nullptr) {
        return;
    }
    const auto& action = model->TrackedAction.Value();
    const bool isAsked = action != nullptr && action != m_pressed && !model->IsPlanetSwitchNeeded().Value();
    const bool marks = m_isActive && model->IsGuided() && isAsked && IsMeant(*action);
    Mark(marks);
    const QString asked = marks ? QString::fromStdString(action->Name) : QString();
    const bool leadsElsewhere = model->IsGuided() && !marks && AreOthersInSight();
    if (m_marks != marks || m_asked != asked) {
        m_marks = marks;
        m_asked = asked;
        emit Marked();
    }
    if (std::exchange(m_leadsElsewhere, leadsElsewhere) != leadsElsewhere) {
        emit LedElsewhere();
    }
}

bool ActionHighlighter::IsMeant(const ImiAction& action) const {
    return m_screens.isEmpty() ? HasCorrectActionType(action) && ShouldHighlight(action)
                               : m_screens.contains(ToText(ToEnumMemberString(ScreenOf(action))));
}

bool ActionHighlighter::HasCorrectActionType(const ImiAction& action) const {
    if (!m_actions.isEmpty()) {
        return std::ranges::any_of(
            m_actions, [&](const QString& type) { return ToEnum(type.toStdString(), Action::Unknown) == action.Type; });
    }
    switch (TargetOf(action.Type)) {
        case Target::Technology:
            return m_technology != 0;
        case Target::Fleet:
            return m_isForFlights || m_ship != 0 || m_mission != 0;
        case Target::Slot:
            return m_slot != 0;
        case Target::Resource:
            return !m_resource.isEmpty();
        default:
            return false;
    }
}

bool ActionHighlighter::ShouldHighlight(const ImiAction& action) const {
    switch (TargetOf(action.Type)) {
        case Target::Technology:
            return (action.Level == 0 || m_level <= static_cast<double>(action.Level)) &&
                   (action.TechnologyDetails == nullptr || FitsTechnology(*action.TechnologyDetails));
        case Target::Fleet:
            return FitsFleet(action);
        case Target::Slot:
            return m_slot == 0 || action.Slot == static_cast<std::int64_t>(m_slot);
        case Target::Resource: {
            const auto resource = ToEnum(m_resource.toStdString(), ResourceType::Unknown);
            return m_resource.isEmpty() || std::ranges::count(action.Resources, resource, &Cost::Resource) > 0;
        }
        default:
            return FitsMission(action);
    }
}

bool ActionHighlighter::FitsTechnology(const Static::Technology& technology) const {
    return (m_technology == 0 || technology.Id == static_cast<std::int64_t>(m_technology)) &&
           (m_technologies.isEmpty() ||
               technology.BuildTypes() == ToEnum(m_technologies.toStdString(), BuildTypes::Unknown));
}

/// Whether the mission is the one that the action asks for. If it names none, any will do.
bool ActionHighlighter::FitsMission(const ImiAction& action) const {
    const auto asked = static_cast<int>(action.MissionType());
    const auto fits = [asked](int mission) { return asked == 0 || mission == 0 || mission == asked; };
    return fits(m_mission) && (m_missionAtHand == 0 || !fits(m_missionAtHand));
}

bool ActionHighlighter::FitsFleet(const ImiAction& action) const {
    if (!FitsMission(action) || (m_isCargo && !action.IsCargoRequired.value_or(false))) {
        return false;
    }
    return m_ship == 0 || std::ranges::any_of(action.RequiredTechnologies, [this](const RequiredTechnology& ship) {
        return ship.TechnologyDetails != nullptr && ship.TechnologyDetails->Id == static_cast<std::int64_t>(m_ship);
    });
}

}  // namespace zorna

#include "moc_ActionHighlighter.cpp"
