#pragma once

#include "ui/frame/panels/CurrentPlanetPanel.h"

namespace zorna {

class EventsController;

/// All that waits to be claimed, in one place.
class RewardsPanel : public CurrentPlanetPanel {
    Q_OBJECT
    QML_ELEMENT

public:
    using CurrentPlanetPanel::CurrentPlanetPanel;
    void InjectDependencies(EventsController& events) { m_events = &events; }

protected:
    void OnEnabled() override;

private:
    EventsController* m_events = nullptr;
};

}  // namespace zorna
