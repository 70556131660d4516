#pragma once

#include <QStringList>

#include "ui/kit/components/Component.h"

namespace zorna {

class WidgetController;
struct WidgetList;

/// Shows by their signs which widgets stand on the home screen of a planet or moon.
class WidgetOverview : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(WidgetOverviewBase)
    /// The signs of the widgets by their size; empty for a free place.
    Q_PROPERTY(QStringList fullWidgets MEMBER m_fullWidgets NOTIFY Changed)
    Q_PROPERTY(QStringList compactWidgets MEMBER m_compactWidgets NOTIFY Changed)

public:
    /// Shows the widgets of this planet or moon, and follows them from now on.
    void Refresh(std::int64_t spaceObjectId);

protected:
    void OnEnabled() override;

private:
    Service<const WidgetList> m_kinds{this};
    Service<const WidgetController> m_controller{this};
    std::int64_t m_spaceObjectId = 0;
    QStringList m_fullWidgets;
    QStringList m_compactWidgets;
};

}  // namespace zorna
