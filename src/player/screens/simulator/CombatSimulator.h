#pragma once

#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

/// A preview of a screen that will one day tell how battles end.
class CombatSimulator : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT

public:
    void UpdateHeader(BaseHeader& header) override;
};

}  // namespace zorna
