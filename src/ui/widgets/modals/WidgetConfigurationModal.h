#pragma once

#include "ui/navigation/modals/BaseModalWindow.h"
#include "ui/widgets/WidgetId.h"

namespace zorna {

class ToolTipController;
class WidgetConfiguration;
struct WidgetList;

/// Shows what can be set up of one widget. Closing keeps it.
class WidgetConfigurationModal : public BaseModalWindow<WidgetConfigurationModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQuickItem* place MEMBER m_place)
    Q_PROPERTY(bool isValid MEMBER m_isValid NOTIFY ValidityChanged)

public:
    using BaseModalWindow::BaseModalWindow;
    void InjectDependencies(const WidgetList& widgets, ToolTipController& toasts) {
        m_widgets = &widgets;
        m_toasts = &toasts;
    }

    void InitializeModal(const WidgetCacheKey& widget);
    void Close() override;

signals:
    void ValidityChanged();

private:
    void ShowConfigurationStateTooltip() const;

    const WidgetList* m_widgets = nullptr;
    ToolTipController* m_toasts = nullptr;
    QQuickItem* m_place = nullptr;
    WidgetConfiguration* m_contentObject = nullptr;
    bool m_isValid = true;
};

}  // namespace zorna
