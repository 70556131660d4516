#pragma once

#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

/// Stands where a screen will be: its sign and its name.
class ForthcomingPanel : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString panel READ PanelName CONSTANT)

public:
    using BaseSubPanel::BaseSubPanel;
    void UpdateHeader(BaseHeader& header) override;

private:
    QString PanelName() const { return QString::fromStdString(ToEnumMemberString(GetPanelType())); }
};

}  // namespace zorna
