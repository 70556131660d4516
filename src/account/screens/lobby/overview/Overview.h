#pragma once

#include "account/records/AccountGroup.h"
#include "account/screens/lobby/LobbyBaseSubPanel.h"
#include "ui/navigation/panels/IBackTargetOverrideable.h"

namespace zorna {

class GameEntrance;
class ISceneFader;
class MainCanvas;
class MiniGame;
class ModalFactory;
class PageLoader;
class PromotionController;
class SceneManager;
class SlidingImage;
class ToolTipController;
class UserController;
class UserModel;

namespace Lobby {

/// The first screen of a signed-in player: one press leads into the game, others to the universes.
class Overview : public LobbyBaseSubPanel, public IBackTargetOverrideable {
    Q_OBJECT
    QML_NAMED_ELEMENT(LobbyOverview)
    Q_PROPERTY(QQuickItem* noAccessPanel MEMBER m_noAccessPanel)
    Q_PROPERTY(zorna::Pressable* noAccessButton MEMBER m_noAccessButton)
    Q_PROPERTY(zorna::Pressable* closeAppButton MEMBER m_closeAppButton)
    Q_PROPERTY(zorna::MiniGame* miniGame MEMBER m_miniGame)
    Q_PROPERTY(zorna::ButtonSimple* startGameButton MEMBER m_startGameButton)
    Q_PROPERTY(zorna::ButtonSimple* preferredServerButton MEMBER m_preferredServerButton)
    Q_PROPERTY(zorna::ButtonSimple* selectUniverseButton MEMBER m_selectUniverseButton)
    Q_PROPERTY(zorna::SlidingImage* astronaut MEMBER m_astronaut)
    Q_PROPERTY(zorna::PageLoader* promotionPages MEMBER m_promotionPages)
    /// The key of the server that the start button leads to.
    Q_PROPERTY(QString universe READ Universe NOTIFY UniverseChanged)
    Q_PROPERTY(bool isNewcomer READ IsNewcomer NOTIFY UniverseChanged)

public:
    void UpdateHeader(BaseHeader& header) override;

    /// Steps back are swallowed while the way into the game is under way.
    bool CanNavigateBack() const override { return !IsEntering(); }
    void OnNavigateBack() override {}

signals:
    void UniverseChanged();

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    bool IsEntering() const;
    QString Universe() const;
    bool IsNewcomer() const;

    /// Enters the account that the player chose in the game.
    void LoginUser();
    bool HasLobbysData() const;
    void InitPanel();
    void ShowReady();
    void ShowGeneralError();
    void ShowGame(bool isShown);
    void ShowPromotions();
    void InitializeStartGameButton();
    void InitializePreferredServerButton();

    void OnStartGameClicked();
    void OnStartPreferredServerClicked();
    void OnSelectUniverseClicked();
    /// Keeps the button busy until the player is back.
    void Await(ButtonSimple& button, const Observable<Unit>& entering);

    QQuickItem* m_noAccessPanel = nullptr;
    Pressable* m_noAccessButton = nullptr;
    Pressable* m_closeAppButton = nullptr;
    MiniGame* m_miniGame = nullptr;
    ButtonSimple* m_startGameButton = nullptr;
    ButtonSimple* m_preferredServerButton = nullptr;
    ButtonSimple* m_selectUniverseButton = nullptr;
    SlidingImage* m_astronaut = nullptr;
    PageLoader* m_promotionPages = nullptr;

    Service<UserController> m_users{this};
    Service<UserModel> m_userModel{this};
    Service<const GameEntrance> m_entrance{this};
    Service<PromotionController> m_promotions{this};
    Service<const MainCanvas> m_canvas{this};
    Service<ISceneFader> m_sceneFader{this};
    Service<SceneManager> m_scenes{this};
    Service<ModalFactory> m_modals{this};
    Service<ToolTipController> m_toolTips{this};
    Service<SignalBus> m_signalBus{this};

    std::optional<AccountGroup> m_signInAccountGroup;
    std::optional<AccountGroup> m_preferredServerAccountGroup;
};

}  // namespace Lobby
}  // namespace zorna
