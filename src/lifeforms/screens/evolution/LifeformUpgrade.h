#pragma once

#include <optional>

#include "planet/controllers/TechnologyUpdater.h"
#include "planet/models/TechnologyModel.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class BuildButtonStateManager;
class IPanelControl;
class PlanetController;
class PlanetModel;
class TotalBuildTimeDisplay;

/// The technology of a slot and its next level. What that takes and the buttons follow `TechnologyModel`, as on all
/// screens of construction.
class LifeformUpgrade : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(LifeformUpgradeBase)
    Q_PROPERTY(zorna::BuildButtonStateManager* buildButton MEMBER m_buildButton)
    Q_PROPERTY(zorna::TotalBuildTimeDisplay* totalBuildTime MEMBER m_totalBuildTime)
    Q_PROPERTY(double technologyId READ TechnologyId NOTIFY Changed)
    Q_PROPERTY(QString name MEMBER m_name NOTIFY Changed)
    Q_PROPERTY(QString description MEMBER m_description NOTIFY Changed)
    Q_PROPERTY(int level MEMBER m_level NOTIFY Changed)
    /// The details that are shown are from before the last order, or not known yet.
    Q_PROPERTY(bool loading MEMBER m_isLoading NOTIFY Changed)

public:
    void Show(const StaticTechnologyPtr& technology);
    Q_INVOKABLE void OpenBook();

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    double TechnologyId() const;
    void ShowRecord();
    void Renew();
    void Fetch();
    void ShowLoading();

    Service<PlanetController> m_planets{this};
    Service<const PlanetModel> m_planet{this};
    Service<TechnologyModel> m_technologies{this};
    Service<IPanelControl> m_panels{this};
    BuildButtonStateManager* m_buildButton = nullptr;
    TotalBuildTimeDisplay* m_totalBuildTime = nullptr;
    std::optional<TechnologyUpdater> m_updater;
    StaticTechnologyPtr m_technology;
    QString m_name;
    QString m_description;
    int m_level = 0;
    bool m_isLoading = false;
    /// A record whose price is out of date, as its next level has been ordered since.
    PlanetTechnologyPtr m_outdated;
};

}  // namespace zorna
