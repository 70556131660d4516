#pragma once

#include "planet/models/TechnologyModel.h"
#include "ui/kit/components/Component.h"
#include "ui/kit/components/FilledItems.h"

namespace zorna {

enum class BuildButtonState : std::uint8_t;

class BuildButtonStateManager;
class BoundedScrollRect;
class BuildListController;
class ConstructionItem;
class ConstructionManager;
class ConstructionUnlockItem;
class HorizontalScrollerGuidance;
class IPanelControl;
class MaxAmountInput;
class ModalFactory;
class PlanetModel;
class ResourcesModel;
class ToolTipController;
class TotalBuildTimeDisplay;
struct PanelList;

/// What can be built on the page, what is being built, and everything that the player needs for the next order.
class BuildMenuFooter : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(BuildMenuFooterBase)
    Q_PROPERTY(zorna::BuildButtonStateManager* buildButton MEMBER m_buildButtonStateManager)
    Q_PROPERTY(zorna::MaxAmountInput* amountInput MEMBER m_amountInput)
    Q_PROPERTY(zorna::TotalBuildTimeDisplay* totalBuildTime MEMBER m_totalBuildTimeDisplay)
    Q_PROPERTY(QQmlComponent* tile MEMBER m_buildMenuConstructionItem)
    Q_PROPERTY(QQuickItem* tiles MEMBER m_tilePlace)
    Q_PROPERTY(zorna::BoundedScrollRect* strip MEMBER m_strip)
    /// Leads to the tile that the introduction asks for when that is out of sight.
    Q_PROPERTY(zorna::HorizontalScrollerGuidance* guidance MEMBER m_guidance)
    /// Shows what is under way in place of its tile among the others.
    Q_PROPERTY(zorna::ConstructionItem* buildSlot MEMBER m_buildSlot)

    // What a locked technology needs first
    Q_PROPERTY(QQmlComponent* unlockItem MEMBER m_constructionUnlockItem)
    Q_PROPERTY(QQuickItem* unlockItems MEMBER m_constructionUnlockItemEntryHolder)
    /// The chosen technology.
    Q_PROPERTY(double technologyId READ TechnologyId NOTIFY TechnologyChanged)
    Q_PROPERTY(bool isLocked MEMBER m_isLocked NOTIFY RequirementsChanged)

    // How full a storage or the missile silo is
    Q_PROPERTY(bool hasStorage MEMBER m_hasStorage NOTIFY StorageChanged)
    Q_PROPERTY(bool isSilo READ IsSilo NOTIFY StorageChanged)
    /// Whether the player can change how full it is: a silo is emptied here, storages are filled up by the merchant.
    Q_PROPERTY(bool canChangeStock READ CanChangeStock NOTIFY StorageChanged)
    Q_PROPERTY(QString stored MEMBER m_stored NOTIFY StorageChanged)
    Q_PROPERTY(QString capacity MEMBER m_capacity NOTIFY StorageChanged)
    /// How full it is, from 0 to 1.
    Q_PROPERTY(double fill MEMBER m_fill NOTIFY StorageChanged)
    Q_PROPERTY(bool isFull MEMBER m_isFull NOTIFY StorageChanged)

public:
    /// The records of the page on the current planet, in the order of the tiles.
    const PlanetTechnologies& Technologies() const { return m_technologies; }
    double TechnologyId() const;
    PlanetTechnologyPtr Find(std::int64_t technologyId) const;
    void RefreshLocalTechnologies();
    void InitConstructionItems();
    void ToggleLoadingScreen(bool isLoading);
    BuildButtonStateManager& BuildButton() const { return *m_buildButtonStateManager; }

    Q_INVOKABLE void OnFillUpResourcesClicked();

signals:
    void TechnologyChanged();
    void RequirementsChanged();
    void StorageChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    void ShowTechnology();
    void ShowButtonState(BuildButtonState state);
    void ShowAmount();
    /// Replaces the amount, also one that the player is typing. He sees the new one before he can order.
    void SetAmount(std::int64_t amount);
    void PopulateStorageResourcesData();
    void ShowStorage(double stored, double capacity, bool isFull);
    void InProgressChanged();
    /// The tile that the introduction asks the player to press.
    const ConstructionItem* MarkedTile() const;
    void ShowWayToMark();
    void GoToMark();
    /// Brings the tile of a technology into sight that was chosen elsewhere. Afterwards the player may scroll away from
    /// it.
    void BringChosenIntoSight();
    void DestroyMissiles();
    bool IsSilo() const;
    bool CanChangeStock() const;

    BuildButtonStateManager* m_buildButtonStateManager = nullptr;
    MaxAmountInput* m_amountInput = nullptr;
    TotalBuildTimeDisplay* m_totalBuildTimeDisplay = nullptr;
    QQmlComponent* m_buildMenuConstructionItem = nullptr;
    QQuickItem* m_tilePlace = nullptr;
    BoundedScrollRect* m_strip = nullptr;
    HorizontalScrollerGuidance* m_guidance = nullptr;
    ConstructionItem* m_buildSlot = nullptr;
    QQmlComponent* m_constructionUnlockItem = nullptr;
    QQuickItem* m_constructionUnlockItemEntryHolder = nullptr;
    FilledItems<ConstructionItem> m_constructionItems;
    FilledItems<ConstructionUnlockItem> m_requirements;

    Service<const ResourcesModel> m_resourcesModel{this};
    Service<const PlanetModel> m_planetModel{this};
    Service<TechnologyModel> m_technologyModel{this};
    Service<const ConstructionManager> m_constructionManager{this};
    Service<BuildListController> m_buildListController{this};
    Service<ModalFactory> m_modalFactory{this};
    Service<ToolTipController> m_toolTipController{this};
    Service<IPanelControl> m_panelControl{this};
    Service<const PanelList> m_screens{this};

    PlanetTechnologies m_technologies;
    /// The technology whose tile was last brought into sight.
    std::int64_t m_broughtTechnology = 0;
    PlanetTechnologyPtr m_planetTechnology;
    QString m_stored;
    QString m_capacity;
    double m_fill = 0;
    bool m_isFull = false;
    bool m_hasStorage = false;
    bool m_isLocked = false;
    Lifetime m_lifetime;
};

}  // namespace zorna
