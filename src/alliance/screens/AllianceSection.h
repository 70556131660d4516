#pragma once

#include <QQuickItem>

#include "ui/choices/dropdowns/IDropdownSubPanel.h"
#include "ui/kit/components/Component.h"

namespace zorna {

/// One of the pages behind the headline of the alliance's screen, which `AlliancePanel` has in their order. Each says
/// by itself when it is there; what the player's rank allows is `AllianceModel::HasPermission`.
class AllianceSection : public Component, public IDropdownSubPanel {
    Q_OBJECT
    QML_ANONYMOUS

public:
    using Component::Component;
    QQuickItem& SceneObject() override { return *this; }
};

}  // namespace zorna
