#pragma once

#include "ui/kit/buttons/WaitableButton.h"
#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

class INetworkProvider;

/// Tells the player that the device is offline. He can look for a connection again, and go on without one where that is
/// possible.
class NoInternetModal : public BaseModalWindow<NoInternetModal> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::Pressable* continueButton MEMBER m_continueButton)
    Q_PROPERTY(zorna::WaitableButton* checkButton MEMBER m_button)
    Q_PROPERTY(zorna::LocalizedTextField* text MEMBER m_text)

public:
    /// Whether the modal only waits for the connection, so that the player cannot go on without it.
    bool WaitForConnection() const { return !m_continueButton->isVisible(); }
    void SetWaitForConnection(bool isWaiting) { m_continueButton->ToggleVisibility(!isWaiting); }
    NoInternetModal& SetContentLocaKey(const std::string& key, const TextParameters& parameters = {});

protected:
    void OnCreated() override;
    void OnEnabled() override { SetWaitForConnection(false); }

private:
    void CheckForNetwork();

    Service<INetworkProvider> m_networkProvider{this};
    Pressable* m_continueButton = nullptr;
    WaitableButton* m_button = nullptr;
    LocalizedTextField* m_text = nullptr;
};

}  // namespace zorna
