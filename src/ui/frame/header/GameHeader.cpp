#include "ui/frame/header/GameHeader.h"

#include "core/enums/PanelEnum.h"
#include "core/enums/panels/PlanetPanels.h"
#include "core/localization/WordTables.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "shell/connectivity/INetworkProvider.h"
#include "ui/frame/header/IGameNews.h"
#include "ui/kit/spoken/SpokenLabel.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

void GameHeader::OnEnabled() {
    const auto redraw = [this](const auto&) { emit Changed(); };
    m_news->HostileTargets()
        .Subscribe([this](const auto& targets) {
            // The sign that comes is only for the eye.
            if (std::exchange(m_toldTargets, targets.size()) < targets.size()) {
                SayAtOnce(*m_headerButton, QString::fromStdString(WordTables::Text("GameHeader.UnderAttack")));
            }
            emit Changed();
        })
        .WhileEnabled(this);
    m_news->OnArrival()
        .Subscribe([this](const std::string& name) { SayAtOnce(*m_headerButton, QString::fromStdString(name)); })
        .WhileEnabled(this);
    m_news->IsAttackBlockActive().Subscribe(redraw).WhileEnabled(this);
    m_news->UnreadMessages().Subscribe(redraw).WhileEnabled(this);
    m_news->UnreadChatMessages().Subscribe(redraw).WhileEnabled(this);
    ShowConnection(m_network->IsConnected());
    m_signalBus
        ->Subscribe<ConnectivityChanged>(
            [this](const ConnectivityChanged& change) { ShowConnection(change.Connected); })
        .WhileEnabled(this);
    // In the basic mode, a press on the title belongs to the screen.
    m_headerButton->OnClickAsObservable()
        .Filter([this](Unit) { return m_headerType == HeaderType::GAMEPLAY; })
        .Subscribe([this](Unit) { m_panelControl->GoTo(Game_Planets); })
        .WhileEnabled(this);
    m_signalBus
        ->Subscribe<SimpleButtonPressed>([this](const SimpleButtonPressed& press) {
            if (press.ButtonTypePressed == ButtonType::GH_UNDER_ATTACK) {
                LookAtAttack();
            } else if (press.ButtonTypePressed == ButtonType::GH_ATTACK_BLOCK) {
                m_toolTipController->ShowWarningForKey("GamePlay.Generic.AttackBlock");
            }
        })
        .WhileEnabled(this);
}

void GameHeader::ShowConnection(bool isConnected) {
    m_isOffline = !isConnected;
    emit Changed();
}

/// Leads to the fleets, at the planet that is attacked.
void GameHeader::LookAtAttack() {
    const auto open =
        m_panelControl->WhileHere([this] { m_panelControl->GoTo(PanelEnum::Game_HomePlanet_Overview_SendFleet); });
    const auto& targets = m_news->HostileTargets().Value();
    if (targets.empty() || targets.front() == m_news->CurrentPlanet()) {
        open();
    } else {
        m_news->ChangeToPlanet(targets.front())
            .Take(1)
            .Subscribe([this, open](const SuccessOrError<>& result) {
                if (!result.IsSuccess()) {
                    m_toolTipController->ShowError(result);
                }
                open();
            })
            .WhileEnabled(this);
    }
}

bool GameHeader::IsUnderAttack() const { return m_news != nullptr && !m_news->HostileTargets().Value().empty(); }

bool GameHeader::IsAttackBlocked() const {
    return m_news != nullptr && !IsUnderAttack() && m_news->IsAttackBlockActive().Value();
}

int GameHeader::UnreadMessages() const {
    return m_news != nullptr ? static_cast<int>(m_news->UnreadMessages().Value()) : 0;
}

int GameHeader::UnreadChats() const {
    return m_news != nullptr ? static_cast<int>(m_news->UnreadChatMessages().Value()) : 0;
}

ButtonSimple* GameHeader::RightButton() const {
    return m_headerType == HeaderType::GAMEPLAY ? m_rightButton : m_basicRightButton;
}

void GameHeader::GiveTo(const QQuickItem& screen) {
    // A screen that only shows its news in the header must not take the title from under the player's finger.
    if (!BelongsTo(screen)) {
        m_headerButton->SetInteractable(false);
    }
    BaseHeader::GiveTo(screen);
}

void GameHeader::SetHeaderType(HeaderType type) {
    m_headerType = type;
    emit Changed();
}

void GameHeader::ToggleTitle(bool hasTitle) {
    m_hasTitle = hasTitle;
    emit Changed();
}

void GameHeader::ToggleBackButton(bool hasBack) {
    m_hasBackButton = hasBack;
    emit Changed();
}

}  // namespace zorna

#include "moc_GameHeader.cpp"
