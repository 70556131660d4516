#include "galaxy/screens/system/ActionsPanel.h"

#include <algorithm>

#include "core/enums/EnumFlags.h"
#include "core/enums/Missions.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/streams/Combine.h"
#include "galaxy/controllers/SystemBrowser.h"
#include "galaxy/models/GalaxyModel.h"
#include "galaxy/screens/actions/GalaxyMissions.h"
#include "galaxy/screens/actions/RelocationHelper.h"
#include "galaxy/screens/slot/SlotOptions.h"
#include "introduction/models/HighlighterModel.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/TechnologyModel.h"
#include "player/models/PlayerModel.h"
#include "ui/kit/buttons/BusyUntil.h"

namespace zorna {
namespace {

struct Filter {
    GalaxyModel::HideOptions Option;
    const char* Text;
};
constexpr Filter kFilters[] = {
    {GalaxyModel::HideOptions::Unoccupied, "Galaxy.Filter.Free"},
    {GalaxyModel::HideOptions::Inactive, "Galaxy.Filter.Inactive"},
    {GalaxyModel::HideOptions::Active, "Galaxy.Filter.Active"},
    {GalaxyModel::HideOptions::Vacation, "Galaxy.Filter.Vacation"},
};

}  // namespace

void ActionsPanel::OnEnabled() {
    WhenAny(m_model->VisibilityOption, m_browser->Place(), m_browser->Shown(), m_planet->CurrentSpaceObject(),
        m_player->Player(), m_technologies->Technologies())
        .Subscribe([this](Unit) { Show(); })
        .WhileEnabled(this);
    if (const auto* marks = HighlighterModel::FindCurrent()) {
        marks->TrackedAction.Subscribe([this](const auto&) { Show(); }).WhileEnabled(this);
    }
}

int ActionsPanel::FiltersOn() const {
    return m_model == nullptr ? 0 : static_cast<int>(std::ranges::count_if(kFilters, [this](const Filter& filter) {
        return m_model->Hides(filter.Option);
    }));
}

bool ActionsPanel::IsLate() const { return m_browser != nullptr && !m_browser->HasArrived(); }

void ActionsPanel::ToggleFilter(int filter) {
    const GalaxyModel::HideOptions option = kFilters[filter].Option;
    m_model->VisibilityOption = SetFlag(m_model->VisibilityOption.Value(), option, !m_model->Hides(option));
}

void ActionsPanel::Show() {
    const auto text = [](std::string_view key) {
        return QString::fromStdString(ILocalizationProvider::Current().LocalizeKey(key));
    };
    m_filters.clear();
    for (const Filter& filter : kFilters) {
        m_filters.append(QVariantMap{{"text", text(filter.Text)}, {"on", m_model->Hides(filter.Option)}});
    }
    m_actions.clear();
    m_runs.clear();
    m_isAsked = false;
    const auto add = [&](MissionTypes mission, const char* sign, const char* key, bool isOff,
                         std::function<Observable<Unit>()> run) {
        const SlotCommand command{sign, text(key).toStdString(), std::move(run), isOff, {mission}};
        m_isAsked = m_isAsked || command.IsAsked();
        m_actions.append(QVariant::fromValue(SlotSign(command)));
        m_runs.push_back(command.Run);
    };
    if (const auto& view = m_browser->Shown().Value()) {
        const Coordinate place{view->Galaxy, view->System};
        add(MissionTypes::Expedition, "expedition", "Galaxy.System.Expedition", !m_missions->CanExplore(),
            [this, place] { return m_missions->Explore(place); });
        if (m_missions->IsLifeformEnabled()) {
            add(MissionTypes::LifeformDiscovery, "lifeform_discovery", "Galaxy.System.Lifeforms",
                m_missions->ObstacleToDiscovering(*view).has_value(),
                [this, system = *view] { return m_missions->DiscoverSystem(system); });
        }
        add(MissionTypes::None, "building.sensorPhalanx", "Galaxy.Phalanx.Short", false,
            [this, place] { return m_missions->ScanSystem(place); });
        add(MissionTypes::Espionage, "espio-icon", "Galaxy.System.Espionage",
            m_missions->ObstacleToSpying(*view).has_value(),
            [this, system = *view] { return m_missions->SpySystem(system); });
    }
    // Searching the whole system helps when the introduction asks to find something. A flight that it asks for has one
    // target.
    const auto* marks = HighlighterModel::FindCurrent();
    m_isAsked =
        m_isAsked && marks->TrackedAction->get()->Type == ImmersivePlayerIntroduction::ActionType::MissionResult;
    const auto relocation = m_relocations->State();
    m_relocation =
        relocation ? QString::fromStdString(ILocalizationProvider::Current().Localize(*relocation)) : QString();
    m_relocationTone = m_relocations->Tone();
    emit Changed();
}

void ActionsPanel::Press(int action) {
    const auto run = m_runs.at(static_cast<std::size_t>(action));
    BusyUntil(*this, run(), [this](Unit) { emit done(); }).WhileEnabled(this);
}

}  // namespace zorna

#include "moc_ActionsPanel.cpp"
