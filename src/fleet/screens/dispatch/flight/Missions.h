#pragma once

#include <QVariantList>

#include "ui/kit/components/Component.h"

namespace zorna {

class SendFleetViewModel;

/// The missions that the fleet can fly at its target, one of which is chosen.
class Missions : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(MissionsBase)
    /// `{id, sprite, name}` each, in the server's order.
    Q_PROPERTY(QVariantList missions MEMBER m_missions NOTIFY Changed)
    /// The index of the chosen mission; -1 for none.
    Q_PROPERTY(int chosen READ Chosen NOTIFY Changed)

public:
    Q_INVOKABLE void Choose(int place);

protected:
    void OnEnabled() override;

private:
    int Chosen() const;
    void UpdateMissions();

    Service<SendFleetViewModel> m_fleet{this};
    QVariantList m_missions;
};

}  // namespace zorna
