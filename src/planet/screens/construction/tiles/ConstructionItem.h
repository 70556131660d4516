#pragma once

#include "planet/models/TechnologyModel.h"
#include "planet/records/BuildListEntry.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class PlanetController;
class PlanetModel;
class Pressable;

/// One technology of the current planet: how far it is, what is being done to it, and whether it is the one that is
/// chosen. Given its id, it keeps itself up to date.
class ConstructionItem : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(ConstructionItemBase)
    /// Chooses the technology.
    Q_PROPERTY(zorna::Pressable* button MEMBER m_button)
    Q_PROPERTY(QString sprite MEMBER m_sprite NOTIFY Changed)
    Q_PROPERTY(QString name MEMBER m_name NOTIFY Changed)
    /// Its level, or how many units there are.
    Q_PROPERTY(QString level MEMBER m_level NOTIFY Changed)
    /// What a research gets on top of its level.
    Q_PROPERTY(QString bonus MEMBER m_bonus NOTIFY Changed)
    Q_PROPERTY(bool isLocked MEMBER m_isLocked NOTIFY Changed)
    Q_PROPERTY(bool isChosen MEMBER m_isChosen NOTIFY Changed)
    Q_PROPERTY(bool isRefreshing MEMBER IsRefreshing NOTIFY Changed)
    /// The sign and the number of the other queue in which it is being built as well.
    Q_PROPERTY(QString elsewhereSprite MEMBER m_elsewhereSprite NOTIFY Changed)
    Q_PROPERTY(QString elsewhere MEMBER m_elsewhere NOTIFY Changed)

    // While it is being built, researched or torn down
    Q_PROPERTY(bool isRunning MEMBER m_isRunning NOTIFY Changed)
    Q_PROPERTY(bool isTornDown MEMBER m_isTornDown NOTIFY Changed)
    /// The level that it comes to, or how many units are ordered.
    Q_PROPERTY(QString target MEMBER m_target NOTIFY Changed)
    Q_PROPERTY(QString remaining MEMBER m_remaining NOTIFY Ticked)
    /// From 0 to 1.
    Q_PROPERTY(double progress MEMBER m_progress NOTIFY Ticked)

public:
    using Component::Component;
    void InjectDependencies(PlanetController& planets, TechnologyModel& technologies, const PlanetModel& planet) {
        m_planetController = &planets;
        m_technologyModel = &technologies;
        m_planetModel = &planet;
    }

    /// Shows another technology from now on; 0 is none.
    void Initialize(std::int64_t technologyId);
    std::int64_t TechnologyId() const { return m_technologyId; }
    const PlanetTechnologyPtr& PlanetTechnology() const { return m_technology; }
    /// Makes it the one that its page shows.
    void OnItemClicked();

    bool IsRefreshing = false;

signals:
    void Changed();
    void Ticked();

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    void UpdateView();
    void ShowLevel(const zorna::PlanetTechnology& technology);
    void ShowRunning(const std::optional<BuildListEntry>& entry);
    void ShowElsewhere();
    void RefreshProgress();
    void RefreshUnits();

    Pressable* m_button = nullptr;
    PlanetController* m_planetController = nullptr;
    TechnologyModel* m_technologyModel = nullptr;
    const PlanetModel* m_planetModel = nullptr;
    std::int64_t m_technologyId = 0;
    PlanetTechnologyPtr m_technology;
    std::optional<BuildListEntry> m_running;
    Subscription m_seconds;
    Subscription m_nextUnit;
    Lifetime m_lifetime;
    QString m_sprite;
    QString m_name;
    QString m_level;
    QString m_bonus;
    QString m_elsewhereSprite;
    QString m_elsewhere;
    QString m_target;
    QString m_remaining;
    double m_progress = 0;
    bool m_isLocked = false;
    bool m_isChosen = false;
    bool m_isRunning = false;
    bool m_isTornDown = false;
    bool m_isFollowing = false;
};

}  // namespace zorna
