#pragma once

#include "ui/navigation/panels/HeaderPanel.h"

namespace zorna {

class BaseSubPanel;

/// Holds the sub panels of a scene and answers for the first one that is in sight.
class ParentPanel : public HeaderPanel {
    Q_OBJECT
    QML_ELEMENT

public:
    using HeaderPanel::HeaderPanel;

    /// What stands open inside closes first: then back leads to the screen that is there already.
    PanelEnum BackTargetOverride() override;
    PanelEnum GetPanelType() const override;
    /// That of the sub panel; there has to be one.
    zorna::FooterOption FooterOption() const;
    bool SimpleButtonPressHandler(ButtonType type) override;

private:
    BaseSubPanel* SubPanel() const;
};

}  // namespace zorna
