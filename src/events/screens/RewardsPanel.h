#pragma once

#include "ui/frame/panels/CurrentPlanetPanel.h"

namespace zorna {

class EventsController;
class EventsModel;

/// All that waits to be claimed, in one place.
class RewardsPanel : public CurrentPlanetPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool loading MEMBER m_isLoading NOTIFY Changed)
    /// What there is to claim could not be read.
    Q_PROPERTY(bool failed MEMBER m_hasFailed NOTIFY Changed)

public:
    Q_INVOKABLE void Reload();

protected:
    void OnEnabled() override;

private:
    Service<EventsController> m_events{this};
    Service<const EventsModel> m_model{this};
    bool m_isLoading = false;
    bool m_hasFailed = false;
};

}  // namespace zorna
