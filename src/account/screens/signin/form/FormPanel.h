#pragma once

#include <QObject>

#include "account/screens/lobby/LobbyBaseSubPanel.h"
#include "core/results/Error.h"
#include "core/streams/FirstOrNone.h"

namespace zorna {

class LobbyFailure;
class UserController;

/// Opens the lobby for a player who has just signed in. No step back leads to the forms from there.
void EnterLobby(IPanelControl& panels);

/// A screen with a few inputs and one button that sends them.
class FormPanel : public LobbyBaseSubPanel {
    Q_OBJECT
    Q_PROPERTY(zorna::ButtonSimple* submitButton MEMBER m_submitButton)

public:
    void UpdateHeader(BaseHeader& header) override;

protected:
    /// The key of the header's title; none shows no title.
    virtual const char* TitleKey() const = 0;
    virtual bool HasBackButton() const { return true; }
    /// The button was pressed.
    virtual void Submit() = 0;

    void OnBaseCreated() override;
    void OnBaseEnabled() override;
    /// The button is busy until the screen is left.
    void ShowBusy() { m_submitButton->SetBusy(); }
    /// Opens a panel from which one step back leads to the welcome screen, whatever was shown before.
    void OpenFromWelcome(PanelEnum panel);
    /// Reads who has just signed in, and leads him into the lobby.
    void EnterAsUser(UserController& users, std::function<void(const General::Error&)> onFailure);
    void Follow(const Pressable& button, std::function<void()> onClick);

    /// Starts an operation. The button is busy until it has ended, however it ends; when the lobby was at fault, "Try
    /// again" starts it once more. What comes when the screen has been left is dropped.
    template <std::invocable Operation, class F>
    void Await(Operation operation, F onResult) {
        m_submitButton->SetBusy();
        FirstOrNone(operation())
            .Subscribe([this, operation, onResult](const auto& result) {
                m_submitButton->ResetButton();
                if (result) {
                    onResult(*result);
                } else {
                    OfferRetry([this, operation, onResult] { Await(operation, onResult); });
                }
            })
            .WhileEnabled(this);
    }

private:
    void OfferRetry(std::function<void()> retry);

    ButtonSimple* m_submitButton = nullptr;
    Service<LobbyFailure> m_failure{this};
};

}  // namespace zorna
