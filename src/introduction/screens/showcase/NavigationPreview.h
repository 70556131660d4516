#pragma once

#include "ui/kit/components/Component.h"

namespace zorna {

/// One of the two menus, small.
class NavigationPreview : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(NavigationPreviewBase)
    Q_PROPERTY(zorna::NavigationPreview::NavigationTypes type MEMBER m_type NOTIFY Changed)

public:
    enum NavigationTypes { Linear, Radial };
    Q_ENUM(NavigationTypes)

    void SetData(NavigationTypes type) {
        m_type = type;
        emit Changed();
    }

private:
    NavigationTypes m_type = Linear;
};

}  // namespace zorna
