#pragma once

#include <QQuickItem>

#include "core/streams/Subscription.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

class AddressableManager;
class SceneManager;
class SignalBus;

/// The splash: it brings the content up to date and then loads the lobby. When either fails, the player can try again;
/// when that fails or takes long, he can play on with the content that the device has.
class Loader : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(SplashLoader)
    Q_CLASSINFO("Optional", "infoText progressText")
    Q_PROPERTY(zorna::LocalizedTextField* infoText MEMBER m_infoText)
    Q_PROPERTY(zorna::LocalizedTextField* progressText MEMBER m_downloadProgressText)
    Q_PROPERTY(zorna::Pressable* retryButton READ RetryButton WRITE SetRetryButton NOTIFY Changed)
    Q_PROPERTY(zorna::Pressable* playOnButton READ PlayOnButton WRITE SetPlayOnButton NOTIFY Changed)
    /// Whether the window is on screen and can be filled.
    Q_PROPERTY(bool isShown MEMBER m_isShown NOTIFY Changed)
    /// How far the step under way is, from 0 to 100.
    Q_PROPERTY(int percentage READ Percentage NOTIFY Changed)
    Q_PROPERTY(bool failed READ HasFailed NOTIFY Changed)
    Q_PROPERTY(bool canPlayOn READ CanPlayOn NOTIFY Changed)

public:
    Pressable* RetryButton() const { return m_retryButton; }
    void SetRetryButton(Pressable* button);
    Pressable* PlayOnButton() const { return m_playOnButton; }
    void SetPlayOnButton(Pressable* button);
    int Percentage() const { return m_percentage; }
    bool HasFailed() const { return m_hasFailed; }
    bool CanPlayOn() const;

protected:
    void OnEnabled() override;

private:
    bool IsDownloading() const;
    void AfterNextFrame(void (Loader::*action)());
    void ShowFace();
    void TryAgain();
    void PlayOn();
    void LoadLobby();
    void ShowProgress(const char* textKey, float progress);
    void ShowFailure();
    void ShowWaiting();

    Service<AddressableManager> m_addressableManager{this};
    Service<SceneManager> m_sceneManager{this};
    Service<SignalBus> m_signalBus{this};
    LocalizedTextField* m_infoText = nullptr;
    LocalizedTextField* m_downloadProgressText = nullptr;
    Pressable* m_retryButton = nullptr;
    Pressable* m_playOnButton = nullptr;
    Subscription m_patience;
    int m_percentage = 0;
    bool m_hasFailed = false;
    bool m_isWaiting = false;
    bool m_isShown = false;
};

}  // namespace zorna
