#pragma once

#include "core/enums/PanelEnum.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

/// A screen with a button to each of the two screens.
class DoorPanel : public BaseSubPanel {
public:
    bool SimpleButtonPressHandler(ButtonType type) override {
        if (type == ButtonType::MENU_GALAXY) {
            Panels().GoTo(PanelEnum::Game_GalaxyOverview_Overview);
        } else if (type == ButtonType::MENU_FLEET) {
            Panels().GoTo(PanelEnum::Game_HomePlanet_Overview_SendFleet);
        } else {
            return BaseSubPanel::SimpleButtonPressHandler(type);
        }
        return true;
    }
};

}  // namespace zorna
