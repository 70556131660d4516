#pragma once

#include <QVariantList>

#include "ui/cells/numbers/PlanetTechnologyItemType.h"
#include "ui/kit/components/FilledItems.h"

namespace zorna {

enum class ResourceType;
enum class ShipTypes;

class FleetController;
class FlowLayoutGroup;
class LocalizedTextField;
class ResourcesModel;
class SendFleetViewModel;
class TechnologyModel;
class ToolTipController;

/// What the fleet takes along, and in which order it loads what it wins. Transports change their cargo ships here, too.
class CargoBay : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(CargoBayBase)
    Q_PROPERTY(bool open MEMBER m_isOpen NOTIFY OpenChanged)
    Q_PROPERTY(zorna::LocalizedTextField* title MEMBER m_title)
    Q_PROPERTY(zorna::Pressable* loadAllButton MEMBER m_loadAllButton)
    Q_PROPERTY(zorna::LocalizedTextField* loadAllText MEMBER m_loadAllButtonText)
    /// How full the cargo bay is, from 0 to 1.
    Q_PROPERTY(double share MEMBER m_share NOTIFY Changed)
    /// A transport or a deployment without any load: the player may have forgotten it.
    Q_PROPERTY(bool isForgotten MEMBER m_isForgotten NOTIFY Changed)
    Q_PROPERTY(QQmlComponent* resource MEMBER m_resource)
    Q_PROPERTY(QQuickItem* resources MEMBER m_resourcePlace)
    Q_PROPERTY(QQmlComponent* cargoShip MEMBER m_cargoShip)
    Q_PROPERTY(QQuickItem* cargoShips MEMBER m_cargoShipPlace)
    Q_PROPERTY(bool hasCargoShips MEMBER m_hasCargoShips NOTIFY Changed)
    Q_PROPERTY(zorna::FlowLayoutGroup* priorities MEMBER m_priorities)
    /// The sprites of the resources in the order in which they are loaded; none without the Admiral.
    Q_PROPERTY(QVariantList loot MEMBER m_loot NOTIFY Changed)

public:
    void OnLoadAllCargoClicked();
    /// Asks the server what the fleet can do with other cargo ships.
    void CheckTarget();
    ReactiveProperty<bool> IsChecking;

signals:
    void OpenChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void ShowLoad();
    void ShowResources();
    void ShowCargoShips();
    void ShowLootPriority();
    void ExplainLootPriority();
    void KeepSpeed();
    void OnCargoShipChanged(PlanetTechnologyItemType& cell, std::int64_t amount);
    bool IsLastShip(ShipTypes type, std::int64_t amount) const;

    LocalizedTextField* m_title = nullptr;
    Pressable* m_loadAllButton = nullptr;
    LocalizedTextField* m_loadAllButtonText = nullptr;
    QQmlComponent* m_resource = nullptr;
    QQuickItem* m_resourcePlace = nullptr;
    QQmlComponent* m_cargoShip = nullptr;
    QQuickItem* m_cargoShipPlace = nullptr;
    FlowLayoutGroup* m_priorities = nullptr;
    Service<const TechnologyModel> m_technologyModel{this};
    Service<const ResourcesModel> m_resourcesModel{this};
    Service<SendFleetViewModel> m_fleet{this};
    Service<FleetController> m_fleetController{this};
    Service<ToolTipController> m_toolTipController{this};
    FilledItems<PlanetTechnologyItemType> m_resources;
    FilledItems<PlanetTechnologyItemType> m_cargoShips;
    std::vector<ResourceType> m_lootOrder;
    QVariantList m_loot;
    double m_share = 0;
    bool m_isOpen = false;
    bool m_isForgotten = false;
    bool m_hasCargoShips = false;
    Subscription m_check;
    Lifetime m_lifetime;
};

}  // namespace zorna
