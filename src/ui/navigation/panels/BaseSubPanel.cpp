#include "ui/navigation/panels/BaseSubPanel.h"

#include "ui/navigation/control/IPanelControl.h"

namespace zorna {

IGameHeader* BaseSubPanel::GameHeader() const { return dynamic_cast<IGameHeader*>(Panels().Header()); }

void BaseSubPanel::UpdateHeader(BaseHeader& header) {
    if (const std::string_view name = Place().Sign.TextKey; !name.empty()) {
        ShowBasicHeader(header, {std::string(name)});
    }
}

void BaseSubPanel::RefreshHeader() {
    if (BaseHeader* header = Panels().Header(); header != nullptr && header->BelongsTo(*this)) {
        UpdateHeader(*header);
    }
}

void BaseSubPanel::EnableGameHeader(ButtonType rightButton) {
    EnableHeader(IGameHeader::HeaderType::GAMEPLAY, rightButton);
}

void BaseSubPanel::EnableBasicHeader(ButtonType rightButton) {
    EnableHeader(IGameHeader::HeaderType::BASIC, rightButton);
}

void BaseSubPanel::ShowBasicHeader(BaseHeader& header, const Localizable& title) {
    EnableBasicHeader(ButtonType::MENU_HOME);
    header.ShowTitle(title);
}

void BaseSubPanel::EnableHeader(IGameHeader::HeaderType type, ButtonType rightButton) {
    IGameHeader* header = GameHeader();
    if (header == nullptr) {
        return;
    }
    header->SetHeaderType(type);
    if (rightButton != ButtonType::None) {
        header->RightButton()->SetButtonTypeId(rightButton);
    }
}

}  // namespace zorna

#include "moc_BaseSubPanel.cpp"
