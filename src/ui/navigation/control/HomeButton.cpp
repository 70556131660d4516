#include "ui/navigation/control/HomeButton.h"

#include "core/enums/PanelEnum.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

void HomeButton::OnButtonClicked() {
    for (QQuickItem* item = parentItem(); item != nullptr; item = item->parentItem()) {
        if (auto* panels = dynamic_cast<IPanelControl*>(item)) {
            panels->GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
            return;
        }
    }
}

}  // namespace zorna

#include "moc_HomeButton.cpp"
