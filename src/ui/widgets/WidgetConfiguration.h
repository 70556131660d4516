#pragma once

#include <QQuickItem>

#include "core/streams/ReactiveProperty.h"
#include "ui/kit/components/Component.h"
#include "ui/widgets/WidgetId.h"

namespace zorna {

/// Where the player sets a widget up. Its modal shows it and keeps what was chosen when it closes.
class WidgetConfiguration : public Component {
    Q_OBJECT
    QML_ANONYMOUS
    /// Some choices do not work together: the modal says in its header whether these do.
    Q_PROPERTY(bool showLeftHeaderButton MEMBER ShowLeftHeaderButton)

public:
    using Component::Component;
    /// Shows how the widget is set up; one that never was is from now on.
    virtual void InitializeCurrentConfiguration(const WidgetCacheKey& widget) = 0;
    virtual void OnSavePressed() = 0;

    ReactiveProperty<bool> IsConfigValid{true};
    bool ShowLeftHeaderButton = false;
};

}  // namespace zorna
