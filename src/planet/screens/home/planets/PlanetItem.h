#pragma once

#include "planet/screens/home/world/PlanetView.h"

namespace zorna {

/// A planet and its moon in the list of all, as the player's record has them at the moment.
class PlanetItem : public PlanetView {
    Q_OBJECT
    QML_NAMED_ELEMENT(PlanetItemBase)
    Q_PROPERTY(double planetId READ Id WRITE SetId NOTIFY IdChanged)

signals:
    void IdChanged();

protected:
    void OnEnabled() override;

private:
    double Id() const { return static_cast<double>(m_id); }
    void SetId(double id) {
        m_id = static_cast<std::int64_t>(id);
        emit IdChanged();
    }

    std::int64_t m_id = 0;
};

}  // namespace zorna
