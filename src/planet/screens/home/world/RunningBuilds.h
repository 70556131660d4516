#pragma once

#include <QVariant>

#include "planet/records/BuildListEntry.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class IPanelControl;
class PlanetModel;
class TechnologyModel;

/// What is being built on the current planet, one of each queue.
class RunningBuilds : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(RunningBuildsBase)
    /// `BuildFace` each.
    Q_PROPERTY(QVariantList builds MEMBER m_builds NOTIFY Changed)

public:
    /// Opens the page of the technology, where there is more to do with it.
    Q_INVOKABLE void Open(int place);

protected:
    void OnEnabled() override;

private:
    void Refresh();

    Service<const PlanetModel> m_planet{this};
    Service<TechnologyModel> m_technologies{this};
    Service<IPanelControl> m_panelControl{this};
    QVariantList m_builds;
};

}  // namespace zorna
