#pragma once

#include "planet/models/TechnologyModel.h"
#include "ui/kit/components/Component.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

class IPanelControl;
class PlanetModel;
class Pressable;
class StaticSettingsModel;
class TearDownButtonStateManager;
class ToolTipController;
class WorkloadDisplay;

/// The chosen technology: what it is, how far it is, and what else can be done with it.
class BuildMenuHeader : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(BuildMenuHeaderBase)
    Q_PROPERTY(QString sprite MEMBER m_sprite NOTIFY TechnologyChanged)
    Q_PROPERTY(QString technologyName MEMBER m_technologyName NOTIFY TechnologyChanged)
    Q_PROPERTY(QString description MEMBER m_technologyDescription NOTIFY TechnologyChanged)
    Q_PROPERTY(bool isLocked MEMBER m_isLocked NOTIFY TechnologyChanged)
    Q_PROPERTY(zorna::LocalizedTextField* levelText MEMBER m_levelText)
    Q_PROPERTY(zorna::WorkloadDisplay* workloadDisplay MEMBER m_workloadDisplay)
    Q_PROPERTY(zorna::TearDownButtonStateManager* tearDown MEMBER m_tearDownButtonStateManager)

    // Switches between the two shipyards of a planet of Mechas
    Q_PROPERTY(zorna::Pressable* shipyardQueueButton MEMBER m_shipyardQueueButton)
    Q_PROPERTY(bool hasShipyards MEMBER m_hasShipyards NOTIFY TechnologyChanged)
    Q_PROPERTY(int shipyard MEMBER m_shipyard NOTIFY ShipyardChanged)

public:
    void ToggleLoadingScreen(bool isLoading);
    Q_INVOKABLE void OnShowTechnologyDetailClicked();
    void OnShipyardQueueButtonClicked();

signals:
    void TechnologyChanged();
    void ShipyardChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    void Show(const PlanetTechnologyPtr& technology);
    bool CanShowShipyardQueueButton() const;

    LocalizedTextField* m_levelText = nullptr;
    WorkloadDisplay* m_workloadDisplay = nullptr;
    Pressable* m_shipyardQueueButton = nullptr;
    TearDownButtonStateManager* m_tearDownButtonStateManager = nullptr;
    Service<const PlanetModel> m_planetModel{this};
    Service<TechnologyModel> m_technologyModel{this};
    Service<const StaticSettingsModel> m_staticSettingsModel{this};
    Service<IPanelControl> m_panelControl{this};
    Service<ToolTipController> m_toolTipController{this};
    PlanetTechnologyPtr m_planetTechnology;
    Lifetime m_lifetime;
    QString m_sprite;
    QString m_technologyName;
    QString m_technologyDescription;
    int m_shipyard = 1;
    bool m_hasShipyards = false;
    bool m_isLocked = false;
};

}  // namespace zorna
