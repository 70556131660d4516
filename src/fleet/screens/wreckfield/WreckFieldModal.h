#pragma once

#include "fleet/screens/wreckfield/WreckModal.h"

namespace zorna {

/// Ships that were lost at the current planet or moon, for as long as they can be repaired or given up.
class WreckFieldModal : public WreckModal {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::TimePoint burnUp MEMBER m_burnUp NOTIFY Changed)

public:
    const QMetaObject& Class() const override { return staticMetaObject; }

protected:
    void OnCreated() override;
    bool ShowPlanet(const SpaceObject& planet) override;
    Observable<WreckFieldResponse> Answer() override;

private:
    TimePoint m_burnUp;
};

}  // namespace zorna
