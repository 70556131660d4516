#pragma once

#include "ui/navigation/panels/BaseHeader.h"

namespace zorna {

/// The bar on top of the lobby's screens.
class LobbyHeader : public BaseHeader {
    Q_OBJECT
    QML_NAMED_ELEMENT(LobbyHeaderBase)
    Q_PROPERTY(bool hasTitle MEMBER m_hasTitle NOTIFY Changed)
    Q_PROPERTY(bool hasBackButton MEMBER m_hasBackButton NOTIFY Changed)
    Q_PROPERTY(bool hasOptionButtons MEMBER m_hasOptionButtons NOTIFY Changed)
    Q_PROPERTY(zorna::ButtonSimple* leftOptionButton MEMBER m_leftOptionButton)
    Q_PROPERTY(zorna::ButtonSimple* rightOptionButton MEMBER m_rightOptionButton)

public:
    ButtonSimple* LeftOptionButton() const { return m_leftOptionButton; }
    ButtonSimple* RightOptionButton() const { return m_rightOptionButton; }

    void ToggleTitle(bool hasTitle) override;
    void ToggleBackButton(bool hasBack) override;
    /// Shows or hides the two buttons that lead to the menu and the settings.
    void ToggleMainMenuNavigation(bool isActive);

private:
    ButtonSimple* m_leftOptionButton = nullptr;
    ButtonSimple* m_rightOptionButton = nullptr;
    bool m_hasTitle = true;
    bool m_hasBackButton = true;
    bool m_hasOptionButtons = false;
};

}  // namespace zorna
