#pragma once

#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

class PlanetModel;

/// A screen with a title of its own that buys, sells or uses something on the current planet or moon. The smaller line
/// of its header names that place.
class TitledPlanetPanel : public BaseSubPanel {
    Q_OBJECT
    QML_ANONYMOUS

public:
    void UpdateHeader(BaseHeader& header) override;

protected:
    virtual const char* TitleKey() const = 0;
    void ShowPlace(BaseHeader& header) const;
    void OnBaseEnabled() override;

private:
    Service<const PlanetModel> m_planet{this};
};

}  // namespace zorna
