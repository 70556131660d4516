#pragma once

#include "ui/kit/components/Component.h"

namespace zorna {

class ModalFactory;
class ToolTipController;
class ToolTipSimple;

/// Stands in front of everything else in a scene and holds its modals and its toast. `Overlay.qml` is its look.
class OverlayContentRoot : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// The item that the modals cover, and show blurred.
    Q_PROPERTY(QQuickItem* content MEMBER m_content)
    Q_PROPERTY(zorna::ToolTipSimple* toolTip MEMBER m_toolTip)

protected:
    void OnCreated() override;

private:
    Service<ModalFactory> m_modals{this};
    Service<ToolTipController> m_toasts{this};
    QQuickItem* m_content = nullptr;
    ToolTipSimple* m_toolTip = nullptr;
};

}  // namespace zorna
