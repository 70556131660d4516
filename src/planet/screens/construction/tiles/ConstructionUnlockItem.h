#pragma once

#include "planet/models/TechnologyModel.h"
#include "ui/kit/buttons/Pressable.h"

namespace zorna {

class IPanelControl;
class PlanetModel;
namespace Static {
struct Requirement;
}

/// A technology that has to be there first, how far it is, and the way to it.
class ConstructionUnlockItem : public Pressable {
    Q_OBJECT
    QML_NAMED_ELEMENT(ConstructionUnlockItemBase)
    Q_PROPERTY(double technologyId READ TechnologyId NOTIFY Changed)
    Q_PROPERTY(QString sprite MEMBER m_sprite NOTIFY Changed)
    Q_PROPERTY(QString technologyName MEMBER m_name NOTIFY Changed)
    Q_PROPERTY(int level MEMBER m_level NOTIFY Changed)
    Q_PROPERTY(int targetLevel MEMBER m_targetLevel NOTIFY Changed)

public:
    void SetRequirement(const Static::Requirement& requirement);

protected:
    void OnEnabled() override;
    void OnButtonClicked() override;

private:
    double TechnologyId() const;
    void Show();

    Service<IPanelControl> m_panelControl{this};
    Service<const PlanetModel> m_planetModel{this};
    Service<TechnologyModel> m_technologyModel{this};
    StaticTechnologyPtr m_technology;
    QString m_sprite;
    QString m_name;
    int m_level = 0;
    int m_targetLevel = 0;
};

}  // namespace zorna
