#pragma once

#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class PlanetModel;

/// A screen with a title of its own that buys, sells or uses something on the planet or moon that the player looks at.
/// The smaller line of its header says which one that is.
class TitledPlanetPanel : public BaseSubPanel {
    Q_OBJECT
    QML_ANONYMOUS

public:
    using BaseSubPanel::BaseSubPanel;
    void UpdateHeader(BaseHeader& header) override;

protected:
    virtual const char* TitleKey() const = 0;
    void OnBaseEnabled() override;

private:
    Service<const PlanetModel> m_planet{this};
};

}  // namespace zorna
