#pragma once

#include <optional>

#include "planet/controllers/TechnologyUpdater.h"
#include "planet/models/TechnologyModel.h"
#include "ui/frame/panels/CurrentPlanetPanel.h"

namespace zorna {

class BuildMenuFooter;
class BuildMenuHeader;
class BuildMenuInfo;
class PlanetController;
class PlanetModel;
class StaticSettingsModel;

/// The screen on which the player builds: supplies, facilities, research, ships, defences and the buildings of a
/// lifeform, a page each.
class ResourceConstructionPanel : public CurrentPlanetPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::BuildMenuHeader* buildMenuHeader MEMBER m_buildMenuHeader)
    Q_PROPERTY(zorna::BuildMenuInfo* buildMenuInfo MEMBER m_buildMenuInfo)
    Q_PROPERTY(zorna::BuildMenuFooter* buildMenuFooter MEMBER m_buildMenuFooter)
    /// The page still shows something else than what the player has asked for.
    Q_PROPERTY(bool isLoading MEMBER m_isLoading NOTIFY LoadingChanged)
    /// This page has nothing for the current planet or moon, or it could not be read.
    Q_PROPERTY(bool isEmpty MEMBER m_isEmpty NOTIFY PageChanged)
    Q_PROPERTY(bool hasFailed MEMBER m_hasFailed NOTIFY PageChanged)
    /// The picture of the planet that stands below.
    Q_PROPERTY(QString planetLook MEMBER m_planetLook NOTIFY PlanetChanged)

public:
    void InitializeSubPanel() override;
    Q_INVOKABLE void FetchCurrentBuildPage();

signals:
    void LoadingChanged();
    void PageChanged();
    void PlanetChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    BuildPage Page() const;
    /// Leads to the choice of a lifeform when the page needs one and nobody lives on the planet.
    bool LeavesForLifeforms() const;
    void Generate();
    void ShowTiles();
    void PopulateTechnologyPanel(const PlanetTechnologyPtr& technology);
    /// Nobody orders the next level by the price of the last one.
    void OutdateWhatIsTaken();
    bool IsOutdated() const;
    void ExecuteTechnologyUpdater();
    void OnPlanetSwitch(bool isSwitching);
    void OnNextTechnologyUpdatePoll();
    void ToggleLoadingScreen(bool isLoading);
    void ShowPlanet();
    bool AreTechnologiesValid() const;

    BuildMenuHeader* m_buildMenuHeader = nullptr;
    BuildMenuInfo* m_buildMenuInfo = nullptr;
    BuildMenuFooter* m_buildMenuFooter = nullptr;
    Service<PlanetController> m_planetController{this};
    Service<const PlanetModel> m_planetModel{this};
    Service<TechnologyModel> m_technologyModel{this};
    Service<const StaticSettingsModel> m_staticSettingsModel{this};
    std::optional<TechnologyUpdater> m_technologyUpdater;
    Subscription m_pageFetch;
    QString m_planetLook;
    bool m_isLoading = false;
    /// The technology whose details have been asked for since the player chose it.
    std::int64_t m_askedTechnology = 0;
    /// Its price is that of a level that has been ordered since.
    PlanetTechnologyPtr m_outdated;
    bool m_isEmpty = false;
    bool m_hasFailed = false;
};

}  // namespace zorna
