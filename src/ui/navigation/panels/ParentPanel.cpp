#include "ui/navigation/panels/ParentPanel.h"

#include <algorithm>

#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/panels/BaseSubPanel.h"
#include "ui/navigation/panels/IBackTargetOverrideable.h"
#include "ui/navigation/panels/ShownBelow.h"

namespace zorna {

PanelEnum ParentPanel::BackTargetOverride() {
    BaseSubPanel* subPanel = SubPanel();
    if (subPanel == nullptr) {
        return PanelEnum::Unknown;
    }
    const auto inside = ShownBelow<IBackTargetOverrideable>(*this);
    const auto open = std::find_if(
        inside.rbegin(), inside.rend(), [](const IBackTargetOverrideable* item) { return !item->CanNavigateBack(); });
    if (open == inside.rend()) {
        return subPanel->BackTargetOverride();
    }
    (*open)->OnNavigateBack();
    return subPanel->GetPanelType();
}

PanelEnum ParentPanel::GetPanelType() const {
    const BaseSubPanel* subPanel = SubPanel();
    return subPanel != nullptr ? subPanel->GetPanelType() : PanelEnum::Unknown;
}

FooterOption ParentPanel::FooterOption() const { return SubPanel()->Footer(); }

bool ParentPanel::SimpleButtonPressHandler(ButtonType type) {
    if (type == ButtonType::GH_HOME) {
        Panels().GoTo(PanelEnum::Game_HomePlanet_Overview_HomeWorld);
        return true;
    }
    return HeaderPanel::SimpleButtonPressHandler(type);
}

BaseSubPanel* ParentPanel::SubPanel() const {
    const auto subPanels = ShownBelow<BaseSubPanel>(*this);
    return subPanels.empty() ? nullptr : subPanels.front();
}

}  // namespace zorna

#include "moc_ParentPanel.cpp"
