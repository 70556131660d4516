#pragma once

#include "ui/navigation/panels/BaseHeader.h"

namespace zorna {

class IGameNews;
class INetworkProvider;
class IPanelControl;
class ToolTipController;

/// The bar on top of the game's screens. Each screen chooses one of its two forms; an attack shows in both.
class GameHeader : public BaseHeader, public IGameHeader {
    Q_OBJECT
    QML_NAMED_ELEMENT(GameHeaderBase)
    Q_PROPERTY(zorna::ButtonSimple* leftButton MEMBER m_leftButton)
    Q_PROPERTY(zorna::ButtonSimple* rightButton MEMBER m_rightButton)
    Q_PROPERTY(zorna::ButtonSimple* basicRightButton MEMBER m_basicRightButton)
    Q_PROPERTY(zorna::Pressable* headerButton MEMBER m_headerButton)
    Q_PROPERTY(int headerType READ CurrentHeaderType NOTIFY Changed)
    Q_PROPERTY(bool hasTitle MEMBER m_hasTitle NOTIFY Changed)
    Q_PROPERTY(bool hasBackButton MEMBER m_hasBackButton NOTIFY Changed)
    /// An attack is shown in place of a block of all attacks: fleets that set out before the block still arrive.
    Q_PROPERTY(bool isUnderAttack READ IsUnderAttack NOTIFY Changed)
    Q_PROPERTY(bool isAttackBlocked READ IsAttackBlocked NOTIFY Changed)
    Q_PROPERTY(int unreadMessages READ UnreadMessages NOTIFY Changed)
    Q_PROPERTY(int unreadChats READ UnreadChats NOTIFY Changed)
    Q_PROPERTY(bool isOffline MEMBER m_isOffline NOTIFY Changed)

public:
    ButtonSimple* RightButton() const override;
    LocalizedTextField* TitleTextField() const override { return BaseHeader::TitleTextField(); }
    void GiveTo(const QQuickItem& screen) override;
    void SetHeaderType(HeaderType type) override;
    void ToggleTitle(bool hasTitle) override;
    void ToggleBackButton(bool hasBack) override;
    Pressable* HeaderButton() const override { return m_headerButton; }

protected:
    void OnEnabled() override;

private:
    int CurrentHeaderType() const { return static_cast<int>(m_headerType); }
    bool IsAttackBlocked() const;
    bool IsUnderAttack() const;
    int UnreadMessages() const;
    int UnreadChats() const;
    void ShowConnection(bool isConnected);
    void LookAtAttack();

    Service<SignalBus> m_signalBus{this};
    Service<INetworkProvider> m_network{this};
    Service<IPanelControl> m_panelControl{this};
    Service<IGameNews> m_news{this};
    Service<ToolTipController> m_toolTipController{this};
    ButtonSimple* m_leftButton = nullptr;
    ButtonSimple* m_rightButton = nullptr;
    ButtonSimple* m_basicRightButton = nullptr;
    Pressable* m_headerButton = nullptr;
    HeaderType m_headerType = HeaderType::GAMEPLAY;
    /// How many attacks screen readers have told.
    std::size_t m_toldTargets = 0;
    bool m_isOffline = false;
    bool m_hasTitle = true;
    bool m_hasBackButton = true;
};

}  // namespace zorna
