#pragma once

#include "core/streams/Subject.h"
#include "planet/models/TechnologyModel.h"
#include "ui/cells/numbers/PlanetTechnologyItemType.h"
#include "ui/kit/components/FilledItems.h"

namespace zorna {

class FleetPresets;
class FleetPresetsModel;
class Pressable;
class SendFleetViewModel;
class SettingsModel;
struct FleetTemplate;

/// The ships on the planet that can be sent, and how many of each are to fly: a line or a tile each. Whatever is
/// refreshed, a number that is being typed stays.
class Ships : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(ShipsBase)
    Q_PROPERTY(QQmlComponent* line MEMBER m_line)
    Q_PROPERTY(QQuickItem* lines MEMBER m_linePlace)
    Q_PROPERTY(QQmlComponent* tile MEMBER m_tile)
    Q_PROPERTY(QQuickItem* tiles MEMBER m_tilePlace)
    Q_PROPERTY(zorna::FleetPresets* presets MEMBER m_presetChoice)
    /// Chooses all ships, or none when all are chosen already.
    Q_PROPERTY(zorna::Pressable* toggle MEMBER m_toggle)
    Q_PROPERTY(bool inGrid READ IsGridView NOTIFY Changed)
    Q_PROPERTY(bool allChosen READ AreAllAmountsMaxedOut NOTIFY Changed)

public:
    /// Whether the planet has any ship that could be sent, chosen or not.
    bool HasShips() const { return !m_ships.empty(); }
    bool AreAllAmountsMaxedOut() const;
    /// Tells each time after the planet's ships have been shown.
    Observable<Unit> OnShipsShown() const { return m_shown; }

signals:
    void Changed();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    bool IsGridView() const;
    void ToggleAmountOnMission();
    void UpdateShips();
    void FillItem(PlanetTechnologyItemType& item, const PlanetTechnology& ship);
    void ForgetShipsThatAreGone();
    void ShowAmounts();
    void UpdateShipsOnMission(const FleetTemplate& preset);

    FleetPresets* m_presetChoice = nullptr;
    Pressable* m_toggle = nullptr;
    QQmlComponent* m_line = nullptr;
    QQuickItem* m_linePlace = nullptr;
    QQmlComponent* m_tile = nullptr;
    QQuickItem* m_tilePlace = nullptr;
    Service<const SettingsModel> m_settings{this};
    Service<const TechnologyModel> m_technologies{this};
    Service<FleetPresetsModel> m_presets{this};
    Service<SendFleetViewModel> m_fleet{this};
    PlanetTechnologies m_ships;
    FilledItems<PlanetTechnologyItemType> m_lines;
    FilledItems<PlanetTechnologyItemType> m_tiles;
    Subject<Unit> m_shown;
    Lifetime m_lifetime;
};

}  // namespace zorna
