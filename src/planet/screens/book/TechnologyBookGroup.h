#pragma once

#include <QVariant>

#include "planet/models/TechnologyModel.h"
#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

/// The technologies of the kind that the player has chosen in the technology book.
class TechnologyBookGroup : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    /// `UnitFace` each.
    Q_PROPERTY(QVariantList tiles MEMBER m_tiles NOTIFY TechnologiesChanged)

public:
    void UpdateHeader(BaseHeader& header) override;

    Q_INVOKABLE void OnTopicClicked(int technology);

signals:
    void TechnologiesChanged();

protected:
    void OnEnabled() override;

private:
    Service<TechnologyModel> m_technologyModel{this};
    std::vector<StaticTechnologyPtr> m_technologies;
    QVariantList m_tiles;
};

}  // namespace zorna
