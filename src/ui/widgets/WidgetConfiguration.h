#pragma once

#include <QQuickItem>

#include "core/streams/ReactiveProperty.h"
#include "ui/kit/components/Component.h"
#include "ui/widgets/WidgetId.h"

namespace zorna {

/// The part of a modal in which the player sets up a widget. The modal keeps what he has chosen when it closes.
class WidgetConfiguration : public Component {
    Q_OBJECT
    QML_ANONYMOUS
    /// Whether the modal says in its header if the choices work together, for widgets where some do not.
    Q_PROPERTY(bool showLeftHeaderButton MEMBER ShowLeftHeaderButton)

public:
    /// Shows how the widget is set up. A widget that never was is set up from now on.
    virtual void InitializeCurrentConfiguration(const WidgetCacheKey& widget) = 0;
    virtual void OnSavePressed() = 0;

    ReactiveProperty<bool> IsConfigValid{true};
    bool ShowLeftHeaderButton = false;
};

}  // namespace zorna
