#pragma once

#include <QList>

#include "ui/kit/components/Component.h"

namespace zorna {

class PlanetModel;
class ProgressBubble;

/// All six queues of the planet, those that have something to do.
class BuildListOverview : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(BuildListOverviewBase)
    /// In the order of the queues.
    Q_PROPERTY(QList<QObject*> progressBubbles MEMBER m_progressBubbles)

public:
    using Component::Component;

protected:
    void OnEnabled() override;

private:
    Service<const PlanetModel> m_planetModel{this};
    QList<QObject*> m_progressBubbles;
};

}  // namespace zorna
