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
    using Component::Component;
    void InjectDependencies(const PlanetModel& planet, TechnologyModel& technologies, IPanelControl& panelControl);

    /// Leads to the technology, where there is more to do with it.
    Q_INVOKABLE void Open(int place);

signals:
    void Changed();

protected:
    void OnEnabled() override;

private:
    void Refresh();

    const PlanetModel* m_planet = nullptr;
    TechnologyModel* m_technologies = nullptr;
    IPanelControl* m_panelControl = nullptr;
    QVariantList m_builds;
};

}  // namespace zorna
