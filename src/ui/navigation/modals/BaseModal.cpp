#include "ui/navigation/modals/BaseModal.h"

namespace zorna {

BaseModal& BaseModal::SetHeaderLoca(const std::string& key, const TextParameters& parameters) {
    if (m_titleText != nullptr) {
        m_titleText->Localize({key, parameters});
    }
    return *this;
}

BaseModal& BaseModal::SetHeaderText(const std::string& text) {
    if (m_titleText != nullptr) {
        m_titleText->SetText(text);
    }
    return *this;
}

void BaseModal::OnShowing(QQuickItem* behind) {
    m_behind = behind;
    emit Changed();
}

void BaseModal::SetModalType(ModalTypes type) {
    m_modalType = type;
    emit Changed();
}

void BaseModal::SetShowCloseButton(bool isShown) {
    m_showCloseButton = isShown;
    emit Changed();
}

void BaseModal::SetShowLeftButton(bool isShown) {
    m_showLeftButton = isShown;
    emit Changed();
}

}  // namespace zorna

#include "moc_BaseModal.cpp"
