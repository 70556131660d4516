#pragma once

#include "planet/models/TechnologyModel.h"
#include "ui/kit/buttons/Pressable.h"

namespace zorna {

class IPanelControl;
class PlanetModel;
namespace Static {
struct Requirement;
}

/// What has to be there first, how far it is, and the way to it.
class ConstructionUnlockItem : public Pressable {
    Q_OBJECT
    QML_NAMED_ELEMENT(ConstructionUnlockItemBase)
    Q_PROPERTY(QString sprite MEMBER m_sprite NOTIFY Changed)
    Q_PROPERTY(QString technologyName MEMBER m_name NOTIFY Changed)
    Q_PROPERTY(int level MEMBER m_level NOTIFY Changed)
    Q_PROPERTY(int targetLevel MEMBER m_targetLevel NOTIFY Changed)

public:
    using Pressable::Pressable;
    void InjectDependencies(IPanelControl& panelControl, const PlanetModel& planet, TechnologyModel& technologies) {
        m_panelControl = &panelControl;
        m_planetModel = &planet;
        m_technologyModel = &technologies;
    }

    void SetRequirement(const Static::Requirement& requirement);

signals:
    void Changed();

protected:
    void OnEnabled() override;
    void OnButtonClicked() override;

private:
    void Show();

    IPanelControl* m_panelControl = nullptr;
    const PlanetModel* m_planetModel = nullptr;
    TechnologyModel* m_technologyModel = nullptr;
    StaticTechnologyPtr m_technology;
    QString m_sprite;
    QString m_name;
    int m_level = 0;
    int m_targetLevel = 0;
};

}  // namespace zorna
