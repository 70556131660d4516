#pragma once

#include "ui/navigation/modals/BaseModalWindow.h"
#include "ui/widgets/WidgetId.h"

namespace zorna {

class WidgetConfiguration;
struct WidgetList;

/// Shows what can be set up of one widget. Closing keeps it.
class WidgetConfigurationModal : public BaseModalWindow<WidgetConfigurationModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQuickItem* place MEMBER m_place)

public:
    using BaseModalWindow::BaseModalWindow;
    void InjectDependencies(const WidgetList& widgets) { m_widgets = &widgets; }

    void InitializeModal(const WidgetCacheKey& widget);
    void Close() override;

private:
    const WidgetList* m_widgets = nullptr;
    QQuickItem* m_place = nullptr;
    WidgetConfiguration* m_contentObject = nullptr;
};

}  // namespace zorna
