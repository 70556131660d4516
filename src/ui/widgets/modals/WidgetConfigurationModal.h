#pragma once

#include "ui/navigation/modals/BaseModalWindow.h"
#include "ui/widgets/WidgetId.h"

namespace zorna {

class ToolTipController;
class WidgetConfiguration;
struct WidgetList;

/// Shows what the player can set up of one widget, and keeps it when the modal closes.
class WidgetConfigurationModal : public BaseModalWindow<WidgetConfigurationModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQuickItem* place MEMBER m_place)
    Q_PROPERTY(bool isValid MEMBER m_isValid NOTIFY ValidityChanged)

public:
    void InitializeModal(const WidgetCacheKey& widget);
    void Close() override;

signals:
    void ValidityChanged();

private:
    void ShowConfigurationStateTooltip() const;

    Service<const WidgetList> m_widgets{this};
    Service<ToolTipController> m_toasts{this};
    QQuickItem* m_place = nullptr;
    WidgetConfiguration* m_contentObject = nullptr;
    bool m_isValid = true;
};

}  // namespace zorna
