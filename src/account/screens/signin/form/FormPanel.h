#pragma once

#include <QObject>

#include "account/screens/lobby/LobbyBaseSubPanel.h"
#include "core/streams/FirstOrNone.h"

namespace zorna {

/// For a player who is signed in now: no step leads back to where that was done.
void EnterLobby(IPanelControl& panels);

/// A screen with a few inputs and one button that sends them.
class FormPanel : public LobbyBaseSubPanel {
    Q_OBJECT
    Q_PROPERTY(zorna::ButtonSimple* submitButton MEMBER m_submitButton)

public:
    using LobbyBaseSubPanel::LobbyBaseSubPanel;
    void UpdateHeader(BaseHeader& header) override;

protected:
    /// The key of the header's title; none shows no title.
    virtual const char* TitleKey() const = 0;
    virtual bool HasBackButton() const { return true; }
    /// The button was pressed.
    virtual void Submit() = 0;

    void OnCreated() override;
    void OnEnabled() override;
    /// One step back from there is the welcome screen, whatever was shown before.
    void OpenFromWelcome(PanelEnum panel);
    void Follow(const Pressable& button, std::function<void()> onClick);

    /// The button is busy until the operation has ended, however it ends. What comes when the screen has been left is
    /// dropped.
    template <class T, std::invocable<const T&> F>
    void Await(const Observable<T>& operation, F onResult) {
        m_submitButton->SetBusy();
        FirstOrNone(operation)
            .Subscribe([this, onResult = std::move(onResult)](const std::optional<T>& result) {
                m_submitButton->ResetButton();
                if (result) {
                    onResult(*result);
                }
            })
            .WhileEnabled(this);
    }

private:
    ButtonSimple* m_submitButton = nullptr;
};

}  // namespace zorna
