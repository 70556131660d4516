#pragma once

#include "planet/models/TechnologyModel.h"
#include "planet/records/BuildListEntry.h"
#include "ui/cells/numbers/BuildFace.h"
#include "ui/cells/numbers/TechnologyFace.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class PlanetController;
class PlanetModel;
class Pressable;

/// One technology of the current planet: how far it is, what is being done to it, and whether it is chosen. Given the
/// technology's id, the tile keeps itself up to date.
class ConstructionItem : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(ConstructionItemBase)
    Q_PROPERTY(double technologyId READ Id NOTIFY Changed)
    /// Chooses the technology.
    Q_PROPERTY(zorna::Pressable* button MEMBER m_button)
    Q_PROPERTY(zorna::TechnologyFace technology READ Face NOTIFY Changed)
    Q_PROPERTY(bool isChosen MEMBER m_isChosen NOTIFY Changed)
    /// The introduction asks the player to press the tile.
    Q_PROPERTY(bool isMarked MEMBER m_isMarked NOTIFY MarkChanged)
    /// What is being done to the technology.
    Q_PROPERTY(zorna::BuildFace build READ Build NOTIFY Ticked)
    /// The number of the other shipyard while it builds the same; else 0.
    Q_PROPERTY(int otherShipyard MEMBER m_otherShipyard NOTIFY Changed)
    /// The server is being asked for the technologies or the queues of the planet.
    Q_PROPERTY(bool isRefreshing MEMBER m_isRefreshing NOTIFY RefreshingChanged)

public:
    /// Shows another technology from now on; 0 is none.
    void Initialize(std::int64_t technologyId);
    std::int64_t TechnologyId() const { return m_technologyId; }
    const PlanetTechnologyPtr& PlanetTechnology() const { return m_technology; }
    bool IsMarked() const { return m_isMarked; }
    /// Chooses the technology on its page.
    void OnItemClicked();

signals:
    void Ticked();
    void MarkChanged();
    void RefreshingChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    double Id() const { return static_cast<double>(m_technologyId); }
    TechnologyFace Face() const { return m_face; }
    BuildFace Build() const { return m_build; }
    void UpdateView();
    void ShowRefreshing(bool isRefreshing);
    void ShowRunning(const std::optional<BuildListEntry>& entry);
    std::optional<BuildListEntry> Running() const;
    int OtherShipyard() const;
    void RefreshProgress();
    void RefreshUnits();

    Pressable* m_button = nullptr;
    Service<PlanetController> m_planetController{this};
    Service<TechnologyModel> m_technologyModel{this};
    Service<const PlanetModel> m_planetModel{this};
    std::int64_t m_technologyId = 0;
    PlanetTechnologyPtr m_technology;
    std::optional<BuildListEntry> m_running;
    Subscription m_seconds;
    Subscription m_nextUnit;
    Lifetime m_lifetime;
    TechnologyFace m_face;
    BuildFace m_build;
    int m_otherShipyard = 0;
    bool m_isChosen = false;
    bool m_isFollowing = false;
    bool m_isMarked = false;
    bool m_isRefreshing = false;
};

}  // namespace zorna
