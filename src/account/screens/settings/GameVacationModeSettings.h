#pragma once

#include "account/screens/settings/AccountStatePanel.h"

namespace zorna {

class ButtonSimple;

/// The player goes on vacation and comes back.
class GameVacationModeSettings : public AccountStatePanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::ButtonSimple* deactivateButton MEMBER m_deactivateButton)

public:
    void UpdateHeader(BaseHeader& header) override;

    Q_INVOKABLE void OnActivateButtonClick();
    Q_INVOKABLE void OnDeactivateButtonClick();

protected:
    void OnEnabled() override;

private:
    ButtonSimple* m_deactivateButton = nullptr;
};

}  // namespace zorna
