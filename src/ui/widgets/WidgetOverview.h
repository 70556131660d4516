#pragma once

#include <QStringList>

#include "ui/kit/components/Component.h"

namespace zorna {

class WidgetController;
struct WidgetList;

/// What stands on the home screen of a planet or moon, by its signs.
class WidgetOverview : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(WidgetOverviewBase)
    /// Empty for a free place.
    Q_PROPERTY(QStringList fullWidgets MEMBER m_fullWidgets NOTIFY Changed)
    Q_PROPERTY(QStringList compactWidgets MEMBER m_compactWidgets NOTIFY Changed)

public:
    using Component::Component;

    /// Follows this planet or moon from now on.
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
