#include "planet/screens/home/widgets/PlanetWidgets.h"

#include "api/staticdata/records/Item.h"
#include "core/enums/panels/ShopPanels.h"
#include "core/formatting/Numbers.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/values/NumberExtensions.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "planet/screens/home/texts/PlanetTexts.h"
#include "planet/screens/home/widgets/TotalPlanetsConfig.h"
#include "player/models/PlayerModel.h"
#include "ui/cells/numbers/ShipsInWords.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/GenericInfoVerticalLayoutModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna::Widgets {
namespace {

constexpr const char* kNothing = "General.NoDataAvailable";

}  // namespace

void PlanetLine::RefreshWidget() {
    m_lifetime.Clear();
    m_planet.CurrentSpaceObject()
        .Subscribe([this](const std::optional<SpaceObject>& planet) {
            Show(planet ? Describe(*planet) : m_texts.LocalizeKey(kNothing));
        })
        .AddTo(m_lifetime);
}

std::string Diameter::Describe(const SpaceObject& planet) const { return PlanetTexts::Diameter(planet); }

std::string Position::Describe(const SpaceObject& planet) const { return PlanetTexts::Place(planet); }

void Position::ActivateWidget() { m_toasts.ShowInfo({NameKey.toStdString()}); }

std::string Temperature::Describe(const SpaceObject& planet) const {
    return m_texts.Localize(PlanetTexts::Temperature(planet));
}

void Ships::RefreshWidget() {
    m_lifetime.Clear();
    m_technologies.Technologies()
        .Subscribe([this](const auto&) {
            Show(ShipsInWords(NumberExtensions::SumOf(
                m_technologies.AsSelectableShip(), [](const PlanetTechnologyPtr& ship) { return ship->Amount; })));
        })
        .AddTo(m_lifetime);
}

void Ships::ActivateWidget() {
    if (auto* modal = m_modals.Create<GenericInfoVerticalLayoutModal>(true, "ShipOverviewModal")) {
        modal->Show();
    }
}

void TotalPlanets::RefreshWidget() {
    m_lifetime.Clear();
    m_player.Player()
        .NotNull()
        .Subscribe([this](const std::optional<Player>& player) {
            const auto planets = static_cast<std::int64_t>(player->SortedPlanets().size());
            const auto settings = TotalPlanetsConfig::Load(m_controller, {Id, SpaceObjectId});
            const bool isTotalOwned = !settings || settings->IsTotalOwned;
            Show(m_texts.LocalizeKey("HomeWorld.PlanetCount",
                isTotalOwned ? TextParameters{std::int64_t(player->CurrentPlanetIndex() + 1), planets}
                             : TextParameters{planets, player->PlanetSlots}));
        })
        .AddTo(m_lifetime);
}

void ActiveItems::RefreshWidget() {
    m_lifetime.Clear();
    m_planet.Buffs()
        .Subscribe([this](const Buffs& buffs) {
            QVariantList images;
            for (const Buff& buff : buffs) {
                if (buff.Item != nullptr) {
                    images.append(QVariant::fromValue(buff.Item->ImageData()));
                }
            }
            Show(buffs.empty() ? m_texts.LocalizeKey("HomeWorld.NoActiveItems") : "");
            Show(std::move(images));
        })
        .AddTo(m_lifetime);
}

void ActiveItems::ActivateWidget() { m_panelControl.GoTo(Game_HomePlanet_Overview_Inventory); }

}  // namespace zorna::Widgets
