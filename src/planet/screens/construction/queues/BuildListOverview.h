#pragma once

#include <QList>

#include "ui/kit/components/Component.h"

namespace zorna {

class PlanetModel;
class ProgressBubble;

/// The queues of the planet in which something is being built.
class BuildListOverview : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(BuildListOverviewBase)
    /// The bubbles of the six queues, in their order.
    Q_PROPERTY(QList<QObject*> progressBubbles MEMBER m_progressBubbles)

protected:
    void OnEnabled() override;

private:
    Service<const PlanetModel> m_planetModel{this};
    QList<QObject*> m_progressBubbles;
};

}  // namespace zorna
