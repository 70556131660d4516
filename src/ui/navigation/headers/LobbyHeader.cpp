#include "ui/navigation/headers/LobbyHeader.h"

namespace zorna {

void LobbyHeader::ToggleTitle(bool hasTitle) {
    m_hasTitle = hasTitle;
    emit Changed();
}

void LobbyHeader::ToggleBackButton(bool hasBack) {
    m_hasBackButton = hasBack;
    emit Changed();
}

void LobbyHeader::ToggleMainMenuNavigation(bool isActive) {
    m_hasOptionButtons = isActive;
    emit Changed();
}

}  // namespace zorna

#include "moc_LobbyHeader.cpp"
