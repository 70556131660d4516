#pragma once

#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

/// A screen under the game's full header.
class FullGameHeaderSubPanel : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT

public:
    void UpdateHeader(BaseHeader&) override { EnableGameHeader(ButtonType::None); }
};

}  // namespace zorna
