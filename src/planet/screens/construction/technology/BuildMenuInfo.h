#pragma once

#include <QVariant>

#include "planet/models/TechnologyModel.h"
#include "planet/records/BuildOptions.h"
#include "ui/kit/components/Component.h"
#include "ui/kit/texts/LocalizedTextField.h"
#include "ui/prices/PriceFace.h"

namespace zorna {

class ConstructionManager;
class ResourcesModel;
class ToolTipController;
class UnitStatsDisplay;
struct BuildOption;
struct Cost;

/// What the next level or unit of the chosen technology takes, and when the planet has it.
class BuildMenuInfo : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(BuildMenuInfoBase)
    Q_PROPERTY(zorna::LocalizedTextField* requiredForLevel MEMBER m_requiredForLevel)
    Q_CLASSINFO("Optional", "unitDetails")
    Q_PROPERTY(zorna::UnitStatsDisplay* unitDetails MEMBER m_unitDetails)
    /// The details belong to the chosen technology. Otherwise they only keep the place until the right ones are there.
    Q_PROPERTY(bool isKnown MEMBER m_hasOption NOTIFY TechnologyChanged)
    /// The costs, `PriceFace` each. The last one may be the energy that the next step uses, or that all of them make
    /// then.
    Q_PROPERTY(QVariantList costs MEMBER m_costItems NOTIFY CostsChanged)
    /// How long until the planet has what is missing; empty when nothing is.
    Q_PROPERTY(QString waitTime MEMBER m_waitTime NOTIFY CostsChanged)
    /// The planet can never pay this as it is; `waitTime` says so in a sentence.
    Q_PROPERTY(bool isOutOfReach MEMBER m_isOutOfReach NOTIFY CostsChanged)
    /// How long the next step takes.
    Q_PROPERTY(QString duration MEMBER m_duration NOTIFY TechnologyChanged)
    Q_PROPERTY(bool isEndless MEMBER m_isEndless NOTIFY TechnologyChanged)
    /// The levels of all laboratories that work on the research together.
    Q_PROPERTY(int researchNetwork MEMBER m_researchNetwork NOTIFY TechnologyChanged)

public:
    bool HasBuildInformation() const { return m_hasOption; }
    /// Tells the player in a sentence that the planet can never pay this, for looks without room for one.
    Q_INVOKABLE void TellOutOfReach();

signals:
    void TechnologyChanged();
    void CostsChanged();

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void Show(const PlanetTechnologyPtr& technology);
    void ShowCosts();
    void FindEnergy();
    void ShowDuration(const BuildOption& option);
    const BuildOption* Option() const;

    LocalizedTextField* m_requiredForLevel = nullptr;
    UnitStatsDisplay* m_unitDetails = nullptr;
    Service<const ConstructionManager> m_constructionManager{this};
    Service<const TechnologyModel> m_technologyModel{this};
    Service<const ResourcesModel> m_resourceModel{this};
    Service<ToolTipController> m_toasts{this};
    PlanetTechnologyPtr m_planetTechnology;
    /// The costs that `m_costItems` was made of; nothing while it belongs to another technology.
    std::optional<std::vector<Cost>> m_costs;
    QVariantList m_costItems;
    QString m_waitTime;
    QString m_duration;
    /// How much energy the next level uses or makes each hour.
    std::optional<PriceFace> m_energy;
    int m_researchNetwork = 0;
    bool m_isOutOfReach = false;
    bool m_isEndless = false;
    bool m_hasOption = false;
};

}  // namespace zorna
