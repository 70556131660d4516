#pragma once

#include <QVariant>

#include "core/results/Error.h"
#include "galaxy/records/GalaxyView.h"
#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class Drawer;
class FleetModel;
class GalaxyModel;
class GalaxyViewModel;
class LoadedList;
class ModalFactory;
class NumberSelector;
class PlanetModel;
class PlayerController;
class PlayerModel;
class SettingsModel;
class SlotFaces;
class SlotOptions;
class StaticSettingsModel;
class SystemBrowser;
class ViewBlocker;

/// The galaxy, one solar system at a time: a row for each position, and in the dock the way to others.
class GalaxyPanel : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LoadedList* list MEMBER m_list)
    Q_PROPERTY(zorna::NumberSelector* galaxy MEMBER m_galaxySelector)
    Q_PROPERTY(zorna::NumberSelector* system MEMBER m_systemSelector)
    Q_PROPERTY(zorna::Drawer* sheet MEMBER m_sheet)
    Q_PROPERTY(zorna::SlotOptions* options MEMBER m_options)
    Q_PROPERTY(zorna::ViewBlocker* blocker MEMBER m_blocker)
    /// `SlotFace` each.
    Q_PROPERTY(QVariantList slots MEMBER m_slots NOTIFY Changed)
    /// The first row to which the introduction leads; -1 for none.
    Q_PROPERTY(int askedRow MEMBER m_askedRow NOTIFY Changed)
    /// The rows still belong to the system before.
    Q_PROPERTY(bool moving READ IsMoving NOTIFY Changed)
    /// The row of the open position; -1 for none.
    Q_PROPERTY(int openRow READ OpenRow NOTIFY Changed)

public:
    void UpdateHeader(BaseHeader& header) override;

    /// Opens what a row is about; `part` is one of `SlotPart`, or -1 for what lies there.
    Q_INVOKABLE void Choose(int row, int part);
    /// Brings the open row into sight when the sheet covers it.
    Q_INVOKABLE void UncoverOpenRow();
    Q_INVOKABLE void GoHome();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    bool IsMoving() const;
    int OpenRow() const;
    /// Scrolls to the place that the player has looked for, once, when its system is there.
    void UncoverFound();
    void ShowSystem();
    void ShowPlace(const Coordinate& place);
    void ShowFailure(const General::Error& error);
    void ShowVacation(bool isOnVacation);

    Service<SystemBrowser> m_browser{this};
    Service<const GalaxyModel> m_model{this};
    Service<GalaxyViewModel> m_view{this};
    Service<const SlotFaces> m_faces{this};
    Service<const SettingsModel> m_settings{this};
    Service<const StaticSettingsModel> m_rules{this};
    Service<const PlayerModel> m_player{this};
    Service<const PlanetModel> m_planet{this};
    Service<const FleetModel> m_fleets{this};
    Service<PlayerController> m_players{this};
    Service<ModalFactory> m_modals{this};
    LoadedList* m_list = nullptr;
    NumberSelector* m_galaxySelector = nullptr;
    NumberSelector* m_systemSelector = nullptr;
    Drawer* m_sheet = nullptr;
    SlotOptions* m_options = nullptr;
    ViewBlocker* m_blocker = nullptr;
    QVariantList m_slots;
    int m_askedRow = -1;
    std::vector<std::int64_t> m_positions;
    std::optional<Coordinate> m_uncovered;
    /// The player has gone from the page of deep space to its presets or to the officer for them. When he comes back he
    /// finds it open, unless he follows a link to another place or has changed to another planet.
    bool m_isAside = false;
    Lifetime m_lifetime;
};

}  // namespace zorna
