#pragma once

#include <QVariant>

#include "core/enums/Technologies.h"
#include "planet/models/TechnologyModel.h"
#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class BoundedScrollRect;
class GridView;
class PlanetController;
class PlanetModel;
class ResourcesModel;
class StaticData;
class StaticSettingsModel;
class TutorialController;
struct BookTable;
struct TechnologyBonus;

/// A technology that another one needs first.
class BookRequirement {
    Q_GADGET
    Q_PROPERTY(QString sprite MEMBER Sprite CONSTANT)
    Q_PROPERTY(QString name MEMBER Name CONSTANT)
    Q_PROPERTY(int level MEMBER Level CONSTANT)
    Q_PROPERTY(int targetLevel MEMBER TargetLevel CONSTANT)

public:
    StaticTechnologyPtr Technology;
    QString Sprite;
    QString Name;
    int Level = 0;
    int TargetLevel = 0;
    bool operator==(const BookRequirement&) const = default;
};

/// A page of the technology book: what a technology does, what it needs and what needs it.
class TechnologyBookDetail : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString sprite READ Sprite NOTIFY TechnologyChanged)
    Q_PROPERTY(double technologyId READ TechnologyId NOTIFY TechnologyChanged)
    Q_PROPERTY(QString technologyName READ TechnologyName NOTIFY TechnologyChanged)
    Q_PROPERTY(QString description READ Description NOTIFY TechnologyChanged)
    /// A unit, such as a ship, has values in place of levels.
    Q_PROPERTY(bool isUnit READ IsUnit NOTIFY TechnologyChanged)
    /// The server tells the levels or values of the technology.
    Q_PROPERTY(bool hasFigures READ HasFigures NOTIFY TechnologyChanged)
    /// There is a screen on which the technology is built.
    Q_PROPERTY(bool hasPage READ HasPage NOTIFY TechnologyChanged)
    /// The technology can be built on the current planet or moon.
    Q_PROPERTY(bool isBuiltHere READ IsBuiltHere NOTIFY PlanetChanged)
    /// `BookRequirement` each.
    Q_PROPERTY(QVariantList requirements MEMBER m_requirements NOTIFY RequirementsChanged)
    /// `UnitFace` each.
    Q_PROPERTY(QVariantList applications MEMBER m_applicationTiles NOTIFY TechnologyChanged)
    Q_PROPERTY(Tab tab MEMBER m_tab NOTIFY TabChanged)

    // The levels or values of the technology
    Q_PROPERTY(zorna::GridView* dataTable MEMBER m_dataTable)
    Q_PROPERTY(Figures figures MEMBER m_figures NOTIFY FiguresChanged)
    Q_PROPERTY(QString problem MEMBER m_problem NOTIFY FiguresChanged)
    Q_PROPERTY(QString rapidFire MEMBER m_rapidFire NOTIFY FiguresChanged)

    Q_PROPERTY(zorna::BoundedScrollRect* scroll MEMBER m_scroll)
    /// The picture of the planet that stands behind.
    Q_PROPERTY(QString planetLook MEMBER m_planetLook NOTIFY PlanetChanged)

public:
    enum Tab { Info, Requirements, Applications };
    Q_ENUM(Tab)
    enum Figures { Loading, Filled, None, Failed };
    Q_ENUM(Figures)

    void UpdateHeader(BaseHeader& header) override;

    Q_INVOKABLE void OpenTab(Tab tab);
    Q_INVOKABLE void OnRequirementClicked(int requirement);
    Q_INVOKABLE void OnApplicationClicked(int application);
    /// Opens the screen on which the technology is built.
    Q_INVOKABLE void GoToPage();
    Q_INVOKABLE void Load();

signals:
    void TechnologyChanged();
    void RequirementsChanged();
    void TabChanged();
    void FiguresChanged();
    void PlanetChanged();

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    QString Sprite() const;
    double TechnologyId() const;
    QString TechnologyName() const;
    QString Description() const;
    bool IsUnit() const;
    bool HasPage() const;
    bool IsBuiltHere() const;
    /// The first tab that has something to show.
    Tab FirstTab() const;
    bool HasFigures() const;
    void ShowTechnology(const StaticTechnologyPtr& technology);
    void ShowRequirements();
    void ShowLevels();
    void ShowBonus(const TechnologyBonus& bonus);
    void Fill(const BookTable& table);
    void ShowFigures(Figures figures, const std::string& problem = {});

    Service<PlanetController> m_planetController{this};
    Service<const PlanetModel> m_planetModel{this};
    Service<TechnologyModel> m_technologyModel{this};
    Service<const ResourcesModel> m_resourcesModel{this};
    Service<const StaticData> m_staticData{this};
    Service<const StaticSettingsModel> m_staticSettingsModel{this};
    Service<const PanelList> m_screens{this};
    Service<TutorialController> m_tutorial{this};
    GridView* m_dataTable = nullptr;
    BoundedScrollRect* m_scroll = nullptr;
    /// The technology of the page; none while the page is out of sight.
    StaticTechnologyPtr m_technology;
    std::vector<StaticTechnologyPtr> m_applicationTechnologies;
    QVariantList m_requirements;
    QVariantList m_applicationTiles;
    /// The planet for which the shown figures are true.
    std::int64_t m_planetId = 0;
    /// The request for the figures, which ends when another technology is shown.
    Subscription m_request;
    QString m_problem;
    QString m_rapidFire;
    QString m_planetLook;
    Tab m_tab = Info;
    Figures m_figures = Loading;
};

}  // namespace zorna
